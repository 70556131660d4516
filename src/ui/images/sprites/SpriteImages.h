#pragma once

#include <QQuickImageProvider>

namespace zorna {

/// Draws `image://sprites/NAME` in the sprite's own tint and `image://sprites/NAME/#5CC8FF` in another colour, with
/// a second one after `-` from that to this, on the thread that loads pictures.
class SpriteImages : public QQuickImageProvider {
public:
    SpriteImages()
        : QQuickImageProvider(Image, ForceAsynchronousImageLoading) {}

    QImage requestImage(const QString& id, QSize* size, const QSize& requestedSize) override;
};

}  // namespace zorna
