import Zorna.Lobby
import Zorna.Rules

Rules {
    text: page.text

    TextPage { id: page; anchors.fill: parent }
}
