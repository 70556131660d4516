#include "api/transport/Redaction.h"

#include <algorithm>
#include <array>

namespace zorna {
namespace {

constexpr std::string_view kBlank = "***";

/// Lobby addresses that hold something of the player's in the segments marked "*".
constexpr auto kSecretAddresses = std::to_array<std::string_view>({
    "user/*/password/*",
    "user/*/password",
    "user/me/coupons/*",
    "user/me/devices/*",
});
/// Members whose name holds one of these words never show their value.
constexpr auto kSecretWords =
    std::to_array<std::string_view>({"token", "password", "session", "secret", "otp", "email"});

char LowerCase(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + ('a' - 'A')) : c; }

std::string_view TakeSegment(std::string_view& path) {
    const std::size_t end = std::min(path.find('/'), path.size());
    const std::string_view segment = path.substr(0, end);
    path.remove_prefix(std::min(end + 1, path.size()));
    return segment;
}

/// The path with its secrets blanked when it has the pattern's form; else nothing.
std::string Blanked(std::string_view path, std::string_view pattern) {
    std::string blanked;
    while (!path.empty() && !pattern.empty()) {
        const std::string_view segment = TakeSegment(path);
        const std::string_view expected = TakeSegment(pattern);
        if (expected != "*" && expected != segment) {
            return {};
        }
        blanked += (blanked.empty() ? "" : "/") + std::string(expected == "*" ? kBlank : segment);
    }
    return path.empty() && pattern.empty() ? blanked : "";
}

bool IsSecretName(std::string_view name) {
    return std::ranges::any_of(kSecretWords,
        [name](std::string_view word) { return !std::ranges::search(name, word, {}, LowerCase).empty(); });
}

/// The position behind a quoted text that begins at `begin`, or the end of a text that was cut off.
std::size_t EndOfText(std::string_view json, std::size_t begin) {
    for (std::size_t i = begin + 1; i < json.size(); ++i) {
        if (json[i] == '\\') {
            ++i;
        } else if (json[i] == '"') {
            return i + 1;
        }
    }
    return json.size();
}

/// The position behind the value that begins at `begin`, whatever its kind.
std::size_t EndOfValue(std::string_view json, std::size_t begin) {
    int depth = 0;
    for (std::size_t i = begin; i < json.size(); ++i) {
        const char c = json[i];
        if (c == '"') {
            i = EndOfText(json, i) - 1;
        } else if (c == '{' || c == '[') {
            ++depth;
        } else if (c == '}' || c == ']') {
            --depth;
        } else if (c != ',' || depth > 0) {
            continue;
        }
        if (depth < 0 || (depth == 0 && c == ',')) {
            return i;
        }
        if (depth == 0) {
            return i + 1;
        }
    }
    return json.size();
}

}  // namespace

std::string RedactAddress(ApiType api, std::string_view address) {
    const std::size_t query = std::min(address.find('?'), address.size());
    for (const std::string_view pattern : kSecretAddresses) {
        const std::string blanked = api == ApiType::Vad ? Blanked(address.substr(0, query), pattern) : "";
        if (!blanked.empty()) {
            return blanked + std::string(address.substr(query));
        }
    }
    return std::string(address);
}

std::string RedactBody(ApiType api, std::string_view address, std::string_view body) {
    if (api == ApiType::Vad || address == "token") {
        return body.empty() ? "" : std::string(kBlank);
    }
    std::string redacted;
    for (std::size_t i = 0; i < body.size();) {
        if (body[i] != '"') {
            redacted += body[i++];
            continue;
        }
        const std::size_t end = EndOfText(body, i);
        const std::string_view text = body.substr(i, end - i);
        redacted += text;
        i = end;
        const std::size_t colon = std::min(body.find_first_not_of(" \t\r\n", end), body.size());
        if (colon < body.size() && body[colon] == ':' && IsSecretName(text)) {
            redacted += ":\"***\"";
            i = EndOfValue(body, std::min(body.find_first_not_of(" \t\r\n", colon + 1), body.size()));
        }
    }
    return redacted;
}

}  // namespace zorna
