pragma Singleton
import QtQuick
import Zorna.Kit

// Every colour, size and time that a look uses. No screen names a literal of its own.
QtObject {
    // Space, surfaces and the lines between them.
    readonly property color space: "#060A12"
    readonly property color surface: "#0F1828"
    readonly property color raised: "#16223A"
    readonly property color hairline: "#22324F"
    readonly property color grip: "#3A4F74"
    readonly property color shade: "#B8040810"

    // Texts.
    readonly property color heading: "#EAF3FF"
    readonly property color text: "#C4D2E6"
    readonly property color label: "#8FA3BF"
    readonly property color off: "#5D6F8C"
    readonly property color onBright: "#06140E"

    // Meanings.
    readonly property color chosen: "#5CC8FF"
    readonly property color good: "#35CB8D"
    readonly property color warning: "#FFC95C"
    readonly property color hostile: "#FF6B6B"
    readonly property color premium: "#C79BFF"
    readonly property color spark: "#FFF0B8"

    // Faces of buttons, and the ink that reads on them.
    readonly property color plainFace: "#16324C"
    readonly property color chosenFace: "#1E4868"
    readonly property color destructiveFace: "#3A1A24"
    readonly property color claimFace: "#E6B141"
    readonly property color offFace: "#101B2D"
    readonly property color hostileText: "#FF8A8A"
    readonly property color hoverLight: "#14FFFFFF"
    readonly property color pressedShade: "#26000000"
    readonly property color destructiveEdge: "#6B2B38"

    // Type: the player's own text size scales all of it.
    property real textScale: SystemWishes.textScale
    readonly property string fontFamily: DisplayFont.family
    // For numbers that stand under each other: all figures are of one width.
    readonly property string figuresFamily: "Inter Figures"
    readonly property string iconFamily: "Font Awesome 6 Free Solid"
    readonly property int greetingSize: Math.round(34 * textScale)
    readonly property int titleSize: Math.round(24 * textScale)
    readonly property int dialogTitleSize: Math.round(20 * textScale)
    readonly property int headingSize: Math.round(17 * textScale)
    readonly property int textSize: Math.round(15 * textScale)
    readonly property int detailSize: Math.round(13 * textScale)
    readonly property int labelSize: Math.round(11 * textScale)

    // Measures.
    readonly property int tiny: 4
    readonly property int small: 8
    readonly property int medium: 12
    readonly property int large: 16
    readonly property int huge: 24
    readonly property int vast: 32
    readonly property int touch: 44
    readonly property int controlRadius: 14
    readonly property int cardRadius: 16
    readonly property int sheetRadius: 24
    // The greatest width of a column of text or buttons, beyond which it does not grow on tablets.
    readonly property int readableWidth: 520
    // How much stays free on each side of such a column, or of one wider by a factor.
    function edgeOf(pageWidth, factor = 1) { return Math.max(large, (pageWidth - readableWidth * factor) / 2) }
    // The same for rows such as those of ships, which stand in two columns where a page is wider than high.
    function edgeOfRows(page, pageWidth = page.width) {
        return edgeOf(pageWidth, page.width > page.height ? 1.7 : 1)
    }
    readonly property int dialogWidth: 420
    readonly property int drawerWidth: 320
    // A phone on its side is lower than this. What stands below each other elsewhere stands side by side there.
    readonly property int lowWindow: 480
    function isOnItsSide(page) { return page.width > 1.3 * page.height && page.height < lowWindow }
    // How much the device needs of its screen's edges: status bar, notch, the line to swipe home.
    property real topRoom: ScreenEdges.top
    property real bottomRoom: ScreenEdges.bottom
    property real leftRoom: ScreenEdges.left
    property real rightRoom: ScreenEdges.right
    // How much the keyboard on the screen covers of the window's lower end.
    property real keyboardRoom: ScreenEdges.keyboard

    // Motion. There is none when the system asks for less.
    property bool lessMotion: SystemWishes.lessMotion
    readonly property int quick: lessMotion ? 0 : 120
    readonly property int calm: lessMotion ? 0 : 200
}
