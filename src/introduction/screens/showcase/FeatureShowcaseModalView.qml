import QtQuick
import Zorna.Images
import Zorna.Introduction
import Zorna.Kit
import Zorna.Navigation
import Zorna.Paging

FeatureShowcaseModal {
    id: modal

    frame: look
    continueButton: button
    pages: swiper

    ModalFrame {
        id: look
        showCloseButton: false
        gap: Theme.large
        buttons: [
            TextButton {
                visible: !modal.shipyard
                textKey: "PlanetOverview.SideBar.Settings"
                onClicked: modal.OnOpenSettingsClicked()
            },
            TextButton { id: button; textKey: "Generic.Continue"; role: TextButton.Role.Main }
        ]

        // In low windows the words stand beside the picture.
        Item {
            id: stage
            width: parent.width
            height: picture.height

            // All names in it are written in one size.
            UnifiedTextGroup {
                id: picture
                width: look.isLow ? 0.62 * parent.width : parent.width
                height: Math.max(look.isLow ? 140 : 180, Math.min(modal.shipyard ? 292 : 316,
                    look.room - (look.isLow ? 2 * Theme.huge : words.height + 3 * Theme.huge)))
                layer {
                    enabled: true
                    effect: Masked {
                        by: Rectangle { width: picture.width; height: picture.height; radius: Theme.cardRadius }
                    }
                }

                PageSwiper {
                    id: swiper
                    anchors.fill: parent
                    visible: !modal.shipyard
                    pages: PageLoader {
                        pageWidth: swiper.width
                        height: swiper.height
                        pageTemplate: Component { NavigationPreview {} }
                    }
                }
                Loader {
                    anchors.fill: parent
                    active: modal.shipyard
                    sourceComponent: SecondShipyard { techName: modal.techName; techAmount: modal.techAmount }
                }
            }
        }
        PageIndicator { anchors.horizontalCenter: parent.horizontalCenter; visible: !modal.shipyard; swiper: swiper }
        Item {
            id: below
            width: parent.width
            height: words.height
            visible: !look.isLow
        }
        Label {
            id: words
            parent: look.isLow ? stage : below
            x: look.isLow ? picture.width + Theme.large : 0
            y: look.isLow ? (parent.height - height) / 2 : 0
            width: parent.width - x
            horizontalAlignment: Text.AlignHCenter
            textKey: modal.shipyard ? "FeatureIntroduction.SecondShipyard.Text"
                : swiper.currentIndex === 0 ? "FeatureIntroduction.Navigation.Linear"
                : "FeatureIntroduction.Navigation.Radial"
        }
    }
}
