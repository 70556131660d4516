import QtQuick
import Zorna.Kit
import Zorna.Navigation

WrittenTextBase {
    id: view

    property color color: Theme.text
    property int size: Theme.textSize

    implicitHeight: all.height

    Column {
        id: all
        width: parent.width
        spacing: Theme.medium

        Column {
            width: parent.width
            Repeater {
                model: view.pieces.length
                Label {
                    id: words
                    width: all.width
                    markup: view.pieces[index] ?? ""
                    color: view.color
                    font.pixelSize: view.size
                    LinkOpener { label: words; fromPlayer: true }
                }
            }
        }
        TextButton {
            width: parent.width
            visible: view.more
            textKey: "Generic.ShowMore"
            onClicked: view.ShowMore()
        }
    }
}
