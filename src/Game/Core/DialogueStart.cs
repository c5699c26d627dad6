/*
 * Fills the timeline's fields for characters 1 and 2 with starting texts, gift lines and a quiz.
 * SetDialogueStart writes some fields as arrays indexed from 1 and the others by composed names
 * through SetMember, mostly by way of Texts. Calling it again overwrites whatever those fields
 * hold by then.
 */
namespace Plumiver.Game;

/// <summary>What the two characters of the town say before a map gives them words of their own.</summary>
partial class MainTimeline
{
    void SetDialogueStart()
    {
        const string AskAnything = "Ask me anything and I will respond.", AskKnowledge = "What knowledge will you seek today?";
        const string AskAbout = "Hmm? What would you like to know about?";

        (npcpresetx[1], npcpresetx[2]) = (487, 601);
        for (int n = 1; n <= 2; n++)
        {
            npcorderx[n] = n;
            npcfavgiftx[n] = 1;
            // Both lists come to ten texts, 3 + 7 and 2 + 8, which fill npcask1x1 to npcask10x1
            // and npcask1x2 to npcask10x2.
            Texts("npcask", n, n == 1
                ? [AskAbout, AskAnything, AskKnowledge, .. Enumerable.Repeat(AskAnything, 7)]
                : [AskAbout, AskAnything, .. Enumerable.Repeat(AskKnowledge, 8)]);
            Texts("npcgiftmsg", n, "You have a gift... for me?", "I wonder what you got me!", "I hope you got me something good~");
            Texts("npcgiftbest", n, [.. Enumerable.Repeat("Wow! This Gift is amazing! Thank you so much!", 3)]);
            Texts("npcgiftnorm", n, [.. Enumerable.Repeat("This is kinda cool. Thank you.", 3)]);
            npcquizx[n] = "Are you ready for my quiz?";
            Texts("npccorrect", n, "That's correct! Good job.", "Wow. You got it right.", "Yup. That's correct");
            npcallcorrectx[n] = "All Correct";
            npcwrongx[n] = "Bzz! Wrong answer. Try again!";

            for (int question = 1; question <= quiz.Length; question++)
            {
                // Character 2 has its own first two questions and shares the rest of the table
                // with character 1.
                var (asked, answer, others) = n == 2 && question == 1 ? ("What do I like to eat?", "Pancakes", ["Gravel", "Batteries", "Homework"])
                    : n == 2 && question == 2 ? ("What do I listen to?", "Rain on a roof", ["Alarm clocks", "Nothing", "Everything at once"])
                    : quiz[question - 1];
                npcquestionx[question, n] = asked;
                npcanswerx[question, n] = answer;
                // The wrong answers are numbered from 1 but read from 0: npcb2x1x2 becomes
                // "Batteries". Fewer than three would throw here, and more would be ignored.
                for (int other = 1; other <= 3; other++) SetMember($"npcb{other}x{question}x{n}", others[other - 1]);
            }
        }

        Texts("npcmsg", 1, "Hello! I am the test robot of this town.", "Beep. You came back!", "My circuits are happy to see you.");
        Texts("npctalk", 1, "The weather is 21 degrees.", "I counted every leaf in the park.", "Do robots dream? I will report.", "Beep boop. That was a joke.", "My battery likes you.");
        Texts("npcmsg", 2, "Hi! I draw things around here.", "Oh, hello again!", "I was just thinking of you.");
        Texts("npctalk", 2, "I lost my pencil behind my ear.", "Pink is a whole mood.", "Clouds are hard to draw.", "Have you tried the bakery?", "I nap, therefore I am.");
    }

    /// <summary>
    /// Its length sets how many questions are written for each character. The order matters too:
    /// the ninth entry's right answer is "Nine", so moving it, or inserting one before it, makes
    /// that answer false.
    /// </summary>
    static readonly (string Question, string Answer, string[] Others)[] quiz =
    [
        ("What is my favourite food?", "Fresh oil", ["Soup", "Socks", "Sand"]),
        ("What music do I like?", "Beeps", ["Opera", "Silence", "Thunder"]),
        ("What is 2 + 3?", "5", ["4", "6", "23"]),
        ("Where are we?", "In town", ["On the moon", "Under water", "In a box"]),
        ("What is my plan today?", "To meet you", ["To hide", "To sleep", "To rust"]),
        ("How old am I?", "One", ["Nine", "Ninety", "Nobody knows"]),
        ("What is my name?", "You know it", ["Bob", "Table", "Question 7"]),
        ("What do I always say?", "Beep", ["Moo", "Quack", "Goodbye"]),
        ("Which question is this?", "Nine", ["Eight", "Ten", "The last"]),
        ("Will you answer them all?", "Yes", ["No", "Maybe", "Ask later"]),
    ];

    /// <summary>
    /// Numbers the texts from 1 and puts the character last, so the second "npcmsg" of character 1
    /// goes to npcmsg2x1. Fields beyond the given texts are left as they are.
    /// </summary>
    void Texts(string family, int npc, params string[] texts)
    {
        for (int line = 1; line <= texts.Length; line++) SetMember($"{family}{line}x{npc}", texts[line - 1]);
    }
}
