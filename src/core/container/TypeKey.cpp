#include "core/container/TypeKey.h"

#include <string_view>

namespace zorna {

std::string NameOf(TypeKey type) {
    constexpr std::string_view kBegin = "T = ";
    constexpr std::string_view kOwnNamespace = "zorna::";
    std::string name = *type;
    name.erase(0, name.find(kBegin) + kBegin.size());
    name.resize(name.rfind(']'));
    for (std::size_t at; (at = name.find(kOwnNamespace)) != std::string::npos;) {
        name.erase(at, kOwnNamespace.size());
    }
    return name;
}

}  // namespace zorna
