import Zorna.Kit

// Sends the form, and is off while that goes on.
TextButton {
    width: parent.width
    role: TextButton.Role.Main
    textKey: "Generic.Continue"
}
