#include "introduction/screens/firstlogin/IntroSelectionModal.h"

#include <algorithm>

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/models/UserModel.h"
#include "account/records/SettingTypes.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/EnumTexts.h"
#include "core/formatting/Markup.h"
#include "core/results/IErrorToast.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/values/GameplayHelpers.h"
#include "introduction/models/TutorialModel.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/offers/ClassInformation.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/motion/LessMotion.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/scenes/MainCanvasController.h"
#include "ui/navigation/toasts/ToldOperations.h"
#include "ui/paging/PageLoader.h"
#include "ui/paging/PageSwiper.h"

namespace zorna {
namespace {

/// How long the world glides to where the game shows it.
constexpr Milliseconds kTimeToLeave{900};
/// After this time the player may go on without an answer to his name.
constexpr Milliseconds kPatience{3000};
/// After this time the player sees some world, if his own is not known yet.
constexpr Milliseconds kEmptySky{1500};
constexpr const char* kSomeWorld = "terra-4711";

bool IsFree(const ClassActivation& offer) {
    using enum ClassActivationType;
    const auto* method = offer.Actions.empty() ? nullptr : &offer.Actions.back();
    return method != nullptr && (method->Type == FreeActivation || (method->Type == Activate && method->Costs.empty()));
}

}  // namespace

void IntroSelectionModal::OnCreated() {
    m_canvas->IsPlayerIntroductionShown = true;
    // However the dialog closes, the game no longer waits for it.
    OnHiding().Subscribe([this](Unit) { m_canvas->IsPlayerIntroductionShown = false; }).AddTo(Lasting());
    m_beginnerButton->OnClickAsObservable().Subscribe([this](Unit) { ChooseExperienceLevel(false); }).AddTo(Lasting());
    m_veteranButton->OnClickAsObservable().Subscribe([this](Unit) { ChooseExperienceLevel(true); }).AddTo(Lasting());
    connect(m_nameInput, &PlainInput::Submitted, this, &IntroSelectionModal::Continue);
    connect(m_swiper, &PageSwiper::SwipeCompleted, this, &IntroSelectionModal::ShowClassName);
    WhenAny(m_classes->ClassActivations, m_staticData->StaticCharacterClasses)
        .Subscribe([this](Unit) { PopulateClassPages(); })
        .AddTo(Lasting());
    m_player->Player()
        .NotNull()
        .SubscribeOnce([this](const std::optional<Player>& player) {
            // Once the player is close to the world, its look does not change before his eyes any more.
            if (const auto* home = player->HomePlanet();
                home != nullptr && (m_look.isEmpty() || m_step != NameSelection)) {
                ShowWorld(LookOf(*home));
            }
        })
        .AddTo(Lasting());
    if (m_look.isEmpty()) {
        m_sky = Clock::Current().After(kEmptySky, [this] { ShowWorld(kSomeWorld); });
    }
    const auto& account = m_user->SelectedAccount().Value();
    m_nameInput->SetValue(account ? account->Name : "");
    if (m_rules->IsTutorialSupported().Value()) {
        ChooseExperienceLevel(false);
        ShowStep(ExperienceLevelSelection);
        // The classes are loaded now, so that they are there when the player wants to see them.
        LoadClasses();
    } else {
        ShowStep(NameSelection);
    }
}

void IntroSelectionModal::ShowWorld(const std::string& look) {
    m_sky.Dispose();
    m_look = QString::fromStdString(look);
    emit Changed();
}

void IntroSelectionModal::ShowStep(IntroSelectionStep step) {
    m_step = step;
    emit Changed();
}

void IntroSelectionModal::ChooseExperienceLevel(bool isVeteran) {
    m_isVeteran = isVeteran;
    m_tutorial->ExperienceLevel = isVeteran ? ExperienceLevel::Veteran : ExperienceLevel::Beginner;
    m_settingsModel->ChangedPendingSettings.Values[SettingTypes::TutorialMode] = isVeteran;
    m_settings->UpdateChangedSettingTypes(false, SettingTypes::TutorialMode);
    emit Changed();
}

void IntroSelectionModal::LoadClasses() {
    m_isLoading = true;
    emit Changed();
    FirstOrNone(m_classController->UpdateClassActivationMethods())
        .Subscribe([this](const auto&) {
            m_isLoading = false;
            emit Changed();
        })
        .AddTo(Lasting());
}

void IntroSelectionModal::PopulateClassPages() {
    const auto& activations = m_classes->ClassActivations.Value();
    if (!IsSuccess(activations) || m_staticData->StaticCharacterClasses->empty()) {
        return;
    }
    // Nothing is bought here: only classes that are free are shown, as a player who has played before may have to pay.
    // The player chooses once, below the pages.
    m_freeClasses.clear();
    std::ranges::copy_if(activations->Success(), std::back_inserter(m_freeClasses), IsFree);
    m_classes->ClassInformationDisplayType = ClassDisplayType::Compact;
    m_classPages = m_pages->UpdatePages<ClassInformation>(m_freeClasses);
    m_classes->ClassInformationDisplayType = ClassDisplayType::Full;
    ShowClassName();
    if (m_step == ClassSelection && m_freeClasses.empty()) {
        ShowStep(NameSelection);
    }
}

void IntroSelectionModal::ShowClassName() {
    const auto page = static_cast<std::size_t>(m_swiper->CurrentIndex());
    m_className = page < m_classPages.size()
                      ? QString::fromStdString(Localize(m_classPages[page]->GetClassActivationType()))
                      : QString();
    emit ClassChanged();
}

void IntroSelectionModal::ContinuePlayerIntroductionStep(bool shouldSkipStep) {
    if (m_isSending && shouldSkipStep) {
        LeaveUnnamed();
    }
    if (m_isLeaving || m_isSending) {
        return;
    }
    switch (m_step) {
        case ExperienceLevelSelection:
            ShowStep(m_isVeteran && m_rules->Settings->value_or(StaticSettings()).Features.IsCharacterClassEnabled
                         ? ClassSelection
                         : NameSelection);
            PopulateClassPages();
            if (m_step == ClassSelection && !m_isLoading && !IsSuccess(m_classes->ClassActivations.Value())) {
                LoadClasses();
            }
            return;
        case ClassSelection:
            shouldSkipStep ? ShowStep(NameSelection) : ConfirmClass();
            return;
        case NameSelection:
            shouldSkipStep ? EndPlayerIntroduction({}) : ConfirmName();
            return;
        default:
            return;
    }
}

void IntroSelectionModal::StepBack() {
    if (m_isSending) {
        LeaveUnnamed();
    } else if (!m_isLeaving) {
        EndPlayerIntroduction({});
    }
}

void IntroSelectionModal::ConfirmClass() {
    const auto page = static_cast<std::size_t>(m_swiper->CurrentIndex());
    auto* question = page < m_classPages.size() ? m_modals->Create<GenericYesNoModal>(false) : nullptr;
    if (question == nullptr) {
        return;
    }
    const ClassActivation& offer = m_freeClasses[page];
    question->SetContentLocaKey("PlayerIntroduction.ClassSelection.Confirm", {Localize(offer.ClassId)})
        .StayUntilAnswered();
    question->Show([this, offer](ButtonSimple&, IModal& modal) {
        m_pendingClass = offer;
        ShowStep(NameSelection);
        modal.Close();
    });
}

void IntroSelectionModal::ConfirmName() {
    m_nameInput->ResetError();
    if (!InputExtensions::Validate({{m_nameInput, PropertySetting()}})) {
        return;
    }
    if (auto* question = m_modals->Create<GenericYesNoModal>(false)) {
        const std::string name = m_nameInput->GetValue();
        question->SetContentLocaKey("PlayerIntroduction.NameSelection.Confirm", {NameInText(name)}).StayUntilAnswered();
        question->Show([this, name](ButtonSimple&, IModal& modal) {
            modal.Close();
            EndPlayerIntroduction(name);
        });
    }
}

void IntroSelectionModal::RandomizeName() {
    m_nameInput->ResetError();
    m_nameInput->SetValue(GameplayHelpers::GetRandomPlayerName());
}

/// Sends what the player has chosen, and ends the introduction once he has his name. If that is refused, the next try
/// also sends again what else has failed.
void IntroSelectionModal::EndPlayerIntroduction(const std::string& name) {
    m_told->Tell(m_settings->SavePendingSettings());
    if (const auto offer = std::exchange(m_pendingClass, std::nullopt)) {
        const auto activating = m_classController->ActivateClass(*offer);
        m_told->Tell(activating);
        activating
            .Subscribe([this, offer](const PlayerUpdateResponse& response) {
                if (!response.IsSuccess()) {
                    m_pendingClass = offer;
                }
            })
            .AddTo(Lasting());
    }
    // The account knows the player's name before the game does.
    const auto& account = m_user->SelectedAccount().Value();
    const std::string own = m_player->Player().Value() ? m_player->Name()->NameWithoutFlag()
                            : account                  ? account->Name
                                                       : "";
    const bool isKept = name.empty() || name == own;
    isKept ? Leave() : SendName(name);
}

void IntroSelectionModal::SendName(const std::string& name) {
    m_nameInput->ResetError();
    ShowSending(true);
    m_patience = Clock::Current().After(kPatience, [this] {
        m_isLate = m_isSending;
        emit Changed();
    });
    FirstOrNone(m_profiles->UpdatePlayerName(name))
        .Subscribe([modal = QPointer(this)](const std::optional<PlayerUpdateResponse>& result) {
            if (modal != nullptr && modal->m_isSending) {
                modal->OnNamed(result);
            } else if (result && !result->IsSuccess()) {
                IErrorToast::TellError(result->LocalizedError());
            }
        })
        .UntilItEnds();
}

void IntroSelectionModal::OnNamed(const std::optional<PlayerUpdateResponse>& result) {
    ShowSending(false);
    if (IsSuccess(result)) {
        Leave();
    } else if (result) {
        const Localizable problem = result->LocalizedError();
        m_nameInput->SetError(problem.Key, problem.Parameters);
    }
}

void IntroSelectionModal::ShowSending(bool isSending) {
    m_isSending = isSending;
    m_isLate = false;
    emit Changed();
}

/// Leaves while the name is still on its way. Should it be refused, the player reads that in the game.
void IntroSelectionModal::LeaveUnnamed() {
    ShowSending(false);
    Leave();
}

void IntroSelectionModal::Leave() {
    m_isLeaving = true;
    m_canvas->IsPlayerIntroductionShown = false;
    emit Changed();
    m_end = Clock::Current().After(WantsLessMotion(*this) ? Milliseconds::zero() : kTimeToLeave, [this] { Close(); });
}

}  // namespace zorna

#include "moc_IntroSelectionModal.cpp"
