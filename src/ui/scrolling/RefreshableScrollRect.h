#pragma once

#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// A list that the player reloads by pulling it down past its start. Until the new rows are there, the list waits below
/// a gap. That can take as long as there is no network, so the list can be scrolled meanwhile.
class RefreshableScrollRect : public BoundedScrollRect {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool refreshing READ IsRefreshing NOTIFY RefreshingChanged)
    /// How far the list is pulled, as a part of the way that a reload takes: from 1 on, letting go reloads the list.
    Q_PROPERTY(double pull READ Pull NOTIFY ValueChanged)
    /// How far the list has to be pulled for a reload, in points; 0 where there is nothing to reload.
    Q_PROPERTY(double pullDistance MEMBER m_pullDistance NOTIFY ValueChanged)

public:
    bool IsRefreshing() const { return m_isRefreshing; }
    double Pull() const;
    /// Shows that the list reloads. A screen that has begun the reload itself passes false, and is not asked for one.
    Q_INVOKABLE void StartRefreshing(bool shouldInvokeRefreshableAction);
    /// Ends the sign of the reload; to be called also when the reload has failed.
    void EndRefreshing();

    Observable<Unit> OnRefresh() const { return m_refreshes; }

    QRectF GetBounds() const override;

signals:
    void RefreshingChanged();

protected:
    void OnDisabled() override;
    void OnEndDrag() override;

private:
    void SetRefreshing(bool isRefreshing);

    Subject<Unit> m_refreshes;
    double m_pullDistance = 64;
    bool m_isRefreshing = false;
};

}  // namespace zorna
