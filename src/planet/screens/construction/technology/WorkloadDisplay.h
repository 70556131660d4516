#pragma once

#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class LocalizedDropdown;
class Workloads;

/// How much of its capacity a mine uses, for the player to change.
class WorkloadDisplay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(WorkloadDisplayBase)
    Q_PROPERTY(zorna::LocalizedDropdown* dropdown MEMBER m_dropdown)
    /// The workload in percent.
    Q_PROPERTY(int workload MEMBER m_workload NOTIFY WorkloadChanged)
    Q_PROPERTY(bool hasWorkload MEMBER m_hasWorkload NOTIFY WorkloadChanged)

public:
    /// Shows the workload of this technology, or nothing if it always uses its whole capacity.
    void SetWorkload(const PlanetTechnologyPtr& technology);

signals:
    void WorkloadChanged();

protected:
    void OnCreated() override;

private:
    bool ShouldDisplayWorkloadDropdown() const;
    void PopulateWorkloadDropdown();
    void ShowCurrent();
    void OnWorkloadDropdownChange(std::int64_t index);

    LocalizedDropdown* m_dropdown = nullptr;
    Service<Workloads> m_workloads{this};
    Service<const TechnologyModel> m_technologyModel{this};
    PlanetTechnologyPtr m_planetTechnology;
    /// The options that the dropdown was filled with.
    std::vector<WorkloadOptions> m_options;
    Lifetime m_lifetime;
    int m_workload = 0;
    bool m_hasWorkload = false;
};

}  // namespace zorna
