#version 440

layout(location = 0) in vec2 qt_TexCoord0;
layout(location = 0) out vec4 fragColor;
layout(std140, binding = 0) uniform buf {
    mat4 qt_Matrix;
    float qt_Opacity;
    vec2 pixel;
};
layout(binding = 1) uniform sampler2D source;

// The weights of a bell curve, on both sides of its middle.
const float weights[6] = float[](0.1633, 0.1512, 0.1199, 0.0814, 0.0474, 0.0236);

void main() {
    vec4 sum = vec4(0.0);
    float whole = 0.0;
    for (int y = -5; y <= 5; ++y) {
        for (int x = -5; x <= 5; ++x) {
            float weight = weights[abs(x)] * weights[abs(y)];
            sum += weight * texture(source, qt_TexCoord0 + vec2(x, y) * pixel);
            whole += weight;
        }
    }
    fragColor = sum / whole * qt_Opacity;
}
