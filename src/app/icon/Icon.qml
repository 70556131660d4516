import QtQuick
import Zorna.Images

// What stands for the client on a home screen. `tools/readme-pictures` draws it for the packages.
Item {
    id: icon

    // The corners have one colour, in which Android goes on around the picture.
    Canvas {
        anchors.fill: parent
        onPaint: {
            const brush = getContext("2d")
            const light = brush.createRadialGradient(width * 0.46, width * 0.45, 0, width / 2, width / 2, width / 2)
            light.addColorStop(0, "#2C6FC4")
            light.addColorStop(0.6, "#143766")
            light.addColorStop(1, "#08122A")
            brush.fillStyle = light
            brush.fillRect(0, 0, width, height)
        }
    }
    Orbit { isBehind: true }
    Planet {
        anchors.centerIn: parent
        look: "terra-4711"
        size: icon.width * 0.76
    }
    Orbit {}

    // Half of a fleet's way around the planet.
    component Orbit: Canvas {
        property bool isBehind: false

        anchors.fill: parent
        onPaint: {
            const brush = getContext("2d")
            const radius = width * 0.43
            const overlap = 0.01
            brush.translate(width / 2, height / 2)
            brush.rotate(-0.42)
            brush.save()
            brush.scale(1, 0.3)
            brush.beginPath()
            brush.arc(0, 0, radius, (isBehind ? Math.PI : 0) - overlap, (isBehind ? 2 : 1) * Math.PI + overlap)
            brush.restore()
            const shine = brush.createLinearGradient(-radius, 0, radius, 0)
            shine.addColorStop(0, "white")
            shine.addColorStop(0.3, isBehind ? "#3D7CC6" : "white")
            shine.addColorStop(0.7, isBehind ? "#3D7CC6" : "white")
            shine.addColorStop(1, "white")
            brush.strokeStyle = shine
            brush.lineWidth = width * 0.026
            brush.stroke()
            if (!isBehind) {
                brush.fillStyle = "#FFC84A"
                brush.beginPath()
                brush.arc(radius * 0.707, radius * 0.212, width * 0.044, 0, 2 * Math.PI)
                brush.fill()
            }
        }
    }
}
