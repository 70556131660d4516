#include "api/transport/Redaction.h"

#include <fmt/format.h>

#include <QString>
#include <algorithm>
#include <array>
#include <vector>

#include "core/collections/Texts.h"
#include "core/values/ParseNumber.h"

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
/// Address segments of what players write to each other and of themselves. No report has a word of it.
constexpr auto kPrivateSegments = std::to_array<std::string_view>({"conversations", "messages", "notes", "userprofile",
    "buddyRequest", "buddyRequests", "application", "applications", "allianceApplication"});
/// Members whose name holds one of these words never show their value.
constexpr auto kSecretWords = std::to_array<std::string_view>(
    {"token", "password", "session", "secret", "otp", "email", "authorization", "2fa", "receipt"});
/// Shorter secrets stay: to blank them would blank half the text.
constexpr std::size_t kShortestSecret = 4;
/// How much of a body a line of the log or a report holds, in bytes.
constexpr std::size_t kMostOfBody = 4096;

std::string_view TakeSegment(std::string_view& path) {
    const std::size_t end = std::min(path.find('/'), path.size());
    const std::string_view segment = path.substr(0, end);
    path.remove_prefix(std::min(end + 1, path.size()));
    return segment;
}

bool IsPrivate(std::string_view address) {
    std::string_view path = address.substr(0, address.find('?'));
    while (!path.empty()) {
        if (std::ranges::count(kPrivateSegments, TakeSegment(path)) > 0) {
            return true;
        }
    }
    return false;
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

/// What stands behind a backslash, as a text shows it. Takes it from the text.
std::string TakeEscaped(std::string_view& text) {
    constexpr std::size_t kDigits = 4;
    const char kind = text.front();
    text.remove_prefix(1);
    const auto code = ParseNumber<std::uint16_t>(text.substr(0, kDigits), 16);
    if (kind != 'u' || text.size() < kDigits || !code) {
        return {std::string_view("bfnrt").find(kind) == std::string_view::npos ? kind : ' '};
    }
    text.remove_prefix(kDigits);
    return QString(QChar(*code)).toStdString();
}

/// A text as it was before somebody put it into JSON.
std::string Unescaped(std::string_view text) {
    std::string plain;
    while (!text.empty()) {
        const char c = text.front();
        text.remove_prefix(1);
        plain += c == '\\' && !text.empty() ? TakeEscaped(text) : std::string(1, c);
    }
    return plain;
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

bool IsMailCharacter(char c) {
    return (LowerCase(c) >= 'a' && LowerCase(c) <= 'z') || (c >= '0' && c <= '9') || static_cast<signed char>(c) < 0 ||
           std::string_view(".-_+%'").find(c) != std::string_view::npos;
}

std::string BlankMailAddresses(std::string_view text) {
    std::string blanked;
    while (!text.empty()) {
        const std::size_t sign = text.front() == '@' ? 1 : text.starts_with("%40") ? 3 : 0;
        if (sign > 0) {
            const auto name = std::find_if_not(blanked.rbegin(), blanked.rend(), IsMailCharacter).base();
            const auto domain = std::find_if_not(text.begin() + sign, text.end(), IsMailCharacter) - text.begin();
            if (name != blanked.end() && domain > static_cast<std::ptrdiff_t>(sign)) {
                blanked.replace(name, blanked.end(), kBlank);
                text.remove_prefix(static_cast<std::size_t>(domain));
                continue;
            }
        }
        blanked += text.front();
        text.remove_prefix(1);
    }
    return blanked;
}

/// A long body is cut before a word, as half a secret would no longer be known as one.
std::string_view BeginningOf(std::string_view body) {
    if (body.size() <= kMostOfBody) {
        return body;
    }
    const std::size_t end = body.substr(0, kMostOfBody).find_last_of(" \t\r\n\",:;<>");
    return body.substr(0, end == std::string_view::npos ? 0 : end + 1);
}

/// Calls `visit` with each text of a JSON body and `onSecret` with each value that belongs to a secret name.
template <class Visit, class OnSecret>
void ForEachPart(std::string_view body, Visit visit, OnSecret onSecret) {
    for (std::size_t i = 0; i < body.size();) {
        if (body[i] != '"') {
            visit(body.substr(i++, 1));
            continue;
        }
        const std::size_t end = EndOfText(body, i);
        const std::string_view text = body.substr(i, end - i);
        visit(text);
        i = end;
        const std::size_t colon = std::min(body.find_first_not_of(" \t\r\n", end), body.size());
        if (colon < body.size() && body[colon] == ':' && IsSecretName(text)) {
            const std::size_t value = std::min(body.find_first_not_of(" \t\r\n", colon + 1), body.size());
            i = EndOfValue(body, value);
            onSecret(body.substr(value, i - value));
        }
    }
}

/// The secrets that the request and its answer hold, such as tokens and passwords.
std::vector<std::string> SecretsOf(const RequestMessage& request, const HttpHeaders& answered) {
    std::vector<std::string> secrets;
    const auto add = [&secrets](std::string_view value) {
        if (value.size() >= kShortestSecret) {
            secrets.emplace_back(value);
        }
    };
    for (const HttpHeaders* headers : {&request.Headers, &answered}) {
        for (const auto& [name, value] : *headers) {
            if (IsSecretName(name)) {
                // The secret stands behind the kind of the authorization.
                add(std::string_view(value).substr(value.rfind(' ') + 1));
            }
        }
    }
    ForEachPart(
        request.Content.value_or(""), [](std::string_view) {},
        [&add](std::string_view value) {
            if (value.size() > 2 && value.front() == '"') {
                add(Unescaped(value.substr(1, value.size() - 2)));
            }
        });
    return secrets;
}

/// Blanks the values of secret members, also of those in a JSON text inside a text.
std::string BlankMembers(std::string_view json) {
    std::string blanked;
    const auto visit = [&blanked](std::string_view part) {
        const bool isEscaped = part.size() > 2 && part.find('\\') != std::string_view::npos;
        blanked += isEscaped ? '"' + BlankMembers(Unescaped(part.substr(1, part.size() - 2))) + '"' : part;
    };
    ForEachPart(json, visit, [&blanked](std::string_view) { blanked += ":\"***\""; });
    return blanked;
}

}  // namespace

std::string RedactAddress(ApiType api, std::string_view address) {
    const std::size_t query = std::min(address.find('?'), address.size());
    for (const std::string_view pattern : kSecretAddresses) {
        const std::string blanked = api == ApiType::Vad ? Blanked(address.substr(0, query), pattern) : "";
        if (!blanked.empty()) {
            return blanked + BlankMailAddresses(address.substr(query));
        }
    }
    return BlankMailAddresses(address);
}

std::string RedactText(const RequestMessage& request, const HttpHeaders& answered, std::string_view text) {
    const std::vector<std::string> secrets = SecretsOf(request, answered);
    const auto blank = [&secrets](std::string readable) {
        for (const std::string& secret : secrets) {
            for (std::size_t at = 0; (at = readable.find(secret, at)) != std::string::npos; at += kBlank.size()) {
                readable.replace(at, secret.size(), kBlank);
            }
        }
        return BlankMailAddresses(readable);
    };
    const std::string redacted = blank(std::string(text));
    return redacted.find('\\') == std::string::npos ? redacted : blank(Unescaped(redacted));
}

std::string RedactBody(const RequestMessage& request, const HttpHeaders& answered, std::string_view body) {
    if (request.Api == ApiType::Vad || request.Address == "token") {
        return body.empty() ? "" : std::string(kBlank);
    }
    if (IsPrivate(request.Address)) {
        return fmt::format("{} ({} bytes)", kBlank, body.size());
    }
    const std::string_view beginning = BeginningOf(body);
    return RedactText(request, answered, BlankMembers(beginning)) + (beginning.size() < body.size() ? " ..." : "");
}

}  // namespace zorna
