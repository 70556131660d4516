#include "ui/navigation/modals/BaseModalWindow.h"

#include "ui/kit/buttons/TapRule.h"
#include "ui/navigation/panels/MakeView.h"

namespace zorna {
namespace {

/// How long a closed modal lives on, as those who were told of the closing may still have something to do with it.
constexpr Milliseconds kTimeAfterClosing{500};

}  // namespace

ModalWindow::ModalWindow(QQuickItem* parent)
    : Component(parent) {
    setVisible(false);
}

/// Ends the operation under way, which would otherwise close the modal while it is being destroyed.
ModalWindow::~ModalWindow() {
    m_isVisible = false;
    Disable();
}

void ModalWindow::OnBaseCreated() {
    if (m_baseModal == nullptr) {
        return;
    }
    if (Pressable* button = m_baseModal->CloseButton()) {
        button->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(m_lifetime);
    }
    if (Pressable* button = m_baseModal->BackgroundButton()) {
        button->SetInteractable(m_closeOnBackground);
        button->OnClickAsObservable()
            .Subscribe([this](Unit) {
                if (m_closeOnBackground) {
                    Close();
                }
            })
            .AddTo(m_lifetime);
    }
}

void ModalWindow::SetCloseOnBackground(bool closeOnBackground) {
    m_closeOnBackground = closeOnBackground;
    if (m_baseModal != nullptr && m_baseModal->BackgroundButton() != nullptr) {
        m_baseModal->BackgroundButton()->SetInteractable(closeOnBackground);
    }
}

void ModalWindow::ShowBusy(bool isBusy) {
    m_isBusy = isBusy;
    emit BusyChanged();
}

void ModalWindow::Cover(QQuickItem* behind) {
    if (m_baseModal != nullptr) {
        m_baseModal->OnShowing(behind);
    }
}

void ModalWindow::Show() {
    const bool isClosed = !m_destruction.IsDisposed();
    if (m_isVisible || isClosed) {
        return;
    }
    m_isVisible = true;
    m_since = TapRule::Now();
    m_onShowing.OnNext({});
    BringToFront(*this);
    setVisible(true);
    m_focus.Open(m_baseModal != nullptr ? m_baseModal->Beginning() : nullptr);
}

void ModalWindow::Close() {
    if (!m_isVisible) {
        return;
    }
    m_isVisible = false;
    TapRule::Uncover();
    m_focus.Close();
    m_onHiding.OnNext({});
    setVisible(false);
    Cover(nullptr);
    m_onDestroying.OnNext({});
    for (const auto& events : {m_onShowing, m_onHiding, m_onDestroying}) {
        events.OnCompleted();
    }
    m_destruction = Subscription(Clock::Current().After(kTimeAfterClosing, [this] { delete this; }));
}

}  // namespace zorna

#include "moc_BaseModalWindow.cpp"
