#pragma once

#include "core/enums/Missions.h"
#include "core/streams/Observable.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class DataDropdown;
class FleetController;
class FleetPresetsModel;
class IPanelControl;
class IPreferences;
class PlayerModel;
class Pressable;

/// Chooses one of the player's presets, wherever ships are chosen, and leads to the screens that manage them. The
/// screen around it follows `FleetPresetsModel::SelectedFleetPreset`. It is there only for players who have the officer
/// for it.
class FleetPresets : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(FleetPresetsBase)
    Q_PROPERTY(zorna::DataDropdown* dropdown MEMBER m_dropdown)
    Q_PROPERTY(zorna::Pressable* presetsButton MEMBER m_presetsButton)
    Q_PROPERTY(bool hasOfficer MEMBER m_hasOfficer NOTIFY OfficerChanged)
    /// Offers the presets of expeditions; else those of all other fleets.
    Q_PROPERTY(bool ofExpeditions MEMBER m_isOfExpeditions)
    /// The device keeps the last choice of each account.
    Q_PROPERTY(bool remembered MEMBER m_isRemembered)

public:
    /// Chooses the preset with this id, also one that the server has not told of yet, as soon as it does.
    void Select(std::int64_t presetId);
    /// The presets that the player chooses himself, by their ids; 0 for none.
    Observable<std::int64_t> OnPicked() const;
    /// Chooses none.
    void Reset() { Select(0); }

signals:
    void OfficerChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    FleetPresetType Type() const { return m_isOfExpeditions ? FleetPresetType::Expedition : FleetPresetType::Standard; }
    void FollowOfficer();
    std::string MemoryKey() const;
    void Populate();
    void Choose();

    Service<FleetController> m_fleets{this};
    Service<FleetPresetsModel> m_presets{this};
    Service<const PlayerModel> m_player{this};
    Service<IPreferences> m_preferences{this};
    Service<IPanelControl> m_panels{this};
    DataDropdown* m_dropdown = nullptr;
    Pressable* m_presetsButton = nullptr;
    bool m_hasOfficer = false;
    bool m_isOfExpeditions = false;
    bool m_isRemembered = false;
    /// The id of the chosen preset; 0 for none.
    std::int64_t m_chosen = 0;
    bool m_isPopulating = false;
};

}  // namespace zorna
