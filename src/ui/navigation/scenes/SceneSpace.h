#pragma once

#include <QQuickItem>

namespace zorna {

/// The space behind every scene. It stays while scenes change, and until the next one has something to show it keeps
/// the planet that was in sight.
class SceneSpace : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(SceneSpaceBase)
    Q_PROPERTY(bool isBetweenScenes MEMBER m_isBetweenScenes NOTIFY Changed)
    /// The look of the planet that the last scene has left; empty until a scene has left one.
    Q_PROPERTY(QString planet MEMBER m_planet NOTIFY Changed)
    Q_PROPERTY(QRectF place MEMBER m_place NOTIFY Changed)

public:
    /// The space behind a scene; none in a window without one.
    static SceneSpace* Behind(const QQuickItem& scene);

    void Leave(const QQuickItem& scene);
    void Arrive();

signals:
    void Changed();

private:
    bool m_isBetweenScenes = true;
    QString m_planet;
    QRectF m_place;
};

}  // namespace zorna
