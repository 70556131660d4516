#include "account/records/GameAccount.h"

#include <algorithm>
#include <tuple>

#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/time/ServerDateTime.h"
#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

/// Any value, as the text that a player reads.
struct AnyText {
    static bool Read(JsonNode node, std::string& text) {
        if (node.Kind() == JsonKind::Text) {
            return ReadJson(node, text);
        }
        text = node.IsNull() ? "" : node.ToJson();
        return true;
    }
    static void Write(JsonWriter& writer, const std::string& text) { writer.Text(text); }
};

auto Fields(const GameAccount& account) {
    return std::tie(account.AccountGroup, account.Name, account.BannedUntil, account.BannedReason, account.LastPlayed,
        account.Details, account.Id, account.GameId, account.GameEnvironmentId);
}

}  // namespace

template <>
const RecordTable& Wire<Detail>() {
    static const RecordTable table =
        TableFor<Detail>({{"type", &Detail::Type}, {"title", &Detail::Title}, {"value", &Detail::Value}});
    return table;
}

template <>
const RecordTable& Wire<GameAccount>() {
    static const RecordTable table = TableFor<GameAccount>({
        {"accountGroup", &GameAccount::AccountGroup},
        {"name", &GameAccount::Name, OneLine()},
        {"bannedUntil", &GameAccount::BannedUntil, SkipNull()},
        {"bannedReason", &GameAccount::BannedReason, AnyText()},
        {"lastPlayed", &GameAccount::LastPlayed, SkipNull()},
        {"details", &GameAccount::Details},
        {"id", &GameAccount::Id},
        {"gameId", &GameAccount::GameId},
        {"gameEnvironmentId", &GameAccount::GameEnvironmentId},
    });
    return table;
}

TimePoint GameAccount::EndOfBan() const { return std::chrono::floor<std::chrono::days>(BannedUntil); }

bool GameAccount::IsBanned() const { return EndOfBan() > ServerDateTime::UtcNow(); }

std::int32_t GameAccount::Rank() const {
    const auto detail = std::ranges::find(Details, "myAccounts.rank", &Detail::Title);
    return detail != Details.end() ? ParseNumber<std::int32_t>(detail->Value).value_or(0) : 0;
}

bool GameAccount::IsVacationModeActive() const {
    return std::ranges::find(Details, "playerStatus.vacation", &Detail::Value) != Details.end();
}

bool GameAccount::operator==(const GameAccount& other) const { return Fields(*this) == Fields(other); }

}  // namespace zorna
