#include "alliance/screens/management/TextManagement.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/records/AllianceChange.h"
#include "api/requests/PublishOrder.h"
#include "core/formatting/AsWritten.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "player/models/TextDrafts.h"
#include "ui/cells/forms/Form.h"
#include "ui/cells/forms/WhichText.h"
#include "ui/inputs/fields/FormInput.h"

namespace zorna {
namespace {

constexpr int kLongestText = 5000;

/// Puts the server's text into the form. If it is longer than allowed already, it is not cut off.
void Store(Form& form, Draft<std::string>& draft, const std::string& sent) {
    std::string text = AsWritten(sent);
    const auto length = static_cast<int>(QString::fromStdString(text).size());
    form.Input().Field()->SetCharacterLimit(std::max(kLongestText, length));
    draft.Store(std::move(text));
}

}  // namespace

void TextManagement::Edit(Form& form, Draft<std::string>& draft, Change change, const char* name) {
    form.Input().Field()->SetCharacterLimit(kLongestText);
    const std::string kept = m_model->NameOfDraft(name);
    draft.Resume(m_drafts->Find(kept), m_drafts->FindBegun(kept));
    WhenAny(draft.Value(), draft.IsModified())
        .Subscribe([this, &draft, name](Unit) {
            m_drafts->Keep(
                m_model->NameOfDraft(name), draft.IsModified().Value() ? draft.Value().Value() : "", draft.Begun());
        })
        .AddTo(m_lifetime);
    form.Edit(draft).AddTo(m_lifetime);
    form.SendWith([this, &form, &draft, change] { return Save(form, draft, change); });
}

Observable<AlliancePatchInformationResponse> TextManagement::Save(
    Form& form, Draft<std::string>& draft, Change change) {
    const Subject<AlliancePatchInformationResponse> result;
    FirstOrNone(m_alliances->UpdateInformation())
        .Subscribe([=, this, &form, &draft, text = draft.Value().Value(), look = m_alliances->HoldPauses()](
                       const std::optional<AllianceInformationResponse>& now) {
            if (!now) {
                result.OnCompleted();
            } else if (!now->IsSuccess()) {
                PublishOrder(result, AlliancePatchInformationResponse(General::Error(now->LocalizedError().Key)));
            } else if (!draft.IsOvertaken() || IsAsWritten(draft.Stored(), draft.Begun())) {
                m_alliances->UpdateAllianceInformation(change(text), result);
            } else {
                result.OnCompleted();
                // The player may have typed on meanwhile.
                const std::string own = draft.Value().Value();
                const auto save = [&form, &draft, own, shown = draft.Stored()] {
                    draft.Resume(own, shown);
                    form.Send();
                };
                WhichText{draft.Stored(), own, save, [&draft] { draft.Discard(); }}.Ask(*m_modals);
            }
        })
        .AddTo(m_lifetime);
    return result;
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
    m_model->Information
        .Subscribe([this](const std::optional<AllianceInformationResponse>& response) {
            if (IsSuccess(response)) {
                const AllianceInformation& now = response->Success();
                Store(*m_internalForm, m_internal, now.InternalText);
                Store(*m_externalForm, m_external, now.ExternalText);
                Store(*m_applicationForm, m_application, now.ApplicationInformation.ApplicationText);
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "moc_TextManagement.cpp"
