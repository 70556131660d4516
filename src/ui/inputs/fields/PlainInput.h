#pragma once

#include "ui/inputs/fields/FormInput.h"

namespace zorna {

/// The input of most screens. The error in its text stands below it, or comes as a toast where it has no label.
class PlainInput : public FormInput {
    Q_OBJECT
    QML_NAMED_ELEMENT(PlainInputBase)
    Q_PROPERTY(zorna::LocalizedTextField* localizedPlaceholder MEMBER m_localizedPlaceholder)

public:
    std::string Value() const { return GetValue(); }
    void SetValueWithoutNotify(const std::string& value);
    void ResetValue() override;
    void SetPlaceholderValueFromLoca(const std::string& placeholderLocaKey, const TextParameters& values = {});
    void SetPlaceholderValue(const std::string& placeholderValue);

    void SetError(const std::string& errorMessageLocKey, const TextParameters& values = {}) override;
    Q_INVOKABLE void ResetError() override;
    bool IsErrorShown() const;
    bool IsFocused() const { return Field()->IsFocused(); }

    /// The texts at the end of each edit.
    Observable<std::string> Text() const { return Field()->OnEndEdit().Map(&QString::toStdString); }
    Observable<std::string> OnSelect() const { return Field()->OnSelect().Map(&QString::toStdString); }
    Observable<std::string> OnDeselect() const { return Field()->OnDeselect().Map(&QString::toStdString); }

protected:
    void OnEnabled() override;

private:
    LocalizedTextField* m_localizedPlaceholder = nullptr;
};

}  // namespace zorna
