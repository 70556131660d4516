#include "ui/images/planets/PlanetImages.h"

#include "ui/images/planets/DrawPlanet.h"

namespace zorna {
namespace {

constexpr int kUsualSide = 256;
/// How much memory planets may take, in kilobytes: enough for two that fill a phone's screen, and all small ones.
constexpr int kKeptSize = 12'000;

class PlanetResponse final : public QQuickImageResponse {
public:
    /// Where a drawing thread leaves the planet, as whoever asked for it may have gone by then.
    struct Letterbox {
        QMutex mutex;
        PlanetResponse* owner;

        void Take(const QImage& image) {
            const QMutexLocker lock(&mutex);
            if (owner != nullptr) {
                QMetaObject::invokeMethod(owner, [to = owner, image] { to->Finish(image); }, Qt::QueuedConnection);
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
    /// Ends at once, for when the app ends nobody is left to hear of a later end.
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

PlanetImages::PlanetImages(std::string folder)
    : m_files(std::move(folder))
    , m_kept(kKeptSize) {
    // Half of the processors stay free for the screen and for the game.
    m_threads.setMaxThreadCount(std::max(1, QThread::idealThreadCount() / 2));
    m_threads.setThreadPriority(QThread::LowPriority);
}

PlanetImages::~PlanetImages() { m_threads.waitForDone(); }

QQuickImageResponse* PlanetImages::requestImageResponse(const QString& id, const QSize& requestedSize) {
    const int asked = std::max(requestedSize.width(), requestedSize.height());
    const int side = asked > 0 ? asked : kUsualSide;
    auto* const response = new PlanetResponse;
    m_threads.start([this, id, side, letterbox = response->Address(), stop = response->Token()] {
        Draw(id, side, stop, [&](const QImage& image) { letterbox->Take(image); });
    });
    return response;
}

void PlanetImages::Draw(
    const QString& name, int side, const std::stop_token& stop, const std::function<void(QImage)>& take) {
    const QString key = name + '/' + QString::number(side);
    {
        const QMutexLocker lock(&m_mutex);
        if (const QImage* const kept = m_kept.object(key)) {
            return take(*kept);
        }
    }
    const PlanetLook look = PlanetLook::FromName(name.toStdString());
    const bool isLarge = side >= kLargePlanet;
    QImage image = isLarge ? m_files.Find(look, side) : QImage();
    const bool isNew = image.isNull();
    if (isNew) {
        image = DrawPlanet(look, side, stop);
    }
    if (stop.stop_requested()) {
        return;
    }
    {
        const QMutexLocker lock(&m_mutex);
        m_kept.insert(key, new QImage(image), static_cast<int>(image.sizeInBytes() / 1000));
    }
    take(image);
    if (isNew && isLarge) {
        m_files.Keep(look, image);
    }
}

}  // namespace zorna
