import QtQuick
import Zorna.Kit
import Zorna.Messages

// A combat report: losses first, then loot and debris, then the fleets and how it went.
Column {
    id: view

    property combatReport report
    property MessageDetail panel

    spacing: Theme.large

    CombatBrief { width: parent.width; report: view.report }
    CombatGoods { x: Theme.large; width: parent.width - 2 * x; visible: view.report.goods.length; report: view.report }
    Column {
        x: Theme.large
        width: parent.width - 2 * x
        visible: view.report.fleets.length
        Caption { width: parent.width; textKey: "AttackerReport.Details.Fleets" }
        Repeater {
            id: fleets
            model: view.report.fleets
            CombatantDetails {
                width: parent.width
                fleet: modelData
                spying: view.panel.spying.includes(index)
                last: index === fleets.count - 1
                onSpied: view.panel.SpyFleet(index)
                onWritten: view.panel.WriteToFleet(index)
                onAttacked: view.panel.AttackFleet(index)
            }
        }
    }
    Column {
        x: Theme.large
        width: parent.width - 2 * x
        spacing: Theme.medium
        Caption { width: parent.width; textKey: "AttackerReport.Details.Log" }
        Repeater { model: view.report.course; Label { width: parent.width; markup: modelData } }
    }
}
