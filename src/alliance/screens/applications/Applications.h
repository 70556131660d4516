#pragma once

#include "alliance/records/AllianceApplications.h"
#include "alliance/screens/AllianceSection.h"
#include "ui/scrolling/BusyRows.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class AllianceActions;
class AllianceController;
class AllianceModel;
class LoadedList;

/// Who wants to join the alliance.
class Applications : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(ApplicationsBase)
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    /// With an `ApplicationFace` each.
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)

public:
    explicit Applications(QQuickItem* parent = nullptr);

    Localizable Localization() const override { return {"Alliance.SubPanel.Applications"}; }
    bool IsActivatable() const override;

    /// Unfolds a row, with its answers in sight.
    Q_INVOKABLE void Open(int row);
    Q_INVOKABLE void Accept(int row) { Process(row, ApplicationAction::Accept); }
    Q_INVOKABLE void Reject(int row) { Process(row, ApplicationAction::Reject); }
    Q_INVOKABLE void Report(int row) { Process(row, ApplicationAction::Report); }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    QVariant FaceOf(const ApplicationResult& application) const;
    void Process(int row, ApplicationAction action);
    void Show();

    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<AllianceActions> m_actions{this};
    LoadedList* m_list = nullptr;
    RecordRows<ApplicationResult> m_rows;
    std::int64_t m_opened = 0;
    Subscription m_placing;
    BusyRows<> m_busy{[this] { Show(); }};
};

}  // namespace zorna
