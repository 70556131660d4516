#pragma once

#include <QQuickItem>

#include "core/streams/ReactiveProperty.h"
#include "ui/kit/components/Component.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

class Toggle;

/// Whether a fleet flies to the planet, to the moon or to the debris field of its target.
class PlanetToggle : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(PlanetToggleBase)
    /// The toggles of one group.
    Q_PROPERTY(zorna::Toggle* planetToggle MEMBER m_planet)
    Q_PROPERTY(zorna::Toggle* moonToggle MEMBER m_moon)
    Q_PROPERTY(zorna::Toggle* debrisToggle MEMBER m_debris)

public:
    ReactiveProperty<SpaceObjectType> ActiveSpaceObject;
    /// A type without a toggle changes nothing.
    void SetActive(SpaceObjectType type);

protected:
    void OnCreated() override;

private:
    Toggle* m_planet = nullptr;
    Toggle* m_moon = nullptr;
    Toggle* m_debris = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna
