#include "alliance/screens/external/ExternalAllianceModal.h"

#include "alliance/controllers/AllianceController.h"
#include "core/enums/EnumTexts.h"
#include "core/streams/FirstOrNone.h"
#include "ui/kit/links/WebAddress.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

ExternalAllianceModal& ExternalAllianceModal::WithAlliance(const Alliance& alliance) {
    ShowAlliance(alliance);
    return *this;
}

void ExternalAllianceModal::Show() {
    if (IsVisible()) {
        return;
    }
    SetShowCloseButton(true);
    BaseModalWindow::Show();
    m_isLoading = true;
    emit Changed();
    FirstOrNone(m_alliances->GetExternalAllianceInformation(m_face.Record.Id))
        .Subscribe([this](const std::optional<ExternalAllianceInformationResponse>& response) {
            m_isLoading = false;
            if (IsSuccess(response)) {
                ShowInformation(response->Success());
            } else if (response) {
                m_toasts->ShowError(*response);
            }
            emit Changed();
        })
        .WhileEnabled(this);
}

void ExternalAllianceModal::ShowAlliance(const Alliance& alliance) {
    m_face = AllianceFace(alliance);
    const bool isKnown = alliance.ClassId != AllianceClass::Unknown && !alliance.Tag.empty();
    m_className = QString::fromStdString(isKnown ? Localize(alliance.ClassId) : "");
    m_classSprite = QString::fromStdString(isKnown ? GetSpriteName(alliance.ClassId) : "");
    emit Changed();
}

void ExternalAllianceModal::ShowInformation(const ExternalAllianceInformation& information) {
    ShowAlliance(information);
    m_members = ToText(information.MemberCount);
    const std::int64_t place = information.Highscore ? information.Highscore->Position : 0;
    m_highscore = place > 0 ? "#" + ToText(place) : QString();
    m_homepage = LinkTo(information.ExternalUrl);
}

}  // namespace zorna

#include "moc_ExternalAllianceModal.cpp"
