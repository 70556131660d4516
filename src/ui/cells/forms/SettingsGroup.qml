import QtQuick
import Zorna.Kit

// Settings that belong together, below their name.
Column {
    default property alias rows: rows.data
    property alias titleKey: title.textKey

    width: parent ? parent.width : 0
    bottomPadding: Theme.large

    Caption { id: title; width: parent.width; topPadding: Theme.medium; bottomPadding: Theme.tiny }
    Column { id: rows; width: parent.width }
}
