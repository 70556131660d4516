#include "core/json/JsonNode.h"

#include <simdjson.h>

#include <charconv>
#include <cmath>

#include "core/json/JsonAccess.h"

namespace zorna {
namespace {

using simdjson::internal::tape_ref;
using simdjson::internal::tape_type;

tape_ref Tape(const void* document, std::size_t index) {
    return {static_cast<const simdjson::dom::document*>(document), index};
}

bool IsWhole(double number) {
    constexpr double kLimit = 9223372036854775808.0;
    return number >= -kLimit && number < kLimit && std::nearbyint(number) == number;
}

template <class T>
bool FromText(std::string_view text, T& value) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size() && !text.empty();
}

template <class T>
bool ReadWhole(const tape_ref& tape, T& value) {
    switch (tape.tape_ref_type()) {
        case tape_type::INT64: {
            const auto number = tape.next_tape_value<std::int64_t>();
            value = static_cast<T>(number);
            return std::in_range<T>(number) || JsonMismatch("a number in range");
        }
        case tape_type::UINT64: {
            const auto number = tape.next_tape_value<std::uint64_t>();
            value = static_cast<T>(number);
            return std::in_range<T>(number) || JsonMismatch("a number in range");
        }
        case tape_type::DOUBLE: {
            const auto number = tape.next_tape_value<double>();
            if (!IsWhole(number) || !std::in_range<T>(static_cast<std::int64_t>(number))) {
                return JsonMismatch("a whole number");
            }
            value = static_cast<T>(number);
            return true;
        }
        case tape_type::STRING:
            return FromText(tape.get_string_view(), value) || JsonMismatch("a whole number");
        default:
            return JsonMismatch("a whole number");
    }
}

std::string& Problem() {
    thread_local std::string problem;
    return problem;
}

}  // namespace

simdjson::dom::element JsonAccess::Element(JsonNode node) { return std::bit_cast<simdjson::dom::element>(Tape(node)); }

JsonNode JsonAccess::Node(const simdjson::dom::element& element) {
    const auto tape = std::bit_cast<tape_ref>(element);
    return Node(tape.doc, tape.json_index);
}

JsonKind JsonNode::Kind() const {
    switch (Tape(m_document, m_index).tape_ref_type()) {
        case tape_type::START_OBJECT:
            return JsonKind::Object;
        case tape_type::START_ARRAY:
            return JsonKind::Array;
        case tape_type::STRING:
            return JsonKind::Text;
        case tape_type::TRUE_VALUE:
        case tape_type::FALSE_VALUE:
            return JsonKind::Flag;
        case tape_type::NULL_VALUE:
            return JsonKind::Null;
        default:
            return JsonKind::Number;
    }
}

std::string JsonNode::ToJson() const { return simdjson::minify(JsonAccess::Element(*this)); }

JsonNode::Elements::Elements(JsonNode array)
    : m_document(array.m_document)
    , m_next(array.m_index + 1)
    , m_end(m_next) {
    const tape_ref tape = Tape(m_document, array.m_index);
    if (tape.tape_ref_type() == tape_type::START_ARRAY) {
        m_end = tape.after_element() - 1;
    }
}

std::size_t JsonNode::Elements::CountHint() const {
    return m_next == m_end ? 0 : Tape(m_document, m_next - 1).scope_count();
}

bool JsonNode::Elements::Next(JsonNode& element) {
    if (m_next == m_end) {
        return false;
    }
    element = JsonAccess::Node(m_document, m_next);
    m_next = Tape(m_document, m_next).after_element();
    return true;
}

JsonNode::Members::Members(JsonNode object)
    : m_document(object.m_document)
    , m_next(object.m_index + 1)
    , m_end(m_next) {
    const tape_ref tape = Tape(m_document, object.m_index);
    if (tape.tape_ref_type() == tape_type::START_OBJECT) {
        m_end = tape.after_element() - 1;
    }
}

bool JsonNode::Members::Next(std::string_view& key, JsonNode& value) {
    if (m_next == m_end) {
        return false;
    }
    key = Tape(m_document, m_next).get_string_view();
    value = JsonAccess::Node(m_document, m_next + 1);
    m_next = Tape(m_document, m_next + 1).after_element();
    return true;
}

bool ReadJson(JsonNode node, std::int64_t& value) { return ReadWhole(JsonAccess::Tape(node), value); }
bool ReadJson(JsonNode node, std::uint64_t& value) { return ReadWhole(JsonAccess::Tape(node), value); }

bool ReadJson(JsonNode node, bool& value) {
    const tape_ref tape = JsonAccess::Tape(node);
    switch (tape.tape_ref_type()) {
        case tape_type::TRUE_VALUE:
        case tape_type::FALSE_VALUE:
            value = tape.is_true();
            return true;
        case tape_type::INT64:
            value = tape.next_tape_value<std::int64_t>() != 0;
            return true;
        case tape_type::STRING: {
            const std::string_view text = tape.get_string_view();
            value = text == "true" || text == "True";
            return value || text == "false" || text == "False" || JsonMismatch("a flag");
        }
        default:
            return JsonMismatch("a flag");
    }
}

bool ReadJson(JsonNode node, double& value) {
    const tape_ref tape = JsonAccess::Tape(node);
    switch (tape.tape_ref_type()) {
        case tape_type::DOUBLE:
            value = tape.next_tape_value<double>();
            return true;
        case tape_type::INT64:
            value = static_cast<double>(tape.next_tape_value<std::int64_t>());
            return true;
        case tape_type::UINT64:
            value = static_cast<double>(tape.next_tape_value<std::uint64_t>());
            return true;
        case tape_type::STRING:
            return FromText(tape.get_string_view(), value) || JsonMismatch("a number");
        default:
            return JsonMismatch("a number");
    }
}

bool ReadJson(JsonNode node, std::string& value) {
    const tape_ref tape = JsonAccess::Tape(node);
    switch (tape.tape_ref_type()) {
        case tape_type::STRING:
            value = tape.get_string_view();
            return true;
        case tape_type::NULL_VALUE:
            value.clear();
            return true;
        case tape_type::START_ARRAY:
        case tape_type::START_OBJECT:
            return JsonMismatch("a text");
        default:
            value = node.ToJson();
            return true;
    }
}

std::string_view TextOf(JsonNode node) {
    const tape_ref tape = JsonAccess::Tape(node);
    return tape.tape_ref_type() == tape_type::STRING ? tape.get_string_view() : std::string_view();
}

bool JsonMismatch(std::string_view expected) {
    Problem() = "is not " + std::string(expected);
    return false;
}

void AddToJsonPath(std::string_view step) { Problem() = std::string(step) + " " + Problem(); }

std::string TakeJsonProblem() { return std::exchange(Problem(), {}); }

}  // namespace zorna
