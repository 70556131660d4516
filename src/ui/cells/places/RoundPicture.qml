import QtQuick
import Zorna.Images
import Zorna.Kit

// A picture from a server, in a circle or with round corners.
RemoteImage {
    id: picture

    fills: true
    radius: width / 2
    // Films are cut by a mask, as they have no round corners of their own.
    layer { enabled: film.toString() !== ""; effect: Masked { by: mask } }

    Rectangle { id: mask; anchors.fill: parent; radius: picture.radius; visible: false }
}
