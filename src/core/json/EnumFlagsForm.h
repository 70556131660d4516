#pragma once

#include "core/enums/EnumFlags.h"
#include "core/json/JsonForm.h"

namespace zorna {

/// The form of a set of flags that travels as a list of their texts: `{"options", &Rank::Options, EnumFlagsForm()}`.
/// Texts that name no flag are passed over.
struct EnumFlagsForm {
    template <Enumeration E>
    static bool Read(JsonNode node, E& flags) {
        flags = {};
        JsonNode::Elements elements(node);
        if (node.Kind() != JsonKind::Array) {
            Add(node, flags);
            return true;
        }
        while (elements.Next(node)) {
            Add(node, flags);
        }
        return true;
    }
    template <Enumeration E>
    static void Write(JsonWriter& writer, E flags) {
        writer.BeginArray();
        for (const E flag : GetValues<E>()) {
            if (flag != E{} && SetFlag(flags, flag, true) == flags) {
                writer.Text(ToEnumMemberString(flag));
            }
        }
        writer.EndArray();
    }

private:
    template <Enumeration E>
    static void Add(JsonNode node, E& flags) {
        flags = SetFlag(flags, ToEnum<E>(TextOf(node)), true);
    }
};

}  // namespace zorna
