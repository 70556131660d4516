#include "ui/images/remote/RemoteImage.h"

#include <QQuickWindow>

#include "core/enums/SpaceObjects.h"
#include "ui/images/PictureNode.h"
#include "ui/images/remote/PictureAcrossPauses.h"
#include "ui/images/remote/Texture.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kFirstPause = 10s;
constexpr Milliseconds kLongestPause = 5min;

}  // namespace

RemoteImage::RemoteImage(QQuickItem* parent)
    : Component(parent) {
    setFlag(ItemHasContents);
}

void RemoteImage::SetImage(const RemoteImageData& image) {
    ResetImage();
    if (image == RemoteImageData()) {
        Show({});
        return;
    }
    m_wanted = image;
    Fetch();
}

void RemoteImage::SetImage(const QVariant& image) {
    // The old picture goes at once: a row that is used again must not show what it showed before.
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
    m_request = PictureAcrossPauses([this, wanted = *m_wanted] { return m_images->FetchRemote(wanted); })
                    .SubscribeOnce(
                        [this, show](const std::optional<RemoteImageResult>& result) {
                            if (result && !std::holds_alternative<General::Error>(*result)) {
                                m_wanted.reset();
                                std::visit(show, *result);
                            }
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
    if (!texture) {
        Draw({});
    }
    SetColor(std::exchange(m_color, Qt::white));
    emit PictureChanged();
    SetStatus(texture || !film.isEmpty() ? Shown : Empty);
}

void RemoteImage::SetColor(const QColor& color) {
    m_tinted = m_texture && color != Qt::white ? m_texture->TintedWith(color) : m_texture;
    if (m_color != color) {
        m_color = color;
        emit ColorChanged();
    }
    polish();
}

void RemoteImage::SetFilling(bool isFilling) {
    m_isFilling = isFilling;
    update();
    emit PictureChanged();
}

void RemoteImage::SetRadius(double radius) {
    if (m_radius != radius) {
        m_radius = radius;
        polish();
        emit RadiusChanged();
    }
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
    polish();
}

void RemoteImage::updatePolish() {
    const bool isRound = m_tinted && m_radius > 0 && !size().isEmpty();
    m_round = isRound ? m_tinted->Rounded(size(), m_radius, window()->effectiveDevicePixelRatio()) : nullptr;
    if (m_round) {
        m_rounding = m_round->NotNull().SubscribeOnce([this](const SharedTexture& round) { Draw(round); });
    } else {
        m_rounding.Dispose();
        Draw(m_tinted);
    }
}

void RemoteImage::Draw(const SharedTexture& texture) {
    m_drawn = texture;
    update();
}

QSGNode* RemoteImage::updatePaintNode(QSGNode* node, UpdatePaintNodeData* /*data*/) {
    if (!m_drawn) {
        return ShowPicture(*this, node, nullptr);
    }
    const QRectF picture({}, m_drawn->Size());
    return m_isFilling ? ShowPicture(*this, node, &m_drawn->Factory(), boundingRect(), Fitted(picture, size()))
                       : ShowPicture(*this, node, &m_drawn->Factory(), Fitted(boundingRect(), picture.size()), picture);
}

}  // namespace zorna

#include "moc_RemoteImage.cpp"
