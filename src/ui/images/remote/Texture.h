#pragma once

#include <QImage>
#include <map>
#include <memory>

#include "core/images/IImageController.h"
#include "core/streams/ReactiveProperty.h"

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
    /// The picture in the form in which items draw it.
    QQuickTextureFactory& Factory() const { return *m_factory; }
    /// A copy in the light of a colour: white leaves it as it is.
    SharedTexture TintedWith(const QColor& color) const;
    /// The picture with round corners; nothing until it has been made, which takes no time of the main thread.
    using Round = ReactiveProperty<SharedTexture>;
    /// A copy that fills a place of this size, with its round corners, on a screen with so many pixels a point. All who
    /// hold it share it.
    std::shared_ptr<const Round> Rounded(const QSizeF& place, double radius, double ratio) const;

private:
    std::unique_ptr<QQuickTextureFactory> m_factory;
    /// The round copies, by their pixels and corners.
    mutable std::map<std::array<int, 3>, std::weak_ptr<const Round>> m_round;
};

/// The part of a rectangle that has the proportions of another size.
QRectF Fitted(const QRectF& room, const QSizeF& size);

/// The width of a picture divided by its height; -1 without a picture.
double Aspect(const SharedTexture& texture);

}  // namespace zorna
