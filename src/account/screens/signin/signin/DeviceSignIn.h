#pragma once

#include "account/screens/signin/form/FormPanel.h"

namespace zorna {

class IDeviceIdProvider;
class ILocalizationProvider;
class PlainInput;
class SignInController;

/// Signs a guest in on the test environments.
class DeviceSignIn : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(DeviceSignInForm)
    Q_PROPERTY(zorna::PlainInput* deviceIdField MEMBER m_deviceIdField)
    Q_PROPERTY(zorna::Pressable* resetButton MEMBER m_resetButton)

protected:
    const char* TitleKey() const override { return nullptr; }
    void OnEnabled() override;
    void Submit() override;

private:
    Service<IDeviceIdProvider> m_deviceId{this};
    Service<SignInController> m_signIn{this};
    Service<ILocalizationProvider> m_texts{this};
    PlainInput* m_deviceIdField = nullptr;
    Pressable* m_resetButton = nullptr;
};

}  // namespace zorna
