#include "shop/screens/officers/OfficersPanel.h"

#include "api/staticdata/records/StaticOfficer.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "shop/controllers/ShopController.h"
#include "shop/models/OfficersModel.h"
#include "shop/screens/officers/OfficerFace.h"
#include "ui/cells/lists/LoadedList.h"

namespace zorna {

void OfficersPanel::UpdateHeader(BaseHeader& header) {
    FullGameHeaderSubPanel::UpdateHeader(header);
    header.TitleTextField()->Localize("BottomPanel.Officers");
}

void OfficersPanel::OnCreated() {
    m_list->LoadWith([this] { return m_shop->UpdateOfficerOffers(); });
}

void OfficersPanel::OnEnabled() {
    WhenAny(m_officers->Offers(), m_officers->OnDuty(), WordTables::SelectedLanguage())
        .Subscribe([this](Unit) { DisplayOfficers(); })
        .WhileEnabled(this);
}

void OfficersPanel::DisplayOfficers() {
    m_faces.clear();
    for (const OfficerOffer& offer : m_officers->Offers().Value()) {
        if (const auto officer = m_officers->GetStaticOfficer(offer.OfficerId)) {
            m_faces.append(QVariant::fromValue(OfficerFace(offer, *officer)));
        }
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_OfficersPanel.cpp"
