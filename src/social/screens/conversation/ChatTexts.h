#pragma once

#include <QString>
#include <string>

/// What players write: forum markup, addresses and emojis in tags.
namespace zorna::ChatTexts {

/// As markup for a label, with links where there are addresses.
std::string ToMarkup(const std::string& text);
/// Plain, without what the markup does to it; of a very long one, the beginning.
QString InOneLine(const std::string& text);

}  // namespace zorna::ChatTexts
