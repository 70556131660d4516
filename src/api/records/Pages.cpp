#include "api/records/Pages.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Pages>() {
    static const RecordTable table = TableFor<Pages>({
        {"current", &Pages::Current},
        {"total", &Pages::Total},
    });
    return table;
}

}  // namespace zorna
