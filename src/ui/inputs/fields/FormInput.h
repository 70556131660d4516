#pragma once

#include <QQuickItem>

#include "core/results/Localizable.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/motion/CameraShake.h"

namespace zorna {

/// What all inputs of forms have: a text, its limits and a place for its error.
class FormInput : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(zorna::InputField* inputField READ Field WRITE SetField)
    Q_CLASSINFO("Optional", "cameraShake errorLabel")
    Q_PROPERTY(zorna::CameraShake* cameraShake MEMBER m_cameraShake)
    Q_PROPERTY(zorna::LocalizedTextField* errorLabel MEMBER m_errorLabel)
    /// The least length in UTF-16 units.
    Q_PROPERTY(int minTextLength READ MinTextLength WRITE SetMinTextLength)
    Q_PROPERTY(int maxTextLength READ MaxTextLength WRITE SetMaxTextLength)

public:
    std::string GetValue() const { return m_inputField->Text().toStdString(); }
    /// Whether the text is more than white space.
    bool HasValue() const { return !m_inputField->Text().trimmed().isEmpty(); }
    void SetValue(const std::string& value) { m_inputField->SetText(QString::fromStdString(value)); }
    virtual void ResetValue() { m_inputField->SetText({}); }

    virtual void SetError(const std::string& errorMessageLocKey, const TextParameters& values = {}) = 0;
    virtual void ResetError() = 0;
    /// Shows why `sent` was refused, unless something else stands here by now. Gives whether the player can see it.
    bool ShowRefusal(const std::string& sent, const Localizable& reason);
    /// Takes the error away as soon as `fits` says that the text does. Without such a function, it goes with the
    /// player's next edit.
    void ResetErrorOnce(std::function<bool()> fits);
    void Reset();

    int MinTextLength() const { return m_minTextLength; }
    virtual void SetMinTextLength(int length) { m_minTextLength = length; }
    int MaxTextLength() const { return m_maxTextLength; }
    virtual void SetMaxTextLength(int length) { m_maxTextLength = length; }
    bool IsValidInputLength() const { return Fits(m_inputField->Text()); }
    /// Whether a text fits that is sent in place of what was typed.
    bool Fits(const QString& text) const;

    InputField* Field() const { return m_inputField; }
    virtual void SetField(InputField* field);

signals:
    /// The return key was pressed in the form's last field.
    void Submitted();

protected:
    /// Shows the error in its label and shakes.
    void ShowError(const std::string& key, const TextParameters& values);
    LocalizedTextField* ErrorLabel() const { return m_errorLabel; }

private:
    InputField* m_inputField = nullptr;
    CameraShake* m_cameraShake = nullptr;
    LocalizedTextField* m_errorLabel = nullptr;
    Subscription m_correction;
    int m_minTextLength = 0;
    int m_maxTextLength = std::numeric_limits<int>::max();
};

}  // namespace zorna
