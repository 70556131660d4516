#pragma once

#include <algorithm>
#include <cmath>

namespace zorna {

/// A place, a direction or a colour, with light from 0 to 1 and beyond.
struct Vector {
    float X = 0, Y = 0, Z = 0;

    friend constexpr Vector operator+(Vector a, Vector b) { return {a.X + b.X, a.Y + b.Y, a.Z + b.Z}; }
    friend constexpr Vector operator*(Vector a, Vector b) { return {a.X * b.X, a.Y * b.Y, a.Z * b.Z}; }
    friend constexpr Vector operator*(Vector a, float by) { return {a.X * by, a.Y * by, a.Z * by}; }
};

constexpr float Dot(Vector a, Vector b) { return a.X * b.X + a.Y * b.Y + a.Z * b.Z; }
inline Vector Normal(Vector a) { return a * (1 / std::sqrt(Dot(a, a))); }
constexpr Vector Mix(Vector a, Vector b, float share) { return a * (1 - share) + b * share; }
/// A step from 0 to 1: 0 up to `from`, 1 beyond `to`, and smooth between them.
constexpr float Step(float from, float to, float value) {
    const float share = std::clamp((value - from) / (to - from), 0.0F, 1.0F);
    return share * share * (3 - 2 * share);
}

}  // namespace zorna
