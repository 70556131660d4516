#pragma once

#include "ui/navigation/scenes/IGamePlayer.h"

namespace zorna {

class ModalFactory;
class PlayerModel;
class PlayerProfileController;
class SettingsModel;
class TutorialModel;
class StaticSettingsModel;
class UserModel;

/// The signed-in player, for the root of the game scene.
class GamePlayer final : public IGamePlayer {
public:
    GamePlayer(UserModel& user, const PlayerModel& player, PlayerProfileController& profiles,
        const StaticSettingsModel& staticSettings, const SettingsModel& settings, const TutorialModel& tutorial,
        ModalFactory& modals)
        : m_user(user)
        , m_player(player)
        , m_profiles(profiles)
        , m_staticSettings(staticSettings)
        , m_settings(settings)
        , m_tutorial(tutorial)
        , m_modals(modals) {}

    std::int64_t PlayerId() const override;
    void LoadGameContext() override;
    bool IsIntroductionDue() const override;
    EnableTrigger* ShowIntroduction() override;

private:
    UserModel& m_user;
    const PlayerModel& m_player;
    PlayerProfileController& m_profiles;
    const StaticSettingsModel& m_staticSettings;
    const SettingsModel& m_settings;
    const TutorialModel& m_tutorial;
    ModalFactory& m_modals;
};

}  // namespace zorna
