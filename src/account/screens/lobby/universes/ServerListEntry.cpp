#include "account/screens/lobby/universes/ServerListEntry.h"

#include "account/screens/lobby/universes/ServerLooks.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"

namespace zorna {

void ServerListEntry::OnCreated() {
    BaseListViewEntry::OnCreated();
    Init(m_position);
}

void ServerListEntry::ShowServer(const AccountGroup* server) {
    for (QQuickItem* part : std::initializer_list<QQuickItem*>{
             m_serverName, m_onlineCount, m_age, m_serverType, m_flagImage, m_serverTypeImage}) {
        part->setVisible(server != nullptr);
    }
    if (server == nullptr) {
        return;
    }
    m_serverName->SetText(EscapeMarkup(server->Name));
    m_age->Localize("GameAccountPanel.AgeInDays", {ToStringWithCulture(server->Age())});
    m_onlineCount->Localize("MyGameAccount.OnlineCount", {ToStringWithCulture(server->OnlinePlayerCount())});
    m_serverType->SetText(EscapeMarkup(NameOfServerCategory(server->ServerCategory())));
    const auto show = [this](SpriteImage& image, const std::string& name) {
        const auto sprite = m_sprites->GetSprite(name, SpriteCategory::Wendmark);
        image.SetSprite(sprite);
        image.setVisible(sprite.has_value());
    };
    show(*m_flagImage, server->GetLanguageWithFallback(kNoCountry));
    show(*m_serverTypeImage, server->ServerCategory());
    m_universe = QString::fromStdString(server->Group);
    m_language = QString::fromStdString(NameOfLanguage(server->Locale));
    emit UniverseChanged();
}

}  // namespace zorna

#include "moc_ServerListEntry.cpp"
