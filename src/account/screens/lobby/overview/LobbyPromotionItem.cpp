#include "account/screens/lobby/overview/LobbyPromotionItem.h"

#include "account/records/VadPromotion.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/localization/WordTables.h"
#include "core/storage/CryptHelper.h"
#include "ui/images/remote/PictureAcrossPauses.h"
#include "ui/kit/links/OpenLink.h"

namespace zorna {
namespace {

bool IsWebPage(const std::string& link) { return link.starts_with("https://") || link.starts_with("http://"); }

}  // namespace

void LobbyPromotionItem::SetData(const VadPromotion& promotion) {
    m_promotion = std::make_shared<const VadPromotion>(promotion);
}

void LobbyPromotionItem::OnCreated() {
    const VadPromotionProperties& shown = *m_promotion->Properties;
    m_typeLabel->Localize(GetLocaKey(shown.Catergory));
    m_titleLabel->SetText(EscapeMarkup(shown.Title));
    m_startDateLabel->SetText(
        WordTables::Text("General.StartTime") + ": " + ToLongDateTimeStringWithCulture(m_promotion->StartTime));
    m_textLabel->SetText(EscapeMarkup(shown.Text));
    m_linkLabel->Localize("LOCA_ALL_DETAIL_MOREDETAILS", {EscapeMarkup(shown.Link)});
    m_linkLabel->setVisible(IsWebPage(shown.Link));
    FetchImage(shown.ImageUri);
}

void LobbyPromotionItem::FetchImage(const std::string& imageUrl) {
    if (!IsWebPage(imageUrl)) {
        return;
    }
    PictureAcrossPauses([this, imageUrl] {
        return m_images->FetchRemoteTexture(
            imageUrl, RemoteImageDataDomain::PromotionImages, CryptHelper::Md5(imageUrl));
    })
        .SubscribeOnce([this](const std::optional<TextureResult>& result) {
            if (result && result->IsSuccess()) {
                m_image->SetTexture(result->Success());
            }
        })
        .AddTo(m_lifetime);
}

void LobbyPromotionItem::OpenDetails() const {
    if (IsWebPage(m_promotion->Properties->Link)) {
        OpenLink(m_promotion->Properties->Link);
    }
}

}  // namespace zorna

#include "moc_LobbyPromotionItem.cpp"
