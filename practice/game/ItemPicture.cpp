#include "practice/game/ItemPicture.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <vector>

namespace zorna::practice {
namespace {

/// How far from the middle a sign may reach.
constexpr double kReach = 0.75;

/// A point of the picture, with coordinates from -1 to 1, to the right and down.
struct Point {
    double X, Y;
};
/// A part of a sign: a disc around one point, or what lies between several.
struct Shape {
    std::vector<Point> Corners;
    double Radius = 0;
    /// The shape is taken away from what was drawn before it.
    bool IsHole = false;
};
struct Sign {
    /// The kind of item, with which its id begins.
    const char* Kind;
    std::vector<Shape> Shapes;
};

Shape Bar(double left, double top, double right, double bottom, bool isHole = false) {
    return {{{left, top}, {right, top}, {right, bottom}, {left, bottom}}, 0, isHole};
}

const Sign& SignOf(const std::string& id) {
    static const std::vector<Sign> signs{
        {"metal", {{{{-0.56, 0.42}, {-0.46, 0.08}, {-0.14, 0.08}, {-0.04, 0.42}}},
                      {{{0.04, 0.42}, {0.14, 0.08}, {0.46, 0.08}, {0.56, 0.42}}},
                      {{{-0.26, -0.02}, {-0.16, -0.36}, {0.16, -0.36}, {0.26, -0.02}}}}},
        {"crystal", {{{{0, -0.62}, {0.19, -0.34}, {0.19, 0.46}, {-0.19, 0.46}, {-0.19, -0.34}}},
                        {{{-0.42, -0.18}, {-0.27, 0.02}, {-0.27, 0.46}, {-0.57, 0.46}, {-0.57, 0.02}}},
                        {{{0.42, -0.04}, {0.57, 0.14}, {0.57, 0.46}, {0.27, 0.46}, {0.27, 0.14}}}}},
        {"deuterium", {{{{0, 0.14}}, 0.32}, {{{0, -0.6}, {0.28, 0}, {-0.28, 0}}}, {{{-0.52, 0.36}}, 0.13},
                          {{{-0.52, 0.06}, {-0.41, 0.3}, {-0.63, 0.3}}}, {{{0.52, 0.36}}, 0.13},
                          {{{0.52, 0.06}, {0.63, 0.3}, {0.41, 0.3}}}}},
        {"energy", {{{{0.12, -0.62}, {-0.36, 0.1}, {-0.04, 0.1}, {-0.12, 0.6}, {0.36, -0.14}, {0.04, -0.14}}}}},
        {"building", {{{{-0.46, -0.5}, {0.22, -0.5}, {0.48, -0.28}, {0.22, -0.14}, {-0.46, -0.14}}},
                         Bar(-0.14, -0.14, 0.06, 0.58)}},
        {"research", {Bar(-0.42, -0.54, 0.42, 0.54), Bar(-0.29, -0.54, -0.23, 0.54, true),
                         Bar(-0.1, -0.3, 0.28, -0.2, true), Bar(-0.1, -0.08, 0.14, 0.02, true)}},
        {"ships", {{{{0, -0.66}, {0.2, -0.3}, {0.2, 0.3}, {-0.2, 0.3}, {-0.2, -0.3}}},
                      {{{-0.25, -0.02}, {-0.25, 0.3}, {-0.5, 0.46}}}, {{{0.25, -0.02}, {0.5, 0.46}, {0.25, 0.3}}},
                      {{{-0.12, 0.38}, {0.12, 0.38}, {0, 0.64}}}, {{{0, -0.2}}, 0.09, true}}},
        {"fields", {Bar(-0.56, 0.36, 0.56, 0.48), Bar(-0.04, -0.2, 0.04, 0.36),
                       {{{-0.04, 0.02}, {-0.36, -0.04}, {-0.5, -0.36}, {-0.16, -0.26}}},
                       {{{0.04, -0.14}, {0.14, -0.44}, {0.5, -0.56}, {0.36, -0.22}}}}},
        {"wings", {Bar(-0.44, -0.62, -0.35, 0.6), {{{-0.3, -0.56}, {0.54, -0.28}, {-0.3, 0}}}}},
        {"class", {{{{0, -0.6}, {0.15, -0.2}, {0.57, -0.18}, {0.24, 0.08}, {0.35, 0.48}, {0, 0.25}, {-0.35, 0.48},
                      {-0.24, 0.08}, {-0.57, -0.18}, {-0.15, -0.2}}}}},
        {"friends", {{{{-0.21, -0.15}}, 0.25}, {{{0.21, -0.15}}, 0.25}, {{{-0.43, -0.02}, {0.43, -0.02}, {0, 0.5}}}}},
        {"", {{{{0, 0}}, 0.4}, {{{-0.72, 0.2}, {0.72, -0.3}, {0.72, -0.2}, {-0.72, 0.3}}, 0, true},
                 {{{-0.72, 0.22}, {0.72, -0.28}, {0.72, -0.22}, {-0.72, 0.28}}}}},
    };
    return *std::ranges::find_if(signs, [&](const Sign& sign) { return id.starts_with(sign.Kind); });
}

/// The distance from a point to a shape; negative inside it.
double DistanceTo(const Shape& shape, Point from) {
    const auto& corners = shape.Corners;
    if (corners.size() == 1) {
        return std::hypot(from.X - corners[0].X, from.Y - corners[0].Y) - shape.Radius;
    }
    double nearest = std::numeric_limits<double>::max();
    bool isInside = false;
    for (std::size_t i = 0, before = corners.size() - 1; i < corners.size(); before = i++) {
        const Point a = corners[i];
        const Point edge{corners[before].X - a.X, corners[before].Y - a.Y};
        const Point way{from.X - a.X, from.Y - a.Y};
        const double along =
            std::clamp((way.X * edge.X + way.Y * edge.Y) / (edge.X * edge.X + edge.Y * edge.Y), 0.0, 1.0);
        const Point rest{way.X - along * edge.X, way.Y - along * edge.Y};
        nearest = std::min(nearest, rest.X * rest.X + rest.Y * rest.Y);
        if ((a.Y > from.Y) != (corners[before].Y > from.Y) && way.X < edge.X * way.Y / edge.Y) {
            isInside = !isInside;
        }
    }
    return isInside ? -std::sqrt(nearest) : std::sqrt(nearest);
}

double DistanceTo(const Sign& sign, Point from) {
    double distance = std::numeric_limits<double>::max();
    for (const Shape& shape : sign.Shapes) {
        const double other = DistanceTo(shape, from);
        distance = shape.IsHole ? std::max(distance, -other) : std::min(distance, other);
    }
    return distance;
}

struct Light {
    double Red, Green, Blue;
};

/// The colour of the sign: the better the item, the rarer.
Light InkOf(const std::string& id) {
    const auto isGrade = [&](const char* grade) { return id.find(grade) != std::string::npos; };
    return isGrade("-10")                        ? Light{0.62, 0.70, 0.80}
           : isGrade("-20")                      ? Light{0.21, 0.80, 0.55}
           : isGrade("-50") || isGrade("lights") ? Light{0.78, 0.61, 1.00}
                                                 : Light{0.36, 0.78, 1.00};
}

}  // namespace

std::string DrawItem(const std::string& id, int side) {
    const Sign& sign = SignOf(id);
    const Light ink = InkOf(id);
    std::string picture = "P6 " + std::to_string(side) + " " + std::to_string(side) + " 255\n";
    for (int row = 0; row < side; ++row) {
        for (int column = 0; column < side; ++column) {
            const Point at{(2.0 * column + 1) / side - 1, (2.0 * row + 1) / side - 1};
            // The sign stands on a small world, in its own light.
            const bool isGround = std::hypot(at.X, at.Y - 3.3) < 2.65;
            const double glow = (isGround ? 0.08 : 0.14) + 0.3 * std::exp(-2.5 * (at.X * at.X + at.Y * at.Y));
            const bool isNear = std::max(std::abs(at.X), std::abs(at.Y)) < kReach;
            const double isSign = isNear ? std::clamp(0.5 - DistanceTo(sign, at) * side / 2, 0.0, 1.0) : 0;
            const double white = 0.45 - 0.4 * at.Y;
            const auto shine = [&](double color, double space) {
                const double lit = color + (1 - color) * std::clamp(white, 0.0, 1.0);
                const double light = (1 - isSign) * (space + glow * color) + isSign * lit;
                return static_cast<char>(static_cast<int>(255 * std::min(1.0, light)));
            };
            picture += {shine(ink.Red, 0.03), shine(ink.Green, 0.05), shine(ink.Blue, 0.09)};
        }
    }
    return picture;
}

}  // namespace zorna::practice
