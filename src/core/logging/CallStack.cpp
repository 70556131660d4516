#include "core/logging/CallStack.h"

#if __has_include(<execinfo.h>)
#include <execinfo.h>

#include <array>
#include <cstdlib>
#include <memory>
#endif

namespace zorna {

std::string CallStack() {
#if __has_include(<execinfo.h>)
    std::array<void*, 32> callers{};
    const int count = backtrace(callers.data(), static_cast<int>(callers.size()));
    const std::unique_ptr<char*, decltype(&std::free)> names(backtrace_symbols(callers.data(), count), &std::free);
    std::string text;
    for (int i = 1; names && i < count; ++i) {
        text.append("\n").append(names.get()[i]);
    }
    return text;
#else
    return "unknown";
#endif
}

}  // namespace zorna
