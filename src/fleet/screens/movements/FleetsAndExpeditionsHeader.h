#pragma once

#include <QVariantList>

#include "ui/kit/components/Component.h"

namespace zorna {

class FleetModel;
class PlayerModel;
class Pressable;
class StaticSettingsModel;
class StoredFlag;

/// How many fleets, expeditions and searches the player has under way, of how many. Screens with two views of their
/// list have the switch between them here, too.
class FleetsAndExpeditionsHeader : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(FleetsAndExpeditionsHeaderBase)
    /// `{sprite, text, full}` each.
    Q_PROPERTY(QVariantList slots MEMBER m_slots NOTIFY SlotsChanged)
    Q_PROPERTY(zorna::Pressable* viewToggle MEMBER m_viewToggle)
    Q_PROPERTY(bool isGridViewEnabled MEMBER m_isGridViewEnabled NOTIFY ViewChanged)

public:
    /// Shows the switch between the two views, which changes this flag.
    void EnableGridToggle(StoredFlag& isGridViewEnabled);

signals:
    void SlotsChanged();
    void ViewChanged();

protected:
    void OnEnabled() override;

private:
    void FollowToggle();
    void ShowSlots();

    Service<const FleetModel> m_fleets{this};
    Service<const PlayerModel> m_player{this};
    Service<const StaticSettingsModel> m_settings{this};
    Pressable* m_viewToggle = nullptr;
    StoredFlag* m_flag = nullptr;
    QVariantList m_slots;
    bool m_isGridViewEnabled = false;
};

}  // namespace zorna
