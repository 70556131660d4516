import QtQuick
import Zorna.Inputs
import Zorna.Kit

// One line of text as the theme writes it, with the keyboard that fits what is typed.
TextInput {
    property int content: InputFieldBase.Standard
    property bool secret: false
    // The return key leads to an empty field behind this one.
    property bool leadsOn: false
    property string name

    clip: true
    activeFocusOnTab: true
    // By itself, Android would go on to whatever stands below, also to a button. "Done" takes its keyboard away.
    EnterKey.type: leadsOn ? Qt.EnterKeyNext : Qt.EnterKeyDone
    selectByMouse: true
    color: enabled ? Theme.heading : Theme.off
    selectionColor: Theme.chosen
    selectedTextColor: Theme.onBright
    font.family: Theme.fontFamily
    font.pixelSize: Theme.textSize
    passwordCharacter: "\u2022"
    echoMode: content === InputFieldBase.Password ? TextInput.Password : TextInput.Normal
    inputMethodHints: (secret ? Qt.ImhSensitiveData | Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase : Qt.ImhNone)
        | [Qt.ImhNone, Qt.ImhHiddenText, Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText,
           Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText, Qt.ImhFormattedNumbersOnly][content]
    Accessible.role: Accessible.EditableText
    Accessible.name: name
}
