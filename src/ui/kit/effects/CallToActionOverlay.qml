import QtQuick
import QtQuick.Particles
import Zorna.Kit

// Sparks and a ring that ask the player to press a control. The sparks end after some seconds. From then on the ring
// costs one frame a second, and none where motion is unwanted.
CallToActionOverlayBase {
    id: overlay

    // How far the ring has run outwards.
    property real way: 0
    readonly property alias sparkles: call.running
    readonly property real edge: Math.min(2, room)
    // How far the ring runs. A small control stands close to others, such as its own name. Where the ring would be cut
    // off on one side, it runs inwards on all.
    readonly property real reach: room < 6 ? -Math.min(8, height / 8) : Math.min(18, height / 4, room - edge)

    anchors.fill: parent

    // A ring at this distance outside the control.
    component Frame: Rectangle {
        property real out: overlay.edge

        anchors { fill: parent; margins: -out }
        radius: Theme.controlRadius + out
        color: "transparent"
        border { width: 2; color: Theme.warning }
    }
    component Run: NumberAnimation {
        target: overlay
        property: "way"
        from: 0
        to: 1
        duration: 2000
        easing.type: Easing.OutQuad
    }

    Frame {}
    Repeater {
        model: 2
        Frame {
            readonly property real way: index === 1 ? 0.9 : call.running ? overlay.way : heart.beat ? 0.2 : 0.4

            out: overlay.edge + overlay.reach * way
            border.width: 1.5
            opacity: 0.7 * (1 - way)
        }
    }
    SequentialAnimation {
        id: call
        running: overlay.visible && !Theme.lessMotion
        PropertyAction { target: source; property: "enabled"; value: true }
        Run { loops: 4 }
        // No new sparks come, and the last ones go out.
        PropertyAction { target: source; property: "enabled"; value: false }
        Run {}
    }
    Heartbeat { id: heart; visible: !call.running && !Theme.lessMotion }
    ParticleSystem { id: sparks; running: call.running }
    ImageParticle {
        system: sparks
        source: "qrc:///particleresources/star.png"
        color: Theme.spark
        colorVariation: 0.1
        alpha: 1
        entryEffect: ImageParticle.Scale
    }
    Emitter {
        id: source
        system: sparks
        anchors.fill: parent
        emitRate: overlay.emissionRate
        lifeSpan: 1100
        lifeSpanVariation: 300
        size: 22
        sizeVariation: 10
        velocity: AngleDirection { angle: 270; angleVariation: 60; magnitude: 14; magnitudeVariation: 10 }
    }
}
