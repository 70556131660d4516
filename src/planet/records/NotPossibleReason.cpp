/*
 * Searches lists of reasons and reads a single reason from either of two JSON shapes, a bare text
 * or a full record. Both end in the same struct, so the searches need not know which one came in.
 */
#include "planet/records/NotPossibleReason.h"

#include <algorithm>

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/RefusalReasons.h"
#include "core/json/Record.h"

namespace zorna {

bool Contains(const NotPossibleReasons& reasons, NotPossibleReason reason) {
    return std::ranges::find(reasons, reason, &Technologies::NotPossibleReason::Reason) != reasons.end();
}

std::string TextKeyOf(const NotPossibleReasons& reasons) {
    // Passes over reasons that are Unknown: {Unknown, X} gives the key of X, while {Unknown} or an
    // empty list gives an empty string.
    const auto known =
        std::ranges::find_if(reasons, [](const auto& reason) { return reason.Reason != NotPossibleReason::Unknown; });
    return known != reasons.end() ? GetLocaKey(known->Reason) : "";
}

template <>
const RecordTable& Wire<Technologies::NotPossibleReason>() {
    using T = Technologies::NotPossibleReason;
    static const RecordTable table = TableFor<T>({
        {"reason", &T::Reason},
        {"resources", &T::MissingResources},
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"cooldown", &T::Cooldown, UnixTime()},
    });
    return table;
}

using ReasonForm = JsonForm<Technologies::NotPossibleReason>;

bool ReasonForm::Read(JsonNode node, Technologies::NotPossibleReason& value) {
    // A text fills only Reason and leaves the other members of value as they were. Whichever shape
    // was read, Write puts out the record.
    return node.Kind() == JsonKind::Text ? JsonForm<NotPossibleReason>::Read(node, value.Reason)
                                         : ReadRecord(Wire<Technologies::NotPossibleReason>(), node, &value);
}

void ReasonForm::Write(JsonWriter& writer, const Technologies::NotPossibleReason& value) {
    WriteRecord(Wire<Technologies::NotPossibleReason>(), writer, &value);
}

}  // namespace zorna
