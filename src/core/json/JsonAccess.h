#pragma once

#include <simdjson.h>

#include "core/json/JsonNode.h"

namespace zorna {

/// The door between `JsonNode` and the parser's own types, for the few files that include the parser.
struct JsonAccess {
    static simdjson::dom::element Element(JsonNode node);
    static JsonNode Node(const simdjson::dom::element& element);
    static JsonNode Node(const void* document, std::size_t index) {
        JsonNode node;
        node.m_document = document;
        node.m_index = index;
        return node;
    }
    static simdjson::internal::tape_ref Tape(JsonNode node) {
        return {static_cast<const simdjson::dom::document*>(node.m_document), node.m_index};
    }
};

}  // namespace zorna
