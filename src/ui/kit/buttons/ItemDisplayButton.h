#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

struct RemoteImageData;

/// An item: its picture, how much of it there is, and what it is called.
class ItemDisplayButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ItemDisplayButtonBase)
    /// The name of the sprite; empty while a picture from afar or none is shown.
    Q_PROPERTY(QString sprite READ Sprite WRITE ShowImage NOTIFY ImageChanged)
    Q_PROPERTY(QQuickItem* itemImageSprite MEMBER m_itemImageSprite)
    /// An IRemoteImage, for the buttons that show such pictures.
    Q_PROPERTY(QQuickItem* itemImage MEMBER m_itemImage)
    Q_PROPERTY(zorna::LocalizedTextField* itemText MEMBER m_itemText)
    Q_PROPERTY(zorna::LocalizedTextField* itemLabel MEMBER m_itemLabel)

public:
    using Pressable::Pressable;

    ItemDisplayButton& SetItemImage(const std::string& sprite);
    ItemDisplayButton& SetItemImage(const RemoteImageData& image);
    ItemDisplayButton& ToggleItemImage(bool isShown);
    /// A text, or a number in plain digits.
    template <class T>
    ItemDisplayButton& SetItemText(const T& text) {
        m_itemText->SetText(text);
        return *this;
    }
    ItemDisplayButton& ToggleItemText(bool isShown);
    ItemDisplayButton& LocalizeItemLabel(const std::string& locKey);
    template <class T>
    ItemDisplayButton& SetItemLabel(const T& text) {
        m_itemLabel->SetText(text);
        return *this;
    }
    ItemDisplayButton& ToggleItemLabel(bool isShown);

signals:
    void ImageChanged();

private:
    QString Sprite() const { return m_sprite; }
    void ShowImage(const QString& sprite);

    QString m_sprite;
    QQuickItem* m_itemImageSprite = nullptr;
    QQuickItem* m_itemImage = nullptr;
    LocalizedTextField* m_itemText = nullptr;
    LocalizedTextField* m_itemLabel = nullptr;
};

}  // namespace zorna
