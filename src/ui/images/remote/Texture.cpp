#include "ui/images/remote/Texture.h"

#include <QPainter>
#include <QQuickImageProvider>
#include <QQuickWindow>
#include <cmath>

#include "core/enums/SpaceObjects.h"
#include "core/tasks/TaskExtensions.h"
#include "shell/platform/Background.h"
#include "ui/images/remote/DecodePicture.h"

namespace zorna {
namespace {

/// Lets a picture be shown much smaller than it is without its pixels dancing.
class MipmappedPicture final : public QQuickTextureFactory {
public:
    explicit MipmappedPicture(QImage image)
        : m_image(std::move(image)) {}

    QSGTexture* createTexture(QQuickWindow* window) const override {
        return window->createTextureFromImage(m_image, QQuickWindow::TextureHasMipmaps);
    }
    QSize textureSize() const override { return m_image.size(); }
    int textureByteCount() const override { return static_cast<int>(m_image.sizeInBytes()); }
    QImage image() const override { return m_image; }

private:
    QImage m_image;
};

QImage Rounded(const QImage& picture, const QRect& part, QSize pixels, int corner) {
    const QImage filling = picture.copy(part).scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    QImage rounded(pixels, QImage::Format_ARGB32_Premultiplied);
    rounded.fill(Qt::transparent);
    QPainter painter(&rounded);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(Qt::black);
    painter.drawRoundedRect(rounded.rect(), corner, corner);
    painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    painter.drawImage(0, 0, filling);
    painter.end();
    return AsScreensTakeIt(rounded);
}

Task<> Make(std::shared_ptr<Texture::Round> round, std::function<QImage()> draw) {
    const auto drawn = std::make_shared<QImage>();
    co_await InBackground([drawn, draw = std::move(draw)] { *drawn = draw(); });
    *round = std::make_shared<const Texture>(*drawn);
}

}  // namespace

Texture::Texture(const QImage& image)
    : m_factory(std::make_unique<MipmappedPicture>(image)) {}

Texture::~Texture() = default;

QSize Texture::Size() const { return m_factory->textureSize(); }

std::size_t Texture::Bytes() const { return static_cast<std::size_t>(m_factory->textureByteCount()); }

SharedTexture Texture::TintedWith(const QColor& color) const {
    QImage tinted = m_factory->image();
    QPainter painter(&tinted);
    painter.setCompositionMode(QPainter::CompositionMode_Multiply);
    painter.fillRect(tinted.rect(), color);
    painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    painter.drawImage(0, 0, m_factory->image());
    painter.end();
    return std::make_shared<const Texture>(tinted);
}

std::shared_ptr<const Texture::Round> Texture::Rounded(const QSizeF& place, double radius, double ratio) const {
    const QRect part = Fitted({{}, Size()}, place).toAlignedRect();
    const QSize pixels = (place * ratio).toSize().boundedTo(part.size()).expandedTo({1, 1});
    const int corner = static_cast<int>(std::lround(radius * pixels.width() / place.width()));
    std::erase_if(m_round, [](const auto& round) { return round.second.expired(); });
    auto& known = m_round[{pixels.width(), pixels.height(), corner}];
    if (auto round = known.lock()) {
        return round;
    }
    const auto round = std::make_shared<Round>();
    known = round;
    FireAndForget(Make(round, [picture = m_factory->image(), part, pixels, corner] {
        return zorna::Rounded(picture, part, pixels, corner);
    }));
    return round;
}

QRectF Fitted(const QRectF& room, const QSizeF& size) {
    QRectF fitted({}, size.scaled(room.size(), Qt::KeepAspectRatio));
    fitted.moveCenter(room.center());
    return fitted;
}

double Aspect(const SharedTexture& texture) {
    return texture ? static_cast<double>(texture->Size().width()) / texture->Size().height() : -1;
}

}  // namespace zorna
