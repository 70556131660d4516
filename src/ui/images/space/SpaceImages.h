#pragma once

#include <QQuickImageProvider>

#include "ui/images/space/DrawSpace.h"

namespace zorna {

/// Draws `image://space/all` on the thread that loads pictures.
class SpaceImages : public QQuickImageProvider {
public:
    SpaceImages()
        : QQuickImageProvider(Image, ForceAsynchronousImageLoading) {}
    QImage requestImage(const QString& /*id*/, QSize* size, const QSize& requestedSize) override {
        return DrawSpace(*size = requestedSize.isEmpty() ? QSize(390, 844) : requestedSize);
    }
};

}  // namespace zorna
