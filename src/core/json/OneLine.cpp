#include "core/json/OneLine.h"

#include "core/collections/Texts.h"
#include "core/formatting/Markup.h"
#include "core/json/JsonNode.h"

namespace zorna {

bool OneLine::Read(JsonNode node, std::string& name) {
    constexpr std::size_t kLongest = 400;
    if (!ReadJson(node, name)) {
        return false;
    }
    const std::string_view shown = BeginOf(name, kLongest);
    name = WithoutDirectionMarks(shown) + (shown.size() < name.size() ? "…" : "");
    return true;
}

}  // namespace zorna
