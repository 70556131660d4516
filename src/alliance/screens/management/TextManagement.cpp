#include "alliance/screens/management/TextManagement.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/records/AllianceChange.h"
#include "core/formatting/AsWritten.h"
#include "core/streams/Combine.h"
#include "player/models/TextDrafts.h"
#include "ui/cells/forms/Form.h"
#include "ui/inputs/fields/FormInput.h"

namespace zorna {
namespace {

constexpr int kLongestText = 5000;

/// A text that is longer already is not cut off.
void Store(Form& form, Draft<std::string>& draft, const std::string& sent) {
    std::string text = AsWritten(sent);
    const auto length = static_cast<int>(QString::fromStdString(text).size());
    form.Input().Field()->SetCharacterLimit(std::max(kLongestText, length));
    draft.Store(std::move(text));
}

}  // namespace

void TextManagement::Edit(
    Form& form, Draft<std::string>& draft, AllianceChange (*change)(const std::string&), const char* name) {
    form.Input().Field()->SetCharacterLimit(kLongestText);
    draft.Edit(m_drafts->Find(m_model->NameOfDraft(name)));
    WhenAny(draft.Value(), draft.IsModified())
        .Subscribe([this, &draft, name](Unit) {
            m_drafts->Keep(m_model->NameOfDraft(name), draft.IsModified().Value() ? draft.Value().Value() : "");
        })
        .AddTo(m_lifetime);
    form.Edit(draft).AddTo(m_lifetime);
    form.SendWith(
        [this, &draft, change] { return m_alliances->UpdateAllianceInformation(change(draft.Value().Value())); });
}

void TextManagement::OnCreated() {
    Edit(*m_internalForm, m_internal, &AllianceChange::InternalText, "Internal");
    Edit(*m_externalForm, m_external, &AllianceChange::ExternalText, "External");
    Edit(*m_applicationForm, m_application, &AllianceChange::ApplicationText, "Application");
    m_model->OnForgotten()
        .Subscribe([this](Unit) {
            for (Draft<std::string>* draft : {&m_internal, &m_external, &m_application}) {
                draft->Discard();
            }
        })
        .AddTo(m_lifetime);
}

void TextManagement::OnEnabled() {
    m_model->Information
        .Subscribe([this](const std::optional<AllianceInformationResponse>& response) {
            if (IsSuccess(response)) {
                const AllianceInformation& now = response->Success();
                Store(*m_internalForm, m_internal, now.InternalText);
                Store(*m_externalForm, m_external, now.ExternalText);
                Store(*m_applicationForm, m_application, now.ApplicationInformation.ApplicationText);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_TextManagement.cpp"
