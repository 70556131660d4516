#include "ui/kit/buttons/ItemDisplayButton.h"

#include "core/enums/EnumTexts.h"
#include "ui/kit/images/IRemoteImage.h"

namespace zorna {

ItemDisplayButton& ItemDisplayButton::SetItemImage(const std::string& sprite) {
    ShowImage(QString::fromStdString(sprite));
    return *this;
}

ItemDisplayButton& ItemDisplayButton::SetItemImage(const RemoteImageData& image) {
    ShowImage({});
    if (auto* remote = qobject_cast<IRemoteImage*>(m_itemImage)) {
        remote->SetImage(image);
    }
    return *this;
}

ItemDisplayButton& ItemDisplayButton::ToggleItemImage(bool isShown) {
    QQuickItem* shown = m_sprite.isEmpty() && m_itemImage != nullptr ? m_itemImage : m_itemImageSprite;
    shown->setVisible(isShown);
    return *this;
}

ItemDisplayButton& ItemDisplayButton::ToggleItemText(bool isShown) {
    m_itemText->setVisible(isShown);
    return *this;
}

ItemDisplayButton& ItemDisplayButton::LocalizeItemLabel(const std::string& locKey) {
    m_itemLabel->Localize(locKey);
    return *this;
}

ItemDisplayButton& ItemDisplayButton::ToggleItemLabel(bool isShown) {
    m_itemLabel->setVisible(isShown);
    return *this;
}

void ItemDisplayButton::ShowImage(const QString& sprite) {
    m_sprite = sprite;
    if (m_itemImageSprite != nullptr) {
        m_itemImageSprite->setVisible(!m_sprite.isEmpty());
    }
    if (m_itemImage != nullptr) {
        m_itemImage->setVisible(m_sprite.isEmpty());
    }
    emit ImageChanged();
}

}  // namespace zorna

#include "moc_ItemDisplayButton.cpp"
