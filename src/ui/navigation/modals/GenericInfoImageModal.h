#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// How something ended: a picture, a text, and whether it went well.
class GenericInfoImageModal : public BaseModalWindow<GenericInfoImageModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::Pressable* continueButton MEMBER m_continueButton)
    /// The name of the picture; empty until there is one.
    Q_PROPERTY(QString image READ Image NOTIFY Changed)
    Q_PROPERTY(Outcome outcome READ GetOutcome NOTIFY Changed)

public:
    enum Outcome { None, Success, Error };
    Q_ENUM(Outcome)

    using BaseModalWindow::BaseModalWindow;

    GenericInfoImageModal& SetTitleForKey(const std::string& locKey) { return SetTitle(locKey); }
    GenericInfoImageModal& SetContentLocaKey(const std::string& locKey, const TextParameters& parameters = {});
    /// Without a name the picture stays as it is.
    GenericInfoImageModal& SetImage(const std::string& sprite);
    GenericInfoImageModal& ShowSuccess() { return ShowOutcome(Success); }
    GenericInfoImageModal& ShowError() { return ShowOutcome(Error); }

    using BaseModalWindow::Show;
    /// The continue button runs the action before it closes the modal.
    void Show(std::function<void()> onClose);

    QString Image() const { return m_image; }
    Outcome GetOutcome() const { return m_outcome; }

signals:
    void Changed();

protected:
    void OnCreated() override;

private:
    GenericInfoImageModal& ShowOutcome(Outcome outcome);

    LocalizedTextField* m_contentText = nullptr;
    Pressable* m_continueButton = nullptr;
    std::function<void()> m_onClose;
    QString m_image;
    Outcome m_outcome = None;
};

}  // namespace zorna
