#include "core/json/SemanticVersionForm.h"

#include "core/logging/CrashHandler.h"

namespace zorna {

bool JsonForm<SemanticVersion>::Read(JsonNode node, SemanticVersion& value) {
    if (node.IsNull()) {
        return true;
    }
    const std::string text(TextOf(node));
    try {
        value = SemanticVersion::Parse(text);
    } catch (...) {
        CrashHandler::CaptureException(std::current_exception(), {{"value", text}});
    }
    return true;
}

}  // namespace zorna
