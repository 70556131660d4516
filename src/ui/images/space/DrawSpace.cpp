#include "ui/images/space/DrawSpace.h"

#include <QPainter>
#include <random>

#include "ui/images/planets/Noise.h"
#include "ui/images/planets/Vector.h"

namespace zorna {
namespace {

// Of 255 each. Texts stand on all of this, so it stays dark.
constexpr Vector kDark{5, 8, 15};
constexpr Vector kShine{13, 34, 66};
constexpr Vector kFarShine{20, 14, 38};
constexpr int kPointsPerStar = 4200;

/// Spread by chance over two levels, colours between them show no bands.
int Level(float color, std::minstd_rand& chance) {
    const float threshold = static_cast<float>(chance() & 0xFFFFU) / 65536.0F;
    return static_cast<int>(color + threshold);
}

void DrawGas(QImage& image) {
    const auto width = static_cast<std::size_t>(image.width()), height = static_cast<std::size_t>(image.height());
    Points places(width * height);
    for (std::size_t i = 0; i < places.Count(); ++i) {
        places.X[i] = static_cast<float>(i % width) / 390.0F;
        places.Y[i] = static_cast<float>(i / width) / 390.0F;
    }
    const Field gas = Noise(Warped(places, {1.1F, 3, 5}, 0.8F), {1.4F, 5, 9});
    std::minstd_rand chance;
    for (std::size_t i = 0; i < places.Count(); ++i) {
        const float x = static_cast<float>(i % width) / static_cast<float>(width);
        const float y = static_cast<float>(i / width) / static_cast<float>(height);
        const float near = Step(1.0F, 0.0F, std::hypot(x - 0.85F, 0.9F * y));
        const float far = Step(0.7F, 0.0F, std::hypot(x - 0.05F, 1.2F * (y - 0.72F)));
        const Vector color = kDark + kShine * (near * (0.52F + 0.9F * gas[i])) + kFarShine * (far * (0.3F + 0.9F * gas[i]));
        reinterpret_cast<QRgb*>(image.scanLine(static_cast<int>(i / width)))[i % width] =
            qRgb(Level(color.X, chance), Level(color.Y, chance), Level(color.Z, chance));
    }
}

void DrawStars(QImage& image) {
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    std::minstd_rand chance(7);
    const auto share = [&chance] { return static_cast<double>(chance() & 0xFFFFU) / 65536.0; };
    for (int star = image.width() * image.height() / kPointsPerStar; star > 0; --star) {
        const QPointF place(share() * image.width(), share() * image.height());
        // Most are faint: the few bright ones make the depth.
        const double brightness = std::pow(share(), 5);
        const QColor color = QColor::fromHslF(share() < 0.7 ? 0.58F : 0.09F, 0.7F, 0.86F);
        QRadialGradient shine(place, 0.7 + 1.1 * brightness);
        shine.setColorAt(0, QColor(color.red(), color.green(), color.blue(), static_cast<int>(60 + 170 * brightness)));
        shine.setColorAt(1, QColor(color.red(), color.green(), color.blue(), 0));
        painter.setBrush(shine);
        painter.drawEllipse(place, 2, 2);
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
