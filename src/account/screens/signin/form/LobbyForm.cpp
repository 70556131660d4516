#include "account/screens/signin/form/LobbyForm.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "api/requests/AnswerOf.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void LobbyForm::OnBaseEnabled() {
    FormPanel::OnBaseEnabled();
    m_input->Reset();
}

void LobbyForm::Send(const std::function<ApiTask()>& request, std::function<void()> onDone) {
    Send(request, std::move(onDone), [](const ApiResponse&) { return false; });
}

void LobbyForm::Send(const std::function<ApiTask()>& request, std::function<void()> onDone,
    std::function<bool(const ApiResponse&)> onRefused) {
    Await([request] { return AnswerOf(request()); },
        [this, onDone = std::move(onDone), onRefused = std::move(onRefused)](
            const std::shared_ptr<ApiResponse>& answer) {
            if (answer->Code() == 204) {
                onDone();
            } else if (!onRefused(*answer)) {
                m_input->SetError(answer->ResolveError());
            }
        });
}

void LobbyForm::CheckCode(const std::string& email, const std::string& code, PanelEnum next) {
    const auto goOn = [this, next] { Panels().GoTo(next); };
    Send([=, this] { return Api().ValidatePasswordForgottenCodeAsync(email, code, {}, {}); }, goOn,
        [=, this](const ApiResponse& answer) {
            if (Forms().SentCode == code) {
                goOn();
            } else {
                m_input->SetError(ReasonOfCode(answer));
            }
            return true;
        });
}

std::string LobbyForm::ReasonOfCode(const ApiResponse& refusal) const { return refusal.ResolveError(); }

bool LobbyForm::IsValid(const PropertySetting& setting) const {
    m_input->ResetError();
    return InputExtensions::Validate({{m_input, setting}});
}

}  // namespace zorna

#include "moc_LobbyForm.cpp"
