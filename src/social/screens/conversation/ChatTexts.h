#pragma once

#include <QString>
#include <string>

#include "core/formatting/ForumText.h"

/// What players write: forum markup, addresses and emojis in tags.
namespace zorna::ChatTexts {

ForumText Read(const std::string& text);
/// Plain, without what the markup does to it; of a very long one, the beginning.
QString InOneLine(const std::string& text);

}  // namespace zorna::ChatTexts
