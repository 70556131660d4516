#include "account/screens/signin/signin/DeviceSignIn.h"

#include "account/session/IDeviceIdProvider.h"
#include "account/signin/AuthType.h"
#include "account/signin/SignInController.h"
#include "core/localization/ILocalizationProvider.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void DeviceSignIn::OnEnabled() {
    Follow(*m_resetButton, [this] {
        m_deviceId->Reset();
        m_deviceIdField->SetValue(m_deviceId->GetDeviceId());
    });
    m_deviceIdField->ResetError();
    if (!m_deviceIdField->HasValue()) {
        m_deviceIdField->SetValue(m_deviceId->GetDeviceId());
    }
}

void DeviceSignIn::Submit() {
    m_deviceIdField->ResetError();
    if (!InputExtensions::Validate({{m_deviceIdField, FormField::kDevice}})) {
        return;
    }
    m_deviceId->Set(m_deviceIdField->GetValue());
    const auto signIn = [this] { return m_signIn->SignIn(AuthType::Device, m_texts->GetDisplayLanguage()); };
    Await(signIn, [this](const SignInResponse& response) {
        if (response.Status == SignInResponse::Status::Success) {
            EnterLobby(Panels());
        } else {
            m_deviceIdField->SetError(response.Error);
        }
    });
}

}  // namespace zorna

#include "moc_DeviceSignIn.cpp"
