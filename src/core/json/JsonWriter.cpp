#include "core/json/JsonWriter.h"

#include <fmt/format.h>
#include <simdjson.h>

#include <cmath>

namespace zorna {

void JsonWriter::Key(std::string_view key) {
    Text(key);
    m_text += ':';
    m_needsComma = false;
}

void JsonWriter::Number(double value) {
    m_isValid = m_isValid && std::isfinite(value);
    Raw(fmt::format("{}", value));
}

void JsonWriter::Text(std::string_view value) {
    m_isValid = m_isValid && simdjson::validate_utf8(value.data(), value.size());
    Separate();
    m_text += '"';
    for (const char c : value) {
        switch (c) {
            case '"':
                m_text += "\\\"";
                break;
            case '\\':
                m_text += "\\\\";
                break;
            case '\n':
                m_text += "\\n";
                break;
            case '\r':
                m_text += "\\r";
                break;
            case '\t':
                m_text += "\\t";
                break;
            default:
                if (static_cast<unsigned char>(c) < 0x20) {
                    m_text += fmt::format("\\u{:04x}", static_cast<unsigned>(c));
                } else {
                    m_text += c;
                }
        }
    }
    m_text += '"';
}

void JsonWriter::Raw(std::string_view json) {
    Separate();
    m_text += json;
}

void JsonWriter::Open(char bracket) {
    Separate();
    m_text += bracket;
    m_needsComma = false;
}

void JsonWriter::Close(char bracket) {
    m_text += bracket;
    m_needsComma = true;
}

void JsonWriter::Separate() {
    if (m_needsComma) {
        m_text += ',';
    }
    m_needsComma = true;
}

}  // namespace zorna
