#include "ui/navigation/modals/GenericInfoImageModal.h"

namespace zorna {

GenericInfoImageModal& GenericInfoImageModal::SetContentLocaKey(
    const std::string& locKey, const TextParameters& parameters) {
    m_contentText->Localize({locKey, parameters});
    return *this;
}

GenericInfoImageModal& GenericInfoImageModal::SetImage(const std::string& sprite) {
    if (!sprite.empty()) {
        m_image = QString::fromStdString(sprite);
        emit Changed();
    }
    return *this;
}

GenericInfoImageModal& GenericInfoImageModal::ShowOutcome(Outcome outcome) {
    m_outcome = outcome;
    emit Changed();
    return *this;
}

void GenericInfoImageModal::Show(std::function<void()> onClose) {
    m_onClose = std::move(onClose);
    Show();
}

void GenericInfoImageModal::OnCreated() {
    BaseModalWindow::OnCreated();
    m_continueButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            if (m_onClose) {
                m_onClose();
            }
            Close();
        })
        .AddTo(Lasting());
}

}  // namespace zorna

#include "core/enums/EnumTexts.h"
#include "moc_GenericInfoImageModal.cpp"
