#include "core/json/Json.h"

#include <simdjson.h>

#include "core/json/BrokenCharacters.h"

namespace zorna {
namespace {

/// Texts above this size are rare; the memory for them is given back at once.
constexpr std::size_t kKeptCapacity = 4 << 20;

/// The parser keeps its memory between calls. A reader that parses another text meanwhile gets a parser of its own.
simdjson::dom::parser& Parser() {
    thread_local simdjson::dom::parser parser;
    return parser;
}

thread_local bool s_isParsing = false;

bool Parse(simdjson::dom::parser& parser, const std::string& text, const std::function<bool(JsonNode)>& read) {
    simdjson::dom::element root;
    auto error = parser.parse(text).get(root);
    if (error == simdjson::UTF8_ERROR || error == simdjson::STRING_ERROR) {
        error = parser.parse(ReplaceBrokenCharacters(text)).get(root);
    }
    if (error) {
        JsonMismatch("JSON");
        AddToJsonPath(simdjson::error_message(error));
        return false;
    }
    const simdjson::dom::document& document = parser.doc;
    const JsonTape tape{document.tape.get(), reinterpret_cast<const char*>(document.string_buf.get()), &document};
    return read(JsonNode(tape, tape.entries + 1));
}

}  // namespace

bool ParseJson(const std::string& text, const std::function<bool(JsonNode)>& read, std::string* problem) {
    bool isRead = false;
    if (s_isParsing || text.size() > kKeptCapacity) {
        simdjson::dom::parser parser;
        isRead = Parse(parser, text, read);
    } else {
        s_isParsing = true;
        isRead = Parse(Parser(), text, read);
        s_isParsing = false;
    }
    if (!isRead && problem != nullptr) {
        *problem = TakeJsonProblem();
    }
    return isRead;
}

bool ParseJson(const std::string& text, bool (*read)(JsonNode, void*), void* target, std::string* problem) {
    return ParseJson(text, [read, target](JsonNode node) { return read(node, target); }, problem);
}

}  // namespace zorna
