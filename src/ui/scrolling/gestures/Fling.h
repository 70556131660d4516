#pragma once

#include "core/streams/Subject.h"
#include "ui/scrolling/gestures/DragWatcher.h"
#include "ui/scrolling/gestures/FlingRecognizer.h"

namespace zorna {

/// Tells of quick swipes over the item around it: `BoundedScrollRect { Fling { id: fling } }`.
class Fling : public DragWatcher {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int timeInMs READ TimeInMs WRITE SetTimeInMs)
    Q_PROPERTY(double minDistance READ MinDistance WRITE SetMinDistance)
    Q_PROPERTY(double maxDistance READ MaxDistance WRITE SetMaxDistance)

public:
    using DragWatcher::DragWatcher;

    Observable<SwipeDirection> OnFling() const { return m_onFling; }

    int TimeInMs() const { return static_cast<int>(m_recognizer.Time.count()); }
    void SetTimeInMs(int time) { m_recognizer.Time = Milliseconds(time); }
    double MinDistance() const { return m_recognizer.MinDistance; }
    void SetMinDistance(double distance) { m_recognizer.MinDistance = distance; }
    double MaxDistance() const { return m_recognizer.MaxDistance; }
    void SetMaxDistance(double distance) { m_recognizer.MaxDistance = distance; }

protected:
    void OnBeginDrag(int pointer, const QPointF& position) override {
        m_recognizer.BeginDrag(pointer, {position.x(), position.y()});
    }
    void OnEndDrag(int pointer, const QPointF& position, const QPointF& /*travel*/) override {
        for (const SwipeDirection direction : m_recognizer.EndDrag(pointer, {position.x(), position.y()})) {
            m_onFling.OnNext(direction);
        }
    }

private:
    FlingRecognizer m_recognizer;
    Subject<SwipeDirection> m_onFling;
};

}  // namespace zorna
