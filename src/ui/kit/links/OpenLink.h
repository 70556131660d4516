#pragma once

#include <string>

namespace zorna {

/// Links that begin with it lead into the app itself.
inline constexpr const char* kAppScheme = "zrk";

/// Whether an address is one that `OpenLink` opens.
bool CanOpenLink(const std::string& address);
/// Opens a web page or the mail program outside the app, or follows a link into it. Whatever else an address asks for
/// is not done: then false.
bool OpenLink(const std::string& address);

}  // namespace zorna
