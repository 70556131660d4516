#include "ui/images/planets/PlanetImages.h"

#include <stop_token>

#include "ui/images/planets/DrawPlanet.h"

namespace zorna {
namespace {

constexpr int kUsualSide = 256;
/// A larger one is stretched: it would show no more, but take seconds.
constexpr int kLargestSide = 1400;
/// In kilobytes: two that fill a phone's screen, and all small ones.
constexpr int kKeptSize = 12'000;

class PlanetResponse final : public QQuickImageResponse {
public:
    /// Where a drawing thread leaves the planet. Who asked for it may have gone by then.
    struct Letterbox {
        QMutex mutex;
        PlanetResponse* owner;

        void Take(const QImage& image) {
            const QMutexLocker lock(&mutex);
            if (owner != nullptr) {
                QMetaObject::invokeMethod(
                    owner, [to = owner, image] { to->Finish(image); }, Qt::QueuedConnection);
            }
        }
    };

    PlanetResponse()
        : m_letterbox(std::make_shared<Letterbox>()) {
        m_letterbox->owner = this;
    }
    ~PlanetResponse() override {
        const QMutexLocker lock(&m_letterbox->mutex);
        m_letterbox->owner = nullptr;
    }
    QQuickTextureFactory* textureFactory() const override {
        return QQuickTextureFactory::textureFactoryForImage(m_image);
    }
    /// When the app ends, nobody is left to hear of the end later.
    void cancel() override {
        m_stop.request_stop();
        Finish({});
    }
    std::shared_ptr<Letterbox> Address() const { return m_letterbox; }
    std::stop_token Token() const { return m_stop.get_token(); }

private:
    void Finish(const QImage& image) {
        if (!std::exchange(m_isFinished, true)) {
            m_image = image;
            emit finished();
        }
    }

    std::shared_ptr<Letterbox> m_letterbox;
    std::stop_source m_stop;
    QImage m_image;
    bool m_isFinished = false;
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
    auto* const response = new PlanetResponse;
    m_threads.start([this, id, side, letterbox = response->Address(), stop = response->Token()] {
        letterbox->Take(Draw(id, side, stop));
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
