#include "introduction/controllers/FirstChoices.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/models/UserModel.h"
#include "core/json/Record.h"
#include "core/results/IErrorToast.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/DiskCache.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/FrameLoop.h"
#include "core/time/TimerWithFocus.h"
#include "introduction/models/TutorialModel.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

constexpr const char* kDomain = "Settings/FirstChoices";
constexpr std::chrono::seconds kBetweenTries(30);

/// Whether a choice need not be sent again: the server has answered, or the client knows better than to ask it. What
/// else goes wrong says nothing of the choice.
template <class Response>
bool IsSettled(const std::optional<Response>& answer) {
    const auto* error = answer ? answer->template Get<General::Error>() : nullptr;
    const bool isOpen = error != nullptr && !error->IsRefusal() &&
                        (error->ResponseCode() >= 0 || error->Message().starts_with("CLIENT_"));
    return answer && !isOpen;
}

}  // namespace

template <>
const RecordTable& Wire<FirstChoices::Waiting>() {
    using T = FirstChoices::Waiting;
    static const RecordTable table =
        TableFor<T>({{"level", &T::Level}, {"class", &T::Class}, {"name", &T::Name}, {"nameBefore", &T::NameBefore}});
    return table;
}

FirstChoices::FirstChoices(const UserModel& user, const PlayerModel& player, const SettingsModel& settings,
    SettingsController& settingsController, ClassController& classes, PlayerProfileController& profiles,
    TutorialModel& tutorial, DiskCache& files, SignalBus& signalBus)
    : m_user(user)
    , m_player(player)
    , m_settings(settings)
    , m_settingsController(settingsController)
    , m_classes(classes)
    , m_profiles(profiles)
    , m_tutorial(tutorial)
    , m_files(files) {
    user.SelectedAccount().Subscribe([this](const auto&) { Load(); }).AddTo(m_lifetime);
    // The game has begun, or goes on after a pause.
    signalBus.Subscribe<StaticDataLoaded>([this](const auto&) { SendAgain(); }).AddTo(m_lifetime);
}

void FirstChoices::Load() {
    const auto& account = m_user.SelectedAccount().Value();
    const bool isAny = account && !m_files.GetCacheDomainFiles(kDomain).empty();
    m_waiting = isAny ? m_files.LoadFromCache<Waiting>(kDomain, account->Id).value_or(Waiting()) : Waiting();
    if (m_waiting.Level) {
        m_tutorial.SetExperienceLevel(*m_waiting.Level);
    }
}

void FirstChoices::Store() const {
    const auto& account = m_user.SelectedAccount().Value();
    if (!account) {
        return;
    }
    if (m_waiting.Level || m_waiting.Class || m_waiting.Name) {
        m_files.WriteToCache(kDomain, account->Id, ToJson(m_waiting).value_or("{}"));
    } else {
        m_files.DeleteFromCache(kDomain, account->Id);
    }
}

template <class Choice, class Response>
void FirstChoices::SeeThrough(
    std::optional<Choice> Waiting::* choice, const Observable<Response>& sending, bool tells) {
    Store();
    ++m_underWay;
    FirstOrNone(sending)
        .Subscribe([this, choice, tells, sent = m_waiting.*choice](const std::optional<Response>& answer) {
            --m_underWay;
            if (m_waiting.*choice != sent) {
                return;
            }
            if (!IsSettled(answer)) {
                m_tries = TimerWithFocus(kBetweenTries, kBetweenTries).Subscribe([this](std::int64_t) { SendAgain(); });
                return;
            }
            (m_waiting.*choice).reset();
            Store();
            if (tells && !answer->IsSuccess()) {
                IErrorToast::TellError(answer->LocalizedError());
            }
        })
        .AddTo(m_lifetime);
}

ExperienceLevel FirstChoices::KnownLevel() const {
    return m_settings.TutorialMode()->value_or(TutorialModeSettings()).ExperienceLevel;
}

void FirstChoices::ChooseLevel(ExperienceLevel level) {
    if (level == KnownLevel()) {
        m_waiting.Level.reset();
        Store();
        return;
    }
    m_waiting.Level = level;
    SeeThrough(&Waiting::Level, m_settingsController.SaveExperienceLevel(level));
}

void FirstChoices::ChooseClass(const ClassActivation& offer) {
    m_waiting.Class = offer;
    SeeThrough(&Waiting::Class, m_classes.ActivateClass(offer));
}

Observable<PlayerUpdateResponse> FirstChoices::ChooseName(const std::string& name) {
    // The player has this name already. His account knows it before the game does.
    if (name == CurrentName()) {
        KeepName();
        return AtEndOfFrame<PlayerUpdateResponse>(Success());
    }
    m_waiting.Name = name;
    m_waiting.NameBefore = CurrentName();
    const auto renaming = m_profiles.UpdatePlayerName(name);
    SeeThrough(&Waiting::Name, renaming, false);
    return renaming;
}

void FirstChoices::KeepName() {
    m_waiting.Name.reset();
    Store();
}

std::string FirstChoices::CurrentName() const {
    const auto& account = m_user.SelectedAccount().Value();
    return m_player.Player().Value() ? m_player.Name()->NameWithoutFlag() : account ? account->Name : "";
}

void FirstChoices::SendAgain() {
    if (m_underWay > 0) {
        return;
    }
    m_tries.Dispose();
    if (KnownLevel() != ExperienceLevel::Unknown) {
        m_waiting.Level.reset();
    }
    if (m_player.ClassType().Value() != PlayerClassTypes::None) {
        m_waiting.Class.reset();
    }
    if (CurrentName() != m_waiting.NameBefore) {
        m_waiting.Name.reset();
    }
    Store();
    if (const auto level = m_waiting.Level) {
        ChooseLevel(*level);
    }
    if (const auto offer = m_waiting.Class) {
        ChooseClass(*offer);
    }
    if (const auto name = m_waiting.Name) {
        SeeThrough(&Waiting::Name, m_profiles.UpdatePlayerName(*name));
    }
}

}  // namespace zorna
