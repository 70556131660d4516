#include <cmath>
#include <functional>

#include "practice/lobby/Endpoints.h"

namespace zorna::practice {
namespace {

constexpr int kSize = 256;
constexpr double kRadius = 0.62;

struct Light {
    double Red, Green, Blue;
};

/// The colour of a point in the picture: a planet before a dawn, in colours that follow from the picture's name.
Light ColorAt(double x, double y, std::size_t name) {
    const double warmth = static_cast<double>(name % 100) / 100;
    const double distance = std::hypot(x - 0.35, y - 0.3);
    if (distance < kRadius) {
        const double lit = std::max(0.0, 0.25 - 0.9 * (x - 0.35) - 0.8 * (y - 0.3));
        const double bands = 0.85 + 0.15 * std::sin(14 * y + 3 * std::sin(5 * x));
        return {lit * bands * (0.5 + 0.5 * warmth), lit * bands * 0.6, lit * bands * (1.1 - 0.5 * warmth)};
    }
    const double air = std::exp(-9 * (distance - kRadius)) * std::max(0.0, 0.4 - 0.6 * x - 0.4 * y);
    return {0.03 + air * warmth, 0.05 + air * 0.5, 0.10 + air};
}

char ToByte(double light) { return static_cast<char>(static_cast<int>(255 * std::min(1.0, light))); }

}  // namespace

Answer GetPromotionPicture(const Request& request, World&) {
    const std::size_t name = std::hash<std::string>()(request.Captures[0]);
    Answer answer{.Headers = {{"Content-Type", "image/x-portable-pixmap"}}};
    answer.File = "P6 " + std::to_string(kSize) + " " + std::to_string(kSize) + " 255\n";
    for (int row = 0; row < kSize; ++row) {
        for (int column = 0; column < kSize; ++column) {
            const Light light = ColorAt(2.0 * column / kSize - 1, 2.0 * row / kSize - 1, name);
            answer.File += {ToByte(light.Red), ToByte(light.Green), ToByte(light.Blue)};
        }
    }
    return answer;
}

}  // namespace zorna::practice
