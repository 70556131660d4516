#pragma once

#include "core/time/Clock.h"
#include "ui/kit/components/FocusFence.h"
#include "ui/navigation/modals/BaseModal.h"
#include "ui/navigation/modals/IModal.h"

namespace zorna {

/// What modals of every class do: show, hide and remove themselves, and tell those who follow them.
class ModalWindow : public Component {
    Q_OBJECT
    Q_CLASSINFO("Optional", "frame")
    Q_PROPERTY(zorna::BaseModal* frame MEMBER m_baseModal)
    /// Whether an answer is under way. The button that gave it shows so until it is free again.
    Q_PROPERTY(bool busy MEMBER m_isBusy NOTIFY BusyChanged)

public:
    explicit ModalWindow(QQuickItem* parent = nullptr);
    ~ModalWindow() override;

    /// The class after which the modal's look is named.
    virtual const QMetaObject& Class() const = 0;

    virtual void Show();
    virtual void Close();
    /// Runs when the player steps back. A modal that needs an answer takes that for one.
    virtual void StepBack() { Close(); }
    /// Whether the modal stays until it is answered, also when another screen opens.
    virtual bool NeedsAnswer() const { return false; }
    /// Whether the modal asks something about the current planet.
    virtual bool IsAboutPlanet() const { return false; }

    bool IsVisible() const { return m_isVisible; }
    TimePoint ShownSince() const { return m_since; }
    bool IsBusy() const { return m_isBusy; }
    bool CloseOnBackground() const { return m_closeOnBackground; }
    void SetCloseOnBackground(bool closeOnBackground);
    /// Shows this item, which the modal covers, blurred behind the modal's frame.
    void Cover(QQuickItem* behind);

    Observable<Unit> OnShowing() const { return m_onShowing; }
    Observable<Unit> OnHiding() const { return m_onHiding; }
    Observable<Unit> OnDestroying() const { return m_onDestroying; }

signals:
    void BusyChanged();

protected:
    void OnBaseCreated() override;
    void wheelEvent(QWheelEvent*) override {}

    void ShowBusy(bool isBusy = true);
    BaseModal* Frame() const { return m_baseModal; }
    /// Subscriptions that last as long as the modal.
    Lifetime& Lasting() { return m_lifetime; }

private:
    BaseModal* m_baseModal = nullptr;
    Subject<Unit> m_onShowing;
    Subject<Unit> m_onHiding;
    Subject<Unit> m_onDestroying;
    Subscription m_destruction;
    Lifetime m_lifetime;
    FocusFence m_focus{*this};
    TimePoint m_since;
    bool m_closeOnBackground = true;
    bool m_isVisible = false;
    bool m_isBusy = false;
};

/// The base of the modal class `T`, whose builder methods return the modal as what it is.
template <class T, std::derived_from<ModalWindow> Base = ModalWindow>
class BaseModalWindow : public Base {
public:
    using Base::Base;

    const QMetaObject& Class() const override { return T::staticMetaObject; }

    T& SetTitle(const std::string& key, const TextParameters& parameters = {}) {
        if (BaseModal* frame = this->Frame()) {
            frame->SetHeaderLoca(key, parameters);
        }
        return Instance();
    }
    T& SetShowCloseButton(bool isButtonShown) {
        if (BaseModal* frame = this->Frame()) {
            frame->SetShowCloseButton(isButtonShown);
        }
        return Instance();
    }

protected:
    T& Instance() { return static_cast<T&>(*this); }
};

}  // namespace zorna
