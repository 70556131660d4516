#include "planet/records/PlayerResource.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<PlayerResource>() {
    static const RecordTable table = TableFor<PlayerResource, ResourceAmount>(
        {{"bought", &PlayerResource::Bought}, {"found", &PlayerResource::Found}});
    return table;
}

}  // namespace zorna
