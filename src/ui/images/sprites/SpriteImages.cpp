#include "ui/images/sprites/SpriteImages.h"

#include "core/logging/Log.h"
#include "ui/images/sprites/DrawSprite.h"

namespace zorna {
namespace {

constexpr int kUsualSide = 64;
/// No screen asks for a larger picture than this; what does is a mistake.
constexpr int kLargestSide = 2048;

/// Reads one colour, or two with `-` between them: from the top down to the bottom.
std::optional<QBrush> BrushOf(const QString& colors, int height) {
    const QColor upper('#' + colors.section('-', 0, 0));
    const QColor lower('#' + colors.section('-', 1));
    if (!upper.isValid() || !lower.isValid()) {
        return upper.isValid() ? std::optional(QBrush(upper)) : std::nullopt;
    }
    return Shaded(upper, lower, height);
}

}  // namespace

QImage SpriteImages::requestImage(const QString& id, QSize* size, const QSize& requestedSize) {
    const qsizetype colorAt = id.lastIndexOf(QLatin1String("/#"));
    const QString name = QUrl::fromPercentEncoding(id.left(colorAt).toUtf8());
    const SpriteLook* const look = SpriteTable::BuiltIn().Find(name.toStdString());
    if (look == nullptr) {
        LogWarning("SpriteImages: there is no sprite " + name.toStdString());
        return {};
    }
    const auto side = [](int asked, int other) { return std::min(asked > 0 ? asked : other, kLargestSide); };
    const int width = side(requestedSize.width(), std::max(requestedSize.height(), 0));
    const int height = side(requestedSize.height(), width);
    const QSize pixels = width > 0 ? QSize(width, height) : QSize(kUsualSide, kUsualSide);
    if (size != nullptr) {
        *size = pixels;
    }
    return DrawSprite(*look, pixels, colorAt < 0 ? std::nullopt : BrushOf(id.mid(colorAt + 2), pixels.height()));
}

}  // namespace zorna
