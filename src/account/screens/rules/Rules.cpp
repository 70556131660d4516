#include "account/screens/rules/Rules.h"

#include <QResource>

#include "account/screens/lobby/about/CreditsInformation.h"
#include "core/json/Json.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {
namespace {

/// The document names the keys of its texts.
std::vector<CreditsInformation> ReadRules() {
    const QResource document(":/content/rules.json");
    return FromJson<std::vector<CreditsInformation>>(document.uncompressedData().toStdString())
        .value_or(std::vector<CreditsInformation>());
}

}  // namespace

void Rules::OnEnabled() {
    std::vector<CreditsInformation> sections = ReadRules();
    for (CreditsInformation& section : sections) {
        section.Name = m_texts->LocalizeKey(section.Name);
        for (std::string& paragraph : section.Information) {
            paragraph = m_texts->LocalizeKey(paragraph);
        }
    }
    m_rulesText->SetText(ToMarkup(sections));
}

}  // namespace zorna

#include "moc_Rules.cpp"
