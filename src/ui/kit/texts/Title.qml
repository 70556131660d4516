import Zorna.Kit

Label {
    color: Theme.heading
    font.pixelSize: Theme.titleSize
    font.bold: true
}
