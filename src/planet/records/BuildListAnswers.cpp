#include "planet/records/BuildListAnswers.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<CurrentSpaceObjectResponse>() {
    using T = CurrentSpaceObjectResponse;
    static const RecordTable table = TableFor<T>({
        {"resources", &T::Resources},
        {"buildLists", &T::BuildLists},
        {"technologies", &T::Technologies},
        {"fields", &T::Fields},
    });
    return table;
}

template <>
const RecordTable& Wire<PlayerResponse>() {
    static const RecordTable table = TableFor<PlayerResponse>({{"resources", &PlayerResponse::Resources}});
    return table;
}

template <>
const RecordTable& Wire<BuildListSuccessResponse>() {
    using T = BuildListSuccessResponse;
    static const RecordTable table =
        TableFor<T>({{"currentSpaceObject", &T::CurrentSpaceObject}, {"player", &T::Player}});
    return table;
}

}  // namespace zorna
