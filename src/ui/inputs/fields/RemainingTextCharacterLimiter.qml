import QtQuick
import Zorna.Inputs
import Zorna.Kit

RemainingTextCharacterLimiterBase {
    implicitWidth: count.implicitWidth
    implicitHeight: count.implicitHeight
    charactersRemaining: count

    Label {
        id: count
        width: parent.width
        horizontalAlignment: Text.AlignRight
        color: Theme.label
        font { pixelSize: Theme.detailSize; family: Theme.figuresFamily }
    }
}
