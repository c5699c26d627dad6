/*
 * Builds the Russian messages about saves that could not be written, read or matched to each
 * other. Each method only puts names, paths and reasons into a text; choosing the message and
 * acting on it is up to the caller, as SaveWriter does after a failed write. The texts promise
 * behaviour, such as what is kept or not overwritten, so they must change together with the code
 * that does it. Sentences that several messages need are shared.
 */
namespace Plumiver.Player;

/// <summary>What the player reads when saves are in trouble: what has happened, and what to do.</summary>
static class SaveNotices
{
    /// <summary>
    /// Ends as a whole sentence, since advice or a reason follows it after a space.
    /// </summary>
    const string InMemory = "Изменения пока только в памяти.";

    /// <summary>
    /// SaveWriter adds the exception's message behind this, so it must end with a full stop, too.
    /// </summary>
    public static string NotSaved(string name) => $"Не удалось сохранить «{name}». {InMemory} Проверьте свободное место и доступ к папке.";

    public static string NotSaved(string name, string reason) => $"Не удалось сохранить «{name}». {InMemory} {reason}";

    /// <param name="wasMissing">There was no damaged file, which would be kept.</param>
    public static string FromBackup(string name, bool wasMissing) =>
        $"Сохранение «{name}» {(wasMissing ? "пропало и восстановлено из резервной копии." : "восстановлено из резервной копии. Повреждённый файл сохранён рядом.")}";

    public static string BeginsAnew(string name) =>
        $"Сохранения «{name}» нет, а его резервные копии повреждены. Оно начато заново, копии отложены рядом.";

    /// <param name="together">All files that refer to each other: an older one among newer ones would give characters what belongs to others.</param>
    public static string Damaged(SharedObject damaged, IReadOnlyList<SharedObject> together)
    {
        // One file is named within the sentence; several are listed one to a line, because
        // restoring just one of them would mix moments.
        string files = together.Count == 1
            ? $"восстановите файл из копии: {damaged.FilePath}"
            : $"восстановите из одной копии все эти файлы, они связаны между собой:\n\n{string.Join('\n', together.Select(store => store.FilePath))}";
        return $"{Protected(damaged.Name)} Закройте игру и {files}\n\nЕсли копии нет, уберите {Path.GetFileName(damaged.FilePath)} из папки: он начнётся заново.";
    }

    public static string OutOfReach(SharedObject store) =>
        $"{Protected(store.Name)} Закройте игру и программы, которые держат этот файл, и проверьте доступ к нему: {store.FilePath}";

    /// <summary>
    /// Opens both Damaged and OutOfReach, and tells the player that the unread file won't be
    /// overwritten.
    /// </summary>
    static string Protected(string name) => $"Не удалось прочитать сохранение «{name}». Оно защищено от перезаписи.";

    public static string FromLaterVersion(string name) =>
        $"Сохранение «{name}» сделано более новой версией игры. Обновите Plumiver. До этого игра ничего не сохраняет, чтобы его не испортить.";

    public static string Unfinished(string folder) =>
        "Последнее сохранение прервалось, и закончить его не удалось: его файлы недоступны. Игра открыла то, что было сохранено перед ним. " +
        $"Проверьте доступ к папке: {folder}";

    /// <summary>
    /// SaveWriter gives this while BeginsFolder is not set, with the outermost folder that is
    /// missing. The text quotes the label of the button, so the two must agree.
    /// </summary>
    public static string FolderIsGone(string folder) =>
        $"Папка с сохранениями пропала: {folder}\n\nВерните её на место или подключите диск, а потом нажмите «Понятно». " +
        "Если её не будет, игра начнёт новую и сохранит всё туда. Файлы ваших картинок останутся в старой.";

    /// <summary>
    /// Follows when BeginsFolder is set and the folder still can't be made; the changes then exist
    /// only in memory, hence the warning about closing the game.
    /// </summary>
    public static string NoFolder(string folder) =>
        $"Новую папку для сохранений создать не удалось: {folder}\n\n{InMemory} Подключите диск, на котором она была, а потом нажмите кнопку: " +
        "игра сохранит всё туда. Без диска изменения пропадут, как только вы закроете игру.";

    /// <param name="folders">Where those lie that had to make way.</param>
    public static string Kept(IEnumerable<string> folders) =>
        "Пока игра была открыта, в её папке появились другие сохранения, например с другого компьютера. В игре осталось то, что было открыто, " +
        $"а они отложены сюда:\n{string.Join('\n', folders)}\n\n{HowToGoBack}";

    public static string KeptUnfinished(IEnumerable<string> folders) =>
        "Одно из сохранений прервалось, а на его месте уже лежат другие. Игра открыла их, а прерванное отложено сюда:\n" +
        $"{string.Join('\n', folders)}\n\n{HowToGoBack}";

    /// <summary>
    /// The order matters: step 3 overwrites the present files, so the copy in step 2 has to come
    /// before it. Step 3 also relies on the kept folder lying directly inside the folder of the
    /// saves.
    /// </summary>
    const string HowToGoBack =
        "Чтобы перейти на отложенную версию:\n1. Закройте игру.\n2. Если нужна и нынешняя, скопируйте всю папку с сохранениями в другое место.\n" +
        "3. Скопируйте всё из отложенной папки в ту, где она лежит, с заменой файлов.";

    /// <param name="copies">Where copies of the files lie; null when they could not be made.</param>
    public static string OfDifferentMoments(string? copies) =>
        "Файлы сохранений — от разных моментов, или одного из них нет. Так бывает, когда синхронизация с другим компьютером ещё не закончилась." +
        "\n\nЗакройте игру сейчас, дождитесь остальных файлов и начните снова. Если играть дальше, новые файлы могут занять место тех, что ещё " +
        $"не пришли, а картинки и позы, которые не подходят персонажам, подождут невидимыми.{(copies == null ? "" : $" Копия нынешних файлов лежит здесь:\n{copies}")}";
}
