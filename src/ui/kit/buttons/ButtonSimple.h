#pragma once

#include "core/enums/EnumTexts.h"
#include "core/signals/SignalBus.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

enum class ButtonStyle : std::int32_t;

/// The standard button: it announces its type to the panels that are up.
class ButtonSimple : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ButtonTypes::ButtonType type MEMBER m_typeId)
    /// A number for whoever finds the button. It is not announced with the type.
    Q_PROPERTY(double typePayload READ TypePayload WRITE SetTypePayload)
    Q_CLASSINFO("Optional", "label")
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_buttonText)
    /// One of core's ButtonStyle, which replaces the look's own colours; 100, its UNKNOWN, replaces nothing.
    Q_PROPERTY(int buttonStyle READ Style NOTIFY StyleChanged)

public:
    ButtonType ButtonTypeId() const { return m_typeId; }
    void SetButtonTypeId(ButtonType type) { m_typeId = type; }
    std::int64_t ButtonTypePayload() const { return m_typePayload; }
    LocalizedTextField* LocalizedText() const { return m_buttonText; }
    void Localize(Localizable text);
    void Localize(std::string locKey, TextParameters parameters = {}) {
        Localize(Localizable(std::move(locKey), std::move(parameters)));
    }
    void SetButtonStyle(ButtonStyle newStyle);

signals:
    void StyleChanged();

protected:
    void OnButtonClicked() override;

private:
    double TypePayload() const { return static_cast<double>(m_typePayload); }
    void SetTypePayload(double payload) { m_typePayload = static_cast<std::int64_t>(payload); }
    int Style() const { return static_cast<int>(m_buttonStyle); }

    Service<SignalBus> m_signalBus{this};
    LocalizedTextField* m_buttonText = nullptr;
    std::int64_t m_typePayload = 0;
    ButtonType m_typeId = ButtonType::ANY_NONOTIFY;
    ButtonStyle m_buttonStyle{100};
};

}  // namespace zorna
