#pragma once

#include <QLocale>
#include <string>

namespace zorna {

/// What the functions of this folder need of the player's culture, made once for each culture.
struct CultureFormats {
    explicit CultureFormats(const std::string& name);

    std::string name;
    QLocale locale;

    std::string groupSeparator;
    std::string decimalPoint;
    std::string negativeSign;

    QString shortDate;
    QString longDate;
    /// The long date without its weekday.
    QString writtenDate;
    QString shortTime;
    QString longTime;
    QString monthDay;
    QString yearMonth;
};

const CultureFormats& CurrentFormats();

}  // namespace zorna
