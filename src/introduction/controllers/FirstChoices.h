#pragma once

#include "player/controllers/PlayerUpdateResponse.h"
#include "player/records/ClassActivation.h"

namespace zorna {

enum class ExperienceLevel;

class ClassController;
class DiskCache;
class PlayerModel;
class PlayerProfileController;
class SettingsController;
class SettingsModel;
class SignalBus;
class TutorialModel;
class UserModel;

/// What a newcomer chooses in the game's first minute, until the server has it. The device keeps it: after an outage or
/// a kill it is sent again, and nobody is asked twice.
class FirstChoices final {
public:
    FirstChoices(const UserModel& user, const PlayerModel& player, const SettingsModel& settings,
        SettingsController& settingsController, ClassController& classes, PlayerProfileController& profiles,
        TutorialModel& tutorial, DiskCache& files, SignalBus& signalBus);

    void ChooseLevel(ExperienceLevel level);
    /// Chooses the class by the way that was offered for it.
    void ChooseClass(const ClassActivation& offer);
    /// Chooses the player's name. Gives how the first try went, for whoever waits for that.
    Observable<PlayerUpdateResponse> ChooseName(const std::string& name);
    /// The player keeps the name that he had.
    void KeepName();

    struct Waiting {
        std::optional<ExperienceLevel> Level;
        std::optional<ClassActivation> Class;
        std::optional<std::string> Name;
        /// What the player was called when he chose the name.
        std::string NameBefore;
        bool operator==(const Waiting&) const = default;
    };

private:
    void Load();
    void Store() const;
    /// Sends what the server does not have yet, but nothing that the player has changed elsewhere meanwhile.
    void SendAgain();
    ExperienceLevel KnownLevel() const;
    std::string CurrentName() const;
    /// Keeps a choice until the server has said yes or no. With `tells` the player hears of a no.
    template <class Choice, class Response>
    void SeeThrough(std::optional<Choice> Waiting::* choice, const Observable<Response>& sending, bool tells = true);

    const UserModel& m_user;
    const PlayerModel& m_player;
    const SettingsModel& m_settings;
    SettingsController& m_settingsController;
    ClassController& m_classes;
    PlayerProfileController& m_profiles;
    TutorialModel& m_tutorial;
    DiskCache& m_files;
    Waiting m_waiting;
    /// How many requests wait for an answer.
    int m_underWay = 0;
    Subscription m_tries;
    Lifetime m_lifetime;
};
template <>
const RecordTable& Wire<FirstChoices::Waiting>();

}  // namespace zorna
