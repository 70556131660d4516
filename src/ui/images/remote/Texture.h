#pragma once

#include <QImage>
#include <memory>
#include <vector>

#include "core/images/IImageController.h"

class QQuickTextureFactory;

namespace zorna {

/// A picture that has been read. All who show it also share it on the screen's side. It lives on the main thread.
class Texture {
public:
    explicit Texture(const QImage& image);
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;
    ~Texture();

    QSize Size() const;
    std::size_t Bytes() const;
    /// For items that draw it.
    QQuickTextureFactory& Factory() const { return *m_factory; }
    /// A copy in the light of a colour: white leaves it as it is.
    SharedTexture TintedWith(const QColor& color) const;
    /// What fills a place of this size, with its round corners, on a screen with so many pixels a point. Rows that show
    /// the same share it.
    SharedTexture Rounded(const QSizeF& place, double radius, double ratio) const;

private:
    struct Round {
        QSize pixels;
        int corner;
        std::weak_ptr<const Texture> texture;
    };

    QImage Rounded(QSize pixels, int corner, const QRect& part) const;

    std::unique_ptr<QQuickTextureFactory> m_factory;
    /// Those that somebody shows.
    mutable std::vector<Round> m_round;
};

/// The part of a rectangle that has the proportions of another size.
QRectF Fitted(const QRectF& room, const QSizeF& size);

/// Its width divided by its height; -1 without a picture.
double Aspect(const SharedTexture& texture);

}  // namespace zorna
