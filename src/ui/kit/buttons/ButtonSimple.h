#pragma once

#include "core/signals/SignalBus.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// The standard button: it announces its type to the panels that are up.
class ButtonSimple : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ButtonTypes::ButtonType type MEMBER m_typeId)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_buttonText)

public:
    using Pressable::Pressable;

    void InjectDependencies(SignalBus& signalBus) { m_signalBus = &signalBus; }

    ButtonType ButtonTypeId() const { return m_typeId; }
    void SetButtonTypeId(ButtonType type) { m_typeId = type; }
    LocalizedTextField* LocalizedText() const { return m_buttonText; }
    void Localize(Localizable text);

    /// Busy is not interactable.
    void SetBusy() { SetInteractable(false); }
    bool IsBusy() const { return !IsInteractable(); }
    /// Back to idle, and in sight.
    void ResetButton();

protected:
    void OnButtonClicked() override;

private:
    SignalBus* m_signalBus = nullptr;
    LocalizedTextField* m_buttonText = nullptr;
    ButtonType m_typeId = ButtonType::ANY_NONOTIFY;
};

}  // namespace zorna
