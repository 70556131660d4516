#include "ui/frame/header/DarkMatterButton.h"

#include "core/enums/panels/ShopPanels.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void DarkMatterButton::OnEnabled() {
    WhenAny(m_news->DideZizara(), WordTables::SelectedLanguage())
        .Subscribe([this](Unit) { m_amount->SetText(FormatNumberAbbreviated(m_news->DideZizara().Value())); })
        .WhileEnabled(this);
}

void DarkMatterButton::OnButtonClicked() { m_panelControl->GoTo(Game_HomePlanet_Overview_DarkMatterStore); }

}  // namespace zorna

#include "moc_DarkMatterButton.cpp"
