#include "ui/images/planets/Noise.h"

#include <algorithm>
#include <cmath>

namespace zorna {
namespace {

// Each octave is a little more than twice as fine as the last, so that they do not meet at the same grid lines.
constexpr float kFiner = 2.03F;
constexpr float kShift = 17.31F;

std::uint32_t Hash(std::int32_t x, std::int32_t y, std::int32_t z, std::uint32_t seed) {
    std::uint32_t hash = static_cast<std::uint32_t>(x) * 0x8DA6B343U ^ static_cast<std::uint32_t>(y) * 0xD8163841U ^
                         static_cast<std::uint32_t>(z) * 0xCB1AB31FU ^ seed * 0x9E3779B9U;
    hash = (hash ^ (hash >> 15)) * 0x2C1B3C6DU;
    hash = (hash ^ (hash >> 12)) * 0x297A2D39U;
    return hash ^ (hash >> 15);
}

/// Rounds down without a call, so that the compiler can work on many numbers at once.
std::int32_t Floor(float value) {
    const auto whole = static_cast<std::int32_t>(value);
    return value < static_cast<float>(whole) ? whole - 1 : whole;
}

float Unit(std::uint32_t hash) { return static_cast<float>(hash & 0xFFFFU) / 65535.0F; }

float Smooth(float t) { return t * t * t * (t * (t * 6 - 15) + 10); }

float Mix(float a, float b, float t) { return a + (b - a) * t; }

/// The slope of the noise at a corner of the grid, at a place `x, y, z` away from it.
float Slope(std::uint32_t hash, float x, float y, float z) {
    const auto sign = [hash](int bit) { return static_cast<float>(static_cast<int>((hash >> bit) & 1U) * 2 - 1); };
    return sign(3) * x + sign(9) * y + sign(14) * z;
}

float GridNoise(float x, float y, float z, std::uint32_t seed) {
    const std::int32_t gridX = Floor(x), gridY = Floor(y), gridZ = Floor(z);
    x -= static_cast<float>(gridX);
    y -= static_cast<float>(gridY);
    z -= static_cast<float>(gridZ);
    const auto corner = [&](int i, int j, int k) {
        return Slope(Hash(gridX + i, gridY + j, gridZ + k, seed), x - static_cast<float>(i), y - static_cast<float>(j),
            z - static_cast<float>(k));
    };
    const float u = Smooth(x), v = Smooth(y);
    const float near = Mix(Mix(corner(0, 0, 0), corner(1, 0, 0), u), Mix(corner(0, 1, 0), corner(1, 1, 0), u), v);
    const float far = Mix(Mix(corner(0, 0, 1), corner(1, 0, 1), u), Mix(corner(0, 1, 1), corner(1, 1, 1), u), v);
    return Mix(near, far, Smooth(z));
}

void Add(const Points& points, float scale, float shift, float strength, std::uint32_t seed, Field& field) {
    const float* const x = points.X.data();
    const float* const y = points.Y.data();
    const float* const z = points.Z.data();
    float* const sum = field.data();
    const std::size_t count = points.Count();
    for (std::size_t i = 0; i < count; ++i) {
        sum[i] += strength * GridNoise(x[i] * scale + shift, y[i] * scale + shift, z[i] * scale + shift, seed);
    }
}

/// The profile of one crater, by the distance from its middle as a part of its radius.
float CraterHeight(float distance) {
    if (distance >= 1.6F) {
        return 0;
    }
    const float bowl = std::min(distance * distance * 1.7F - 1, 0.35F);
    const float rim = 0.35F * std::exp(-(distance - 0.9F) * (distance - 0.9F) * 12);
    return distance < 0.9F ? bowl : rim;
}

float CraterHeight(float x, float y, float z, std::uint32_t seed) {
    const std::int32_t gridX = Floor(x), gridY = Floor(y), gridZ = Floor(z);
    float height = 0;
    for (std::int32_t i = gridX - 1; i <= gridX + 1; ++i) {
        for (std::int32_t j = gridY - 1; j <= gridY + 1; ++j) {
            for (std::int32_t k = gridZ - 1; k <= gridZ + 1; ++k) {
                const std::uint32_t hash = Hash(i, j, k, seed);
                const float dx = static_cast<float>(i) + Unit(hash) - x;
                const float dy = static_cast<float>(j) + Unit(hash >> 8) - y;
                const float dz = static_cast<float>(k) + Unit(hash >> 16) - z;
                const float radius = 0.22F + 0.38F * Unit(hash * 0x9E3779B9U) * Unit(hash >> 4);
                height += radius * CraterHeight(std::sqrt(dx * dx + dy * dy + dz * dz) / radius);
            }
        }
    }
    return height;
}

}  // namespace

Field Noise(const Points& points, const Roughness& roughness) {
    Field field(points.Count());
    float scale = roughness.Scale, strength = 0.5F;
    for (int octave = 0; octave < roughness.Octaves; ++octave) {
        Add(points, scale, kShift * static_cast<float>(octave + 1), strength, roughness.Seed, field);
        scale *= kFiner;
        strength *= 0.5F;
    }
    return field;
}

Points Warped(const Points& points, const Roughness& roughness, float strength) {
    Points warped = points;
    std::uint32_t seed = roughness.Seed;
    for (std::vector<float>* axis : {&warped.X, &warped.Y, &warped.Z}) {
        const Field shift = Noise(points, {roughness.Scale, roughness.Octaves, ++seed});
        std::ranges::transform(
            *axis, shift, axis->begin(), [strength](float at, float by) { return at + strength * by; });
    }
    return warped;
}

Field Craters(const Points& points, float scale, std::uint32_t seed) {
    Field field(points.Count());
    for (std::size_t i = 0; i < field.size(); ++i) {
        field[i] = CraterHeight(points.X[i] * scale, points.Y[i] * scale, points.Z[i] * scale, seed) / scale;
    }
    return field;
}

}  // namespace zorna
