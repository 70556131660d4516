#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// What a player has written in a text that a server sends: some characters come as references, emojis as tags.
std::string AsWritten(std::string_view sent);
/// Whether the text that a server sends is the one that the player has written. Servers have line ends of their own,
/// and may drop the blanks around a text, which keyboards leave behind the last word.
bool IsAsWritten(std::string_view sent, std::string_view written);

}  // namespace zorna
