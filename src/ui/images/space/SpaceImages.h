#pragma once

#include <QQuickImageProvider>

namespace zorna {

/// Draws `image://space/all` on the thread that loads pictures.
class SpaceImages : public QQuickImageProvider {
public:
    SpaceImages()
        : QQuickImageProvider(Texture, ForceAsynchronousImageLoading) {}
    QQuickTextureFactory* requestTexture(const QString& id, QSize* size, const QSize& requestedSize) override;
};

}  // namespace zorna
