#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class DataDropdown;
class FleetController;
class FleetPresetsModel;
class IPanelControl;
class IPreferences;
class PlayerModel;
class Pressable;

/// Chooses the preset that flies into deep space, and leads to the screens that manage them. The device remembers the
/// last one of each account.
class PresetChoice : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(PresetChoiceBase)
    Q_PROPERTY(zorna::DataDropdown* dropdown MEMBER m_dropdown)
    Q_PROPERTY(zorna::Pressable* presetsButton MEMBER m_presetsButton)

public:
    using Component::Component;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    std::string Key() const;
    void Populate();
    void Choose();

    Service<FleetController> m_fleets{this};
    Service<FleetPresetsModel> m_presets{this};
    Service<const PlayerModel> m_player{this};
    Service<IPreferences> m_preferences{this};
    Service<IPanelControl> m_panels{this};
    DataDropdown* m_dropdown = nullptr;
    Pressable* m_presetsButton = nullptr;
    bool m_isPopulating = false;
};

}  // namespace zorna
