#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class BlingBlingFactory;
class SupportController;
struct StorePurchase;

/// How a purchase in the phone's store has ended. What was bought comes to life and flies to what the player has.
class PurchaseModal : public BaseModalWindow<PurchaseModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::Pressable* continueButton MEMBER m_continueButton)
    Q_PROPERTY(QQuickItem* picture MEMBER m_picture)
    /// The picture of the product; empty for one that nobody knows any more.
    Q_PROPERTY(QString image MEMBER m_image NOTIFY Changed)
    Q_PROPERTY(QString pictureFrame MEMBER m_pictureFrame NOTIFY Changed)
    Q_PROPERTY(bool isSuccess MEMBER m_isSuccess NOTIFY Changed)
    /// The player has paid, and what he has bought comes later.
    Q_PROPERTY(bool isPending MEMBER m_isPending NOTIFY Changed)
    /// The player has paid, and what he has bought never comes: only the support can help.
    Q_PROPERTY(bool isRefused MEMBER m_isRefused NOTIFY Changed)
    /// What was bought has come to the account that plays.
    Q_PROPERTY(bool isHere MEMBER m_isHere NOTIFY Changed)

public:
    /// `elsewhere` names the account that has got the purchase, when that is another than the one that plays.
    PurchaseModal& SetPurchase(const StorePurchase& purchase, const std::string& elsewhere = {});
    PurchaseModal& OnClosed(std::function<void()> action);

    /// The picture has come to life.
    Q_INVOKABLE void Sparkle();
    Q_INVOKABLE void OnSupportClicked();

protected:
    void OnCreated() override;

private:
    Service<const BlingBlingFactory> m_particles{this};
    Service<SupportController> m_support{this};
    LocalizedTextField* m_contentText = nullptr;
    Pressable* m_continueButton = nullptr;
    QQuickItem* m_picture = nullptr;
    QString m_image;
    QString m_pictureFrame;
    int m_size = 0;
    bool m_isSuccess = false;
    bool m_isPending = false;
    bool m_isRefused = false;
    bool m_isHere = false;
};

}  // namespace zorna
