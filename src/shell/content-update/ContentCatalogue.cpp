#include "shell/content-update/ContentCatalogue.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "core/enums/SpaceObjects.h"
#include "core/json/Json.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

/// Pictures, films, word tables and lists. Nothing that could be run ever comes over the network.
constexpr std::array<std::string_view, 8> kDataFormats{
    ".png", ".jpg", ".webp", ".svg", ".webm", ".mp4", ".txt", ".json"};
constexpr std::int64_t kLargestFile = 64 << 20;
constexpr std::size_t kDigestLength = 64;

bool IsData(const ContentFile& file) {
    const auto hasFormat = [&](std::string_view format) { return file.Name.ends_with(format); };
    return std::ranges::any_of(kDataFormats, hasFormat) && IsDigest(file.Digest) && file.Size > 0 &&
           file.Size <= kLargestFile;
}

}  // namespace

template <>
const RecordTable& Wire<ContentFile>() {
    static const RecordTable table = TableFor<ContentFile>({
        {"name", &ContentFile::Name},
        {"size", &ContentFile::Size},
        {"sha256", &ContentFile::Digest},
    });
    return table;
}

template <>
const RecordTable& Wire<ContentCatalogue>() {
    static const RecordTable table = TableFor<ContentCatalogue>({{"files", &ContentCatalogue::Files}});
    return table;
}

bool IsDigest(std::string_view text) {
    return text.size() == kDigestLength && text.find_first_not_of("0123456789abcdef") == std::string_view::npos;
}

ContentCatalogue ReadCatalogue(const std::string& json) {
    std::string problem;
    auto catalogue = FromJson<ContentCatalogue>(json, &problem);
    if (!catalogue) {
        throw std::runtime_error("the catalogue cannot be read: " + problem);
    }
    const auto strange = std::ranges::find_if_not(catalogue->Files, IsData);
    if (strange != catalogue->Files.end()) {
        throw std::runtime_error("the catalogue names what is no content: " + strange->Name);
    }
    return *std::move(catalogue);
}

}  // namespace zorna
