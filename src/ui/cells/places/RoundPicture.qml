import QtQuick
import Zorna.Images
import Zorna.Kit

// A picture from afar in a circle or with round corners.
RemoteImage {
    id: picture

    fills: true
    radius: width / 2
    // A film has no corners of its own.
    layer { enabled: film.toString() !== ""; effect: Masked { by: mask } }

    Rectangle { id: mask; anchors.fill: parent; radius: picture.radius; visible: false }
}
