#include "api/records/PlayerName.h"

#include "core/collections/Texts.h"
#include "core/formatting/Markup.h"

namespace zorna {

PlayerName::PlayerName(std::string name, std::string_view wmCode)
    : m_name(std::move(name))
    , m_language(Language::FromWmCode(ToLower(wmCode))) {}

bool PlayerName::ShouldShowFlag() {
    const IPlayerNameFlags* flags = IPlayerNameFlags::FindCurrent();
    return flags != nullptr && flags->AllowLiveLanguageChange();
}

std::string PlayerName::GetFlagString(const zorna::Language& language) {
    const std::string flag = language.GetFlag();
    // In a text of several lines, the flag stays behind the last word of the name.
    return flag.empty() ? "" : "\u00A0" + flag;
}

std::string PlayerName::ToString() const {
    return NameInText(m_name) + (ShouldShowFlag() ? GetFlagString(m_language) : "");
}

}  // namespace zorna
