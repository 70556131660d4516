import QtQuick
import Zorna.Inputs
import Zorna.Kit

// An amount with its sign and name. The number stands at the end, where numbers stand under each other.
AmountInputBase {
    id: amount

    property string sprite
    property alias textKey: what.textKey
    property alias name: what.text
    // The name for screen readers, where none is written beside the number.
    property alias nameKey: unseen.textKey
    property alias spokenName: unseen.text
    property bool centered: false
    property alias detail: detail
    property alias editor: number
    // The width of the number in letters of full size.
    readonly property alias numberWidth: whole.advanceWidth
    readonly property bool isNarrow: width < 130 * Theme.textScale
    property alias face: face

    implicitWidth: 240
    implicitHeight: Math.max(52, what.height + (detail.text ? detail.height : 0) + 2 * Theme.small)
    textValue: text

    PlainInputBase {
        id: text
        anchors.fill: parent
        inputField: field
        localizedPlaceholder: before
        cameraShake: null

        InputFieldBase {
            id: field
            anchors.fill: parent
            content: InputFieldBase.Number
            editor: number

            Rectangle {
                id: face
                anchors.fill: parent
                radius: Theme.controlRadius
                color: amount.enabled ? Theme.surface : Theme.offFace
                border { width: field.focused ? 2 : 1; color: field.focused ? Theme.chosen : Theme.hairline }
                Behavior on border.color { ColorAnimation { duration: Theme.quick } }
            }
            HoverHandler { cursorShape: Qt.IBeamCursor }
            TapHandler { onTapped: field.Activate() }
            Image {
                id: sign
                anchors {
                    left: parent.left
                    leftMargin: visible ? Theme.medium : 0
                    verticalCenter: parent.verticalCenter
                }
                // Where there is little room the name stays and the sign goes.
                visible: amount.sprite && (!what.text || amount.width >= 160 * Theme.textScale)
                width: visible ? 28 : 0
                height: width
                source: amount.sprite ? "image://sprites/" + amount.sprite : ""
                sourceSize { width: 28; height: 28 }
                opacity: amount.enabled ? 1 : 0.4
            }
            Label {
                id: what
                anchors {
                    left: sign.right
                    leftMargin: amount.isNarrow ? Theme.small : Theme.medium
                    right: place.left
                    rightMargin: amount.isNarrow ? Theme.tiny : Theme.small
                }
                anchors {
                    verticalCenter: parent.verticalCenter
                    verticalCenterOffset: detail.text ? -detail.height / 2 : 0
                }
                // The name is left out where there is only room for a part of it.
                visible: width > 2 * font.pixelSize
                color: amount.enabled ? Theme.text : Theme.off
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 10
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
                Accessible.ignored: true
            }
            Label {
                id: detail
                x: what.x
                y: what.text ? what.y + what.height : (parent.height - height) / 2
                width: place.x + (what.text ? place.width : 0) - x
                color: Theme.label
                font.pixelSize: Theme.detailSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
                Accessible.ignored: true
            }
            Item {
                id: place
                anchors { top: parent.top; bottom: parent.bottom; right: parent.right }
                anchors.rightMargin: amount.centered || amount.isNarrow ? Theme.small : Theme.large
                anchors.bottomMargin: detail.text && what.text ? detail.height : 0
                width: what.text ? Math.max(Theme.touch,
                    Math.min(parent.width - sign.width - 3 * Theme.medium, whole.advanceWidth + Theme.tiny))
                        : parent.width - 2 * anchors.rightMargin - sign.width - (detail.text
                            ? Math.min(said.advanceWidth + Theme.small, parent.width / 2) : 0)

                // Measures the whole number, as a part of it would be another one.
                TextMetrics {
                    id: whole
                    text: number.text
                    font { family: Theme.figuresFamily; weight: Font.DemiBold; pixelSize: Theme.textSize }
                }
                TextMetrics {
                    id: said
                    text: detail.text
                    font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
                }
                Label { id: unseen; visible: false }
                Label {
                    id: before
                    anchors.fill: parent
                    horizontalAlignment: number.horizontalAlignment
                    verticalAlignment: number.verticalAlignment
                    bottomPadding: number.bottomPadding
                    visible: field.text === ""
                    color: Theme.label
                    font: number.font
                    lineHeight: 1
                    Accessible.ignored: true
                }
                LineEditor {
                    id: number
                    anchors.fill: parent
                    horizontalAlignment: amount.centered ? TextInput.AlignHCenter : TextInput.AlignRight
                    verticalAlignment: TextInput.AlignVCenter
                    content: InputFieldBase.Number
                    validator: WholeNumber {}
                    font {
                        family: Theme.figuresFamily
                        weight: Font.DemiBold
                        pixelSize: Math.max(9, Math.floor(Theme.textSize * Math.min(1,
                            place.width / (whole.advanceWidth + 2))))
                    }
                    name: [what.text || unseen.text, detail.text, before.visible && before.text]
                        .filter(Boolean).join(", ")
                }
            }
        }
    }
}
