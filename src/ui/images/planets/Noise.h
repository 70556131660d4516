#pragma once

#include <cstdint>
#include <vector>

namespace zorna {

/// Places in space, a coordinate a list: the compiler works on many at once.
struct Points {
    std::vector<float> X, Y, Z;

    explicit Points(std::size_t count)
        : X(count)
        , Y(count)
        , Z(count) {}
    std::size_t Count() const { return X.size(); }
};

using Field = std::vector<float>;

/// How rough something is: clouds of noise, each half as strong and about twice as fine as the one before.
struct Roughness {
    float Scale = 1;
    int Octaves = 5;
    std::uint32_t Seed = 0;
};

/// Smooth noise at every place, around 0 and mostly within -0.5 and 0.5.
Field Noise(const Points& points, const Roughness& roughness);
/// The places moved by noise, which makes coasts and swirls out of round clouds.
Points Warped(const Points& points, const Roughness& roughness, float strength);
/// The height of the ground around craters: negative within them, positive at their rims.
Field Craters(const Points& points, float scale, std::uint32_t seed);

}  // namespace zorna
