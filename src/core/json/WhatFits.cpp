#include "core/json/WhatFits.h"

#include <algorithm>

#include "core/json/Record.h"
#include "core/logging/Log.h"

namespace zorna {

void ReadWhatFits(const RecordTable& table, JsonNode node, void* trial, void* record) {
    LogWarning("A record does not fit in " + TakeJsonProblem());
    JsonNode::Members members(node);
    std::string_view key;
    while (members.Next(key, node)) {
        const auto field = std::ranges::find(table.Fields(), key, &RecordTable::Field::key);
        if (field == table.Fields().end()) {
            continue;
        }
        if (field->read(node, static_cast<char*>(trial) + field->offset)) {
            field->read(node, static_cast<char*>(record) + field->offset);
        } else {
            TakeJsonProblem();
        }
    }
}

}  // namespace zorna
