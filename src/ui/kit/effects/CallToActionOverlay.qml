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
