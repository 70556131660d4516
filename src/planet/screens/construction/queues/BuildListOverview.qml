import QtQuick
import Zorna.Construction

// The list is as high as its content: a sheet or a scrolling view holds it.
BuildListOverviewBase {
    implicitWidth: parent ? parent.width : 0
    implicitHeight: all.height
    progressBubbles: [construction, research, production, secondProduction, lifeformConstruction, lifeformResearch]

    Column {
        id: all
        width: parent.width
        ProgressBubble { id: construction }
        ProgressBubble { id: research }
        ProgressBubble { id: production }
        ProgressBubble { id: secondProduction }
        ProgressBubble { id: lifeformConstruction }
        ProgressBubble { id: lifeformResearch }
    }
}
