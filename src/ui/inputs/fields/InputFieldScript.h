#pragma once

#include <QQuickItem>

#include "core/streams/ReactiveProperty.h"
#include "ui/inputs/fields/FormInput.h"

namespace zorna {

/// The input that tells its screen whether the text is as long as it has to be.
class InputFieldScript : public FormInput {
    Q_OBJECT
    QML_NAMED_ELEMENT(InputFieldScriptBase)
    /// The item around the error's text.
    Q_PROPERTY(QQuickItem* errorPanel MEMBER m_errorPanel)

public:
    void SetField(InputField* field) override;
    void SetError(const std::string& errorMessageLocKey, const TextParameters& values = {}) override;
    void ResetError() override { m_errorPanel->setVisible(false); }

    /// Also tells the followers of the text again, so that they judge it anew.
    void SetMinTextLength(int length) override;
    void SetMaxTextLength(int length) override;

    Observable<std::string> OnValueChanged() const { return Field()->OnValueChanged().Map(&QString::toStdString); }
    /// Tells whether the length of the text is right, from its first change on.
    Observable<bool> IsInputLengthValid() const;

private:
    QQuickItem* m_errorPanel = nullptr;
    ReactiveProperty<std::optional<bool>> m_isLengthValid;
    Subscription m_changes;
};

}  // namespace zorna
