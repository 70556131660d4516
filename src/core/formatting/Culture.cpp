#include "core/formatting/Culture.h"

#include <QRegularExpression>
#include <algorithm>
#include <memory>

#include "core/formatting/CultureFormats.h"

namespace zorna {
namespace {

constexpr const char* kDefaultCulture = "en-GB";

/// Dates without their year or day, which QLocale doesn't know. The first row that fits the culture's name counts.
struct ShortenedDates {
    std::string_view culture;
    const char* monthDay;
    const char* yearMonth;
};
constexpr ShortenedDates kShortenedDates[] = {
    {"cs", "d. MMM", "MMM yyyy"},
    {"da", "d. MMM", "MMM yyyy"},
    {"de", "d. MMM", "MMM yyyy"},
    {"en-US", "MMM d", "MMM yyyy"},
    {"es", "d 'de' MMM", "MMM 'de' yyyy"},
    {"fi", "d. MMM", "MMM yyyy"},
    {"hr", "d. MMM", "MMM yyyy."},
    {"hu", "MMM d.", "yyyy. MMM"},
    {"ja", "M月d日", "yyyy年M月"},
    {"pt", "d 'de' MMM", "MMM 'de' yyyy"},
    {"ru", "d MMM", "MMM yyyy 'г.'"},
    {"sk", "d. MMM", "MMM yyyy"},
    {"sl", "d. MMM", "MMM yyyy"},
    {"zh", "M月d日", "yyyy年M月"},
    {"", "d MMM", "MMM yyyy"},
};

QLocale LocaleNamed(const std::string& name) {
    const QLocale locale(QString::fromStdString(name));
    return locale.language() != QLocale::C ? locale : QLocale(kDefaultCulture);
}

/// Writes years with four digits, as two could be a day or a month.
QString WithWholeYear(QString pattern) { return pattern.contains("yyyy") ? pattern : pattern.replace("yy", "yyyy"); }

/// Mends the signs for the half of the day: QLocale writes out the "B" of Chinese times and shouts the Greek "μ.μ.".
QString WithPartOfDay(QString pattern) { return pattern.replace('B', "Ap").replace("AP", "Ap"); }

QString WithoutWeekday(QString pattern) {
    static const QRegularExpression weekday("[,،]?\\s*dddd[,،]?\\s*");
    return pattern.replace(weekday, " ").trimmed();
}

/// The long pattern of QLocale goes on with the time zone, so the seconds are put into the short one.
QString WithSeconds(QString pattern) {
    const qsizetype minutes = pattern.indexOf("mm");
    return pattern.insert(minutes + 2, pattern.mid(minutes - 1, 1) + "ss");
}

std::unique_ptr<const CultureFormats>& Slot() {
    static auto formats = std::make_unique<const CultureFormats>(kDefaultCulture);
    return formats;
}

}  // namespace

CultureFormats::CultureFormats(const std::string& cultureName)
    : name(cultureName)
    , locale(LocaleNamed(name))
    , groupSeparator(locale.groupSeparator().toStdString())
    , decimalPoint(locale.decimalPoint().toStdString())
    , negativeSign(locale.negativeSign().toStdString())
    , shortDate(WithWholeYear(locale.dateFormat(QLocale::ShortFormat)))
    , longDate(locale.dateFormat(QLocale::LongFormat))
    , writtenDate(WithoutWeekday(longDate))
    , shortTime(WithPartOfDay(locale.timeFormat(QLocale::ShortFormat)))
    , longTime(WithSeconds(shortTime)) {
    const auto& shortened = *std::ranges::find_if(
        kShortenedDates, [&](const ShortenedDates& row) { return name.starts_with(row.culture); });
    monthDay = shortened.monthDay;
    yearMonth = shortened.yearMonth;
}

const CultureFormats& CurrentFormats() { return *Slot(); }

const std::string& Culture::Current() { return CurrentFormats().name; }

void Culture::SetCurrent(const std::string& name) {
    if (name != Current()) {
        Slot() = std::make_unique<const CultureFormats>(name);
    }
}

std::string GetLanguageFromLocale(std::string_view code) { return std::string(code.substr(0, code.find('-'))); }

std::string GetRegionFromLocale(std::string_view code) {
    const std::size_t dash = code.find('-');
    const bool hasTwoParts = dash != std::string_view::npos && code.find('-', dash + 1) == std::string_view::npos;
    return std::string(hasTwoParts ? code.substr(dash + 1) : "");
}

std::string CurrentWendmarkSupportLanguage() { return GetLanguageFromLocale(Culture::Current()); }

}  // namespace zorna
