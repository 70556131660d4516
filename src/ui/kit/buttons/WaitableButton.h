#pragma once

#include "core/enums/EnumTexts.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// The button that sends something to the server, which its look shows while it is busy.
class WaitableButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(WaitableButtonBase)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_buttonText)

public:
    void Localize(Localizable text);
    void Localize(std::string locKey, TextParameters parameters = {}) {
        Localize(Localizable(std::move(locKey), std::move(parameters)));
    }
    void SetActive(bool isActive) { ToggleVisibility(isActive); }

private:
    LocalizedTextField* m_buttonText = nullptr;
};

}  // namespace zorna
