#pragma once

#include "planet/records/Cost.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

/// A question. No closes it; what yes does, and when the modal closes then, is the caller's.
class GenericYesNoModal : public BaseModalWindow<GenericYesNoModal>, public IModal {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::ButtonSimple* yesButton MEMBER m_yesButton)
    Q_PROPERTY(zorna::ButtonSimple* noButton MEMBER m_noButton)
    /// What the player has to pay with, where yes costs something.
    Q_PROPERTY(zorna::PriceFace owned MEMBER m_owned NOTIFY OwnedChanged)

public:
    using BaseModalWindow::BaseModalWindow;

    GenericYesNoModal& SetContentLocaKey(const std::string& locaKey, const TextParameters& parameters = {}) override;
    GenericYesNoModal& SetContentLocaKey(const Localizable& text);
    GenericYesNoModal& SetContentText(const std::string& text);
    GenericYesNoModal& SetYesButtonLoca(const std::string& key, const TextParameters& parameters = {});
    /// Yes takes away what does not come back.
    GenericYesNoModal& SetDestructive();
    /// Yes costs something: its button says how much, and above it stands what the player has. While that is too
    /// little, the button leads to the store, and `askAgain` asks once more when the player comes back from there.
    GenericYesNoModal& SetPrice(const Cost& price, std::function<void()> askAgain = {});
    /// For a question that comes by itself: no screen that opens and no other planet closes it unread.
    GenericYesNoModal& StayUntilAnswered();
    GenericYesNoModal& SetNoButtonLoca(const std::string& key, const TextParameters& parameters = {});
    /// Changes nothing: a question has no such button.
    GenericYesNoModal& SetCloseButtonLoca(const std::string&, const TextParameters& = {}) override { return *this; }

    GenericYesNoModal& RegisterYesClick(Clicked onYesClicked);
    GenericYesNoModal& RegisterNoClick(std::function<void()> action);

    using BaseModalWindow::Show;
    void Show(Clicked onYesClicked) override;
    void Close() override { ModalWindow::Close(); }
    /// Once the player says yes, the question is busy until what that begins has ended. Then it closes.
    void Ask(std::function<Observable<Unit>()> yes);
    void SetBusy() override;
    bool NeedsAnswer() const override { return m_stays; }
    /// Most yeses do something there, or pay from there.
    bool IsAboutPlanet() const override { return !m_stays; }
    /// The player can answer once more.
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
    std::function<void()> m_askAgain;
    Subscription m_purse;
    bool m_isShort = false;
    bool m_stays = false;
};

}  // namespace zorna
