#include "ui/frame/header/DarkMatterButton.h"

#include "core/formatting/Numbers.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {
const Injects<DarkMatterButton> kInjects;
}

void DarkMatterButton::InjectDependencies(IGameNews& news, IPanelControl& panelControl) {
    m_news = &news;
    m_panelControl = &panelControl;
}

void DarkMatterButton::OnEnabled() {
    m_news->DideZizara()
        .Subscribe([this](double amount) { m_amount->SetText(FormatNumberAbbreviated(amount)); })
        .WhileEnabled(this);
}

void DarkMatterButton::OnButtonClicked() { m_panelControl->GoTo(PanelEnum::Game_HomePlanet_Overview_DarkMatterStore); }

}  // namespace zorna

#include "moc_DarkMatterButton.cpp"
