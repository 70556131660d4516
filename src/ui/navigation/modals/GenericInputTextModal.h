#pragma once

#include "ui/inputs/fields/InputField.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// Asks for a text. Unless `Ask` shows the modal, the caller says what its buttons do and closes it.
class GenericInputTextModal : public BaseModalWindow<GenericInputTextModal>, public IModal {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* descriptionText MEMBER m_descriptionText)
    Q_PROPERTY(zorna::InputField* inputField MEMBER m_inputField)
    Q_PROPERTY(zorna::ButtonSimple* yesButton MEMBER m_yesButton)
    Q_PROPERTY(zorna::ButtonSimple* noButton MEMBER m_noButton)
    /// Whether the yes button can be pressed only once there is a text.
    Q_PROPERTY(bool needsText MEMBER m_needsText NOTIFY NeedsTextChanged)

public:
    GenericInputTextModal& SetHeaderText(const std::string& key, const TextParameters& parameters = {});
    GenericInputTextModal& SetYesButtonText(const std::string& key, const TextParameters& parameters = {});
    GenericInputTextModal& SetNoButtonText(const std::string& key, const TextParameters& parameters = {});
    GenericInputTextModal& SetContentLocaKey(
        const std::string& locaKey, const TextParameters& parameters = {}) override;
    GenericInputTextModal& SetCloseButtonLoca(
        const std::string& locaKey, const TextParameters& parameters = {}) override {
        return SetNoButtonText(locaKey, parameters);
    }
    /// Lets the yes button be pressed only while the text has as many UTF-16 units as this.
    GenericInputTextModal& ObserveInputLength(int minLength, int maxLength);

    /// Keeps the text for the next time, until it is sent or the player says no. `drafts` are `TextDrafts`.
    template <class Drafts>
    GenericInputTextModal& KeepIn(Drafts& drafts, const std::string& name) {
        m_inputField->SetText(QString::fromStdString(drafts.Find(name)));
        m_keep = [&drafts, name](const std::string& text) { drafts.Keep(name, text); };
        m_send = [&drafts, name](const Observable<Unit>& sending) { drafts.Send(name, sending); };
        return *this;
    }

    /// Shows the question. No closes it. Yes hands over the text, and the question is busy until the operation that
    /// `yes` begins has ended. It closes when the operation has given a value; without one the text stays, to be
    /// changed and sent again.
    void Ask(std::function<Observable<Unit>(const std::string& text)> yes);
    /// Shows the modal with the cursor behind the text that is there.
    void Show() override;
    /// Shows the modal. The callback is not used, as the buttons have their own.
    void Show(Clicked) override { Show(); }
    void Close() override { ModalWindow::Close(); }
    void SetBusy() override;
    /// Frees the buttons, so that the player may write on.
    void ResetButton();

    std::string Text() const { return m_inputField->Text().toStdString(); }
    zorna::InputField& InputField() const { return *m_inputField; }
    ButtonSimple& YesButton() const { return *m_yesButton; }
    ButtonSimple& NoButton() const { return *m_noButton; }

signals:
    void NeedsTextChanged();

protected:
    void OnCreated() override;

private:
    LocalizedTextField* m_descriptionText = nullptr;
    zorna::InputField* m_inputField = nullptr;
    ButtonSimple* m_yesButton = nullptr;
    ButtonSimple* m_noButton = nullptr;
    std::function<void(const std::string& text)> m_keep;
    std::function<void(const Observable<Unit>& sending)> m_send;
    bool m_needsText = false;
};

}  // namespace zorna
