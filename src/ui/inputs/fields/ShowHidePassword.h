#pragma once

#include "ui/inputs/fields/InputField.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// The eye beside a password.
class ShowHidePassword : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ShowHidePasswordBase)
    Q_PROPERTY(zorna::InputField* input MEMBER m_input)
    Q_PROPERTY(bool passwordShown MEMBER m_isShown NOTIFY PasswordToggled)
    Q_PROPERTY(QString passwordIcon READ PasswordIcon NOTIFY PasswordToggled)

public:
    void TogglePassword();

signals:
    void PasswordToggled();

protected:
    void OnButtonClicked() override { TogglePassword(); }

private:
    QString PasswordIcon() const;

    InputField* m_input = nullptr;
    bool m_isShown = false;
};

}  // namespace zorna
