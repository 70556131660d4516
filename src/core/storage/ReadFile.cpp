#include "core/storage/ReadFile.h"

#include <fcntl.h>
#include <sys/stat.h>

#include <cerrno>

#include "core/storage/Descriptor.h"

namespace zorna {
namespace {

/// How far the JSON parser may read behind the end of a text.
constexpr std::size_t kSpareCapacity = 64;

}  // namespace

std::optional<std::string> ReadFile(const std::string& path) {
    const Descriptor file(::open(path.c_str(), O_RDONLY | O_CLOEXEC));
    struct stat status{};
    if (file.number < 0 || ::fstat(file.number, &status) != 0 || !S_ISREG(status.st_mode)) {
        return {};
    }
    std::string content;
    const auto size = static_cast<std::size_t>(status.st_size);
    content.reserve(size + kSpareCapacity);
    content.resize(size);
    std::size_t length = 0;
    while (length < size) {
        const auto count = ::read(file.number, content.data() + length, size - length);
        if (count < 0 && errno != EINTR) {
            return {};
        }
        if (count == 0) {
            break;
        }
        length += count > 0 ? static_cast<std::size_t>(count) : 0;
    }
    content.resize(length);
    return content;
}

}  // namespace zorna
