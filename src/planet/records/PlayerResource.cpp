/*
 * Binds the bought and found parts of a player's resource to JSON, with ResourceAmount as the
 * base, and looks up dark matter in a list.
 */
#include "planet/records/PlayerResource.h"

#include <algorithm>

#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<PlayerResource>() {
    static const RecordTable table = TableFor<PlayerResource, ResourceAmount>(
        {{"bought", &PlayerResource::Bought}, {"found", &PlayerResource::Found}});
    return table;
}

std::int64_t GetDarkMatterAmount(const std::vector<PlayerResource>& resources) {
    // Only the first match counts: Bought 100 and Found 50 give 150, and no match gives 0.
    const auto darkMatter = std::ranges::find(resources, ResourceType::DarkMatter, &PlayerResource::ResourceType);
    return darkMatter != resources.end() ? darkMatter->Owned() : 0;
}

}  // namespace zorna
