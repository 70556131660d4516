#include "ui/images/space/SpaceImages.h"

#include <QQuickWindow>

#include "ui/images/space/DrawSpace.h"

namespace zorna {
namespace {

/// The picture of space. It is as large as the screen and always there, so it stays in the memory of the graphics only.
class Space final : public QQuickTextureFactory {
public:
    explicit Space(QSize size)
        : m_size(size)
        , m_drawn(DrawSpace(size)) {}

    /// Draws the picture anew if the system has taken the graphics away meanwhile.
    QSGTexture* createTexture(QQuickWindow* window) const override {
        const QImage drawn = std::exchange(m_drawn, {});
        return window->createTextureFromImage(drawn.isNull() ? DrawSpace(m_size) : drawn);
    }
    QSize textureSize() const override { return m_size; }
    int textureByteCount() const override { return 4 * m_size.width() * m_size.height(); }
    QImage image() const override { return DrawSpace(m_size); }

private:
    QSize m_size;
    mutable QImage m_drawn;
};

}  // namespace

QQuickTextureFactory* SpaceImages::requestTexture(const QString& /*id*/, QSize* size, const QSize& requestedSize) {
    *size = requestedSize.isEmpty() ? QSize(390, 844) : requestedSize;
    return new Space(*size);
}

}  // namespace zorna
