#include "ui/images/remote/DrawPortrait.h"

#include <QPainter>

#include "ui/images/planets/DrawPlanet.h"
#include "ui/images/sprites/DrawSprite.h"

namespace zorna {
namespace {

constexpr const char* kHelmets[] = {"lifeform_human_1", "rank_bandit1", "lifeform_mecha_1", "classes",
    "lifeform_ostavi_1", "rank_bandit2", "lifeform_lithari_1", "rank_bandit3"};
constexpr QRgb kNight = 0xFF060A12;
constexpr QRgb kLight = 0xFFEAF3FF;

}  // namespace

QImage DrawPortrait(std::string_view name, int side) {
    constexpr double kWorldSize = 1.6;
    constexpr double kDusk = 0.35;
    constexpr double kHelmetSize = 0.74;
    const PlanetLook look = PlanetLook::FromName(name);
    const double size = side;
    QImage portrait(side, side, QImage::Format_RGBA8888_Premultiplied);
    portrait.fill(QColor(kNight));
    QPainter painter(&portrait);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    // The world is far away, and need not be sharp.
    painter.drawImage(
        QRectF(-0.55 * size, -0.1 * size, kWorldSize * size, kWorldSize * size), DrawPlanet(look, side * 3 / 4));
    painter.setOpacity(kDusk);
    painter.fillRect(portrait.rect(), QColor(kNight));
    painter.setOpacity(1);
    const char* helmet = name == "default" ? kHelmets[0] : kHelmets[look.Seed % std::size(kHelmets)];
    if (const SpriteLook* sign = SpriteTable::BuiltIn().Find(helmet)) {
        const int width = static_cast<int>(kHelmetSize * size);
        painter.drawImage(
            (side - width) / 2, side - width - side / 25, DrawSprite(*sign, {width, width}, QBrush(QColor(kLight))));
    }
    return portrait;
}

}  // namespace zorna
