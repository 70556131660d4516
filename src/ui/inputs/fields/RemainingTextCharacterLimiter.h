#pragma once

#include "ui/inputs/fields/InputField.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// Tells how many characters still fit into a text with a limit.
class RemainingTextCharacterLimiter : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(RemainingTextCharacterLimiterBase)
    Q_PROPERTY(zorna::LocalizedTextField* charactersRemaining MEMBER m_charactersRemaining)
    Q_PROPERTY(zorna::InputField* inputField MEMBER m_inputField)

public:
    static constexpr const char* RemainingCharactersLocKey = "Alliance.Management.Text.CharactersLeft";

    std::int64_t RemainingCharacterCount() const;
    void OnTextChanged();

protected:
    void OnEnabled() override;

private:
    LocalizedTextField* m_charactersRemaining = nullptr;
    InputField* m_inputField = nullptr;
};

}  // namespace zorna
