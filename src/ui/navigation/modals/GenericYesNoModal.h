#pragma once

#include "planet/records/Cost.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

/// A question. No closes it; the caller says what yes does, and closes the question after it.
class GenericYesNoModal : public BaseModalWindow<GenericYesNoModal>, public IModal {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::ButtonSimple* yesButton MEMBER m_yesButton)
    Q_PROPERTY(zorna::ButtonSimple* noButton MEMBER m_noButton)
    /// The money or resources that the player has to pay with, where yes costs something.
    Q_PROPERTY(zorna::PriceFace owned MEMBER m_owned NOTIFY OwnedChanged)

public:
    GenericYesNoModal& SetContentLocaKey(const std::string& locaKey, const TextParameters& parameters = {}) override;
    GenericYesNoModal& SetContentLocaKey(const Localizable& text);
    GenericYesNoModal& SetContentText(const std::string& text);
    GenericYesNoModal& SetYesButtonLoca(const std::string& key, const TextParameters& parameters = {});
    /// Marks yes as an answer that cannot be undone.
    GenericYesNoModal& SetDestructive();
    /// Sets what yes costs: its button shows the price, and above it stands what the player has. While that is too
    /// little, the button leads to the store.
    GenericYesNoModal& SetPrice(const Cost& price);
    /// Keeps a question that comes by itself on screen: no screen that opens and no other planet closes it unread.
    GenericYesNoModal& StayUntilAnswered();
    GenericYesNoModal& SetNoButtonLoca(const std::string& key, const TextParameters& parameters = {});
    /// Does nothing, as a question has no close button.
    GenericYesNoModal& SetCloseButtonLoca(const std::string&, const TextParameters& = {}) override { return *this; }

    GenericYesNoModal& RegisterYesClick(Clicked onYesClicked);
    GenericYesNoModal& RegisterNoClick(std::function<void()> action);

    using BaseModalWindow::Show;
    void Show(Clicked onYesClicked) override;
    void Close() override { ModalWindow::Close(); }
    /// Shows the question. After a yes it is busy until the operation that `yes` begins has ended, and then closes.
    void Ask(std::function<Observable<Unit>()> yes);
    void SetBusy() override;
    bool NeedsAnswer() const override { return m_stays; }
    /// Most questions do something at the current planet, or pay from there.
    bool IsAboutPlanet() const override { return !m_stays; }
    /// Frees the buttons, so that the player can answer once more.
    void ResetButtons();

    ButtonSimple& YesButton() const { return *m_yesButton; }
    ButtonSimple& NoButton() const { return *m_noButton; }

signals:
    void OwnedChanged();

protected:
    void OnBaseCreated() override;

private:
    void ShowPrice(const Cost& price, std::optional<std::int64_t> owned);
    void OnYes();

    LocalizedTextField* m_contentText = nullptr;
    ButtonSimple* m_yesButton = nullptr;
    ButtonSimple* m_noButton = nullptr;
    Clicked m_onYesClicked;
    std::function<void()> m_onNoClicked;
    PriceFace m_owned;
    Subscription m_purse;
    bool m_isShort = false;
    bool m_stays = false;
};

}  // namespace zorna
