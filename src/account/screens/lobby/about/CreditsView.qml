import Zorna.Lobby

Credits {
    document: ":/content/credits.json"
    text: page.text

    TextPage { id: page; anchors.fill: parent }
}
