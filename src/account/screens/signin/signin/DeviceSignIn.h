#pragma once

#include "account/screens/signin/form/FormPanel.h"

namespace zorna {

class IDeviceIdProvider;
class ILocalizationProvider;
class PlainInput;
class SignInController;

/// On the test environments: signs in as any device.
class DeviceSignIn : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(DeviceSignInForm)
    Q_PROPERTY(zorna::PlainInput* deviceIdField MEMBER m_deviceIdField)
    Q_PROPERTY(zorna::Pressable* resetButton MEMBER m_resetButton)

public:
    using FormPanel::FormPanel;
    void InjectDependencies(IDeviceIdProvider& deviceId, SignInController& signIn, ILocalizationProvider& texts);

protected:
    const char* TitleKey() const override { return nullptr; }
    void OnEnabled() override;
    void Submit() override;

private:
    IDeviceIdProvider* m_deviceId = nullptr;
    SignInController* m_signIn = nullptr;
    ILocalizationProvider* m_texts = nullptr;
    PlainInput* m_deviceIdField = nullptr;
    Pressable* m_resetButton = nullptr;
};

}  // namespace zorna
