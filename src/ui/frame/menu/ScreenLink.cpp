#include "ui/frame/menu/ScreenLink.h"

#include "core/enums/Enumeration.h"
#include "core/enums/PanelEnum.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

void ScreenLink::SetPanel(PanelEnum panel) {
    m_panel = panel;
    emit PanelChanged();
}

QString ScreenLink::PanelName() const { return QString::fromStdString(ToEnumMemberString(m_panel)); }
void ScreenLink::SetPanelName(const QString& name) { SetPanel(ToEnum(name.toStdString(), PanelEnum::Unknown)); }

ScreenSign ScreenLink::Sign() const {
    SceneServices* scene = SceneServices::FindCurrent();
    const PanelConfig* screen = scene != nullptr ? scene->Services().Get<PanelList>().Find(m_panel) : nullptr;
    return screen != nullptr ? screen->Sign : ScreenSign();
}

QString ScreenLink::Sprite() const { return ToText(Sign().Sprite); }
QString ScreenLink::TextKey() const { return ToText(Sign().TextKey); }

}  // namespace zorna

#include "moc_ScreenLink.cpp"
