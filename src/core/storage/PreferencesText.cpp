#include "core/storage/PreferencesText.h"

#include <fmt/format.h>

#include <optional>
#include <utility>

#include "core/values/ParseNumber.h"

namespace zorna::PreferencesText {
namespace {

constexpr std::string_view kEscaped = "\\\t\n";
constexpr std::string_view kNames = "\\tn";

std::string Escape(std::string_view text) {
    std::string escaped;
    for (const char c : text) {
        const auto special = kEscaped.find(c);
        if (special == std::string_view::npos) {
            escaped += c;
        } else {
            escaped.append({'\\', kNames[special]});
        }
    }
    return escaped;
}

std::optional<std::string> Unescape(std::string_view text) {
    std::string plain;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '\\') {
            plain += text[i];
            continue;
        }
        const auto special = ++i < text.size() ? kNames.find(text[i]) : std::string_view::npos;
        if (special == std::string_view::npos) {
            return {};
        }
        plain += kEscaped[special];
    }
    return plain;
}

std::optional<PreferenceValue> ReadValue(char type, std::string_view text) {
    switch (type) {
        case 't':
            return Unescape(text);
        case 'i':
            return ParseNumber<std::int64_t>(text);
        case 'n':
            return ParseNumber<double>(text);
        default:
            return {};
    }
}

std::optional<std::pair<std::string, PreferenceValue>> ReadEntry(std::string_view line) {
    const auto tab = line.find('\t');
    if (tab == std::string_view::npos || tab < 2) {
        return {};
    }
    auto key = Unescape(line.substr(2, tab - 2));
    auto value = ReadValue(line.front(), line.substr(tab + 1));
    return key && value ? std::optional(std::pair(*std::move(key), *std::move(value))) : std::nullopt;
}

std::string EndLine(std::size_t count) { return fmt::format("end {}", count); }

}  // namespace

std::string Write(const PreferenceValues& values) {
    std::string text;
    const auto append = [&](char type, std::string_view key, const auto& value) {
        fmt::format_to(std::back_inserter(text), "{} {}\t{}\n", type, Escape(key), value);
    };
    for (const auto& [key, value] : values) {
        if (const auto* plain = std::get_if<std::string>(&value)) {
            append('t', key, Escape(*plain));
        } else if (const auto* integer = std::get_if<std::int64_t>(&value)) {
            append('i', key, *integer);
        } else {
            append('n', key, std::get<double>(value));
        }
    }
    return text + EndLine(values.size()) + '\n';
}

Content Read(std::string_view text) {
    PreferenceValues values;
    for (std::size_t end; (end = text.find('\n')) != std::string_view::npos; text.remove_prefix(end + 1)) {
        const auto line = text.substr(0, end);
        if (line == EndLine(values.size())) {
            return {std::move(values), true};
        }
        if (auto entry = ReadEntry(line)) {
            values.insert(*std::move(entry));
        }
    }
    return {std::move(values), false};
}

}  // namespace zorna::PreferencesText
