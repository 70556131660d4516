#include "ui/images/Images.h"

#include <QQmlEngine>

#include "ui/images/sprites/SpriteImages.h"

namespace zorna {

void AddImages(QQmlEngine& engine) { engine.addImageProvider("sprites", new SpriteImages); }

}  // namespace zorna
