#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// Reads a record member by member, so that one that does not fit costs only itself: it keeps its default, as if nobody
/// had sent it. Each is tried on another record of the type first, which may be left half-filled.
void ReadWhatFits(const RecordTable& table, JsonNode node, void* trial, void* record);

/// The form of records of which a part is worth more than nothing: `template <> struct JsonForm<X> : WhatFits<X> {};`
template <class T>
struct WhatFits {
    static bool Read(JsonNode node, T& value) {
        if (ReadRecord(Wire<T>(), node, &value)) {
            return true;
        }
        if (node.Kind() != JsonKind::Object) {
            return false;
        }
        T trial = std::exchange(value, T());
        ReadWhatFits(Wire<T>(), node, &trial, &value);
        return true;
    }
    static void Write(JsonWriter& writer, const T& value) { WriteRecord(Wire<T>(), writer, &value); }
};

}  // namespace zorna
