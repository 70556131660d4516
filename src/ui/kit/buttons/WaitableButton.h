#pragma once

#include "core/enums/EnumTexts.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// The button that sends something to the server. While it is busy it shows that it waits and locks the buttons that
/// would get in the way; nothing but `ResetButton` frees it.
class WaitableButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(WaitableButtonBase)
    Q_PROPERTY(bool busy READ IsBusy NOTIFY BusyChanged)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_buttonText)
    Q_PROPERTY(QQmlListProperty<zorna::Pressable> buttonsToDisableOnBusy READ ButtonsToDisableOnBusy)
    /// Names of faces, such as "CTA-green". What is shown is one of the two.
    Q_PROPERTY(QString enabledFace MEMBER m_enabledFace NOTIFY FaceChanged)
    Q_PROPERTY(QString disabledFace MEMBER m_disabledFace NOTIFY FaceChanged)
    Q_PROPERTY(QString face READ Face NOTIFY FaceChanged)

public:
    using Pressable::Pressable;

    virtual void ResetButton();
    virtual void SetBusy();
    bool IsBusy() const { return m_isBusy; }

    /// Takes effect as soon as it is not busy.
    void SetInteractable(bool isInteractable) override;
    /// Interactable exactly when it is not busy.
    void SetInteractable() { SetInteractable(true); }
    void SetEnabled();
    void SetDisabled();

    void Localize(Localizable text);
    void Localize(std::string locKey, TextParameters parameters = {}) {
        Localize(Localizable(std::move(locKey), std::move(parameters)));
    }
    void SetActive(bool isActive) { ToggleVisibility(isActive); }

signals:
    void BusyChanged();
    void FaceChanged();

protected:
    bool IsWaiting() const override { return m_isBusy; }

private:
    QQmlListProperty<Pressable> ButtonsToDisableOnBusy() { return {this, &m_buttonsToDisableOnBusy}; }
    QString Face() const { return m_looksEnabled ? m_enabledFace : m_disabledFace; }
    void ShowBusy(bool isBusy);
    void ShowFace(bool looksEnabled);

    LocalizedTextField* m_buttonText = nullptr;
    QList<Pressable*> m_buttonsToDisableOnBusy;
    QString m_enabledFace = "CTA-green";
    QString m_disabledFace = "CTA-disabled";
    bool m_looksEnabled = true;
    bool m_isBusy = false;
    bool m_isInteractableWhenIdle = true;
};

}  // namespace zorna
