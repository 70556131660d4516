#include "core/logging/CallStack.h"

// Android's header declares nothing before version 13.
#if __has_include(<execinfo.h>) && (!defined(__ANDROID__) || __ANDROID_API__ >= 33)
#define ZORNA_KNOWS_CALLERS
#include <execinfo.h>

#include <array>
#include <cstdlib>
#include <memory>
#endif

namespace zorna {

std::string CallStack() {
#ifdef ZORNA_KNOWS_CALLERS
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
