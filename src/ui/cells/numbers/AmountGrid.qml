import QtQuick
import Zorna.Kit

// A place for `AmountRow`s: where there is room for two, they stand beside each other.
Grid {
    // The width of a column.
    readonly property real cell: (width - (columns - 1) * columnSpacing) / columns

    columns: width > 640 * Theme.textScale ? 2 : 1
    columnSpacing: Theme.vast
}
