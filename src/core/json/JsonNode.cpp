#include "core/json/JsonNode.h"

#include <simdjson.h>

#include <cmath>

#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

bool IsWhole(double number) {
    constexpr double kLimit = 9223372036854775808.0;
    return number >= -kLimit && number < kLimit && std::nearbyint(number) == number;
}

template <class T>
bool FromText(std::string_view text, T& value) {
    const auto number = ParseNumber<T>(text);
    value = number.value_or(value);
    return number.has_value();
}

template <class T>
bool ReadWhole(JsonNode node, T& value) {
    switch (node.Type()) {
        case 'l':
            value = static_cast<T>(node.Number<std::int64_t>());
            return std::in_range<T>(node.Number<std::int64_t>()) || JsonMismatch("a number in range");
        case 'u':
            value = static_cast<T>(node.Number<std::uint64_t>());
            return std::in_range<T>(node.Number<std::uint64_t>()) || JsonMismatch("a number in range");
        case 'd': {
            const auto number = node.Number<double>();
            if (!IsWhole(number) || !std::in_range<T>(static_cast<std::int64_t>(number))) {
                return JsonMismatch("a whole number");
            }
            value = static_cast<T>(number);
            return true;
        }
        case '"':
            return FromText(node.Text(), value) || JsonMismatch("a whole number");
        default:
            return JsonMismatch("a whole number");
    }
}

std::string& Problem() {
    thread_local std::string problem;
    return problem;
}

}  // namespace

JsonKind JsonNode::Kind() const {
    switch (Type()) {
        case '{':
            return JsonKind::Object;
        case '[':
            return JsonKind::Array;
        case '"':
            return JsonKind::Text;
        case 't':
        case 'f':
            return JsonKind::Flag;
        case 'n':
            return JsonKind::Null;
        default:
            return JsonKind::Number;
    }
}

std::string JsonNode::ToJson() const {
    const auto* const document = static_cast<const simdjson::dom::document*>(m_tape->document);
    const simdjson::internal::tape_ref place(document, static_cast<std::size_t>(m_entry - m_tape->entries));
    return simdjson::minify(std::bit_cast<simdjson::dom::element>(place));
}

bool ReadJson(JsonNode node, std::int64_t& value) { return ReadWhole(node, value); }
bool ReadJson(JsonNode node, std::uint64_t& value) { return ReadWhole(node, value); }

bool ReadJson(JsonNode node, bool& value) {
    switch (node.Type()) {
        case 't':
        case 'f':
            value = node.Type() == 't';
            return true;
        case 'l':
            value = node.Number<std::int64_t>() != 0;
            return true;
        case '"':
            value = node.Text() == "true" || node.Text() == "True";
            return value || node.Text() == "false" || node.Text() == "False" || JsonMismatch("a flag");
        default:
            return JsonMismatch("a flag");
    }
}

bool ReadJson(JsonNode node, double& value) {
    switch (node.Type()) {
        case 'd':
            value = node.Number<double>();
            return true;
        case 'l':
            value = static_cast<double>(node.Number<std::int64_t>());
            return true;
        case 'u':
            value = static_cast<double>(node.Number<std::uint64_t>());
            return true;
        case '"':
            return FromText(node.Text(), value) || JsonMismatch("a number");
        default:
            return JsonMismatch("a number");
    }
}

bool ReadJson(JsonNode node, std::string& value) {
    switch (node.Type()) {
        case '"':
            value = node.Text();
            return true;
        case 'n':
            value.clear();
            return true;
        case '[':
        case '{':
            return JsonMismatch("a text");
        default:
            value = node.ToJson();
            return true;
    }
}

std::string_view TextOf(JsonNode node) { return node.Type() == '"' ? node.Text() : std::string_view(); }

bool JsonMismatch(std::string_view expected) {
    Problem() = "is not " + std::string(expected);
    return false;
}

void AddToJsonPath(std::string_view step) { Problem() = std::string(step) + " " + Problem(); }

std::string TakeJsonProblem() { return std::exchange(Problem(), {}); }

}  // namespace zorna
