#pragma once

#include <QPointer>
#include <QVariant>

#include "alliance/records/AllianceRanks.h"
#include "core/streams/Subject.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class AllianceActions;
class AllianceController;
class ButtonSimple;
class PlainInput;
class StaticSettingsModel;
class ToldOperations;

/// A rank: closed it shows its name and what it allows, open it can be changed. Closing it discards what was changed.
class RankEntry : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(RankEntryBase)
    Q_PROPERTY(zorna::PlainInput* input MEMBER m_input)
    Q_PROPERTY(zorna::ButtonSimple* saveButton MEMBER m_saveButton)
    Q_PROPERTY(QString name READ Name NOTIFY Changed)
    /// A `RightFace` each.
    Q_PROPERTY(QVariantList rights READ Rights NOTIFY Changed)
    /// What this rank allows cannot be changed, as it is the founder's or the newcomers'.
    Q_PROPERTY(bool fixed READ IsFixed NOTIFY Changed)
    Q_PROPERTY(bool modified READ IsModified NOTIFY Changed)
    /// Whether the rank has a name. Nobody could choose one without.
    Q_PROPERTY(bool named READ IsNamed NOTIFY Changed)
    Q_PROPERTY(bool open MEMBER m_isOpen NOTIFY Changed)

public:
    /// Shows the rank as the server has it now. Its name or its rights stay as the player has them if he is changing
    /// them.
    void SetRank(const RankResult& rank);
    void SetOpen(bool isOpen);

    Q_INVOKABLE void ToggleDetails();
    Q_INVOKABLE void ToggleRight(int option);
    Q_INVOKABLE void OnSaveButtonClicked();
    Q_INVOKABLE void OnDeleteButtonClicked();
    /// Whether the rank is open now, each time that changes.
    Observable<bool> OnDetailsVisibilityChanged() const { return m_visibility; }

protected:
    void OnCreated() override;

private:
    QString Name() const { return QString::fromStdString(m_rank.Name); }
    QVariantList Rights() const;
    bool IsFixed() const { return !m_rank.CanPermissionsBeChanged(); }
    bool IsModified() const { return m_modifiedRank != m_rank; }
    bool IsNamed() const { return !m_modifiedRank.Name.empty(); }
    void Modify(const RankResult& rank);

    Service<AllianceController> m_alliances{this};
    Service<AllianceActions> m_actions{this};
    Service<ToldOperations> m_told{this};
    Service<const StaticSettingsModel> m_rules{this};
    PlainInput* m_input = nullptr;
    ButtonSimple* m_saveButton = nullptr;
    RankResult m_rank;
    RankResult m_modifiedRank;
    Subject<bool> m_visibility;
    Lifetime m_lifetime;
    bool m_isOpen = false;
};

}  // namespace zorna
