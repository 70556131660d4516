#pragma once

#include <string>

#include "player/controllers/PlayerUpdateResponse.h"
#include "player/records/ClassActivation.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class ClassController;
class ClassInformation;
class MainCanvasController;
class ModalFactory;
class PageLoader;
class PageSwiper;
class PlainInput;
class PlayerModel;
class PlayerProfileController;
class SettingsController;
class SettingsModel;
class StaticData;
class StaticSettingsModel;
class ToldOperations;
class TutorialModel;
class UserModel;
struct CharacterClassModel;

/// The game's first minute: the player says whether he knows the game already, who he wants to be, and what the others
/// will call him. This comes while the game is still loading, and what was chosen is sent at its end.
class IntroSelectionModal : public BaseModalWindow<IntroSelectionModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* beginnerButton MEMBER m_beginnerButton)
    Q_PROPERTY(zorna::Pressable* veteranButton MEMBER m_veteranButton)
    Q_PROPERTY(zorna::PageLoader* pages MEMBER m_pages)
    Q_PROPERTY(zorna::PageSwiper* swiper MEMBER m_swiper)
    Q_PROPERTY(zorna::PlainInput* nameInput MEMBER m_nameInput)
    Q_PROPERTY(zorna::IntroSelectionModal::IntroSelectionStep step MEMBER m_step NOTIFY Changed)
    Q_PROPERTY(bool veteran MEMBER m_isVeteran NOTIFY Changed)
    /// The class on the page in sight.
    Q_PROPERTY(QString className MEMBER m_className NOTIFY ClassChanged)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    /// The name is being sent.
    Q_PROPERTY(bool sending MEMBER m_isSending NOTIFY Changed)
    /// The answer to the name takes so long that the player may go on without it.
    Q_PROPERTY(bool late MEMBER m_isLate NOTIFY Changed)
    /// The introduction is over, and gives way to the game.
    Q_PROPERTY(bool leaving MEMBER m_isLeaving NOTIFY Changed)
    /// What the player's own planet looks like; empty for a moment before that is known.
    Q_PROPERTY(QString look MEMBER m_look NOTIFY Changed)

public:
    enum IntroSelectionStep { None, ExperienceLevelSelection, ClassSelection, NameSelection };
    Q_ENUM(IntroSelectionStep)

    /// The dialog stays when the screens of the game open behind it.
    bool NeedsAnswer() const override { return true; }
    /// Ends the introduction; what the player has not chosen yet stays as it is.
    void StepBack() override;

    Q_INVOKABLE void Continue() { ContinuePlayerIntroductionStep(false); }
    Q_INVOKABLE void Skip() { ContinuePlayerIntroductionStep(true); }
    Q_INVOKABLE void RandomizeName();
    Q_INVOKABLE void LoadClasses();

signals:
    void ClassChanged();

protected:
    void OnCreated() override;

private:
    void ContinuePlayerIntroductionStep(bool shouldSkipStep);
    void ChooseExperienceLevel(bool isVeteran);
    void ShowWorld(const std::string& look);
    void ShowStep(IntroSelectionStep step);
    void PopulateClassPages();
    void ShowClassName();
    void ConfirmClass();
    void ConfirmName();
    void EndPlayerIntroduction(const std::string& name);
    void SendName(const std::string& name);
    void OnNamed(const std::optional<PlayerUpdateResponse>& result);
    void ShowSending(bool isSending);
    void Leave();
    void LeaveUnnamed();

    Service<const UserModel> m_user{this};
    Service<CharacterClassModel> m_classes{this};
    Service<const StaticData> m_staticData{this};
    Service<const StaticSettingsModel> m_rules{this};
    Service<const PlayerModel> m_player{this};
    Service<TutorialModel> m_tutorial{this};
    Service<ClassController> m_classController{this};
    Service<PlayerProfileController> m_profiles{this};
    Service<SettingsController> m_settings{this};
    Service<SettingsModel> m_settingsModel{this};
    Service<ToldOperations> m_told{this};
    Service<MainCanvasController> m_canvas{this};
    Service<ModalFactory> m_modals{this};

    Pressable* m_beginnerButton = nullptr;
    Pressable* m_veteranButton = nullptr;
    PageLoader* m_pages = nullptr;
    PageSwiper* m_swiper = nullptr;
    PlainInput* m_nameInput = nullptr;
    /// The classes that can be chosen, with a page each.
    std::vector<ClassActivation> m_freeClasses;
    std::vector<ClassInformation*> m_classPages;
    /// The class that was chosen, but is not active yet.
    std::optional<ClassActivation> m_pendingClass;
    IntroSelectionStep m_step = None;
    QString m_className;
    QString m_look;
    Subscription m_sky;
    Subscription m_end;
    Subscription m_patience;
    bool m_isVeteran = false;
    bool m_isLoading = false;
    bool m_isSending = false;
    bool m_isLate = false;
    bool m_isLeaving = false;
};

}  // namespace zorna
