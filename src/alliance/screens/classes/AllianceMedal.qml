import QtQuick
import Zorna.Kit
import Zorna.Offers

// The sign of an alliance's class, which shines in its colour. Without a class it is the alliance's own.
Medal {
    property string classSprite
    readonly property var inks: ({ "alliance-class-warrior": Theme.hostile, "alliance-class-trader": Theme.warning,
        "alliance-class-explorer": Theme.chosen })

    sprite: inks[classSprite] ? classSprite : "alliance"
    ink: inks[classSprite] ?? Theme.label
}
