#include "account/models/UserModel.h"

#include <algorithm>
#include <ranges>

#include "core/collections/Texts.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/formatting/Culture.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/time/ServerDateTime.h"
#include "core/time/WhenDue.h"

namespace zorna {
namespace {

constexpr const char* kAccountGroupFallbackLocale = "en-GB";
/// A timer waits no longer than this; a later change is looked for again then.
constexpr std::chrono::hours kLongestWait(24);

template <class T>
std::optional<T> SuccessOf(const UserModel::Response<T>& response) {
    return response && response->IsSuccess() ? std::optional(response->Success()) : std::nullopt;
}

/// The first element with the greatest value; nothing when none passes the test.
template <class Range, class Test, class Value>
auto FirstGreatest(const Range& range, Test test, Value value) {
    decltype(std::ranges::data(range)) greatest = nullptr;
    for (const auto& element : range) {
        if (std::invoke(test, element) &&
            (greatest == nullptr || std::invoke(value, element) > std::invoke(value, *greatest))) {
            greatest = &element;
        }
    }
    return greatest;
}

bool HasStarted(const AccountGroup& server) { return server.StartDate < ServerDateTime::UtcNow(); }
TimePoint StartOf(const AccountGroup& server) { return server.StartDate; }

template <class Range, class Test>
auto FindFirst(const Range& range, Test test) {
    const auto found = std::ranges::find_if(range, test);
    return found != std::ranges::end(range) ? &*found : nullptr;
}

}  // namespace

UserModel::UserModel(IConfigurationProvider& configurationProvider, const ILocalizationProvider& localization)
    : m_configurationProvider(configurationProvider)
    , m_localization(localization) {
    UserDataResponse
        .Subscribe([this](const auto& response) {
            m_userData = SuccessOf(response);
            m_userId = m_userData.Value().value_or(zorna::UserData()).Id;
        })
        .AddTo(m_lifetime);
    GameAccountsResponse.Subscribe([this](const auto&) { UpdateGameAccounts(); }).AddTo(m_lifetime);
    LobbyAccountGroupResponse.Subscribe([this](const auto&) { UpdateAvailableServers(); }).AddTo(m_lifetime);
    SelectedGameAccountId.Subscribe([this](const auto&) { UpdateSelectedAccount(); }).AddTo(m_lifetime);
    m_selectedAccount.Subscribe([this](const auto& account) { UpdateBaseUrl(account); }).AddTo(m_lifetime);
}

void UserModel::UpdateGameAccounts() {
    auto accounts = SuccessOf(GameAccountsResponse.Value());
    if (accounts) {
        std::ranges::stable_sort(*accounts, [](const GameAccount& left, const GameAccount& right) {
            return std::tie(left.AccountGroup, left.LastPlayed) > std::tie(right.AccountGroup, right.LastPlayed);
        });
        for (GameAccount& account : *accounts) {
            if (account.IsFirstTimeUser) {
                m_newAccounts.insert(account.Id);
            }
            account.IsFirstTimeUser = m_newAccounts.contains(account.Id);
        }
    }
    m_gameAccounts = std::move(accounts);
    UpdateAvailableServers();
    UpdateSelectedAccount();
}

void UserModel::UpdateAvailableServers() {
    m_availableServers = FindAvailableServers();
    WaitForChange();
}

std::optional<AccountGroups> UserModel::FindAvailableServers() const {
    const auto servers = SuccessOf(LobbyAccountGroupResponse.Value());
    const auto& accounts = m_gameAccounts.Value();
    if (!servers || !accounts) {
        return std::nullopt;
    }
    const auto isOpenToUser = [&](const AccountGroup& server) {
        auto own = *accounts |
                   std::views::filter([&](const GameAccount& account) { return account.AccountGroup == server.Group; });
        return own.empty() || std::ranges::any_of(own, &GameAccount::IsBanned);
    };
    AccountGroups available;
    std::ranges::copy_if(*servers, std::back_inserter(available),
        [&](const AccountGroup& server) { return server.AccountCreationAllowed() && isOpenToUser(server); });
    return available;
}

void UserModel::WaitForChange() {
    m_nextChange.Dispose();
    if (!m_availableServers.Value()) {
        return;
    }
    const TimePoint now = ServerDateTime::UtcNow();
    TimePoint next = now + kLongestWait;
    const auto consider = [&](TimePoint time) { next = time >= now ? std::min(next, time) : next; };
    for (const AccountGroup& server : Servers()) {
        consider(server.StartDate);
        consider(server.EndDate);
    }
    for (const GameAccount& account : *m_gameAccounts.Value()) {
        consider(account.EndOfBan());
    }
    // Some things last until that moment, others through it, so the timer ends just after it.
    m_nextChange = WhenDue(next - now + Milliseconds(1)).Subscribe([this](Unit) { OnTimeCome(); });
}

void UserModel::OnTimeCome() {
    m_gameAccounts.SetValueAndNotify(m_gameAccounts.Value());
    m_availableServers.SetValueAndNotify(FindAvailableServers());
    WaitForChange();
}

void UserModel::UpdateSelectedAccount() {
    const GameAccount* selected = GetGameAccount(SelectedGameAccountId.Value());
    m_selectedAccount = selected != nullptr ? std::optional(*selected) : std::nullopt;
}

void UserModel::UpdateBaseUrl(const std::optional<GameAccount>& account) {
    const Configuration* config = m_configurationProvider.Config();
    if (!account || account->AccountGroup.empty() || config == nullptr || config->ZornaBaseUrl.empty()) {
        return;
    }
    const AccountGroup* server = GetAccountGroup(*account);
    const auto announced = server != nullptr ? server->BaseUrl() : std::nullopt;
    m_baseUrl = announced.value_or(config->ZornaBaseUrl + "server/" + account->AccountGroup + "/");
}

const AccountGroups& UserModel::Servers() const {
    static const AccountGroups none;
    const auto& response = LobbyAccountGroupResponse.Value();
    return response && response->IsSuccess() ? response->Success() : none;
}

std::size_t UserModel::NumberOfGameAccounts() const {
    return m_gameAccounts.Value() ? m_gameAccounts.Value()->size() : 0;
}

const GameAccount* UserModel::GetGameAccount(std::size_t position) const {
    return position < NumberOfGameAccounts() ? &(*m_gameAccounts.Value())[position] : nullptr;
}

const GameAccount* UserModel::GetGameAccount(const std::string& id) const {
    const auto& accounts = m_gameAccounts.Value();
    return accounts && !id.empty() ? FindFirst(*accounts, [&](const GameAccount& account) { return account.Id == id; })
                                   : nullptr;
}

const AccountGroup* UserModel::GetAccountGroup(const GameAccount& account) const {
    return FindFirst(Servers(),
        [key = ToLower(account.AccountGroup)](const AccountGroup& server) { return ToLower(server.Group) == key; });
}

const GameAccount* UserModel::GetAccount(const AccountGroup& server) const {
    const auto& accounts = m_gameAccounts.Value();
    return accounts
               ? FindFirst(*accounts, [&](const GameAccount& account) { return account.AccountGroup == server.Group; })
               : nullptr;
}

const GameAccount* UserModel::GetLastSignInAccount() const {
    const auto& accounts = m_gameAccounts.Value();
    return accounts ? FirstGreatest(
                          *accounts, [](const GameAccount&) { return true; },
                          [](const GameAccount& account) { return account.LastPlayed; })
                    : nullptr;
}

const AccountGroup* UserModel::GetLastSignedInServer() const {
    if (!HasAtLeastOneAccount()) {
        return SuggestedServer();
    }
    // If the last server is not listed today, the one played before it counts: a new account elsewhere is not needed.
    const auto serverOf = [this](const GameAccount& account) {
        return FindFirst(
            Servers(), [&](const AccountGroup& candidate) { return candidate.Group == account.AccountGroup; });
    };
    const GameAccount* account = FirstGreatest(
        *m_gameAccounts.Value(), [&](const GameAccount& candidate) { return serverOf(candidate) != nullptr; },
        [](const GameAccount& candidate) { return candidate.LastPlayed; });
    return account != nullptr ? serverOf(*account) : SuggestedServer();
}

const AccountGroup* UserModel::SuggestedServer() const {
    std::string locale = m_localization.GetDisplayLanguage();
    if (std::ranges::find(Servers(), locale, &AccountGroup::Locale) == Servers().end()) {
        locale = kAccountGroupFallbackLocale;
    }
    const AccountGroup* newest = FirstGreatest(
        Servers(),
        [&](const AccountGroup& server) {
            return server.Locale == locale && server.AccountCreation && HasStarted(server);
        },
        StartOf);
    return newest != nullptr ? newest : MostPopulatedServer();
}

const AccountGroup* UserModel::MostPopulatedServer() const {
    return FirstGreatest(Servers(), &AccountGroup::AccountCreation, &AccountGroup::OnlinePlayerCount);
}

const AccountGroup* UserModel::PreferredServer(const std::string& locale) const {
    const auto& servers = m_availableServers.Value();
    if (!servers) {
        return nullptr;
    }
    const std::string language = ToLower(GetLanguageFromLocale(locale));
    const std::function<bool(const AccountGroup&)> tests[] = {
        [&](const AccountGroup& server) { return server.Locale == locale; },
        [&](const AccountGroup& server) { return ToLower(server.Locale).starts_with(language); },
        [](const AccountGroup& server) { return server.Locale == kAccountGroupFallbackLocale; },
    };
    for (const auto& speaksLanguage : tests) {
        const AccountGroup* newest = FirstGreatest(
            *servers,
            [&](const AccountGroup& server) {
                return server.Preferred && HasStarted(server) && !HasAccount(server) && speaksLanguage(server);
            },
            StartOf);
        if (newest != nullptr) {
            return newest;
        }
    }
    return nullptr;
}

void UserModel::Clear() {
    GameAccountsResponse = std::nullopt;
    LobbyAccountGroupResponse = std::nullopt;
    SelectedGameAccountId = "";
}

}  // namespace zorna
