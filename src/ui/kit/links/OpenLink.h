#pragma once

#include <string>

namespace zorna {

/// The scheme of links that lead into the app itself. Phones read it in `AndroidManifest.xml` and `Info.plist`.
inline constexpr const char* kAppScheme = "zrk";

/// Whether an address is one that `OpenLink` opens.
bool CanOpenLink(const std::string& address);
/// Opens a page, a file server or the mail program outside the app, or follows a link into it. False for any other
/// address, with which nothing is done.
bool OpenLink(const std::string& address);

}  // namespace zorna
