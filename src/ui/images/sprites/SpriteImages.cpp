#include "ui/images/sprites/SpriteImages.h"

#include "core/logging/Log.h"
#include "ui/images/sprites/DrawSprite.h"

namespace zorna {
namespace {

constexpr int kUsualSide = 64;
/// More than any screen has; what asks for more is a mistake.
constexpr int kLargestSide = 2048;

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
    const QColor color = colorAt < 0 ? QColor() : QColor(id.mid(colorAt + 1));
    return DrawSprite(*look, pixels, color.isValid() ? std::optional(color) : std::nullopt);
}

}  // namespace zorna
