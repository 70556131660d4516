#pragma once

#include "core/time/Clock.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class IGameNews;
struct NextMovement;

/// A strip of the sheet that is there only while fleets are under way, and says how many and what comes next.
class BasePanelResizer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int fleets MEMBER m_fleets NOTIFY FleetsChanged)
    // The fleet that arrives next
    Q_PROPERTY(QString nextMissionKey READ NextMissionKey NOTIFY FleetsChanged)
    Q_PROPERTY(zorna::TimePoint nextArrival READ NextArrival NOTIFY FleetsChanged)
    Q_PROPERTY(QString nextTone READ NextTone NOTIFY FleetsChanged)
    Q_PROPERTY(QString nextSideKey READ NextSideKey NOTIFY FleetsChanged)
    Q_PROPERTY(bool isNextReturning READ IsNextReturning NOTIFY FleetsChanged)

signals:
    void FleetsChanged();

protected:
    void OnCreated() override;

private:
    const NextMovement& Next() const;
    QString NextMissionKey() const;
    TimePoint NextArrival() const;
    QString NextTone() const;
    QString NextSideKey() const;
    bool IsNextReturning() const;

    Service<const IGameNews> m_news{this};
    int m_fleets = 0;
    Lifetime m_lifetime;
};

}  // namespace zorna
