#include "api/records/TokenObject.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<TokenObject>() {
    static const RecordTable table = TableFor<TokenObject>({{"token", &TokenObject::Token}});
    return table;
}

}  // namespace zorna
