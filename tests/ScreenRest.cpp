#include "tests/ScreenRest.h"

#include <QtQuick/private/qquickitemview_p_p.h>
#include <QtQuick/private/qquickwindow_p.h>

#include <algorithm>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/navigation/panels/BasePanel.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

constexpr std::chrono::milliseconds kFrame(16);
constexpr int kFramesOfASecond = 62;
constexpr int kPlaces = 20;
/// More rows than any list makes for one place.
constexpr int kForEver = 1000;

class Visit {
public:
    Visit(QQuickWindow& window, ManualClock& time)
        : m_window(window)
        , m_time(time) {}

    bool EndsInRest() {
        const auto isStill = [this] {
            return !FrameLoop::Current().IsWaiting() && QQuickWindowPrivate::get(&m_window)->itemsToPolish.isEmpty();
        };
        for (int frame = 0; frame < kFramesOfASecond && !isStill(); ++frame) {
            RunFrame();
        }
        return isStill();
    }
    void ScrollThrough(BoundedScrollRect& view) {
        auto* list = qobject_cast<QQuickItemView*>(view.Content());
        const QObject visit;
        if (list != nullptr) {
            LayOutLate(*list, visit);
        }
        view.SetNormalizedPosition(1, 1);
        for (int place = 1; place <= kPlaces && view.IsLonger(); ++place) {
            RunFrame();
            const QRectF all = view.GetBounds();
            const double hidden = all.height() - view.height();
            const double way = list != nullptr ? NextRow(*list) - all.y() : hidden * place / kPlaces;
            m_rows = 0;
            view.SetNormalizedPosition(std::clamp(1 - way / hidden, 0.0, 1.0), 1);
        }
    }

private:
    void RunFrame() {
        m_time.Advance(kFrame);
        FrameLoop::Current().RunFrame();
        QQuickWindowPrivate::get(&m_window)->polishItems();
    }
    /// Any row may find its height only once it is there.
    void LayOutLate(QQuickItemView& list, const QObject& visit) {
        auto* parts = QQuickItemViewPrivate::get(&list);
        const auto layOut = [this, parts] {
            parts->forceLayoutPolish();
            if (++m_rows > kForEver) {
                // Nothing else would end it before it has taken all memory.
                qFatal("A list makes the same row for ever.");
            }
        };
        QObject::connect(parts->model, &QQmlInstanceModel::createdItem, &visit, layOut);
        QObject::connect(parts->model, &QQmlInstanceModel::itemReused, &visit, layOut);
    }
    /// The place at which the next row has only just been made.
    static double NextRow(QQuickItemView& list) {
        const auto& rows = QQuickItemViewPrivate::get(&list)->visibleItems;
        const double end = rows.isEmpty() ? 0 : rows.last()->endPosition() + list.property("spacing").toReal();
        return end - list.height() - list.cacheBuffer() + 0.01;
    }

    QQuickWindow& m_window;
    ManualClock& m_time;
    int m_rows = 0;
};

}  // namespace

bool ComesToRest(QQuickWindow& window, ManualClock& time) {
    Visit visit(window, time);
    for (BoundedScrollRect* view : ShownBelow<BoundedScrollRect>(*window.contentItem())) {
        if (TransformExtensions::GetComponentInRealParent<BasePanel>(*view) != nullptr) {
            visit.ScrollThrough(*view);
        }
    }
    return visit.EndsInRest();
}

}  // namespace zorna
