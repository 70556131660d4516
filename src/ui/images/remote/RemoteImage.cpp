#include "ui/images/remote/RemoteImage.h"

#include "ui/images/PictureNode.h"
#include "ui/images/remote/Texture.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

const Injects<RemoteImage> kInjects;

constexpr Milliseconds kFirstPause = 10s;
constexpr Milliseconds kLongestPause = 5min;

/// The part of a rectangle that has the proportions of another size.
QRectF Fitted(const QRectF& room, const QSizeF& size) {
    QRectF fitted({}, size.scaled(room.size(), Qt::KeepAspectRatio));
    fitted.moveCenter(room.center());
    return fitted;
}

}  // namespace

RemoteImage::RemoteImage(QQuickItem* parent)
    : Component(parent) {
    setFlag(ItemHasContents);
}

void RemoteImage::SetImage(const RemoteImageData& image) {
    ResetImage();
    m_wanted = image;
    Fetch();
}

void RemoteImage::SetImage(const QVariant& image) {
    // A row that is used again must not show what it showed before.
    Show({});
    SetImage(image.value<RemoteImageData>());
}

QVariant RemoteImage::Image() const { return m_wanted ? QVariant::fromValue(*m_wanted) : QVariant(); }

void RemoteImage::SetTexture(const SharedTexture& texture) { Show(texture); }

void RemoteImage::ResetImage() {
    m_request.Dispose();
    m_later.Dispose();
    m_wanted.reset();
    m_pause = {};
}

void RemoteImage::Fetch() {
    if (m_images == nullptr || !m_wanted || !m_request.IsDisposed()) {
        return;
    }
    if (const SharedTexture texture = m_images->FindInMemory(*m_wanted)) {
        m_wanted.reset();
        Show(texture);
        return;
    }
    SetStatus(m_status == Shown ? Shown : Waiting);
    const auto show = Overloaded{[this](const SharedTexture& texture) { Show(texture); },
        [this](const VideoClip& film) { Show({}, QUrl::fromLocalFile(QString::fromStdString(film.Path))); },
        [](const General::Error&) {}};
    m_request = m_images->FetchRemote(*m_wanted).SubscribeOnce(
        [this, show](const RemoteImageResult& result) {
            if (!std::holds_alternative<General::Error>(result)) {
                m_wanted.reset();
            }
            std::visit(show, result);
        },
        [this] {
            if (m_wanted) {
                TryLater();
            }
        });
}

void RemoteImage::TryLater() {
    SetStatus(m_status == Shown ? Shown : Missing);
    if (IsEnabledInHierarchy()) {
        m_pause = std::clamp(2 * m_pause, kFirstPause, kLongestPause);
        m_later = Timer(m_pause).Subscribe([this](std::int64_t) { Fetch(); });
    }
}

void RemoteImage::Show(const SharedTexture& texture, const QUrl& film) {
    m_texture = texture;
    m_film = film;
    SetColor(std::exchange(m_color, Qt::white));
    update();
    emit PictureChanged();
    SetStatus(texture || !film.isEmpty() ? Shown : Empty);
}

void RemoteImage::SetColor(const QColor& color) {
    m_tinted = m_texture && color != Qt::white ? m_texture->TintedWith(color) : m_texture;
    if (m_color != color) {
        m_color = color;
        update();
        emit ColorChanged();
    }
}

void RemoteImage::SetFilling(bool isFilling) {
    m_isFilling = isFilling;
    update();
    emit PictureChanged();
}

double RemoteImage::GetAspect() const { return Aspect(m_texture); }

void RemoteImage::SetStatus(Status status) {
    if (m_status != status) {
        m_status = status;
        emit StatusChanged();
    }
}

void RemoteImage::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    update();
}

QSGNode* RemoteImage::updatePaintNode(QSGNode* node, UpdatePaintNodeData* /*data*/) {
    if (!m_tinted) {
        return ShowPicture(*this, node, nullptr);
    }
    const QRectF picture({}, m_tinted->Size());
    return m_isFilling
               ? ShowPicture(*this, node, &m_tinted->Factory(), boundingRect(), Fitted(picture, size()))
               : ShowPicture(*this, node, &m_tinted->Factory(), Fitted(boundingRect(), picture.size()), picture);
}

}  // namespace zorna

#include "moc_RemoteImage.cpp"
