#include "alliance/screens/management/OptionsManagement.h"

#include <QLocale>

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/records/AllianceChange.h"
#include "alliance/screens/AllianceActions.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/formatting/AsWritten.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/FrameLoop.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/forms/Form.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/inputs/fields/FormInput.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/kit/links/WebAddress.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void OptionsManagement::OnCreated() {
    m_hasLanguages = m_settings->AllowLiveLanguageChange();
    const auto edit = [this](Form& form, Draft<std::string>& draft) { form.Edit(draft).AddTo(m_lifetime); };
    edit(*m_nameForm, m_name);
    edit(*m_tagForm, m_tag);
    edit(*m_homepageForm, m_homepage);
    edit(*m_logoForm, m_logo);
    m_nameForm->SendWith(
        [this] { return m_alliances->UpdateAllianceInformation(AllianceChange::Name(m_name.Value().Value())); });
    m_tagForm->SendWith(
        [this] { return m_alliances->UpdateAllianceInformation(AllianceChange::Tag(m_tag.Value().Value())); });
    m_homepageForm->SendWith(
        [this] { return SaveAddress(*m_homepageForm, &AllianceChange::ExternalUrl, "General.InvalidURL"); });
    m_logoForm->SendWith([this] { return SaveAddress(*m_logoForm, &AllianceChange::Logo, "General.Unsupported.Url"); });

    m_model->OnForgotten()
        .Subscribe([this](Unit) {
            for (Draft<std::string>* draft : {&m_name, &m_tag, &m_homepage, &m_logo}) {
                draft->Discard();
            }
        })
        .AddTo(m_lifetime);

    m_applicationSwitch->OnStateChange()
        .Subscribe([this](ToggleButtonState state) {
            SaveAtOnce(AllianceChange::OpenForApplications(state == ToggleButtonState::Active),
                [this](bool isLocked) { m_applicationSwitch->SetInteractable(!isLocked); });
        })
        .AddTo(m_lifetime);
    for (const Language::Codes& codes : Language::SupportedLanguages) {
        const auto language = Language::FromWmCode(codes.wmCode);
        const QString name = language.GetCultureInfo().nativeLanguageName();
        m_language->Add(
            name.left(1).toUpper().toStdString() + name.mid(1).toStdString(), language.FlagSprite(), language);
    }
    m_language->Field()
        ->OnPicked()
        .Subscribe([this](std::int64_t index) {
            SaveAtOnce(AllianceChange::Language(*m_language->GetAdditionalData<Language>(index)),
                [this](bool isLocked) { m_language->SetInteractable(!isLocked); });
        })
        .AddTo(m_lifetime);
}

void OptionsManagement::OnEnabled() {
    emit Changed();
    m_model->Information
        .Subscribe([this](const std::optional<AllianceInformationResponse>& response) {
            if (IsSuccess(response)) {
                Show(response->Success());
            }
        })
        .WhileEnabled(this);
}

/// Shows the settings of the alliance. A field that the player is changing stays as he has typed it.
void OptionsManagement::Show(const AllianceInformation& information) {
    m_name.Store(information.Name.NameWithoutFlag());
    m_tag.Store(information.Tag);
    m_homepage.Store(AsWritten(information.ExternalUrl));
    m_logo.Store(AsWritten(information.Logo));
    if (m_applicationSwitch->IsInteractable()) {
        m_applicationSwitch->UpdateState(information.ApplicationInformation.OpenForApplication);
    }
    if (m_language->IsInteractable()) {
        m_language->Select<Language>(information.Name.Language());
    }
}

void OptionsManagement::SaveAtOnce(const AllianceChange& change, std::function<void(bool isLocked)> lock) {
    if (const auto& now = m_model->Information.Value(); IsSuccess(now) && change.IsDone(now->Success())) {
        return;
    }
    lock(true);
    FirstOrNone(m_alliances->UpdateAllianceInformation(change))
        .Subscribe([this, lock = std::move(lock)](const std::optional<AlliancePatchInformationResponse>& result) {
            lock(false);
            if (result && !result->IsSuccess()) {
                m_toasts->ShowError(*result);
            }
            // After a refusal the control goes back to what the server has.
            if (const auto& now = m_model->Information.Value(); IsSuccess(now)) {
                Show(now->Success());
            }
        })
        .AddTo(m_lifetime);
}

OptionsManagement::Saving OptionsManagement::SaveAddress(
    Form& form, AllianceChange (*change)(const std::string&), const char* refusal) {
    const std::string typed = form.Input().GetValue();
    const std::string address = ToWebAddress(typed).toStdString();
    if (!typed.empty() && address.empty()) {
        return AtEndOfFrame(AlliancePatchInformationResponse(
            General::Error(typed.starts_with("http") ? "General.InvalidURL" : refusal)));
    }
    form.Input().SetValue(address);
    return m_alliances->UpdateAllianceInformation(change(address));
}

std::vector<StatusPlayer> OptionsManagement::RightHands() const {
    std::vector<StatusPlayer> candidates;
    const auto& members = m_model->Members.Value();
    for (const AllianceMember& member : IsSuccess(members) ? members->Success() : AllianceMembers()) {
        const RankResult* rank = FindRank(m_model->Ranks().Value(), member.RankId);
        if (rank != nullptr && rank->HasPermission(RankResult::Options::RightHand) &&
            member.Player.Id != m_player->PlayerId().Value()) {
            candidates.push_back(member.Player);
        }
    }
    return candidates;
}

void OptionsManagement::OnHandOverClicked() {
    const auto candidates = RightHands();
    m_explains = candidates.empty() && !m_explains;
    emit Changed();
    m_actions->HandOver(candidates);
}

void OptionsManagement::OnDeleteClicked() { m_actions->Dissolve(); }

}  // namespace zorna

#include "moc_OptionsManagement.cpp"
