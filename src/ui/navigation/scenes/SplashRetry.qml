import Zorna.Kit

TextButton {
    role: TextButton.Role.Main
    textKey: "Generic.Retry"
}
