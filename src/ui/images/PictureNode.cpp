#include "ui/images/PictureNode.h"

#include <private/qquickitem_p.h>
#include <private/qsgcontext_p.h>

#include <QQuickWindow>
#include <QSGImageNode>

namespace zorna {

QSGNode* ShowPicture(
    QQuickItem& item, QSGNode* node, QQuickTextureFactory* picture, const QRectF& place, const QRectF& source) {
    QSGTexture* const texture =
        picture != nullptr
            ? QQuickItemPrivate::get(&item)->sceneGraphRenderContext()->textureForFactory(picture, item.window())
            : nullptr;
    if (texture == nullptr) {
        delete node;
        return nullptr;
    }
    auto* const image = node != nullptr ? static_cast<QSGImageNode*>(node) : item.window()->createImageNode();
    image->setTexture(texture);
    image->setFiltering(QSGTexture::Linear);
    image->setMipmapFiltering(texture->hasMipmaps() ? QSGTexture::Linear : QSGTexture::None);
    image->setRect(place);
    image->setSourceRect(source);
    return image;
}

}  // namespace zorna
