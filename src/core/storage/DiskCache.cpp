/*
 * Maps a domain and a name to a path below one folder and leaves the writing to BackgroundFiles.
 * PathOf checks what callers pass before it becomes a path. Loading, listing and deleting ask for
 * the waiting contents before they look at the disk, because the disk may still hold an older
 * state. Write errors arise later on another thread, so they are collected and logged at the next
 * write or flush.
 */
#include "core/storage/DiskCache.h"

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>
#include <ranges>
#include <stdexcept>

#include "core/logging/CrashHandler.h"
#include "core/logging/Log.h"
#include "core/storage/ReadFile.h"
#include "core/storage/ReplaceFile.h"

namespace zorna {
namespace {

namespace fs = std::filesystem;

constexpr std::size_t kLongestName = 200;

bool StaysInside(std::string_view relative) {
    // Without the cast, bytes of UTF-8 letters could be negative and count as control characters.
    const auto isControl = [](char c) { return static_cast<unsigned char>(c) < 0x20 || c == 0x7F; };
    if (std::ranges::any_of(relative, isControl)) {
        return false;
    }
    // Each step between slashes must be a real name: "a//b" has an empty one, and "../b" would
    // climb out.
    return std::ranges::none_of(std::views::split(relative, '/'), [](const auto& step) {
        const std::string_view name(step.begin(), step.end());
        return name.empty() || name == "." || name == ".." || name.size() > kLongestName;
    });
}

std::string Join(std::string_view domain, std::string_view name) {
    // Slashes at the domain's end are cut, so "Settings/UI/" and "Settings/UI" give the same path.
    // A domain of slashes only becomes empty; the result then starts with a slash, and StaysInside
    // refuses it.
    return fmt::format("{}/{}", domain.substr(0, domain.find_last_not_of('/') + 1), name);
}

std::vector<std::string> FilesBelow(const fs::path& folder) {
    std::vector<std::string> files;
    std::error_code error;
    // A folder that does not exist sets the error and gives an empty list; an error on the way
    // ends the walk with the files found so far.
    for (fs::recursive_directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error)) {
        if (std::error_code unreadable; entry->is_regular_file(unreadable)) {
            files.push_back(entry->path().string());
        }
    }
    return files;
}

}  // namespace

DiskCache::DiskCache(std::string folder, std::function<void()> onRefused)
    : m_folder(std::move(folder))
    , m_files(std::move(onRefused)) {}

// Contents that the disk has refused get one more try here; the destructor of m_files would not
// repeat them.
DiskCache::~DiskCache() { Flush(); }

bool DiskCache::CanName(std::string_view domain, std::string_view name) { return StaysInside(Join(domain, name)); }

std::string DiskCache::PathOf(std::string_view domain, std::string_view name) const {
    const std::string relative = Join(domain, name);
    if (!StaysInside(relative)) {
        LogWarning("[CACHE] A name that leads out of the cache is refused");
        return {};
    }
    return m_folder + "/" + relative;
}

std::optional<std::string> DiskCache::LoadFromCache(std::string_view domain, std::string_view name) const {
    const std::string path = PathOf(domain, name);
    if (const auto waiting = m_files.FindWaiting(path)) {
        // A null content is a deletion that the disk has not seen yet, so the file counts as
        // missing although it may still be there.
        return *waiting ? std::optional(**waiting) : std::nullopt;
    }
    return ReadFile(path);
}

std::optional<std::string> DiskCache::LoadText(std::string_view domain, std::string_view name) const {
    auto text = LoadFromCache(domain, name);
    if (text) {
        Log(fmt::format("[CACHE] Loading {}/{}", domain, name));
    }
    return text;
}

void DiskCache::ReportUnreadable(std::string_view domain, std::string_view name, const std::string& problem) {
    const auto message = fmt::format("[CACHE] {}/{} cannot be read: {}", domain, name, problem);
    // Nothing is thrown: the exception only carries the message to the crash handler, and the
    // caller goes on without a value.
    CrashHandler::CaptureException(std::make_exception_ptr(std::runtime_error(message)));
}

void DiskCache::WriteToCache(std::string_view domain, std::string_view name, std::string data, Refused refused) {
    LogFailures();
    if (const std::string path = PathOf(domain, name); !path.empty()) {
        m_files.Replace(path, std::move(data), refused);
    }
}

bool DiskCache::DeleteFromCache(const std::string& filePath) {
    const auto waiting = m_files.FindWaiting(filePath);
    std::error_code error;
    // A waiting entry outweighs the disk: a content not yet written can be deleted, and a file
    // already waiting for its deletion is gone.
    const bool exists = waiting ? *waiting != nullptr : fs::is_regular_file(filePath, error);
    // The path comes from outside and is checked again. With the folder "/c", "/d/x" becomes
    // "../d/x" and is refused.
    if (!exists || !StaysInside(fs::path(filePath).lexically_relative(m_folder).string())) {
        LogWarning(fmt::format("[CACHE] {} does not exist", fs::path(filePath).filename().string()));
        return false;
    }
    m_files.Remove(filePath);
    return true;
}

bool DiskCache::DeleteFromCache(std::string_view domain, std::string_view name) {
    return DeleteFromCache(PathOf(domain, name));
}

std::vector<std::string> DiskCache::GetCacheDomainFiles(std::string_view domain) const {
    // The star is no pattern, just a valid name with which PathOf can check the domain;
    // parent_path takes it off again.
    const std::string anyFile = PathOf(domain, "*");
    if (anyFile.empty()) {
        return {};
    }
    // The waiting files are listed first: one that is written meanwhile is then in at least one of the two lists.
    const auto waiting = m_files.Waiting();
    const fs::path folder = fs::path(anyFile).parent_path();
    std::vector<std::string> files = FilesBelow(folder);
    // Waiting files are taken out and added again below unless they are to be deleted, so that
    // none is listed twice. The unfinished file of a running write is hidden, too.
    std::erase_if(files, [&](const std::string& path) {
        return std::ranges::any_of(
            waiting, [&](const auto& write) { return path == write.first || path == UnfinishedNameOf(write.first); });
    });
    // The slash at the end keeps files of "Settings/UIOld" out of the domain "Settings/UI".
    const std::string root = folder.string() + "/";
    for (const auto& [path, content] : waiting) {
        if (content && path.starts_with(root)) {
            files.push_back(path);
        }
    }
    std::ranges::sort(files);
    return files;
}

void DiskCache::Flush() {
    // The returned error names no file, so it is passed over and LogFailures tells each one.
    m_files.Wait();
    LogFailures();
}

void DiskCache::LogFailures() {
    for (const auto& [path, error] : m_files.TakeFailures()) {
        LogWarning(
            fmt::format("[CACHE] {} cannot be written: {}", fs::path(path).filename().string(), error.message()));
    }
}

}  // namespace zorna
