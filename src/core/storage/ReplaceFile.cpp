#include "core/storage/ReplaceFile.h"

#include <fcntl.h>

#include <cerrno>
#include <cstdio>
#include <filesystem>

#include "core/storage/Descriptor.h"

namespace zorna {
namespace {

/// Gives up and returns the error. The unfinished file is deleted, as it would take the last room on a full disk.
std::error_code Abandon(const std::string& temporary) {
    const std::error_code error(errno, std::generic_category());
    ::unlink(temporary.c_str());
    return error;
}

bool WriteAll(int file, std::string_view content) {
    while (!content.empty()) {
        const auto written = ::write(file, content.data(), content.size());
        if (written < 0 && errno != EINTR) {
            return false;
        }
        content.remove_prefix(written > 0 ? static_cast<std::size_t>(written) : 0);
    }
    return true;
}

}  // namespace

std::error_code ReplaceFile(const std::string& path, std::string_view content) {
    std::error_code error;
    const auto folder = std::filesystem::absolute(path, error).parent_path();
    std::filesystem::create_directories(folder, error);

    const std::string temporary = UnfinishedNameOf(path);
    {
        const Descriptor file(::open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, S_IRUSR | S_IWUSR));
        if (file.number < 0 || !WriteAll(file.number, content) || ::fsync(file.number) != 0) {
            return Abandon(temporary);
        }
    }
    if (std::rename(temporary.c_str(), path.c_str()) != 0) {
        return Abandon(temporary);
    }
    // The new name itself must reach the disk; the content is safe either way.
    ::fsync(Descriptor(::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)).number);
    return {};
}

}  // namespace zorna
