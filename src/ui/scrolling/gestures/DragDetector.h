#pragma once

#include <array>

#include "core/streams/Subject.h"
#include "ui/scrolling/gestures/DragMeter.h"
#include "ui/scrolling/gestures/DragWatcher.h"

namespace zorna {

/// Tells how far a drag over the item around it has gone, to the right or downwards, and how far it went in the end.
class DragDetector : public DragWatcher {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double ignoreLength READ IgnoreLength WRITE SetIgnoreLength)
    Q_PROPERTY(bool stopAfterFirstInvokation READ StopsAfterFirstInvokation WRITE SetStopAfterFirstInvokation)

public:
    using DragWatcher::DragWatcher;

    Observable<double> OnDragHorizontal() const { return m_onDrag[0]; }
    Observable<double> OnDragVertical() const { return m_onDrag[1]; }
    Observable<double> OnEndDragHorizontal() const { return m_onEndDrag[0]; }
    Observable<double> OnEndDragVertical() const { return m_onEndDrag[1]; }

    double IgnoreLength() const { return m_meter.IgnoreLength; }
    void SetIgnoreLength(double length) { m_meter.IgnoreLength = length; }
    bool StopsAfterFirstInvokation() const { return m_meter.StopAfterFirstInvokation; }
    void SetStopAfterFirstInvokation(bool stops) { m_meter.StopAfterFirstInvokation = stops; }

protected:
    void OnBeginDrag(int /*pointer*/, const QPointF& /*position*/) override { m_meter.Press(); }
    void OnDrag(const QPointF& travel) override {
        if (const auto drag = m_meter.Drag({travel.x(), travel.y()})) {
            m_onDrag[drag->Axis].OnNext(drag->Length);
        }
    }
    void OnEndDrag(int /*pointer*/, const QPointF& /*position*/, const QPointF& travel) override {
        const DragLength drag = DragMeter::Longest({travel.x(), travel.y()});
        m_onEndDrag[drag.Axis].OnNext(drag.Length);
    }

private:
    DragMeter m_meter;
    std::array<Subject<double>, 2> m_onDrag;
    std::array<Subject<double>, 2> m_onEndDrag;
};

}  // namespace zorna
