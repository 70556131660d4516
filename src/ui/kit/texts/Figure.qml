import QtQuick
import Zorna.Kit

// A short text in one line, mostly a number: all figures are of one width.
Label {
    font.family: Theme.figuresFamily
    lineHeight: 1
    wrapMode: Text.NoWrap
    elide: Text.ElideRight
}
