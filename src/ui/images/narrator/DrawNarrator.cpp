#include "ui/images/narrator/DrawNarrator.h"

#include <QPainter>
#include <QPainterPath>
#include <algorithm>

namespace zorna {
namespace {

constexpr QRgb kLight = 0xffeaf3ff;
constexpr QRgb kGlow = 0xff5cc8ff;
constexpr QRgb kShade = 0xff060a12;
constexpr QRgb kSkin = 0xff16223a;
constexpr QRgb kBehind = 0xff16324c;

/// The height of the narrator in the units in which all of her is drawn.
constexpr double kHeight = 272;
constexpr double kWidth = 200;
/// Smaller pictures leave out what would only blur.
constexpr double kDetailedFrom = 100;
/// The area that she takes together with the light around her.
constexpr QRectF kAround(-10, 0, 220, 340);

QColor With(QRgb color, double opacity) {
    QColor result(color);
    result.setAlphaF(static_cast<float>(opacity));
    return result;
}

struct Curve {
    double Points[6];
};

/// The outline of her face and hair: from the top of her head down her face to the shoulder, and up again over her
/// hair.
constexpr Curve kFace[] = {{121, 20, 140, 32, 148, 52}, {152.5, 63, 156, 71, 156, 80}, {156, 86, 154, 90, 154.5, 95},
    {155.5, 101, 161, 107.5, 166, 114.5}, {169.5, 119.5, 172, 123, 171, 126.5}, {170, 130, 163, 130.5, 158.5, 132},
    {157, 134.5, 157.5, 137, 159, 139}, {162, 141, 164.5, 143.5, 164, 146.5}, {163.5, 149, 160, 149.7, 158.5, 150.7},
    {161, 151.8, 162.5, 154, 161.8, 157}, {161, 160.3, 157, 161.5, 156, 164}, {155, 168, 158, 172, 157, 178},
    {156, 186, 148, 191, 139, 191}, {130, 191, 121, 187, 114, 186}, {108, 189, 106.5, 197, 107, 205},
    {108, 220, 118, 232, 140, 242}, {160, 251, 178, 262, 190, 290}};
constexpr Curve kBack[] = {{2, 264, 20, 251, 38, 240}, {50, 231, 56, 215, 55, 199}, {54, 189, 51, 182, 46, 176},
    {38, 182, 22, 179, 16, 167}, {10, 155, 14, 143, 23, 138}, {16, 123, 15, 102, 21, 81}, {30, 43, 62, 20, 98, 20}};
/// Hair, drawn back into a knot.
constexpr Curve kHair[] = {
    {139, 42, 121, 68, 30, 142}, {147, 55, 129, 88, 34, 151}, {119, 27, 96, 48, 24, 134}, {19, 165, 25, 153, 46, 155}};

void Follow(QPainterPath& path, const Curve& curve) {
    const auto& to = curve.Points;
    path.cubicTo(to[0], to[1], to[2], to[3], to[4], to[5]);
}

QPainterPath Outline() {
    QPainterPath path(QPointF(98, 20));
    std::ranges::for_each(kFace, [&](const Curve& curve) { Follow(path, curve); });
    path.lineTo(190, 340);
    path.lineTo(-10, 340);
    path.lineTo(-10, 290);
    std::ranges::for_each(kBack, [&](const Curve& curve) { Follow(path, curve); });
    return path;
}

void Stroke(QPainter& painter, const QPainterPath& path, const QColor& color, double width) {
    painter.strokePath(path, QPen(color, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Fill(QPainter& painter, const QRectF& place, QGradient&& gradient, std::initializer_list<QGradientStop> stops) {
    gradient.setStops(stops);
    painter.fillRect(place, gradient);
}

/// A picture of all of her that is stretched to its place, as soft parts need few points.
class Layer {
public:
    explicit Layer(double scale)
        : m_scale(scale)
        , m_image((kAround.size() * scale).toSize(), QImage::Format_ARGB32_Premultiplied) {
        m_image.fill(Qt::transparent);
    }
    template <class F>
    Layer& Draw(F draw) {
        QPainter painter(&m_image);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.scale(m_scale, m_scale);
        painter.translate(-kAround.topLeft());
        draw(painter);
        return *this;
    }
    void Fill(QPainter& painter, const QPainterPath& shape) const {
        QBrush brush(m_image);
        brush.setTransform(QTransform::fromTranslate(kAround.x(), kAround.y()).scale(1 / m_scale, 1 / m_scale));
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        painter.fillPath(shape, brush);
    }

private:
    double m_scale;
    QImage m_image;
};

/// Draws her skin. The light wraps around her edge and leaves the back of her head dark.
void DrawSkin(QPainter& painter, const QPainterPath& outline, double strength) {
    const double scale = painter.transform().m11();
    Layer(std::min(0.5, scale))
        .Draw([&](QPainter& soft) {
            soft.fillRect(kAround, QColor(kSkin));
            for (double width = 52; width > 3; width -= 2) {
                Stroke(soft, outline, With(kGlow, 0.052 * strength), width);
            }
        })
        .Fill(painter, outline);
    Layer(std::min(1.5, scale))
        .Draw([&](QPainter& edge) {
            for (double width = 10; width > 1; width -= 1.1) {
                Stroke(edge, outline, With(kLight, 0.25 * strength), width);
            }
            Fill(edge, kAround, QLinearGradient(66, 60, 161, 47),
                {{0, With(kShade, 1)}, {0.35, With(kShade, 0.94)}, {1, With(kShade, 0)}});
        })
        .Fill(painter, outline);
    Stroke(painter, outline, With(kLight, 0.16 * strength), 0.8);
}

void DrawFeatures(QPainter& painter, double strength, bool isDetailed) {
    for (const Curve& hair : kHair) {
        if (isDetailed) {
            const auto& at = hair.Points;
            QPainterPath line(QPointF(at[0], at[1]));
            line.quadTo(at[2], at[3], at[4], at[5]);
            Stroke(painter, line, With(kLight, 0.09 * strength), 1);
        }
    }
    QPainterPath eye(QPointF(133.5, 102.5));
    eye.cubicTo(137.5, 108, 145, 109, 151, 104.5);
    Stroke(painter, eye, With(kLight, 0.9 * strength), isDetailed ? 1.6 : 2.6);
    if (isDetailed) {
        QPainterPath brow(QPointF(131.5, 89));
        brow.cubicTo(137, 84.4, 145.5, 83.4, 152.5, 86);
        Stroke(painter, brow, With(kLight, 0.4 * strength), 1.6);
    }
}

void DrawStar(QPainter& painter, bool isSpeaking) {
    const QPointF at(98, 132);
    const double radius = isSpeaking ? 17 : 11;
    const double shine = isSpeaking ? 1 : 0.7;
    Fill(painter, {at.x() - radius, at.y() - radius, 2 * radius, 2 * radius}, QRadialGradient(at, radius),
        {{0, With(kLight, shine)}, {0.25, With(kGlow, 0.4 * shine)}, {1, With(kGlow, 0)}});
    const double ray = 0.62 * radius;
    QPainterPath star(at - QPointF(0, ray));
    for (const QPointF& tip : {QPointF(ray, 0), QPointF(0, ray), QPointF(-ray, 0), QPointF(0, -ray)}) {
        star.quadTo(at, at + tip);
    }
    painter.fillPath(star, With(kLight, shine));
}

void DrawBust(QPainter& painter, NarratorPose pose, bool isDetailed) {
    const double strength = pose.isRound ? 0.8 : 1;
    const QPainterPath outline = Outline();
    DrawSkin(painter, outline, strength);
    DrawFeatures(painter, strength, isDetailed);
    DrawStar(painter, pose.isSpeaking);
}

}  // namespace

QImage DrawNarrator(QSize size, NarratorPose pose) {
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    const double height = size.height();
    if (!pose.isRound) {
        painter.scale(height / kHeight, height / kHeight);
        DrawBust(painter, pose, height >= kDetailedFrom);
        painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
        Fill(painter, {-20, 196, 260, 80}, QLinearGradient(0, 196, 0, 270), {{0, Qt::transparent}, {1, Qt::black}});
        return image;
    }
    QImage inside(size, QImage::Format_ARGB32_Premultiplied);
    QPainter picture(&inside);
    picture.setRenderHint(QPainter::Antialiasing);
    inside.fill(kBehind);
    Fill(picture, inside.rect(), QRadialGradient(0.76 * height, 0.46 * height, 0.95 * height),
        {{0, QColor(0xb1dfff)}, {0.3, QColor(0x4aa0cc)}, {0.8, QColor(kBehind)}});
    const double bust = 1.08 * height;
    picture.translate((height - bust * kWidth / kHeight) / 2 + 0.01 * height, 0.11 * height);
    picture.scale(bust / kHeight, bust / kHeight);
    DrawBust(picture, pose, height >= 2 * kDetailedFrom);
    picture.end();
    painter.setPen(Qt::NoPen);
    painter.setBrush(inside);
    painter.drawEllipse(image.rect());
    return image;
}

}  // namespace zorna
