#include "ui/navigation/modals/Greetings.h"

#include "core/time/FrameLoop.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

Greetings::Greetings(ModalFactory& modals)
    : m_modals(modals) {
    modals.OnFree().Subscribe([this](Unit) { ShowNext(); }).AddTo(m_lifetime);
}

void Greetings::Add(Kind kind, const std::string& name, std::function<ModalWindow*()> show) {
    if (!m_waiting.emplace(Key(kind, name), std::move(show)).second) {
        return;
    }
    // Waits a frame, so that greetings that are added together come in the order of their kinds.
    ShowInNextFrame();
}

void Greetings::ShowInNextFrame() {
    m_nextFrame = FrameLoop::Current().OnUpdate([this] {
        m_nextFrame.Dispose();
        ShowNext();
    });
}

void Greetings::ShowNext() {
    while (!m_isShowing && !m_waiting.empty() && m_modals.CanShowModal()) {
        const auto next = m_waiting.begin();
        ModalWindow* modal = next->second();
        if (modal == nullptr) {
            m_waiting.erase(next);
            continue;
        }
        m_isShowing = true;
        m_hiding = modal->OnHiding().Subscribe([this, key = next->first](Unit) {
            m_isShowing = false;
            m_waiting.erase(Key(key));
            ShowInNextFrame();
        });
    }
}

}  // namespace zorna
