#include "ui/images/planets/PlanetImages.h"

#include <QFuture>
#include <QPromise>
#include <stop_token>

#include "ui/images/planets/DrawPlanet.h"

namespace zorna {
namespace {

constexpr int kUsualSide = 256;
/// A larger one is stretched: it would show no more, but take seconds.
constexpr int kLargestSide = 1400;
/// In kilobytes: two that fill a phone's screen, and all small ones.
constexpr int kKeptSize = 12'000;

/// May go before the planet is drawn, so the drawing thread only holds the promise.
class PlanetResponse final : public QQuickImageResponse {
public:
    explicit PlanetResponse(QFuture<QImage> image) {
        image.then(this, [this](const QImage& drawn) {
            m_image = drawn;
            emit finished();
        });
    }
    QQuickTextureFactory* textureFactory() const override {
        return QQuickTextureFactory::textureFactoryForImage(m_image);
    }
    void cancel() override { m_stop.request_stop(); }
    std::stop_token Token() const { return m_stop.get_token(); }

private:
    std::stop_source m_stop;
    QImage m_image;
};

}  // namespace

PlanetImages::PlanetImages()
    : m_kept(kKeptSize) {
    // The others are for the screen and for the game.
    m_threads.setMaxThreadCount(std::max(1, QThread::idealThreadCount() / 2));
    m_threads.setThreadPriority(QThread::LowPriority);
}

PlanetImages::~PlanetImages() { m_threads.waitForDone(); }

QQuickImageResponse* PlanetImages::requestImageResponse(const QString& id, const QSize& requestedSize) {
    const int asked = std::max(requestedSize.width(), requestedSize.height());
    const int side = asked > 0 ? std::min(asked, kLargestSide) : kUsualSide;
    const auto promise = std::make_shared<QPromise<QImage>>();
    auto* const response = new PlanetResponse(promise->future());
    m_threads.start([this, promise, id, side, stop = response->Token()] {
        promise->start();
        promise->addResult(Draw(id, side, stop));
        promise->finish();
    });
    return response;
}

QImage PlanetImages::Draw(const QString& name, int side, const std::stop_token& stop) {
    const QString key = name + '/' + QString::number(side);
    {
        const QMutexLocker lock(&m_mutex);
        if (const QImage* const kept = m_kept.object(key)) {
            return *kept;
        }
    }
    const QImage image = DrawPlanet(PlanetLook::FromName(name.toStdString()), side, stop);
    if (!stop.stop_requested()) {
        const QMutexLocker lock(&m_mutex);
        m_kept.insert(key, new QImage(image), static_cast<int>(image.sizeInBytes() / 1000));
    }
    return image;
}

}  // namespace zorna
