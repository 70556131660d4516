#pragma once

#include "ui/kit/buttons/Toggle.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// A toggle with its text beside it.
class CheckBox : public Toggle {
    Q_OBJECT
    QML_NAMED_ELEMENT(CheckBoxBase)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_label)

public:
    using Toggle::Toggle;

    std::string Text() const { return m_label->Text(); }
    void SetText(const std::string& text) { m_label->SetText(text); }

private:
    LocalizedTextField* m_label = nullptr;
};

}  // namespace zorna
