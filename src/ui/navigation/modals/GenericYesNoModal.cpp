#include "ui/navigation/modals/GenericYesNoModal.h"

#include "core/enums/ButtonStyle.h"
#include "core/enums/Resources.h"
#include "shop/models/IPurse.h"
#include "ui/kit/buttons/BusyUntil.h"

namespace zorna {

void GenericYesNoModal::OnBaseCreated() {
    BaseModalWindow::OnBaseCreated();
    m_yesButton->OnClickAsObservable().Subscribe([this](Unit) { OnYes(); }).AddTo(Lasting());
    m_noButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            if (m_onNoClicked) {
                m_onNoClicked();
            }
            Close();
        })
        .AddTo(Lasting());
}

GenericYesNoModal& GenericYesNoModal::SetContentLocaKey(const std::string& locaKey, const TextParameters& parameters) {
    return SetContentLocaKey(Localizable(locaKey, parameters));
}

GenericYesNoModal& GenericYesNoModal::SetContentLocaKey(const Localizable& text) {
    m_contentText->Localize(text);
    return *this;
}

GenericYesNoModal& GenericYesNoModal::SetContentText(const std::string& text) {
    m_contentText->SetText(text);
    return *this;
}

GenericYesNoModal& GenericYesNoModal::SetYesButtonLoca(const std::string& key, const TextParameters& parameters) {
    m_yesButton->Localize({key, parameters});
    return *this;
}

GenericYesNoModal& GenericYesNoModal::SetDestructive() {
    m_yesButton->SetButtonStyle(ButtonStyle::RED);
    Frame()->SetModalType(BaseModal::Warning);
    return *this;
}

GenericYesNoModal& GenericYesNoModal::SetPrice(const Cost& price) {
    m_yesButton->SetButtonStyle(ButtonStyle::PURPLE);
    ShowPrice(price, std::nullopt);
    if (IPurse* purse = IPurse::FindCurrent()) {
        m_purse = purse->Has(price.Resource).Subscribe([this, price](std::optional<std::int64_t> owned) {
            ShowPrice(price, owned);
        });
    }
    return *this;
}

void GenericYesNoModal::ShowPrice(const Cost& price, std::optional<std::int64_t> owned) {
    m_isShort = owned && *owned < price.Amount;
    m_owned = owned ? PriceFace(Cost{price.Resource, *owned}) : PriceFace();
    emit OwnedChanged();
    const bool isForSale = price.Resource == ResourceType::DarkMatter;
    SetYesButtonLoca(m_isShort && isForSale ? "DMShop.Button.BuyDm" : "Generic.Pay", {PriceInWords(price)});
    m_yesButton->SetInteractable(!m_isShort || isForSale);
    m_yesButton->SetReason({m_isShort ? "LOCA_ALL_NOT_ENOUGH_RESOURCES" : "Generic.OneMoment"});
    m_yesButton->SetJob(QString::number(price.Amount) + (m_isShort ? " short" : ""));
}

void GenericYesNoModal::OnYes() {
    if (IPurse* purse = m_isShort ? IPurse::FindCurrent() : nullptr) {
        Close();
        purse->GoToStore();
    } else if (m_onYesClicked) {
        m_onYesClicked(*m_yesButton, *this);
    }
}

GenericYesNoModal& GenericYesNoModal::StayUntilAnswered() {
    m_stays = true;
    return *this;
}

GenericYesNoModal& GenericYesNoModal::SetNoButtonLoca(const std::string& key, const TextParameters& parameters) {
    m_noButton->Localize({key, parameters});
    return *this;
}

GenericYesNoModal& GenericYesNoModal::RegisterYesClick(Clicked onYesClicked) {
    m_onYesClicked = std::move(onYesClicked);
    return *this;
}

GenericYesNoModal& GenericYesNoModal::RegisterNoClick(std::function<void()> action) {
    m_onNoClicked = std::move(action);
    return *this;
}

void GenericYesNoModal::Show(Clicked onYesClicked) {
    m_onYesClicked = std::move(onYesClicked);
    Show();
}

void GenericYesNoModal::Ask(std::function<Observable<Unit>()> yes) {
    Show([this, yes = std::move(yes)](ButtonSimple&, IModal&) {
        BusyUntil(*this, yes(), [](Unit) {}).WhileEnabled(this);
    });
}

void GenericYesNoModal::SetBusy() {
    m_yesButton->SetBusy();
    m_noButton->SetInteractable(false);
    Frame()->BackgroundButton()->SetInteractable(false);
    ShowBusy();
}

void GenericYesNoModal::ResetButtons() {
    m_yesButton->ResetButton();
    m_noButton->SetInteractable(true);
    Frame()->BackgroundButton()->SetInteractable(CloseOnBackground());
    ShowBusy(false);
}

}  // namespace zorna

#include "moc_GenericYesNoModal.cpp"
