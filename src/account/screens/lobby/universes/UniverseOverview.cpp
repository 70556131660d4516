#include "account/screens/lobby/universes/UniverseOverview.h"

#include <algorithm>

#include "account/models/UserModel.h"
#include "account/screens/lobby/universes/ServerLooks.h"
#include "core/collections/Texts.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/localization/WordTables.h"

namespace zorna {
namespace {

/// Leaves the servers that match; all of them when none does.
template <class Projection>
void KeepMatching(AccountGroups& servers, const std::string& wanted, Projection value) {
    const auto matches = [&](const AccountGroup& server) { return std::invoke(value, server) == wanted; };
    if (!IsBlank(wanted) && std::ranges::any_of(servers, matches)) {
        std::erase_if(servers, std::not_fn(matches));
    }
}

/// Puts options in the place of those that are there and shows the one that keeps the chosen value, else the first.
void Fill(LocalizedDropdown& dropdown, std::vector<DropdownOption> options, const std::string& chosen) {
    const auto found = std::ranges::find_if(
        options, [&](const DropdownOption& option) { return *option.GetData<std::string>() == chosen; });
    const auto index = found != options.end() ? found - options.begin() : 0;
    dropdown.ClearOptions();
    dropdown.AddOptions(std::move(options));
    dropdown.SetValueWithoutNotify(index);
}

const std::string& ValueAt(const LocalizedDropdown& dropdown, std::int64_t index) {
    return *dropdown.Options().at(static_cast<std::size_t>(index)).GetData<std::string>();
}

bool Has(const std::vector<DropdownOption>& options, const std::string& image) {
    return std::ranges::find(options, image, &DropdownOption::Image) != options.end();
}

}  // namespace

void UniverseOverview::OnCreated() {
    m_language = m_localization->GetDisplayLanguage();
    m_languageDropdown->OnValueChanged()
        .Subscribe([this](std::int64_t index) { OnLanguageOptionChanged(index); })
        .AddTo(m_lifetime);
    m_serverTypeDropdown->OnValueChanged()
        .Subscribe([this](std::int64_t index) { OnServerTypeOptionChanged(index); })
        .AddTo(m_lifetime);
}

void UniverseOverview::OnEnabled() {
    m_userModel->AvailableServers().Subscribe([this](const auto&) { Refresh(); }).WhileEnabled(this);
}

std::size_t UniverseOverview::CountRows() {
    const AccountGroups open = m_userModel->AvailableServers().Value().value_or(AccountGroups());
    m_filteredAccountGroups = open;
    KeepMatching(m_filteredAccountGroups, m_language, &AccountGroup::Locale);
    KeepMatching(m_filteredAccountGroups, m_serverType, &AccountGroup::ServerCategory);
    std::ranges::stable_sort(m_filteredAccountGroups, std::greater(), &AccountGroup::StartDate);
    FillServerTypes(open);
    FillLanguages(open);
    return m_filteredAccountGroups.size();
}

void UniverseOverview::OnLanguageOptionChanged(std::int64_t index) {
    m_language = ValueAt(*m_languageDropdown, index);
    Refresh();
}

void UniverseOverview::OnServerTypeOptionChanged(std::int64_t index) {
    m_serverType = ValueAt(*m_serverTypeDropdown, index);
    Refresh();
}

/// One option a country: it stands for the language of the country's first server.
void UniverseOverview::FillLanguages(const AccountGroups& open) {
    std::vector<DropdownOption> options{
        OptionData(WordTables::Text("General.All"), std::string(), kNoCountry, {0, 0, 0, 0})};
    for (const AccountGroup& server : open) {
        if (const std::string country = server.GetLanguageWithFallback(kNoCountry); !Has(options, country)) {
            options.push_back(OptionData(NameOfLanguage(server.Locale), server.Locale, country));
        }
    }
    Fill(*m_languageDropdown, std::move(options), m_language);
}

void UniverseOverview::FillServerTypes(const AccountGroups& open) {
    std::vector<DropdownOption> options{OptionData(WordTables::Text("General.All"), std::string(), kAnyServerCategory)};
    for (const AccountGroup& server : open) {
        const std::string category = server.ServerCategory();
        if (!IsBlank(category) && !Has(options, category)) {
            options.push_back(OptionData(NameOfServerCategory(category), category, category));
        }
    }
    Fill(*m_serverTypeDropdown, std::move(options), m_serverType);
}

}  // namespace zorna

#include "moc_UniverseOverview.cpp"
