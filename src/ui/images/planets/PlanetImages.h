#pragma once

#include <QCache>
#include <QImage>
#include <QMutex>
#include <QQuickAsyncImageProvider>
#include <QThreadPool>
#include <functional>
#include <stop_token>

#include "ui/images/planets/PlanetFiles.h"

namespace zorna {

/// The two sizes of large planets, in pixels. Nobody tells one a little larger from one that is stretched, but each
/// takes seconds on a phone: so all screens show the same ones.
inline constexpr int kLargePlanet = 768;
inline constexpr int kLargestPlanet = 1152;

/// Draws `image://planets/ice-4711`, on threads of its own so that nothing else waits. Planets are kept for a while: a
/// player who comes home sees his at once. The large ones, which take long, are also kept in a folder.
class PlanetImages : public QQuickAsyncImageProvider {
public:
    explicit PlanetImages(std::string folder);
    ~PlanetImages() override;

    QQuickImageResponse* requestImageResponse(const QString& id, const QSize& requestedSize) override;

private:
    /// Takes the planet that was kept, or draws it, and gives it to `take`.
    void Draw(const QString& name, int side, const std::stop_token& stop, const std::function<void(QImage)>& take);

    const PlanetFiles m_files;
    QMutex m_mutex;
    QCache<QString, QImage> m_kept;
    QThreadPool m_threads;
};

}  // namespace zorna
