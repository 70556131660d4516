#pragma once

#include <QString>
#include <string>

#include "core/formatting/ForumText.h"

/// What players write: forum markup, addresses and emojis in tags.
namespace zorna::ChatTexts {

ForumText Read(const std::string& text);
/// The text as one plain line without markup; of a very long one, only the beginning.
QString InOneLine(const std::string& text);

}  // namespace zorna::ChatTexts
