#include "account/records/UserData.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<UserData>() {
    static const RecordTable table = TableFor<UserData>({
        {"id", &UserData::Id},
        {"locale", &UserData::Locale},
        {"email", &UserData::Email},
        {"displayName", &UserData::DisplayName},
        {"validated", &UserData::Validated},
    });
    return table;
}

}  // namespace zorna
