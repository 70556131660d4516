import Zorna.Lobby

Credits {
    document: ":/content/licences.json"
    text: page.text

    TextPage { id: page; anchors.fill: parent }
}
