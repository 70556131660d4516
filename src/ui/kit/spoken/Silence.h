#pragma once

#include <QPointer>
#include <functional>
#include <vector>

class QQuickItem;

namespace zorna {

/// Lets screen readers find an item again, unless it says itself that they are not to.
void LetBeFound(QQuickItem& item);

/// Keeps screen readers from items for a while, and from what is or comes inside them. Their components go on.
class Silence {
public:
    Silence() = default;
    ~Silence() { End(); }
    Silence(const Silence&) = delete;
    Silence& operator=(const Silence&) = delete;

    void Inside(QQuickItem& item);
    /// Silences all that is painted below an item, wherever it stands.
    void Below(QQuickItem& item);
    void End();

private:
    /// Silences the items that are found now, and with each frame those that are found then. `place` is an item in
    /// their window.
    void Begin(QQuickItem& place, std::function<std::vector<QQuickItem*>()> find);
    void Extend();
    void Add(QQuickItem& item);

    std::function<std::vector<QQuickItem*>()> m_find;
    std::vector<QPointer<QQuickItem>> m_silenced;
    bool m_isTold = false;
    QMetaObject::Connection m_frames;
};

}  // namespace zorna
