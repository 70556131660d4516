#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>

namespace zorna {

/// Writes compact JSON text, member by member.
class JsonWriter {
public:
    void BeginObject() { Open('{'); }
    void EndObject() { Close('}'); }
    void BeginArray() { Open('['); }
    void EndArray() { Close(']'); }
    void Key(std::string_view key);

    void Null() { Raw("null"); }
    void Flag(bool value) { Raw(value ? "true" : "false"); }
    void Number(std::integral auto value) { Raw(std::to_string(value)); }
    void Number(double value);
    void Text(std::string_view value);
    /// Text that is JSON already.
    void Raw(std::string_view json);

    /// False once something was written that JSON cannot hold: a text that is no UTF-8, a number that is not finite.
    bool IsValid() const { return m_isValid; }
    std::string TakeText() { return std::move(m_text); }

private:
    void Open(char bracket);
    void Close(char bracket);
    void Separate();

    std::string m_text;
    bool m_needsComma = false;
    bool m_isValid = true;
};

}  // namespace zorna
