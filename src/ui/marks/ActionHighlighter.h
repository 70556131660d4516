#pragma once

#include <QStringList>

#include "introduction/records/ImiAction.h"
#include "ui/marks/Highlighter.h"

namespace zorna {

enum class PanelEnum : std::int32_t;

/// Marks what it stands in while the introduction asks the player to press just that. One line in a look says what that
/// is; a row that is used again for something else says so by the same line:
///
///     ActionHighlighter { technology: modelData.id }
///     ActionHighlighter { actions: ["rename_space_object"] }
///     ActionHighlighter { screens: ["Game_Alliance"] }
///
/// It takes no press, and costs nothing as long as nothing is asked.
class ActionHighlighter : public Highlighter {
    Q_OBJECT
    QML_ELEMENT
    /// The actions for which the item is marked, as the server calls them. Without any, the targets below decide.
    Q_PROPERTY(QStringList actions MEMBER m_actions NOTIFY Changed)
    /// The item is marked for all actions that ask for a flight, whatever is to come of it.
    Q_PROPERTY(bool flights MEMBER m_isForFlights NOTIFY Changed)
    /// The ids of the screens to which a press leads. The item is marked when the action is done on one of them.
    Q_PROPERTY(QStringList screens MEMBER m_screens NOTIFY Changed)
    /// Whether the item may be marked: not while the player is there already.
    Q_PROPERTY(bool active MEMBER m_isActive NOTIFY Changed)
    // What the marked item stands for; 0 and an empty text say nothing.
    Q_PROPERTY(double technology MEMBER m_technology NOTIFY Changed)
    /// The level that a press brings. One that is higher than asked for is not marked.
    Q_PROPERTY(double level MEMBER m_level NOTIFY Changed)
    /// Stands for all technologies of a kind, such as "ship".
    Q_PROPERTY(QString technologies MEMBER m_technologies NOTIFY Changed)
    Q_PROPERTY(double ship MEMBER m_ship NOTIFY Changed)
    /// A mission's number.
    Q_PROPERTY(int mission MEMBER m_mission NOTIFY Changed)
    /// The mission that the player deals with already. The item is not marked where that one will do.
    Q_PROPERTY(int missionAtHand MEMBER m_missionAtHand NOTIFY Changed)
    /// The item is marked only for missions that need a freight.
    Q_PROPERTY(bool cargo MEMBER m_isCargo NOTIFY Changed)
    Q_PROPERTY(double slot MEMBER m_slot NOTIFY Changed)
    Q_PROPERTY(QString resource MEMBER m_resource NOTIFY Changed)
    /// The mark goes with the press. It comes again when the item is shown anew, when marks are switched on again, and
    /// with the next action.
    Q_PROPERTY(bool goesWhenPressed MEMBER m_goesWhenPressed)
    /// The player is being asked to press this item.
    Q_PROPERTY(bool marks MEMBER m_marks NOTIFY Marked)
    /// The player is being led, and something else on this screen is marked. What is pressed all the time gives way to
    /// it:
    ///
    ///     role: way.leadsElsewhere ? TextButton.Role.Plain : TextButton.Role.Main
    Q_PROPERTY(bool leadsElsewhere MEMBER m_leadsElsewhere NOTIFY LedElsewhere)
    /// What the player is asked to do, in the server's words.
    Q_PROPERTY(QString asked MEMBER m_asked NOTIFY Marked)

public:
    /// The screen on which an action is done; unknown when that is no screen of its own.
    static PanelEnum ScreenOf(const ImiAction& action);
    /// The screen where an action is done, and those that may have to come before it.
    static std::vector<PanelEnum> WayTo(const ImiAction& action);

signals:
    void Marked();
    void LedElsewhere();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void CheckCallToAction();
    bool IsMeant(const ImiAction& action) const;
    bool HasCorrectActionType(const ImiAction& action) const;
    bool ShouldHighlight(const ImiAction& action) const;
    bool FitsTechnology(const Static::Technology& technology) const;
    bool FitsMission(const ImiAction& action) const;
    bool FitsFleet(const ImiAction& action) const;

    QStringList m_actions;
    bool m_isForFlights = false;
    QStringList m_screens;
    bool m_isActive = true;
    double m_technology = 0;
    double m_level = 0;
    QString m_technologies;
    double m_ship = 0;
    int m_mission = 0;
    int m_missionAtHand = 0;
    bool m_isCargo = false;
    double m_slot = 0;
    QString m_resource;
    bool m_goesWhenPressed = false;
    bool m_marks = false;
    bool m_leadsElsewhere = false;
    QString m_asked;
    /// The action that was pressed.
    std::shared_ptr<const ImiAction> m_pressed;
    Lifetime m_lifetime;
};

}  // namespace zorna
