#pragma once

#include "core/enums/EnumTexts.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// The button that sends something to the server. While it is busy it shows that it waits, and nothing but
/// `ResetButton` frees it.
class WaitableButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(WaitableButtonBase)
    Q_PROPERTY(bool busy READ IsBusy NOTIFY BusyChanged)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_buttonText)

public:
    using Pressable::Pressable;

    virtual void ResetButton();
    virtual void SetBusy();
    bool IsBusy() const { return m_isBusy; }

    /// Takes effect as soon as it is not busy.
    void SetInteractable(bool isInteractable) override;
    /// Interactable exactly when it is not busy.
    void SetInteractable() { SetInteractable(true); }

    void Localize(Localizable text);
    void Localize(std::string locKey, TextParameters parameters = {}) {
        Localize(Localizable(std::move(locKey), std::move(parameters)));
    }
    void SetActive(bool isActive) { ToggleVisibility(isActive); }

signals:
    void BusyChanged();

protected:
    bool IsWaiting() const override { return m_isBusy; }

private:
    void ShowBusy(bool isBusy);

    LocalizedTextField* m_buttonText = nullptr;
    bool m_isBusy = false;
    bool m_isInteractableWhenIdle = true;
};

}  // namespace zorna
