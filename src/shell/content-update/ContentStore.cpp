#include "shell/content-update/ContentStore.h"

#include <QCryptographicHash>
#include <algorithm>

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

void RemoveOthers(const std::filesystem::path& folder, const std::vector<ContentFile>& kept) {
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(folder, error)) {
        if (std::ranges::find(kept, entry.path().filename().string(), &ContentFile::Digest) == kept.end()) {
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
    return file != m_installed.Files.end() && IsHere(*file) ? std::optional(PathOf(*file)) : std::nullopt;
}

bool ContentStore::IsHere(const ContentFile& file) const {
    std::error_code error;
    return std::filesystem::file_size(PathOf(file), error) == static_cast<std::uintmax_t>(file.Size) && !error;
}

bool ContentStore::IsInstalled(const ContentCatalogue& catalogue) const {
    return catalogue == m_installed && Missing(catalogue).empty();
}

std::vector<ContentFile> ContentStore::Missing(const ContentCatalogue& catalogue) const {
    std::vector<ContentFile> missing;
    for (const ContentFile& file : catalogue.Files) {
        // Files with the same bytes are one.
        const bool isListed = std::ranges::find(missing, file.Digest, &ContentFile::Digest) != missing.end();
        if (!isListed && !IsHere(file)) {
            missing.push_back(file);
        }
    }
    return missing;
}

Task<> ContentStore::Put(ContentFile file, std::string bytes, std::stop_token token) const {
    const auto path = PathOf(file);
    return InBackground(
        [path, file = std::move(file), bytes = std::move(bytes)] {
            if (bytes.size() != static_cast<std::size_t>(file.Size) || DigestOf(bytes) != file.Digest) {
                throw std::runtime_error(file.Name + " is not what the catalogue promised");
            }
            Replace(path, bytes);
        },
        std::move(token));
}

Task<> ContentStore::Install(ContentCatalogue catalogue, std::stop_token token) {
    const auto write = [path = m_catalogueFile, text = ToJson(catalogue).value_or("")] { Replace(path, text); };
    const Task<> writing = InBackground(write, token);
    co_await writing;
    m_installed = std::move(catalogue);
    const Task<> removing =
        InBackground([files = m_files, kept = m_installed.Files] { RemoveOthers(files, kept); }, token);
    co_await removing;
}

}  // namespace zorna
