/*
 * Compiles and links the engine's GLSL programs when a Shaders is constructed, so an OpenGL
 * context must be current by then. Each ShaderProgram joins a vertex and a fragment source under
 * one version line and records where its uniforms lie, for callers to look up by name. Both tint
 * programs share their sources and differ by a define, while copy, blur and shine share one vertex
 * stage that covers the target.
 */
using Silk.NET.OpenGL;

namespace Plumiver.Engine;

/// <summary>One compiled program with its settings by name.</summary>
sealed class ShaderProgram
{
    /// <summary>
    /// Holds the active uniforms alone. A driver may drop one that does not affect the output, and
    /// asking the indexer for it then throws KeyNotFoundException.
    /// </summary>
    readonly Dictionary<string, int> places = [];

    public ShaderProgram(GL gl, string version, string name, string vertexSource, string fragmentSource)
    {
        Program = gl.CreateProgram();
        // GLSL wants the version before anything else, so it is put in front here, and the define
        // of the masked program follows it.
        var vertex = Compile(gl, name, ShaderType.VertexShader, $"#version {version}\n{vertexSource}");
        var fragment = Compile(gl, name, ShaderType.FragmentShader, $"#version {version}\n{fragmentSource}");
        gl.AttachShader(Program, vertex);
        gl.AttachShader(Program, fragment);
        gl.LinkProgram(Program);
        if (gl.GetProgram(Program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader {name}: {gl.GetProgramInfoLog(Program)}");
        // An attached shader is only marked for deletion and goes when the program does.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);

        // Uniform1 writes to the program in use, so this must come before the samplers are set.
        // The program stays in use afterwards.
        gl.UseProgram(Program);
        for (var i = 0u; i < gl.GetProgram(Program, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var uniform = gl.GetActiveUniform(Program, i, out _, out _);
            places[uniform] = gl.GetUniformLocation(Program, uniform);
        }
        // Samplers are bound to units once and for all: "source" reads texture unit 0, "second"
        // unit 1.
        if (places.TryGetValue("source", out var source)) gl.Uniform1(source, 0);
        if (places.TryGetValue("second", out var second)) gl.Uniform1(second, 1);
    }

    public uint Program { get; }

    public int this[string name] => places[name];

    static uint Compile(GL gl, string name, ShaderType type, string source)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"Shader {name}: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }
}

/// <summary>The shader programs. They are valid for OpenGL ES 3.0 too, under the version "300 es".</summary>
sealed class Shaders(GL gl, string version = "330 core")
{
    public ShaderProgram Tint { get; } = new(gl, version, "tint", TintVertex, TintFragment);
    public ShaderProgram MaskedTint { get; } = new(gl, version, "masked tint", Masked + TintVertex, Masked + TintFragment);
    /// <summary>
    /// The shared vertex stage reads no attributes, only the vertex number, so it needs a draw of
    /// three vertices. Numbers 0, 1 and 2 give texels (0,0), (2,0) and (0,2), hence corners
    /// (-1,-1), (3,-1) and (-1,3), and the part inside the target spans texels 0 to 1.
    /// </summary>
    public ShaderProgram Copy { get; } = new(gl, version, "copy", Everywhere, CopyFragment);
    public ShaderProgram Blur { get; } = new(gl, version, "blur", Everywhere, BlurFragment);
    /// <summary>
    /// Strength multiplies the reach, which is capped at 1 before the colour's alpha scales it:
    /// reach 0.4, strength 2 and alpha 0.5 give 0.4. Modes from 3 on turn the reach round first.
    /// </summary>
    public ShaderProgram Shine { get; } = new(gl, version, "shine", Everywhere, ShineFragment);

    // a program of its own: software OpenGL runs both sides of a branch
    const string Masked = "#define MASKED\n";

    /// <summary>
    /// toX and toY are the rows of an affine matrix: toX = (2, 0, -1) takes x from 0..1 to -1..1.
    /// Flat outputs are not blended across a triangle but come from one of its corners, so all
    /// three should carry the same add and mul.
    /// </summary>
    const string TintVertex = """
        precision highp float;
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 point;
        layout(location = 2) in vec4 add;
        layout(location = 3) in vec4 mul;
        uniform vec3 toX, toY, maskU, maskV;
        out vec2 texel, maskTexel;
        flat out vec4 offsets, factors;

        void main()
        {
            vec3 place = vec3(position, 1.0);
            gl_Position = vec4(dot(toX, place), dot(toY, place), 0.0, 1.0);
            texel = point;
            maskTexel = vec2(dot(maskU, place), dot(maskV, place));
            offsets = add;
            factors = mul;
        }
        """;

    /// <summary>
    /// Takes premultiplied colour and gives it back so. Red 0.25 at alpha 0.5 is straight 0.5; with
    /// offset 0.25 and an alpha factor of 0.5 it becomes 0.75 at alpha 0.25, written as 0.1875.
    /// Sharpness is added to the mipmap level, so negative values pick finer ones.
    /// </summary>
    const string TintFragment = """
        precision highp float;
        uniform sampler2D source, second;
        uniform float sharpness;
        in vec2 texel, maskTexel;
        flat in vec4 offsets, factors;
        out vec4 pixel;

        void main()
        {
            vec4 colour = texture(source, texel, sharpness);

            // factors and offsets are meant for straight colours
            vec3 straight = colour.a > 0.0 ? colour.rgb / colour.a : vec3(0.0);
            float alpha = clamp(colour.a * factors.a + offsets.a, 0.0, 1.0);
            pixel = vec4(clamp(straight * factors.rgb + offsets.rgb, 0.0, 1.0) * alpha, alpha);

        #ifdef MASKED
            pixel *= textureLod(second, maskTexel, 0.0).a;
        #endif
        }
        """;

    /// <summary>One triangle over the whole target, with the texture point of each pixel.</summary>
    const string Everywhere = """
        precision highp float;
        out vec2 texel;

        void main()
        {
            texel = vec2(float((gl_VertexID & 1) << 1), float(gl_VertexID & 2));
            gl_Position = vec4(texel * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Fetches the texel at the pixel's own place, unfiltered and unscaled, so the source must be
    /// at least as large as the area drawn.
    /// </summary>
    const string CopyFragment = """
        precision highp float;
        uniform sampler2D source;
        out vec4 pixel;

        void main()
        {
            pixel = texelFetch(source, ivec2(gl_FragCoord.xy), 0);
        }
        """;

    /// <summary>
    /// Averages taps samples along one line, with equal weight: first = -2 and taps = 5 read
    /// strides -2 to 2. Stride is in texture coordinates, where one pixel is 1 / width, and taps
    /// must be at least 1, as the sum is divided by it.
    /// </summary>
    const string BlurFragment = """
        precision highp float;
        uniform sampler2D source;
        uniform vec2 stride;
        uniform int first, taps;
        in vec2 texel;
        out vec4 pixel;

        void main()
        {
            vec4 sum = vec4(0.0);
            for (int i = 0; i < taps; i++)
                sum += textureLod(source, texel + stride * float(first + i), 0.0);
            pixel = sum / float(taps);
        }
        """;

    // the modes are those of the enum ShineMode, in its order
    const string ShineFragment = """
        precision highp float;
        uniform sampler2D source, second;
        uniform vec4 colour;
        uniform vec2 shift;
        uniform float strength;
        uniform int mode;
        in vec2 texel;
        out vec4 pixel;

        void main()
        {
            vec4 picture = textureLod(source, texel, 0.0);
            float reach = textureLod(second, texel - shift, 0.0).a;
            if (mode >= 3) reach = 1.0 - reach;
            float shine = min(1.0, reach * strength) * colour.a;
            vec4 light = vec4(colour.rgb, 1.0) * shine;

            if (mode == 0) pixel = picture + light * (1.0 - picture.a);
            else if (mode == 1) pixel = light;
            else if (mode == 2) pixel = light * (1.0 - picture.a);
            else if (mode == 3) pixel = picture * (1.0 - shine) + light * picture.a;
            else pixel = light * picture.a;
        }
        """;
}
