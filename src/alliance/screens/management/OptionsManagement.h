#pragma once

#include "alliance/records/AllianceResponses.h"
#include "core/streams/Draft.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class AllianceActions;
class AllianceController;
class AllianceModel;
class DataDropdown;
class Form;
class PlayerModel;
class StaticSettingsModel;
class ToggleButton;
class ToolTipController;
struct AllianceChange;

/// What the alliance is called and where it is found. Each field is saved by itself; switch and language at once.
class OptionsManagement : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(OptionsManagementBase)
    Q_PROPERTY(zorna::ToggleButton* applicationSwitch MEMBER m_applicationSwitch)
    Q_PROPERTY(zorna::Form* name MEMBER m_nameForm)
    Q_PROPERTY(zorna::Form* tag MEMBER m_tagForm)
    Q_PROPERTY(zorna::Form* homepage MEMBER m_homepageForm)
    Q_PROPERTY(zorna::Form* logo MEMBER m_logoForm)
    Q_PROPERTY(zorna::DataDropdown* language MEMBER m_language)
    /// The universe lets names have languages.
    Q_PROPERTY(bool hasLanguages MEMBER m_hasLanguages NOTIFY Changed)
    /// Nobody else could lead the alliance, and the player has asked why.
    Q_PROPERTY(bool explains MEMBER m_explains NOTIFY Changed)

public:
    Q_INVOKABLE void OnHandOverClicked();
    Q_INVOKABLE void OnDeleteClicked();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    using Saving = Observable<AlliancePatchInformationResponse>;
    void Show(const AllianceInformation& information);
    void SaveAtOnce(const AllianceChange& change, std::function<void(bool isLocked)> lock);
    /// Sends an address, but only one of the web; what does not even begin like one is refused with this text.
    Saving SaveAddress(Form& form, AllianceChange (*change)(const std::string&), const char* refusal);
    /// The members who could lead the alliance in the player's place.
    std::vector<StatusPlayer> RightHands() const;

    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<AllianceActions> m_actions{this};
    Service<const PlayerModel> m_player{this};
    Service<const StaticSettingsModel> m_settings{this};
    Service<ToolTipController> m_toasts{this};
    ToggleButton* m_applicationSwitch = nullptr;
    Form* m_nameForm = nullptr;
    Form* m_tagForm = nullptr;
    Form* m_homepageForm = nullptr;
    Form* m_logoForm = nullptr;
    DataDropdown* m_language = nullptr;
    Draft<std::string> m_name;
    Draft<std::string> m_tag;
    Draft<std::string> m_homepage;
    Draft<std::string> m_logo;
    Lifetime m_lifetime;
    bool m_hasLanguages = false;
    bool m_explains = false;
};

}  // namespace zorna
