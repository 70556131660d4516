import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Rewards

BlingBlingEffectBase {
    id: burst

    readonly property int rise: Theme.lessMotion ? 0 : 260
    readonly property int flight: Theme.lessMotion ? 0 : 420

    anchors.centerIn: parent

    Repeater {
        model: burst.particles
        Sprite {
            id: spark

            readonly property real angle: 2 * Math.PI * (index + Math.random()) / burst.particles
            readonly property real reach: Theme.vast * (0.6 + Math.random())

            x: -width / 2
            y: -height / 2
            name: burst.sprite
            size: 20
            opacity: 0
            visible: !Theme.lessMotion

            SequentialAnimation {
                running: true
                PauseAnimation { duration: burst.flight ? 24 * index : 0 }
                ParallelAnimation {
                    NumberAnimation { target: spark; property: "opacity"; to: 1; duration: burst.rise / 2 }
                    NumberAnimation {
                        target: spark; property: "x"; to: spark.reach * Math.cos(spark.angle) - spark.width / 2
                        duration: burst.rise; easing.type: Easing.OutCubic
                    }
                    NumberAnimation {
                        target: spark; property: "y"; to: spark.reach * Math.sin(spark.angle) - spark.height / 2
                        duration: burst.rise; easing.type: Easing.OutCubic
                    }
                }
                ParallelAnimation {
                    NumberAnimation {
                        target: spark; property: "x"; to: burst.target.x - spark.width / 2
                        duration: burst.flight; easing.type: Easing.InQuad
                    }
                    NumberAnimation {
                        target: spark; property: "y"; to: burst.target.y - spark.height / 2
                        duration: burst.flight; easing.type: Easing.InCubic
                    }
                    NumberAnimation { target: spark; property: "scale"; to: 0.6; duration: burst.flight }
                }
                PropertyAction { target: spark; property: "opacity"; value: 0 }
                ScriptAction { script: burst.Land() }
            }
        }
    }
}
