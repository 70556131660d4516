#pragma once

#include <QRectF>

class QQuickItem;
class QQuickTextureFactory;
class QSGNode;

namespace zorna {

/// For an item's `updatePaintNode`: shows `source`, a part of the picture in its pixels, in `place`. Without a picture
/// there is no node.
QSGNode* ShowPicture(QQuickItem& item, QSGNode* node, QQuickTextureFactory* picture, const QRectF& place = {},
    const QRectF& source = {});

}  // namespace zorna
