#include "ui/rewards/BlingBlingFactory.h"

#include <QQmlComponent>
#include <QQmlContext>
#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/SpaceObjects.h"
#include "ui/rewards/BlingBlingConfiguration.h"
#include "ui/rewards/BlingBlingEffect.h"

namespace zorna {
namespace {

/// The number of steps up from one item to the first that also holds the other.
int StepsUpTo(const QQuickItem& from, const QQuickItem& other) {
    int steps = 0;
    for (const QQuickItem* above = &from; above != nullptr && !above->isAncestorOf(&other);
        above = above->parentItem()) {
        ++steps;
    }
    return steps;
}

}  // namespace

void BlingBlingFactory::Show(QQuickItem& parent, const Static::Technology& technology, Size size) const {
    if (RewardAttractor* attractor = Find(technology.BuildTypes(), parent)) {
        Play(parent, BlingBlingConfiguration::Of(technology), size, *attractor);
    }
}

void BlingBlingFactory::Show(QQuickItem& parent, ResourceType resource, Size size, std::string_view variant) const {
    if (RewardAttractor* attractor = Find(resource, parent)) {
        Play(parent, BlingBlingConfiguration::Of(resource, variant), size, *attractor);
    }
}

void BlingBlingFactory::DeRegister(Kind kind, const RewardAttractor& attractor) {
    const auto place = std::ranges::find_if(
        m_attractors, [&](const Place& each) { return each.Rewards == kind && each.Attractor == &attractor; });
    if (place != m_attractors.end()) {
        m_attractors.erase(place);
    }
}

RewardAttractor* BlingBlingFactory::Find(Kind kind, const QQuickItem& from) const {
    RewardAttractor* nearest = nullptr;
    int fewest = 0;
    for (const Place& place : m_attractors) {
        if (place.Rewards == kind && place.Attractor) {
            const int steps = StepsUpTo(from, *place.Attractor);
            if (nearest == nullptr || steps < fewest) {
                nearest = place.Attractor;
                fewest = steps;
            }
        }
    }
    return nearest;
}

void BlingBlingFactory::Play(
    QQuickItem& parent, const BlingBlingConfiguration& configuration, Size size, RewardAttractor& attractor) {
    QQmlComponent look(qmlEngine(&parent), QUrl("qrc:/qt/qml/Zorna/Rewards/BlingBlingEffect.qml"));
    auto* effect = qobject_cast<BlingBlingEffect*>(look.beginCreate(qmlContext(&parent)));
    effect->setParent(&parent);
    effect->setParentItem(&parent);
    effect->FlyTo(attractor, configuration.Sprite, configuration.ParticlesFor(size));
    look.completeCreate();
}

}  // namespace zorna
