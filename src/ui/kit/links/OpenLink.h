#pragma once

#include <string>

namespace zorna {

/// Opens a web page or the mail program outside the app. Whatever else an address asks for is not done: then false.
bool OpenLink(const std::string& address);

}  // namespace zorna
