#pragma once

#include <QUrl>

#include "core/images/IImageController.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/Clock.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/images/IRemoteImage.h"

namespace zorna {

/// Shows a picture or a film from a server. A newer one takes the place of the old when it has come. One that does not
/// come is asked for again later, for as long as its place is in sight.
class RemoteImage : public Component, public IRemoteImage {
    Q_OBJECT
    Q_INTERFACES(zorna::IRemoteImage)
    QML_NAMED_ELEMENT(RemoteImageBase)
    /// The picture as rows of a list have it in their models: a RemoteImageData.
    Q_PROPERTY(QVariant image READ Image WRITE SetImage)
    /// The light that the picture stands in.
    Q_PROPERTY(QColor color READ Color WRITE SetColor NOTIFY ColorChanged)
    /// Whether the picture fills its place and loses its margins. Otherwise all of it is seen.
    Q_PROPERTY(bool fills READ IsFilling WRITE SetFilling NOTIFY PictureChanged)
    /// The radius of the corners, for a picture that fills its place.
    Q_PROPERTY(double radius READ Radius WRITE SetRadius NOTIFY RadiusChanged)
    Q_PROPERTY(zorna::RemoteImage::Status status READ GetStatus NOTIFY StatusChanged)
    /// The width of the picture divided by its height; -1 without one.
    Q_PROPERTY(double aspect READ GetAspect NOTIFY PictureChanged)
    Q_PROPERTY(QUrl film READ Film NOTIFY PictureChanged)

public:
    /// `Empty` was never given a picture, `Waiting` has one on its way, and `Missing` cannot get it at the moment.
    enum Status { Empty, Waiting, Missing, Shown };
    Q_ENUM(Status)

    explicit RemoteImage(QQuickItem* parent = nullptr);

    void SetImage(const RemoteImageData& image) override;
    /// Shows a picture that is at hand.
    void SetTexture(const SharedTexture& texture);
    /// Asks for no picture any more. The one that is shown stays.
    void ResetImage();

    QColor Color() const { return m_color; }
    void SetColor(const QColor& color);
    Status GetStatus() const { return m_status; }

signals:
    void ColorChanged();
    void PictureChanged();
    void StatusChanged();
    void RadiusChanged();

protected:
    void OnCreated() override { Fetch(); }
    void OnEnabled() override { Fetch(); }
    void OnDisabled() override { m_later.Dispose(); }
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData* data) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void updatePolish() override;

private:
    QVariant Image() const;
    void SetImage(const QVariant& image);
    bool IsFilling() const { return m_isFilling; }
    void SetFilling(bool isFilling);
    double Radius() const { return m_radius; }
    void SetRadius(double radius);
    double GetAspect() const;
    QUrl Film() const { return m_film; }

    void Fetch();
    void Show(const SharedTexture& texture, const QUrl& film = {});
    void Draw(const SharedTexture& texture);
    void TryLater();
    void SetStatus(Status status);

    Service<IImageController> m_images{this};
    /// The picture that has been asked for and is not there yet.
    std::optional<RemoteImageData> m_wanted;
    Subscription m_request;
    Subscription m_later;
    /// How long it is until the next try.
    Milliseconds m_pause{};
    SharedTexture m_texture;
    SharedTexture m_tinted;
    /// The picture with its round corners, where it has some.
    std::shared_ptr<const ReactiveProperty<SharedTexture>> m_round;
    Subscription m_rounding;
    SharedTexture m_drawn;
    QUrl m_film;
    QColor m_color = Qt::white;
    Status m_status = Empty;
    bool m_isFilling = false;
    double m_radius = 0;
};

}  // namespace zorna
