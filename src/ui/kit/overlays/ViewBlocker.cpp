#include "ui/kit/overlays/ViewBlocker.h"

namespace zorna {

void ViewBlocker::SetImage(const std::string& sprite) {
    m_sprite = QString::fromStdString(sprite);
    emit SpriteChanged();
}

void ViewBlocker::LocalizeActionButton(const std::string& key, const TextParameters& parameters) {
    m_actionButton->Localize(key, parameters);
}

void ViewBlocker::ShowActionButton(std::function<void()> buttonAction) {
    m_actionButton->OnClickAsObservable()
        .Subscribe([buttonAction = std::move(buttonAction)](Unit) { buttonAction(); })
        .WhileEnabled(this);
    m_actionButton->Show();
}

}  // namespace zorna

#include "moc_ViewBlocker.cpp"
