#pragma once

#include "alliance/records/AllianceMembers.h"
#include "alliance/screens/AllianceSection.h"
#include "alliance/screens/overview/AllianceSummary.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class AllianceActions;
class AllianceController;
class AllianceModel;
class LoadedList;
class PeopleActions;

/// What the player's alliance is, and who belongs to it.
class AllianceOverview : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(AllianceOverviewBase)
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    /// With a `MemberFace` each.
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    Q_PROPERTY(zorna::AllianceSummary summary READ Summary NOTIFY Changed)
    Q_PROPERTY(bool hasMembers MEMBER m_hasMembers NOTIFY Changed)
    Q_PROPERTY(bool canLeave MEMBER m_canLeave NOTIFY Changed)
    /// The members can be folded away.
    Q_PROPERTY(bool unfolded MEMBER m_isUnfolded WRITE SetUnfolded NOTIFY Changed)

public:
    explicit AllianceOverview(QQuickItem* parent = nullptr);

    Localizable Localization() const override { return {"Alliance.SubPanel.Overview"}; }
    bool IsActivatable() const override;

    Q_INVOKABLE void Leave();
    // What the player does with the member in this row
    Q_INVOKABLE void ChangeRank(int row);
    Q_INVOKABLE void ShowHome(int row);
    Q_INVOKABLE void Write(int row);
    Q_INVOKABLE void Kick(int row);

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    AllianceSummary Summary() const { return m_summary; }
    void SetUnfolded(bool isUnfolded);
    void Show();

    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<AllianceActions> m_actions{this};
    Service<PeopleActions> m_people{this};
    LoadedList* m_list = nullptr;
    RecordRows<AllianceMember> m_rows;
    AllianceSummary m_summary;
    bool m_hasMembers = false;
    bool m_canLeave = false;
    bool m_isUnfolded = true;
};

}  // namespace zorna
