#include "ui/images/space/DrawSpace.h"

#include <QColor>
#include <random>

#include "ui/images/planets/Noise.h"
#include "ui/images/planets/Vector.h"

namespace zorna {
namespace {

// The colour of the dark, of 255 each. Texts stand on all of this, so it stays dark.
constexpr Vector kDark{5, 8, 15};
constexpr Vector kShine{13, 34, 66};
constexpr Vector kFarShine{20, 14, 38};
/// The gas has the same size on every screen: that which it has on a phone of this width.
constexpr float kPhoneWidth = 390;
constexpr int kPointsPerStar = 2800;

/// Turns a colour into a level of the screen. What lies between two levels is spread over both by chance, so that there
/// are no bands.
int Level(float color, std::minstd_rand& chance) {
    const float threshold = static_cast<float>(chance() & 0xFFFFU) / 65536.0F;
    return static_cast<int>(color + threshold);
}

void DrawGas(QImage& image) {
    std::minstd_rand chance;
    // The picture is made row by row: the places and the gas of all of it would take eight times its memory.
    Points places(static_cast<std::size_t>(image.width()));
    for (std::size_t column = 0; column < places.Count(); ++column) {
        places.X[column] = static_cast<float>(column) / kPhoneWidth;
    }
    for (int row = 0; row < image.height(); ++row) {
        std::ranges::fill(places.Y, static_cast<float>(row) / kPhoneWidth);
        const Field gas = Noise(Warped(places, {1.1F, 3, 5}, 0.8F), {1.4F, 5, 9});
        auto* const line = reinterpret_cast<QRgb*>(image.scanLine(row));
        const float y = static_cast<float>(row) / static_cast<float>(image.height());
        for (int column = 0; column < image.width(); ++column) {
            const float x = static_cast<float>(column) / static_cast<float>(image.width());
            const float near = 1 - Step(0, 1, std::hypot(x - 0.85F, 0.9F * y));
            const float far = 1 - Step(0, 0.7F, std::hypot(x - 0.05F, 1.2F * (y - 0.72F)));
            const float thick = 0.7F * gas[static_cast<std::size_t>(column)];
            const Vector color = kDark + kShine * (near * (0.52F + thick)) + kFarShine * (far * (0.3F + thick));
            line[column] = qRgb(Level(color.X, chance), Level(color.Y, chance), Level(color.Z, chance));
        }
    }
}

/// Draws a star, which is brighter towards its middle.
void DrawStar(QImage& image, QPointF place, const QColor& color, double strength, double reach) {
    const auto mix = [](int under, int over, double share) {
        return static_cast<int>(std::lround(under + (over - under) * share));
    };
    for (int y = static_cast<int>(place.y() - 2); y <= static_cast<int>(place.y() + 2); ++y) {
        for (int x = static_cast<int>(place.x() - 2); x <= static_cast<int>(place.x() + 2); ++x) {
            const double away = std::hypot(x + 0.5 - place.x(), y + 0.5 - place.y());
            if (image.valid(x, y) && away < reach) {
                const double share = strength * (1 - away / reach);
                QRgb& pixel = reinterpret_cast<QRgb*>(image.scanLine(y))[x];
                pixel = qRgb(mix(qRed(pixel), color.red(), share), mix(qGreen(pixel), color.green(), share),
                    mix(qBlue(pixel), color.blue(), share));
            }
        }
    }
}

void DrawStars(QImage& image) {
    std::minstd_rand chance(7);
    const auto share = [&chance] { return static_cast<double>(chance() & 0xFFFFU) / 65536.0; };
    for (int star = image.width() * image.height() / kPointsPerStar; star > 0; --star) {
        const QPointF place(share() * image.width(), share() * image.height());
        // Most stars are faint: the few bright ones make the depth.
        const double brightness = std::pow(share(), 4);
        // Stars are weaker in the lower half, where texts stand on most screens.
        const double strength = 1 - 0.85 * Step(0.4F, 0.6F, static_cast<float>(place.y() / image.height()));
        const QColor color = QColor::fromHslF(share() < 0.7 ? 0.58F : 0.09F, 0.7F, 0.86F);
        DrawStar(image, place, color, strength * (70 + 185 * brightness) / 255, 0.8 + 1.2 * brightness);
    }
}

}  // namespace

QImage DrawSpace(QSize size) {
    QImage image(size, QImage::Format_RGB32);
    DrawGas(image);
    DrawStars(image);
    return image;
}

}  // namespace zorna
