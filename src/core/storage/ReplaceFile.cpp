#include "core/storage/ReplaceFile.h"

#include <fcntl.h>
#include <unistd.h>

#include <cstdio>
#include <filesystem>

namespace zorna {
namespace {

std::error_code LastError() { return {errno, std::generic_category()}; }

/// An open file or folder.
struct Descriptor {
    explicit Descriptor(int opened)
        : number(opened) {}
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;
    ~Descriptor() {
        if (number >= 0) {
            ::close(number);
        }
    }
    int number;
};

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

    const std::string temporary = path + ".new";
    {
        const Descriptor file(::open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, S_IRUSR | S_IWUSR));
        if (file.number < 0 || !WriteAll(file.number, content) || ::fsync(file.number) != 0) {
            return LastError();
        }
    }
    if (std::rename(temporary.c_str(), path.c_str()) != 0) {
        return LastError();
    }
    // The new name itself must reach the disk; the content is safe either way.
    ::fsync(Descriptor(::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)).number);
    return {};
}

}  // namespace zorna
