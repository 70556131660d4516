#include "core/logging/FormatLine.h"

#include <fmt/args.h>
#include <fmt/format.h>

namespace zorna {

std::string FormatLine(std::string_view text, const TextParameters& parameters) {
    fmt::dynamic_format_arg_store<fmt::format_context> values;
    for (const auto& parameter : parameters) {
        std::visit([&](const auto& value) { values.push_back(value); }, parameter);
    }
    try {
        return fmt::vformat(text, values);
    } catch (const fmt::format_error&) {
        return std::string(text);
    }
}

}  // namespace zorna
