#include "ui/kit/progress/ProgressBar.h"

#include <algorithm>

#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/time/DurationOf.h"

namespace zorna::General {
namespace {

std::string TextOf(std::int64_t amount, Progress::Units unit) {
    const bool isTime = unit == Progress::Units::TimeSeconds && amount > 0;
    return isTime ? FormatTimeSpan(DurationOf<std::chrono::seconds>(amount)) : ToStringWithCulture(amount);
}

}  // namespace

void ProgressBar::SetProgress(double percentage) { Show(ToPercentWithCulture(percentage), percentage / 100); }

void ProgressBar::SetProgress(const Progress& progress) {
    Show(TextOf(progress.Current, progress.Unit) + "/" + TextOf(progress.Total, progress.Unit),
        progress.Total > 0 ? progress.Percentage() : 0);
}

void ProgressBar::Show(const std::string& text, double value) {
    m_progressPercentageText->SetText(text);
    m_value = std::clamp(value, 0.0, 1.0);
    emit ValueChanged();
}

}  // namespace zorna::General

#include "moc_ProgressBar.cpp"
