#pragma once

#include "shop/records/OfferedAction.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

class Purchases;

/// The button of whatever can be paid for. It names the price and what the player has, follows both, says why something
/// cannot be done, and leads to the store while there is too little:
///
///     m_buy->SetOffer(Offer({"Merchant.Call"}, action));
///     m_buy->OnAccepted().Subscribe([this](const OfferedAction&) { ... }).AddTo(m_lifetime);
class PriceButton : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(PriceButtonBase)
    Q_PROPERTY(zorna::WaitableButton* button MEMBER m_button)
    Q_PROPERTY(zorna::LocalizedTextField* refusalText MEMBER m_refusalText)
    // These are what the look shows; galleries of looks fill them in themselves.
    Q_PROPERTY(zorna::PriceFace price MEMBER m_price NOTIFY Changed)
    Q_PROPERTY(zorna::PriceFace owned MEMBER m_owned NOTIFY Changed)
    /// The player has too little to pay with.
    Q_PROPERTY(bool isShort MEMBER m_isShort NOTIFY Changed)
    Q_PROPERTY(bool isRefused MEMBER m_isRefused NOTIFY Changed)
    /// The player has just paid in Dide Zizara without a question. For a second the button says so, and a tap does
    /// nothing.
    Q_PROPERTY(bool isBought MEMBER m_isBought NOTIFY Changed)
    /// The text of the button while it leads to the store; empty for one that never does.
    Q_PROPERTY(QString storeKey MEMBER m_storeKey NOTIFY Changed)

public:
    /// `oldAmount` is the price before a discount, if there is one.
    void SetOffer(OfferedAction offer, std::int64_t oldAmount = 0);
    const OfferedAction& Offer() const { return m_offer; }
    /// The player takes the offer as it stands, and can pay for it.
    Observable<OfferedAction> OnAccepted() const { return m_accepted; }

    /// What a press does while the player has too little Dide Zizara, in place of opening the store. The button then
    /// keeps its text. Holds from the next offer on.
    void WhenShort(std::function<void()> suggest) { m_suggest = std::move(suggest); }

    /// Keeps the button busy as long as this offer is being bought, also when the button is made meanwhile.
    void BelongsTo(const Purchases& purchases, const std::string& offer);

    // For `BusyUntil`
    void SetBusy() { m_button->SetBusy(); }
    void ResetButton() { m_button->ResetButton(); }
    bool IsBusy() const { return m_button->IsBusy(); }

protected:
    void OnCreated() override;
    void OnEnabled() override { FollowPurse(); }
    void OnDisabled() override { m_purse.Dispose(); }

private:
    void FollowPurse();
    void Show(std::optional<std::int64_t> owned);
    void OnPressed();
    void ShowBought(bool isBought);

    WaitableButton* m_button = nullptr;
    LocalizedTextField* m_refusalText = nullptr;
    PriceFace m_price;
    PriceFace m_owned;
    QString m_storeKey = "DMShop.Button.BuyDm";
    OfferedAction m_offer;
    std::int64_t m_oldPrice = 0;
    Subject<OfferedAction> m_accepted;
    std::function<void()> m_suggest;
    Subscription m_purse;
    Subscription m_underWay;
    Subscription m_bought;
    Subscription m_endOfBought;
    Lifetime m_lifetime;
    bool m_isShort = false;
    bool m_isRefused = false;
    /// The purchase that is under way was begun with this button, and costs Dide Zizara.
    bool m_isPaying = false;
    bool m_isBought = false;
    TimePoint m_boughtSince;
};

}  // namespace zorna
