#include "ui/images/Images.h"

#include <QQmlEngine>

#include "ui/images/narrator/NarratorImages.h"
#include "ui/images/planets/PlanetImages.h"
#include "ui/images/space/SpaceImages.h"
#include "ui/images/sprites/SpriteImages.h"

namespace zorna {

void AddImages(QQmlEngine& engine, std::string planetFolder) {
    engine.addImageProvider("narrator", new NarratorImages);
    engine.addImageProvider("planets", new PlanetImages(std::move(planetFolder)));
    engine.addImageProvider("space", new SpaceImages);
    engine.addImageProvider("sprites", new SpriteImages);
}

}  // namespace zorna
