#include "core/values/SemanticVersion.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>
#include <tuple>

#include "core/collections/Texts.h"
#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

/// Cuts a text at the first mark and returns what stood behind it.
std::optional<std::string_view> CutAt(std::string_view& text, char mark) {
    const auto place = text.find(mark);
    if (place == std::string_view::npos) {
        return {};
    }
    const auto tail = text.substr(place + 1);
    text = text.substr(0, place);
    return tail;
}

bool ReadNumber(std::string_view text, std::int32_t& number) {
    const bool hasLeadingZero = text.size() > 1 && text.front() == '0';
    if (text.starts_with('-') || hasLeadingZero) {
        return false;
    }
    const auto read = ParseNumber<std::int32_t>(text);
    number = read.value_or(number);
    return read.has_value();
}

char ToUpper(char letter) { return letter >= 'a' && letter <= 'z' ? static_cast<char>(letter - 'a' + 'A') : letter; }

/// Whether a text consists of letters, digits and "-", in groups between dots.
bool IsLabel(std::string_view text) {
    char previous = '.';
    for (const char letter : text) {
        const char upper = ToUpper(letter);
        const bool isNamed = (upper >= 'A' && upper <= 'Z') || (letter >= '0' && letter <= '9') || letter == '-';
        if (!isNamed && (letter != '.' || previous == '.')) {
            return false;
        }
        previous = letter;
    }
    return previous != '.';
}

std::weak_ordering CompareLabels(const std::optional<std::string>& left, const std::optional<std::string>& right) {
    const std::string a = left.value_or("");
    const std::string b = right.value_or("");
    if (a.empty() || b.empty()) {
        return a.empty() <=> b.empty();
    }
    return std::lexicographical_compare_three_way(
        a.begin(), a.end(), b.begin(), b.end(), [](char x, char y) { return ToUpper(x) <=> ToUpper(y); });
}

}  // namespace

SemanticVersion SemanticVersion::Parse(std::string_view text) {
    if (IsBlank(text)) {
        throw std::invalid_argument("Version parameter should be a non-empty string.");
    }
    if (auto version = TryParse(text)) {
        return *std::move(version);
    }
    throw std::invalid_argument("Input string i is not a SemanticVersion.");
}

std::optional<SemanticVersion> SemanticVersion::TryParse(std::string_view text) {
    const auto build = CutAt(text, '+');
    const auto preRelease = CutAt(text, '-');
    auto minor = CutAt(text, '.');
    const auto patch = minor ? CutAt(*minor, '.') : std::nullopt;
    SemanticVersion version;
    version.PreRelease = preRelease;
    version.Build = build;
    const bool isRead =
        patch && ReadNumber(text, version.Major) && ReadNumber(*minor, version.Minor) &&
        ReadNumber(*patch, version.Patch) && (!preRelease || IsLabel(*preRelease)) && (!build || IsLabel(*build));
    return isRead ? std::optional(std::move(version)) : std::nullopt;
}

std::string SemanticVersion::ToString() const {
    auto text = fmt::format("{}.{}.{}", Major, Minor, Patch);
    if (PreRelease && !PreRelease->empty()) {
        text += "-" + *PreRelease;
    }
    if (Build && !Build->empty()) {
        text += "+" + *Build;
    }
    return text;
}

std::weak_ordering SemanticVersion::operator<=>(const SemanticVersion& other) const {
    const auto byNumber = std::tie(Major, Minor, Patch) <=> std::tie(other.Major, other.Minor, other.Patch);
    if (byNumber != 0) {
        return byNumber;
    }
    const auto byPreRelease = CompareLabels(PreRelease, other.PreRelease);
    return byPreRelease != 0 ? byPreRelease : CompareLabels(Build, other.Build);
}

}  // namespace zorna
