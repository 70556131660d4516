#include "ui/navigation/modals/ModalFactory.h"

#include <algorithm>

#include "core/collections/Texts.h"
#include "core/logging/CrashHandler.h"
#include "core/time/FrameLoop.h"
#include "ui/navigation/panels/MakeView.h"

namespace zorna {
namespace {

std::string NameOf(const QMetaObject& type) {
    const std::string_view name = type.className();
    return std::string(name.substr(name.rfind(':') + 1));
}

}  // namespace

void ModalFactory::SetOverlay(QQuickItem* overlay, QQuickItem* content) {
    m_overlay = overlay;
    m_content = content;
    m_shownModals.clear();
    m_queue.clear();
}

ModalWindow* ModalFactory::Make(const QMetaObject& type, bool closeOnBackground, std::string_view templateName) {
    if (!m_canCreateModals || m_overlay == nullptr) {
        return nullptr;
    }
    const std::string name = IsBlank(templateName) ? NameOf(type) : std::string(templateName);
    QQuickItem* view = MakeView(name + "View", *m_overlay, [&](QQuickItem& made) {
        if (auto* modal = dynamic_cast<ModalWindow*>(&made)) {
            modal->SetCloseOnBackground(closeOnBackground);
        }
    });
    auto* modal = dynamic_cast<ModalWindow*>(view);
    if (modal == nullptr || !modal->Class().inherits(&type)) {
        delete view;
        return nullptr;
    }
    modal->OnShowing().Subscribe([this, modal](Unit) { OnModalShowing(*modal); }).AddTo(m_lifetime);
    modal->OnHiding().Subscribe([this, modal](Unit) { OnModalClosing(*modal); }).AddTo(m_lifetime);
    return modal;
}

bool ModalFactory::IsShown(const QMetaObject& type) const {
    return std::ranges::any_of(
        m_shownModals, [&](const auto& modal) { return modal != nullptr && &modal->Class() == &type; });
}

void ModalFactory::SetCanCreateModals(bool canCreate) {
    m_canCreateModals = canCreate;
    ShowQueuedInNextFrame();
}

void ModalFactory::CloseAll() {
    for (const auto& modal : std::vector(m_shownModals)) {
        if (modal != nullptr) {
            modal->Close();
        }
    }
}

bool ModalFactory::CloseQuestionsOfPlanet() {
    bool hasClosed = false;
    for (const auto& modal : std::vector(m_shownModals)) {
        if (modal != nullptr && modal->IsAboutPlanet() && !modal->IsBusy()) {
            modal->Close();
            hasClosed = true;
        }
    }
    return hasClosed;
}

void ModalFactory::Enqueue(ModalWindow& modal) {
    m_queue.emplace_back(&modal);
    ShowQueuedInNextFrame();
}

void ModalFactory::ShowQueuedInNextFrame() {
    if (CanShowModal()) {
        m_nextFrame = FrameLoop::Current().OnUpdate([this] {
            m_nextFrame.Dispose();
            TryShowQueuedModal();
        });
    }
}

void ModalFactory::TryShowQueuedModal() {
    while (!m_queue.empty() && CanShowModal()) {
        const auto next = m_queue.front();
        m_queue.pop_front();
        if (next != nullptr) {
            next->Show();
        }
    }
    if (CanShowModal()) {
        m_free.OnNext({});
    }
}

void ModalFactory::OnModalShowing(ModalWindow& modal) {
    modal.Cover(m_shownModals.empty() ? m_content.data() : m_shownModals.back().data());
    m_shownModals.emplace_back(&modal);
}

void ModalFactory::OnModalClosing(ModalWindow& modal) {
    const auto shown = std::ranges::find(m_shownModals, &modal, &QPointer<ModalWindow>::data);
    if (shown == m_shownModals.end()) {
        LogError("[ModalFactory] modal closed that's not registered " + NameOf(modal.Class()));
        CrashHandler::CaptureEvent(
            "Modal closed that's not registered {0}", {NameOf(modal.Class())}, {{"error", "modal_factory"}});
        return;
    }
    m_shownModals.erase(shown);
    TryShowQueuedModal();
}

}  // namespace zorna
