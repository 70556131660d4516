#include "alliance/records/AllianceClasses.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<AllianceClassOffer>() {
    using T = AllianceClassOffer;
    static const RecordTable table = TableFor<T>({{"id", &T::Type}, {"actions", &T::Actions}});
    return table;
}

}  // namespace zorna
