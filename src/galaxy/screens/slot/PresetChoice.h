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
    void InjectDependencies(FleetController& fleets, FleetPresetsModel& presets, const PlayerModel& player,
        IPreferences& preferences, IPanelControl& panels);

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    std::string Key() const;
    void Populate();
    void Choose();

    FleetController* m_fleets = nullptr;
    FleetPresetsModel* m_presets = nullptr;
    const PlayerModel* m_player = nullptr;
    IPreferences* m_preferences = nullptr;
    IPanelControl* m_panels = nullptr;
    DataDropdown* m_dropdown = nullptr;
    Pressable* m_presetsButton = nullptr;
    bool m_isPopulating = false;
};

}  // namespace zorna
