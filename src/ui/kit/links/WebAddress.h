#pragma once

#include <QString>
#include <string>

namespace zorna {

/// An address that somebody has typed, in its usual form; empty when it is none of the web, such as that of a file.
QString ToWebAddress(const std::string& typed);
/// The same for an address that a player has written and nobody has checked: "www.example.org" leads to the web, too.
QString LinkTo(const std::string& written);

}  // namespace zorna
