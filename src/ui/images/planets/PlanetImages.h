#pragma once

#include <QCache>
#include <QImage>
#include <QMutex>
#include <QQuickAsyncImageProvider>
#include <QThreadPool>

namespace zorna {

/// Draws `image://planets/ice-4711`, on threads of its own so that nothing else waits. Planets are kept for a while: a
/// player who comes home sees his at once.
class PlanetImages : public QQuickAsyncImageProvider {
public:
    PlanetImages();
    ~PlanetImages() override;

    QQuickImageResponse* requestImageResponse(const QString& id, const QSize& requestedSize) override;

    /// Gives the planet that was kept, or draws it.
    QImage Draw(const QString& name, int side, const std::stop_token& stop);

private:
    QMutex m_mutex;
    QCache<QString, QImage> m_kept;
    QThreadPool m_threads;
};

}  // namespace zorna
