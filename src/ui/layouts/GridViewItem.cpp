#include "ui/layouts/GridViewItem.h"

#include "core/formatting/Numbers.h"
#include "core/values/GameColor.h"

namespace zorna {

void GridViewItem::SetContent(const CellContent& content) {
    m_localizedText->SetText(content.Text);
    m_isQuiet = content.In == CellContent::Row::Quiet;
    SetBackground(content.In == CellContent::Row::Chosen, content.Sign);
}

void GridViewItem::SetContent(const std::string& content, bool withBackground) {
    m_localizedText->SetText(content);
    SetBackground(withBackground, m_sign);
}

void GridViewItem::SetContent(std::int64_t value, bool withBackground) {
    SetContent(std::to_string(value), withBackground);
}

void GridViewItem::SetContent(std::optional<float> value, bool withBackground) {
    SetContent(ToPlainStringWithCulture(value.value_or(0)), withBackground);
}

void GridViewItem::SetContentWithColor(std::optional<double> cellValue, bool withBackground) {
    const double value = cellValue.value_or(0);
    const int sign = value > 0 ? 1 : value < 0 ? -1 : 0;
    const std::string text = ToPlainStringWithCulture(value);
    m_localizedText->SetText(sign == 0 ? text : GameColor::InThemeColor(sign > 0 ? "good" : "hostileText", text));
    SetBackground(true, withBackground && sign != 0 ? sign : m_sign);
}

void GridViewItem::SetBackground(bool isShown, int sign) {
    m_hasBackground = isShown;
    m_sign = sign;
    emit BackgroundChanged();
}

}  // namespace zorna

#include "moc_GridViewItem.cpp"
