#include "ui/images/PictureNode.h"

#include <private/qquickitem_p.h>
#include <private/qsgcontext_p.h>

#include <QQuickWindow>
#include <QSGImageNode>

#ifdef __has_feature
#if __has_feature(address_sanitizer)
#include <sanitizer/lsan_interface.h>
#define ZORNA_FINDS_LEAKS
#endif
#endif

namespace zorna {
namespace {

QSGTexture* TextureOf(QQuickItem& item, QQuickTextureFactory& picture) {
#ifdef ZORNA_FINDS_LEAKS
    // Without a GPU, Qt never frees these textures. The tool for leaks need not look at them: to tell them from real
    // leaks takes each test two seconds.
    const __lsan::ScopedDisabler ignored;
#endif
    return QQuickItemPrivate::get(&item)->sceneGraphRenderContext()->textureForFactory(&picture, item.window());
}

}  // namespace

QSGNode* ShowPicture(
    QQuickItem& item, QSGNode* node, QQuickTextureFactory* picture, const QRectF& place, const QRectF& source) {
    QSGTexture* const texture = picture != nullptr ? TextureOf(item, *picture) : nullptr;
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
