#include "ui/navigation/scenes/SceneSpace.h"

#include <QQuickWindow>
#include <algorithm>

#include "ui/images/planets/PlanetImage.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {

SceneSpace* SceneSpace::Behind(const QQuickItem& scene) {
    const QQuickWindow* window = scene.window();
    return window != nullptr ? window->contentItem()->findChild<SceneSpace*>({}, Qt::FindDirectChildrenOnly) : nullptr;
}

void SceneSpace::Leave(const QQuickItem& scene) {
    const auto planets = ShownBelow<PlanetImage>(scene);
    const auto size = [](const PlanetImage* planet) { return planet->mapRectToScene(planet->boundingRect()).width(); };
    if (const auto largest = std::ranges::max_element(planets, {}, size); largest != planets.end()) {
        m_planet = (*largest)->Look();
        m_place = (*largest)->mapRectToScene((*largest)->boundingRect());
    }
    m_isBetweenScenes = true;
    emit Changed();
}

void SceneSpace::Arrive() {
    m_isBetweenScenes = false;
    emit Changed();
}

}  // namespace zorna

#include "moc_SceneSpace.cpp"
