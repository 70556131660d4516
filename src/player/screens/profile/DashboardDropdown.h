#pragma once

#include "core/streams/Subject.h"
#include "player/records/DashboardTypes.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class DataDropdown;

/// One figure on the player's profile: he chooses another one, or takes it away.
class DashboardDropdown : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DashboardDropdownBase)
    Q_PROPERTY(zorna::DataDropdown* dropdown MEMBER m_dropdown)
    /// Whether a figure is shown; else one can be added.
    Q_PROPERTY(bool filled READ IsFilled NOTIFY ShownChanged)

public:
    struct Change {
        DashboardTypes Before;
        DashboardTypes Now;
    };
    /// Shows a figure and the others that could take its place. `Empty` stands for none.
    void Show(DashboardTypes shown, const std::vector<DashboardTypes>& others);
    Observable<Change> OnChanged() const { return m_changes; }
    Q_INVOKABLE void Remove() { m_changes.OnNext({m_shown, DashboardTypes::Empty}); }

signals:
    void ShownChanged();

protected:
    void OnCreated() override;

private:
    bool IsFilled() const { return m_shown != DashboardTypes::Empty; }

    DataDropdown* m_dropdown = nullptr;
    DashboardTypes m_shown = DashboardTypes::Empty;
    Subject<Change> m_changes;
    Lifetime m_lifetime;
};

}  // namespace zorna
