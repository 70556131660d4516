#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// A section of a document that comes with the app: a heading and the lines below it.
struct CreditsInformation {
    std::string Name;
    std::vector<std::string> Information;
    bool operator==(const CreditsInformation&) const = default;
};
template <>
const RecordTable& Wire<CreditsInformation>();

/// Headings in bold, each section with a gap behind it.
std::string ToMarkup(const std::vector<CreditsInformation>& sections);

}  // namespace zorna
