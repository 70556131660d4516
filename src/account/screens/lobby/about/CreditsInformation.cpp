#include "account/screens/lobby/about/CreditsInformation.h"

#include "core/formatting/Markup.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<CreditsInformation>() {
    static const RecordTable table = TableFor<CreditsInformation>({
        {"name", &CreditsInformation::Name},
        {"information", &CreditsInformation::Information},
    });
    return table;
}

std::string ToMarkup(const std::vector<CreditsInformation>& sections) {
    std::string markup;
    for (const CreditsInformation& section : sections) {
        markup += "<b>" + EscapeMarkup(section.Name) + "</b>\n";
        for (const std::string& line : section.Information) {
            markup += EscapeMarkup(line) + "\n";
        }
        markup += "\n\n";
    }
    return markup;
}

}  // namespace zorna
