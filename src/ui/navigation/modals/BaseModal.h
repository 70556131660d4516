#pragma once

#include <QPointer>

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// The frame of every modal: title, close button, the surface behind it. `ModalFrame.qml` is its look.
class BaseModal : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::BaseModal::ModalTypes modalType MEMBER m_modalType NOTIFY Changed)
    Q_PROPERTY(zorna::LocalizedTextField* titleText MEMBER m_titleText)
    Q_PROPERTY(zorna::Pressable* backgroundButton MEMBER m_backgroundButton)
    Q_PROPERTY(zorna::Pressable* closeButton MEMBER m_closeButton)
    Q_PROPERTY(zorna::Pressable* leftButton MEMBER m_leftButton)
    /// Where screen readers begin.
    Q_PROPERTY(QQuickItem* beginning MEMBER m_beginning)
    Q_PROPERTY(bool showTitle MEMBER m_showTitle NOTIFY Changed)
    Q_PROPERTY(bool showCloseButton MEMBER m_showCloseButton NOTIFY Changed)
    Q_PROPERTY(bool showLeftButton MEMBER m_showLeftButton NOTIFY Changed)
    /// The item that was on screen when the modal came up, for the look to blur; none while the modal is closed.
    Q_PROPERTY(QQuickItem* behind READ Behind NOTIFY Changed)

public:
    enum ModalTypes { Default = 0, Warning = 1, FullScreen = 100, Modern = 200 };
    Q_ENUM(ModalTypes)

    BaseModal& SetHeaderLoca(const std::string& key, const TextParameters& parameters = {});
    BaseModal& SetHeaderText(const std::string& text);
    void SetModalType(ModalTypes type);
    void SetShowCloseButton(bool isShown);
    void SetShowLeftButton(bool isShown);

    Pressable* BackgroundButton() const { return m_backgroundButton; }
    Pressable* CloseButton() const { return m_closeButton; }
    Pressable* LeftButton() const { return m_leftButton; }
    QQuickItem* Beginning() const { return m_beginning; }
    QQuickItem* Behind() const { return m_behind; }

    void OnShowing(QQuickItem* behind);
    void OnClosed() { OnShowing(nullptr); }

private:
    ModalTypes m_modalType = Default;
    LocalizedTextField* m_titleText = nullptr;
    Pressable* m_backgroundButton = nullptr;
    Pressable* m_closeButton = nullptr;
    Pressable* m_leftButton = nullptr;
    QQuickItem* m_beginning = nullptr;
    QPointer<QQuickItem> m_behind;
    bool m_showTitle = true;
    bool m_showCloseButton = true;
    bool m_showLeftButton = false;
};

}  // namespace zorna
