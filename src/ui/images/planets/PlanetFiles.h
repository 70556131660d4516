#pragma once

#include <QImage>
#include <string>

#include "ui/images/planets/PlanetLook.h"

namespace zorna {

/// Keeps the large planets that were seen last, a file each: reading one takes a twentieth of the time that it takes to
/// draw it. Any thread may ask.
class PlanetFiles {
public:
    /// Without a folder nothing is kept.
    explicit PlanetFiles(std::string folder)
        : m_folder(std::move(folder)) {}

    /// The kept picture of a planet; null when there is none.
    QImage Find(const PlanetLook& look, int side) const;
    /// Keeps a picture. The one that nobody has seen for the longest time makes room for it.
    void Keep(const PlanetLook& look, const QImage& planet) const;

private:
    std::string PathOf(const PlanetLook& look, int side) const;

    const std::string m_folder;
};

}  // namespace zorna
