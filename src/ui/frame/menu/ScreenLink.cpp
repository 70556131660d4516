#include "ui/frame/menu/ScreenLink.h"

#include "core/logging/Log.h"

namespace zorna {
namespace {

QString ToText(std::string_view text) { return QString::fromUtf8(text.data(), qsizetype(text.size())); }

}  // namespace

void ScreenLink::SetPanel(PanelEnum panel) {
    m_panel = panel;
    m_sign = SignOf(panel);
    emit PanelChanged();
}

QString ScreenLink::PanelName() const { return QString::fromStdString(ToEnumMemberString(m_panel)); }

void ScreenLink::SetPanelName(const QString& name) {
    SetPanel(ToEnum(name.toStdString(), PanelEnum::Unknown));
    if (m_sign == nullptr) {
        LogError("No menu knows a screen called " + name.toStdString());
    }
}

QString ScreenLink::Sprite() const { return m_sign != nullptr ? ToText(m_sign->Sprite) : QString(); }
QString ScreenLink::TextKey() const { return m_sign != nullptr ? ToText(m_sign->TextKey) : QString(); }

}  // namespace zorna

#include "moc_ScreenLink.cpp"
