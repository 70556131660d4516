#include "ui/images/planets/PlanetFiles.h"

#include <fmt/format.h>

#include <QBuffer>
#include <algorithm>
#include <filesystem>
#include <vector>

#include "core/storage/ReadFile.h"
#include "core/storage/ReplaceFile.h"
#include "ui/images/planets/DrawPlanet.h"

namespace zorna {
namespace {

namespace fs = std::filesystem;

/// So many files hold all worlds of nearly all players, in about 80 MB. Whoever has more, and looks at them in turn,
/// finds none.
constexpr std::size_t kMostFiles = 64;
/// The quality of the files, of 100. They are half as large as without any effort, and ready three times as fast as the
/// smallest ones.
constexpr int kPngQuality = 80;

}  // namespace

std::string PlanetFiles::PathOf(const PlanetLook& look, int side) const {
    return fmt::format("{}/{}-{}-{}-{}.png", m_folder, look.Class->Name, look.Seed, side, kPlanetEdition);
}

QImage PlanetFiles::Find(const PlanetLook& look, int side) const {
    const std::string path = PathOf(look, side);
    const auto bytes = m_folder.empty() ? std::nullopt : ReadFile(path);
    QImage planet = bytes ? QImage::fromData(QByteArray::fromStdString(*bytes), "PNG") : QImage();
    if (planet.width() != side || planet.height() != side) {
        return {};
    }
    std::error_code ignored;
    fs::last_write_time(path, fs::file_time_type::clock::now(), ignored);
    planet.convertTo(QImage::Format_ARGB32_Premultiplied);
    return planet;
}

void PlanetFiles::Keep(const PlanetLook& look, const QImage& planet) const {
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    if (m_folder.empty() || !planet.save(&buffer, "PNG", kPngQuality) ||
        ReplaceFile(PathOf(look, planet.width()), bytes.toStdString())) {
        return;
    }
    std::error_code error;
    std::vector<std::pair<fs::file_time_type, fs::path>> files;
    for (fs::directory_iterator file(m_folder, error), end; !error && file != end; file.increment(error)) {
        std::error_code gone;
        files.emplace_back(file->last_write_time(gone), file->path());
    }
    std::ranges::sort(files, std::greater());
    for (std::size_t old = kMostFiles; old < files.size(); ++old) {
        fs::remove(files[old].second, error);
    }
}

}  // namespace zorna
