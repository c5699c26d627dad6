namespace Plumiver.Player;

/// <summary>How loud a sound is, and on which side. Only volume and pan are heard.</summary>
[Script]
public partial class SoundTransform(double volume = 1, double pan = 0) : AsObject
{
    public double volume = volume;
    public double pan = pan;
    public double leftToLeft = 1;
    public double leftToRight;
    public double rightToLeft;
    public double rightToRight = 1;
}
