import QtQuick
import QtQuick.Particles
import Zorna.Kit

// A few sparks around something that has just come. They go out by themselves.
Item {
    id: sparks

    ParticleSystem { id: system; running: sparks.visible && !Theme.lessMotion && !burst.over }
    ImageParticle {
        system: system
        source: "qrc:///particleresources/star.png"
        color: Theme.spark
        colorVariation: 0.1
        alpha: 1
        entryEffect: ImageParticle.Scale
    }
    Emitter {
        system: system
        anchors.fill: parent
        enabled: burst.running
        emitRate: 34
        lifeSpan: 1300
        lifeSpanVariation: 400
        size: 15
        sizeVariation: 10
        velocity: AngleDirection { angle: 270; angleVariation: 80; magnitude: 14; magnitudeVariation: 12 }
    }
    Timer { id: burst; property bool over: false; running: sparks.visible; interval: 1600; onTriggered: rest.start() }
    Timer { id: rest; interval: 1800; onTriggered: burst.over = true }
}
