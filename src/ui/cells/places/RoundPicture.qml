import QtQuick
import Zorna.Images

// A picture from a server, in a circle or with round corners.
RemoteImage {
    fills: true
    radius: width / 2
}
