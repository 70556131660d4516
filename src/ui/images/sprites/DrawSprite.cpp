#include "ui/images/sprites/DrawSprite.h"

#include <QPainter>
#include <QSvgRenderer>

namespace zorna {
namespace {

// The side of a badge and the gap around it, as parts of the picture's side.
constexpr double kBadgeSide = 0.46;
constexpr double kBadgeGap = 0.05;
/// The corner of a button that is as high as the design's.
constexpr double kFaceCorner = 14.0 / 52;
constexpr double kFrameWidth = 1.5 / 52;

constexpr std::string_view kOneColor = "currentColor";

QColor Mix(const QColor& color, const QColor& other, float share) {
    const auto mix = [share](float a, float b) { return a + (b - a) * share; };
    return QColor::fromRgbF(mix(color.redF(), other.redF()), mix(color.greenF(), other.greenF()),
        mix(color.blueF(), other.blueF()), color.alphaF());
}

QBrush Lit(const QColor& tint, double height) {
    return Shaded(Mix(tint, Qt::white, 0.22F), Mix(tint, QColor(0x16, 0x22, 0x3A), 0.24F), height);
}

void DrawSvg(QPainter& painter, const Drawing& drawing, const QRectF& place) {
    QByteArray svg(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox=")");
    svg.append(drawing.Frame.data(), static_cast<qsizetype>(drawing.Frame.size())).append("\">");
    svg.append(drawing.Body.data(), static_cast<qsizetype>(drawing.Body.size())).append("</svg>");
    svg.replace(kOneColor.data(), "#fff");
    QSvgRenderer(svg).render(&painter, place);
}

void DrawShape(QPainter& painter, std::string_view shape, const QRectF& place) {
    painter.setBrush(Qt::white);
    painter.setPen(Qt::NoPen);
    if (shape == "disc") {
        painter.drawEllipse(place);
        return;
    }
    double corner = kFaceCorner * place.height();
    QRectF face = place;
    if (shape == "frame") {
        const double width = std::max(1.0, kFrameWidth * place.height());
        painter.setBrush(QColor(255, 255, 255, 36));
        painter.setPen(QPen(Qt::white, width));
        face.adjust(width / 2, width / 2, -width / 2, -width / 2);
        corner -= width / 2;
    }
    painter.drawRoundedRect(face, corner, corner);
}

/// Gives everything that is drawn one colour.
void Tint(QPainter& painter, const QBrush& brush) {
    painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    painter.fillRect(painter.viewport(), brush);
}

void DrawBadge(QPainter& painter, const Drawing& badge, const QBrush& brush) {
    const QRect all = painter.viewport();
    const double side = all.width() * kBadgeSide;
    const double gap = all.width() * kBadgeGap;
    const QRectF corner(all.width() - side, all.height() - side, side, side);
    painter.setCompositionMode(QPainter::CompositionMode_Clear);
    painter.setPen(Qt::NoPen);
    painter.setBrush(Qt::black);
    painter.drawEllipse(corner.adjusted(-gap, -gap, gap, gap));
    QImage image(all.size(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter sign(&image);
    sign.setRenderHint(QPainter::Antialiasing);
    DrawSvg(sign, badge, corner);
    Tint(sign, brush);
    painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
    painter.drawImage(0, 0, image);
}

}  // namespace

QBrush Shaded(const QColor& upper, const QColor& lower, double height) {
    QLinearGradient light(0, 0, 0, height);
    light.setColorAt(0, upper);
    light.setColorAt(1, lower);
    return light;
}

QImage DrawSprite(const SpriteLook& look, QSize size, const std::optional<QBrush>& brush) {
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    const QRectF all = image.rect();
    if (look.Main.Frame.empty()) {
        DrawShape(painter, look.Main.Body, all);
    } else {
        const double side = std::min(all.width(), all.height());
        const QRectF place((all.width() - side) / 2, (all.height() - side) / 2, side, side);
        DrawSvg(painter, look.Main, place);
        if (look.Main.Body.find(kOneColor) == std::string_view::npos) {
            // Only flags have more than one colour. They keep them, and are cut round.
            QImage disc(size, QImage::Format_ARGB32_Premultiplied);
            disc.fill(Qt::transparent);
            QPainter cut(&disc);
            cut.setRenderHint(QPainter::Antialiasing);
            DrawShape(cut, "disc", place);
            painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
            painter.drawImage(0, 0, disc);
            return image;
        }
    }
    Tint(painter, brush ? *brush : Lit(look.Tint, all.height()));
    if (!look.Badge.Body.empty()) {
        DrawBadge(painter, look.Badge, brush ? *brush : look.BadgeTint);
    }
    return image;
}

}  // namespace zorna
