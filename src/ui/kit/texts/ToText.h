#pragma once

#include <QString>
#include <string_view>

namespace zorna {

inline QString ToText(std::string_view text) { return QString::fromUtf8(text.data(), qsizetype(text.size())); }

}  // namespace zorna
