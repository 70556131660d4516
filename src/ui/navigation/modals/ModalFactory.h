#pragma once

#include <deque>

#include "core/streams/Subject.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// Makes all modals of a scene, knows those that are up and lets the others wait for their turn.
class ModalFactory final : public IModals {
public:
    ModalFactory() = default;
    ModalFactory(const ModalFactory&) = delete;
    ModalFactory& operator=(const ModalFactory&) = delete;

    /// Makes a hidden modal: set it up, then `Show` it. None while a modal of exactly this class is up, and while no
    /// modals may be made. Its look is `GenericYesNoModalView.qml` for the class of that name, or `XView.qml` for the
    /// template name X.
    template <std::derived_from<ModalWindow> T>
    T* Create(bool closeOnBackground = true, std::string_view templateName = {}) {
        return IsAnyOfTypeShown<T>() ? nullptr : Make<T>(closeOnBackground, templateName);
    }
    /// Makes a modal that shows itself, in the next frame or when the modals before it have closed.
    template <std::derived_from<ModalWindow> T>
    T* Queue(bool closeOnBackground = true, std::string_view templateName = {}) {
        T* modal = Make<T>(closeOnBackground, templateName);
        if (modal != nullptr) {
            Enqueue(*modal);
        }
        return modal;
    }
    template <std::derived_from<ModalWindow> T>
    bool IsAnyOfTypeShown() const {
        return IsShown(T::staticMetaObject);
    }

    /// The modal on top, if any.
    ModalWindow* CurrentModal() const { return m_shownModals.empty() ? nullptr : m_shownModals.back().data(); }
    bool CanCreateModals() const { return m_canCreateModals; }
    void SetCanCreateModals(bool canCreate) override;
    bool CanShowModal() const { return m_canCreateModals && m_shownModals.empty(); }
    /// Tells each time that no modal is up and none waits for its turn.
    Observable<Unit> OnFree() const { return m_free; }
    void CloseAll() override;
    /// Closes the unanswered questions about a planet that the player has left. True when there were any.
    bool CloseQuestionsOfPlanet();

    /// Sets the item in which modals stand, and the one that they cover.
    void SetOverlay(QQuickItem* overlay, QQuickItem* content);

private:
    template <class T>
    T* Make(bool closeOnBackground, std::string_view templateName) {
        return static_cast<T*>(Make(T::staticMetaObject, closeOnBackground, templateName));
    }
    ModalWindow* Make(const QMetaObject& type, bool closeOnBackground, std::string_view templateName);
    bool IsShown(const QMetaObject& type) const;
    void Enqueue(ModalWindow& modal);
    void ShowQueuedInNextFrame();
    void TryShowQueuedModal();
    void OnModalShowing(ModalWindow& modal);
    void OnModalClosing(ModalWindow& modal);

    QPointer<QQuickItem> m_overlay;
    QPointer<QQuickItem> m_content;
    /// The modals that are up, in the order in which they came.
    std::vector<QPointer<ModalWindow>> m_shownModals;
    std::deque<QPointer<ModalWindow>> m_queue;
    Subject<Unit> m_free;
    Subscription m_nextFrame;
    Lifetime m_lifetime;
    bool m_canCreateModals = true;
};

}  // namespace zorna
