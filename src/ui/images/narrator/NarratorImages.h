#pragma once

#include <QQuickImageProvider>

#include "ui/images/narrator/DrawNarrator.h"

namespace zorna {

/// Draws `image://narrator/round-speaking` on the thread that loads pictures.
class NarratorImages : public QQuickImageProvider {
public:
    NarratorImages()
        : QQuickImageProvider(Image, ForceAsynchronousImageLoading) {}
    QImage requestImage(const QString& id, QSize* size, const QSize& requestedSize) override {
        *size = requestedSize.isEmpty() ? QSize(200, 272) : requestedSize;
        return DrawNarrator(*size, {id.contains("round"), id.contains("speaking")});
    }
};

}  // namespace zorna
