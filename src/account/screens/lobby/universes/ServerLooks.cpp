#include "account/screens/lobby/universes/ServerLooks.h"

#include "core/localization/WordTables.h"

namespace zorna {

std::string NameOfServerCategory(const std::string& category) {
    const std::string key = "GameAccountPanel." + category;
    const std::string text = WordTables::Text(key);
    return text == key ? category : text;
}

}  // namespace zorna
