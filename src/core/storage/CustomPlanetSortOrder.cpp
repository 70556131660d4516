/*
 * Keeps one player's planet order in memory and as a JSON file in the disk cache. GetInstance
 * holds the order of one account at a time, the constructor loads it, and Save replaces both
 * copies. Without a readable file the list is empty and everything sorts by id.
 */
#include "core/storage/CustomPlanetSortOrder.h"

#include "core/collections/Sequences.h"
#include "core/storage/CryptHelper.h"
#include "core/storage/DiskCache.h"

namespace zorna {
namespace {

constexpr std::string_view kDomain = "Settings/Player/PlanetOrder";

}  // namespace

CustomPlanetSortOrder& CustomPlanetSortOrder::GetInstance(std::string_view platformAccountId) {
    static std::string account;
    static std::optional<CustomPlanetSortOrder> instance;
    if (!instance || account != platformAccountId) {
        account = platformAccountId;
        // Rebuilt in the same place, so a reference must not be kept across a change of account.
        instance.emplace(platformAccountId);
    }
    return *instance;
}

CustomPlanetSortOrder::CustomPlanetSortOrder(std::string_view platformAccountId)
    : m_planetOrderFile(CryptHelper::Md5("planetOrder_" + std::string(platformAccountId)))
    , m_planetSorting(DiskCache::Current()
              .LoadFromCache<std::vector<std::int64_t>>(kDomain, m_planetOrderFile)
              .value_or(std::vector<std::int64_t>())) {}

void CustomPlanetSortOrder::Save(std::vector<std::int64_t> spaceObjects) {
    m_planetSorting = std::move(spaceObjects);
    DiskCache::Current().WriteToCache(kDomain, m_planetOrderFile, ToJson(m_planetSorting).value_or(""));
}

std::weak_ordering CustomPlanetSortOrder::Compare(std::optional<std::int64_t> x, std::optional<std::int64_t> y) const {
    if (!x || !y) {
        // With x absent and y present this compares true with false, which is greater, so x comes
        // later; two absent ones are equal.
        return y.has_value() <=> x.has_value();
    }
    return RankOf(*x) <=> RankOf(*y);
}

// With the order {900, 500}, 900 ranks 0, 500 ranks 1, and 700, which is not listed, ranks 700 and
// follows both.
std::int64_t CustomPlanetSortOrder::RankOf(std::int64_t id) const {
    const int place = IndexOf(m_planetSorting, id);
    return place >= 0 ? place : id;
}

}  // namespace zorna
