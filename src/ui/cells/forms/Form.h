#pragma once

#include <QPointer>

#include "core/streams/Draft.h"
#include "ui/kit/components/Component.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class ButtonSimple;
class FormInput;

/// Some inputs and the button that sends them: one field in a row, or a whole page. The button is off while a text is
/// too short or too long, and busy until the answer has come. What was refused stays, with the reason below the first
/// input; once something else stands there, or the screen was left, a toast tells it.
class Form : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(FormBase)
    Q_PROPERTY(zorna::ButtonSimple* button MEMBER m_button)
    /// The first input becomes empty once its text is accepted.
    Q_PROPERTY(bool clears MEMBER m_clears)

public:
    /// What the button does; `done` is what the player reads after a success. Give no stream to send nothing.
    template <std::invocable F>
    void SendWith(F send, Localizable done = {}) {
        m_send = [this, send = std::move(send), done = std::move(done)] {
            return m_told->Tell(send(), done, [form = QPointer(this)](const Localizable& reason) {
                return form != nullptr && form->ShowRefusal(reason);
            });
        };
    }
    /// The first input edits this text. The button is there only while it would change something.
    [[nodiscard]] Subscription Edit(Draft<std::string>& draft);

    /// Sends the form, as a press of the button does.
    void Send();

    /// The first input.
    FormInput& Input() const;
    /// The accepted texts of the first input.
    Observable<std::string> OnSent() const { return m_accepted; }

protected:
    void OnCreated() override;

private:
    void Judge();
    void Accept();
    bool ShowRefusal(const Localizable& reason);

    Service<ToldOperations> m_told{this};
    ButtonSimple* m_button = nullptr;
    std::function<Observable<Unit>()> m_send;
    Subject<std::string> m_accepted;
    /// What was last sent of the first input.
    std::string m_sent;
    Lifetime m_lifetime;
    bool m_clears = false;
};

}  // namespace zorna
