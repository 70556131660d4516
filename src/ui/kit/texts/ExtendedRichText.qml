import QtQuick
import QtQuick.Layouts
import Zorna.Kit

// A label that a layout can't make narrower than the text that it shows.
Label {
    property bool keepTextVisible: false

    Layout.minimumWidth: keepTextVisible ? contentWidth : 0
}
