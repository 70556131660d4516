#include "core/json/BuildTypeForm.h"

#include <stdexcept>

#include "core/logging/CrashHandler.h"

namespace zorna {

bool JsonForm<BuildType>::Read(JsonNode node, BuildType& value) {
    if (node.Kind() == JsonKind::Text) {
        value = BuildType::Parse(TextOf(node));
    } else if (!node.IsNull()) {
        CrashHandler::CaptureException(std::make_exception_ptr(std::runtime_error("a build type is no text")));
    }
    return true;
}

}  // namespace zorna
