#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

struct PurchasableItem;

/// The last question before the phone's store takes over. Whoever closes it without a yes buys nothing.
class ConfirmPurchaseModal : public BaseModalWindow<ConfirmPurchaseModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::Pressable* acceptButton MEMBER m_acceptButton)
    Q_PROPERTY(zorna::Pressable* declineButton MEMBER m_declineButton)
    Q_PROPERTY(QString image MEMBER m_image NOTIFY ItemChanged)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY ItemChanged)
    Q_PROPERTY(QString price MEMBER m_price NOTIFY ItemChanged)

public:
    ConfirmPurchaseModal& SetItem(const PurchasableItem& item);
    ConfirmPurchaseModal& OnAccepted(std::function<void()> action);
    ConfirmPurchaseModal& OnDeclined(std::function<void()> action);

signals:
    void ItemChanged();

protected:
    void OnCreated() override;

private:
    LocalizedTextField* m_contentText = nullptr;
    Pressable* m_acceptButton = nullptr;
    Pressable* m_declineButton = nullptr;
    QString m_image;
    QString m_name;
    QString m_price;
    std::function<void()> m_accept;
    std::function<void()> m_decline;
    bool m_isAccepted = false;
};

}  // namespace zorna
