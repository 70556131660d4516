import QtQuick
import QtQuick.Particles
import Zorna.Kit

CallToActionOverlayBase {
    id: overlay

    anchors.fill: parent

    Rectangle {
        anchors { fill: parent; margins: -2 }
        radius: Theme.controlRadius + 2
        color: "transparent"
        border { width: 2; color: Theme.warning }
    }
    // Rings run outwards, one every two seconds; where nothing moves, they stand.
    Repeater {
        model: 2
        Rectangle {
            id: ring

            property real way: 0.5 + 0.4 * index

            anchors { fill: parent; margins: -2 - 18 * way }
            radius: Theme.controlRadius + 2 + 18 * way
            color: "transparent"
            border { width: 1.5; color: Theme.warning }
            opacity: 0.7 * (1 - way)

            NumberAnimation on way {
                running: overlay.visible && !Theme.lessMotion && index === 0
                loops: Animation.Infinite
                from: 0
                to: 1
                duration: 2000
                easing.type: Easing.OutQuad
            }
        }
    }
    ParticleSystem {
        id: sparks
        running: overlay.visible && !Theme.lessMotion
        paused: !running
    }
    ImageParticle {
        system: sparks
        source: "qrc:///particleresources/star.png"
        color: Theme.spark
        colorVariation: 0.1
        alpha: 1
        entryEffect: ImageParticle.Scale
    }
    Emitter {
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
