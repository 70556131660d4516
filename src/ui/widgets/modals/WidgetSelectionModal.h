#pragma once

#include <QVariant>

#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

class IPanelControl;
class PlayerModel;
class ToolTipController;
class WidgetController;
class WidgetOverview;
struct WidgetData;
struct WidgetList;

/// One kind of widget in the list of all kinds.
class WidgetInfoItem {
    Q_GADGET
    Q_PROPERTY(int id MEMBER Id CONSTANT)
    Q_PROPERTY(QString sprite MEMBER Sprite CONSTANT)
    Q_PROPERTY(QString nameKey MEMBER NameKey CONSTANT)
    Q_PROPERTY(QString descriptionKey MEMBER DescriptionKey CONSTANT)
    /// Whether the widget is one of the wide ones.
    Q_PROPERTY(bool isFull MEMBER IsFull CONSTANT)
    /// Whether the widget has the size that the player has chosen to see.
    Q_PROPERTY(bool isAskedFor MEMBER IsAskedFor CONSTANT)
    /// Whether the widget stands on the home screen already.
    Q_PROPERTY(bool isThere MEMBER IsThere CONSTANT)
    /// Whether there is room for another widget of this size.
    Q_PROPERTY(bool hasRoom MEMBER HasRoom CONSTANT)
    /// The sign of the officer that the widget needs, and whether he is on duty.
    Q_PROPERTY(QString officer MEMBER Officer CONSTANT)
    Q_PROPERTY(bool isFulfilled MEMBER IsFulfilled CONSTANT)

public:
    int Id = 0;
    QString Sprite;
    QString NameKey;
    QString DescriptionKey;
    QString Officer;
    bool IsFull = false;
    bool IsAskedFor = true;
    bool IsThere = false;
    bool HasRoom = false;
    bool IsFulfilled = true;
};

/// Lists all kinds of widgets, to put one on the home screen of a planet or moon or to take it away.
class WidgetSelectionModal : public BaseModalWindow<WidgetSelectionModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::WidgetOverview* overview MEMBER m_overview)
    /// The rows of the list, each a `WidgetInfoItem`. Their order never changes, so the rows stay while what they show
    /// changes.
    Q_PROPERTY(QVariantList widgets MEMBER m_rows NOTIFY Changed)
    Q_PROPERTY(zorna::WidgetSelectionModal::Filter filter MEMBER m_filter WRITE SetFilter NOTIFY Changed)
    Q_PROPERTY(int fullCount MEMBER m_fullCount NOTIFY Changed)
    Q_PROPERTY(int compactCount MEMBER m_compactCount NOTIFY Changed)
    Q_PROPERTY(bool canReset MEMBER m_canReset NOTIFY Changed)
    /// The row that the player is to look at first; -1 for none.
    Q_PROPERTY(int focused MEMBER m_focused NOTIFY Changed)
    /// Whether the modal explains what widgets are, in place of the list.
    Q_PROPERTY(bool showsHelp MEMBER m_showsHelp NOTIFY Changed)

public:
    enum Filter { Both, Full, Compact };
    Q_ENUM(Filter)

    void InitializeModal(std::int64_t spaceObjectId, WidgetId focused);
    /// Puts a widget on the home screen, or takes it away.
    Q_INVOKABLE void Toggle(int widget);
    Q_INVOKABLE void OnResetClicked();
    /// Leads to the screen on which officers are hired.
    Q_INVOKABLE void ShowOfficers();
    void SetFilter(Filter filter);
    void ToggleInfoDisplay();
    /// Leads from the help back to the list, and closes the modal from there.
    void StepBack() override { m_showsHelp ? ToggleInfoDisplay() : Close(); }

protected:
    void OnCreated() override;

private:
    void Refresh();
    WidgetInfoItem RowOf(const WidgetData& kind) const;

    Service<const WidgetList> m_kinds{this};
    Service<WidgetController> m_controller{this};
    Service<const PlayerModel> m_player{this};
    Service<ToolTipController> m_toasts{this};
    Service<IPanelControl> m_panelControl{this};
    WidgetOverview* m_overview = nullptr;
    std::int64_t m_spaceObjectId = 0;
    QVariantList m_rows;
    Filter m_filter = Both;
    int m_fullCount = 0;
    int m_compactCount = 0;
    bool m_canReset = false;
    int m_focused = -1;
    bool m_showsHelp = false;
};

}  // namespace zorna
