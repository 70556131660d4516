import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lifeforms

ArtifactsDisplayBase {
    id: display

    implicitWidth: row.width
    implicitHeight: row.height
    // Not `visible`: a component that is invisible would never hear that there are artifacts.
    opacity: artifacts ? 1 : 0
    enabled: artifacts
    nameKey: "LOCA_ALL_LIFEFORM_ARTIFACTS"
    Accessible.name: name + " " + artifacts
    Accessible.ignored: !artifacts

    Row {
        id: row
        spacing: 5
        Sprite { anchors.verticalCenter: parent.verticalCenter; name: "purchase_artifact"; size: 18 }
        Figure {
            anchors.verticalCenter: parent.verticalCenter
            text: display.artifacts
            color: display.full ? Theme.warning : Theme.text
            font.weight: Font.DemiBold
        }
    }
    FocusRing { anchors.margins: -4 }
}
