#include "api/transport/HttpMessages.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "core/collections/Texts.h"

namespace zorna {
namespace {

bool IsNameCharacter(char c) {
    constexpr std::string_view kMarks = "!#$%&'*+-.^_`|~";
    const char lower = LowerCase(c);
    return (lower >= 'a' && lower <= 'z') || (c >= '0' && c <= '9') || kMarks.find(c) != std::string_view::npos;
}

bool IsValueCharacter(char c) { return c != '\r' && c != '\n' && c != '\0'; }

constexpr auto kReasonPhrases = std::to_array<std::pair<std::int64_t, const char*>>({{200, "OK"}, {201, "Created"},
    {202, "Accepted"}, {204, "No Content"}, {206, "Partial Content"}, {301, "Moved Permanently"}, {302, "Found"},
    {303, "See Other"}, {304, "Not Modified"}, {307, "Temporary Redirect"}, {308, "Permanent Redirect"},
    {400, "Bad Request"}, {401, "Unauthorized"}, {402, "Payment Required"}, {403, "Forbidden"}, {404, "Not Found"},
    {405, "Method Not Allowed"}, {406, "Not Acceptable"}, {408, "Request Timeout"}, {409, "Conflict"}, {410, "Gone"},
    {411, "Length Required"}, {412, "Precondition Failed"}, {413, "Request Entity Too Large"},
    {414, "Request-URI Too Long"}, {415, "Unsupported Media Type"}, {417, "Expectation Failed"},
    {422, "Unprocessable Entity"}, {423, "Locked"}, {424, "Failed Dependency"}, {426, "Upgrade Required"},
    {428, "Precondition Required"}, {429, "Too Many Requests"}, {431, "Request Header Fields Too Large"},
    {451, "Unavailable For Legal Reasons"}, {500, "Internal Server Error"}, {501, "Not Implemented"},
    {502, "Bad Gateway"}, {503, "Service Unavailable"}, {504, "Gateway Timeout"}, {505, "Http Version Not Supported"},
    {507, "Insufficient Storage"}, {510, "Not Extended"}, {511, "Network Authentication Required"}});

}  // namespace

void HttpHeaders::Add(std::string name, std::string value) {
    if (name.empty() || !std::ranges::all_of(name, IsNameCharacter) || !std::ranges::all_of(value, IsValueCharacter)) {
        throw std::invalid_argument("no header can hold the value given for " + name);
    }
    AddUnchecked(std::move(name), std::move(value));
}

void HttpHeaders::AddUnchecked(std::string name, std::string value) {
    m_entries.emplace_back(std::move(name), std::move(value));
}

const std::string* HttpHeaders::Find(std::string_view name) const {
    const auto found = std::ranges::find_if(m_entries,
        [name](const auto& entry) { return std::ranges::equal(entry.first, name, {}, LowerCase, LowerCase); });
    return found != m_entries.end() ? &found->second : nullptr;
}

std::string ResponseMessage::ReasonPhrase() const {
    const auto found = std::ranges::find(kReasonPhrases, StatusCode, [](const auto& entry) { return entry.first; });
    return found != kReasonPhrases.end() ? found->second : std::to_string(StatusCode);
}

}  // namespace zorna
