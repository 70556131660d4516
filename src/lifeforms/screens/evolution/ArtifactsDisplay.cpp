#include "lifeforms/screens/evolution/ArtifactsDisplay.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "core/streams/Combine.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void ArtifactsDisplay::OnEnabled() {
    WhenAny(m_player->Lifeforms(), m_rules->AreArtifactsEnabled())
        .Subscribe([this](Unit) { Show(); })
        .WhileEnabled(this);
}

void ArtifactsDisplay::Show() {
    const auto& known = m_player->Lifeforms().Value();
    const bool isShown = known && m_rules->AreArtifactsEnabled().Value();
    const Artifacts held = isShown ? known->Artifacts : Artifacts();
    m_artifacts = isShown ? ToText(held.Current) + " / " + ToText(held.StorageCapacity) : QString();
    m_isFull = isShown && held.Current >= held.StorageCapacity;
    emit Changed();
}

void ArtifactsDisplay::OnButtonClicked() { m_toasts->ShowInfoForKey("LOCA_ALL_LIFEFORM_ARTIFACTS"); }

}  // namespace zorna

#include "moc_ArtifactsDisplay.cpp"
