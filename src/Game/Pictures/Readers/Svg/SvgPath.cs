namespace Plumiver.Game;

/// <summary>Reads path data, such as "M0 0h10v10z".</summary>
ref struct SvgPath
{
    const int MostTokens = 300_000;
    const string Damaged = "Повреждённый путь SVG";

    readonly GraphicsPath path = new(winding: "evenOdd");
    ReadOnlySpan<char> rest;

    // the pen, where the subpath began, the last control point, and what relative coordinates count from
    (double X, double Y) pen, start, control, origin;
    char previous;

    SvgPath(string text) => rest = text;

    public static GraphicsPath Read(string text)
    {
        if (text.Length > MostTokens && new SvgPath(text).HasTokens(MostTokens + 1)) throw Throw.Error("Слишком сложный путь SVG");
        return new SvgPath(text).ReadCommands();
    }

    /// <summary>Moves on to the next letter or number; false at the end.</summary>
    bool Seek()
    {
        while (!rest.IsEmpty && !char.IsAsciiLetter(rest[0]) && SvgSyntax.NumberLength(rest) == 0) rest = rest[1..];
        return !rest.IsEmpty;
    }

    bool HasTokens(int count)
    {
        for (; count > 0 && Seek(); count--) rest = rest[Math.Max(1, SvgSyntax.NumberLength(rest))..];
        return count == 0;
    }

    GraphicsPath ReadCommands()
    {
        Span<double> numbers = stackalloc double[7];
        char command = default;
        while (Seek())
        {
            // numbers without a letter repeat the command
            if (char.IsAsciiLetter(rest[0]))
            {
                command = rest[0];
                rest = rest[1..];
            }
            char kind = char.ToUpperInvariant(command);
            origin = kind == command ? default : pen;

            var arguments = numbers[..ArgumentCount(kind)];
            for (int i = 0; i < arguments.Length; i++) arguments[i] = TakeArgument(arguments.Length - i, isFlag: kind == 'A' && i is (3 or 4));
            Draw(kind, arguments);

            previous = kind;
            command = command switch { 'M' => 'L', 'm' => 'l', 'Z' or 'z' => default, _ => command };
        }
        return path;
    }

    static int ArgumentCount(char kind) => kind switch
    {
        'Z' => 0,
        'H' or 'V' => 1,
        'M' or 'L' or 'T' => 2,
        'S' or 'Q' => 4,
        'C' => 6,
        'A' => 7,
        _ => throw Throw.Error(Damaged),
    };

    double TakeArgument(int lacking, bool isFlag)
    {
        if (!Seek() || char.IsAsciiLetter(rest[0])) throw Throw.Error(HasTokens(lacking) ? "Неполный путь SVG" : Damaged);
        if (!isFlag || rest[0] is not ('0' or '1')) return SvgSyntax.TakeNumber(ref rest)!.Value;

        // a flag is one digit, and needs nothing between it and the next number
        int flag = rest[0] - '0';
        rest = rest[1..];
        return flag;
    }

    readonly (double X, double Y) Point(scoped ReadOnlySpan<double> numbers) => (origin.X + numbers[0], origin.Y + numbers[1]);

    /// <summary>The control point with which a curve goes on smoothly from one of its own kind.</summary>
    readonly (double X, double Y) Mirrored(bool sameKind) => sameKind ? (2 * pen.X - control.X, 2 * pen.Y - control.Y) : pen;

    void Draw(char kind, scoped ReadOnlySpan<double> numbers)
    {
        var end = kind switch
        {
            'Z' => start,
            'H' => (X: origin.X + numbers[0], pen.Y),
            'V' => (pen.X, Y: origin.Y + numbers[0]),
            _ => Point(numbers[^2..]),
        };

        // what follows a closed subpath is a new one
        if (previous == 'Z' && kind is not ('M' or 'Z')) path.moveTo(pen.X, pen.Y);

        switch (kind)
        {
            case 'M':
                path.moveTo(end.X, end.Y);
                start = end;
                break;
            case 'C' or 'S':
                var first = kind == 'C' ? Point(numbers) : Mirrored(previous is 'C' or 'S');
                control = Point(numbers[^4..]);
                path.cubicCurveTo(first.X, first.Y, control.X, control.Y, end.X, end.Y);
                break;
            case 'Q' or 'T':
                control = kind == 'Q' ? Point(numbers) : Mirrored(previous is 'Q' or 'T');
                path.curveTo(control.X, control.Y, end.X, end.Y);
                break;
            case 'A':
                new SvgArc(numbers[0], numbers[1], numbers[2], Large: numbers[3] != 0, Sweep: numbers[4] != 0).Draw(path, pen, end);
                break;
            default:
                path.lineTo(end.X, end.Y);
                break;
        }
        pen = end;
    }
}

/// <summary>A piece of an ellipse between two points. Of the four that fit, the flags choose the long or short one, and its way round.</summary>
readonly record struct SvgArc(double RadiusX, double RadiusY, double Degrees = 0, bool Large = false, bool Sweep = true)
{
    /// <summary>Adds the arc as cubic curves of at most a quarter turn.</summary>
    public void Draw(GraphicsPath path, (double X, double Y) from, (double X, double Y) to)
    {
        double rx = Math.Abs(RadiusX), ry = Math.Abs(RadiusY);
        if (rx == 0 || ry == 0 || from == to)
        {
            path.lineTo(to.X, to.Y);
            return;
        }

        // from the middle of the chord to its start, on axes that make the ellipse a unit circle; radii that are too small grow
        var (sin, cos) = Math.SinCos(Degrees * Math.PI / 180);
        double dx = (from.X - to.X) / 2, dy = (from.Y - to.Y) / 2;
        double x = (cos * dx + sin * dy) / rx, y = (cos * dy - sin * dx) / ry;
        double growth = Math.Max(1, Math.Sqrt(x * x + y * y));
        (rx, ry) = (rx * growth, ry * growth);
        (x, y) = (x / growth, y / growth);

        // the centre lies square to the chord
        double side = Math.Sqrt(Math.Max(0, 1 / (x * x + y * y) - 1)) * (Large == Sweep ? -1 : 1);
        double centreX = side * y, centreY = -side * x;
        double begin = Math.Atan2(y - centreY, x - centreX), turn = Math.Atan2(-y - centreY, -x - centreX) - begin;
        if (Sweep ? turn < 0 : turn > 0) turn += Sweep ? Math.Tau : -Math.Tau;
        if (double.IsNaN(turn)) return;

        // a quarter must not become two curves by its last digits
        int curves = Math.Max(1, (int)Math.Ceiling(Math.Abs(turn) / (Math.PI / 2) - 1e-6));
        double step = turn / curves, handle = 4.0 / 3 * Math.Tan(step / 4);
        for (int i = 1; i <= curves; i++)
        {
            double angle = begin + i * step;
            (double X, double Y) first = At(angle - step, handle), second = At(angle, -handle), end = i == curves ? to : At(angle, 0);
            path.cubicCurveTo(first.X, first.Y, second.X, second.Y, end.X, end.Y);
        }

        // a point of the ellipse, moved along its tangent
        (double, double) At(double angle, double along)
        {
            var (s, c) = Math.SinCos(angle);
            double u = rx * (centreX + c - along * s), v = ry * (centreY + s + along * c);
            return (from.X - dx + cos * u - sin * v, from.Y - dy + sin * u + cos * v);
        }
    }
}
