#include "shell/content-update/ContentStore.h"

#include <QCryptographicHash>
#include <algorithm>
#include <unordered_set>

#include "core/enums/SpaceObjects.h"
#include "core/json/Json.h"
#include "core/logging/Log.h"
#include "core/storage/ReadFile.h"
#include "core/storage/ReplaceFile.h"
#include "shell/platform/Background.h"

namespace zorna {
namespace {

std::string DigestOf(std::string_view bytes) {
    const QByteArrayView view(bytes.data(), static_cast<qsizetype>(bytes.size()));
    return QCryptographicHash::hash(view, QCryptographicHash::Sha256).toHex().toStdString();
}

void Replace(const std::filesystem::path& path, std::string_view content) {
    if (const auto error = ReplaceFile(path, content)) {
        throw std::system_error(error, "content cannot be kept");
    }
}

bool IsHere(const std::filesystem::path& folder, const ContentFile& file) {
    std::error_code error;
    return std::filesystem::file_size(folder / file.Digest, error) == static_cast<std::uintmax_t>(file.Size) && !error;
}

/// The files that the folder lacks. Files with the same bytes are kept only once.
std::vector<ContentFile> MissingIn(const std::filesystem::path& folder, const std::vector<ContentFile>& files) {
    std::vector<ContentFile> missing;
    std::unordered_set<std::string_view> seen;
    std::ranges::copy_if(files, std::back_inserter(missing),
        [&](const ContentFile& file) { return seen.insert(file.Digest).second && !IsHere(folder, file); });
    return missing;
}

/// Removes old content, but nothing that somebody else has put into the folder.
void RemoveOthers(const std::filesystem::path& folder, const std::vector<ContentFile>& files) {
    std::unordered_set<std::string_view> kept;
    for (const ContentFile& file : files) {
        kept.insert(file.Digest);
    }
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(folder, error)) {
        const std::string name = entry.path().filename().string();
        if (IsDigest(name) && !kept.contains(name)) {
            std::filesystem::remove(entry.path(), error);
        }
    }
}

ContentCatalogue Load(const std::filesystem::path& path) {
    const auto text = ReadFile(path.string());
    if (!text) {
        return {};
    }
    try {
        return ReadCatalogue(*text);
    } catch (const std::exception& error) {
        LogWarning("[Content] begun anew: " + std::string(error.what()));
        return {};
    }
}

}  // namespace

ContentStore::ContentStore(std::filesystem::path folder)
    : m_files(folder / "files")
    , m_catalogueFile(folder / "catalogue.json")
    , m_installed(Load(m_catalogueFile)) {}

std::optional<std::filesystem::path> ContentStore::Find(std::string_view name) const {
    const auto file = std::ranges::find(m_installed.Files, name, &ContentFile::Name);
    return file != m_installed.Files.end() && IsHere(m_files, *file)
               ? std::optional(m_files / file->Digest)
               : std::nullopt;
}

Task<std::vector<ContentFile>> ContentStore::Missing(ContentCatalogue catalogue, std::stop_token token) const {
    const auto missing = std::make_shared<std::vector<ContentFile>>();
    co_await InBackground(
        [missing, folder = m_files, files = std::move(catalogue.Files)] { *missing = MissingIn(folder, files); },
        token);
    co_return std::move(*missing);
}

Task<> ContentStore::Put(ContentFile file, std::string bytes, std::stop_token token) const {
    const auto path = m_files / file.Digest;
    return InBackground(
        [path, file = std::move(file), bytes = std::move(bytes)] {
            if (bytes.size() != static_cast<std::size_t>(file.Size) || DigestOf(bytes) != file.Digest) {
                throw std::runtime_error(file.Name + " is not what the catalogue promised");
            }
            Replace(path, bytes);
        },
        std::move(token));
}

Task<> ContentStore::Install(ContentCatalogue catalogue, std::function<bool()> isForNow, std::stop_token token) {
    const auto write = [path = m_catalogueFile, catalogue] { Replace(path, ToJson(catalogue).value_or("")); };
    co_await InBackground(write, token);
    std::vector<ContentFile> needed = catalogue.Files;
    if (isForNow()) {
        m_installed = std::move(catalogue);
    } else {
        needed.insert(needed.end(), m_installed.Files.begin(), m_installed.Files.end());
    }
    co_await InBackground([files = m_files, kept = std::move(needed)] { RemoveOthers(files, kept); }, token);
}

}  // namespace zorna
