#pragma once

#include "account/records/GameAccount.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class ModalFactory;
class UserModel;
struct AccountGroup;

/// Marks a universe from which the player is banned; a press tells until when and why.
class BannedButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(BannedButtonBase)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_label)

public:
    void Init(const UserModel& userModel, const AccountGroup& accountGroup);
    void Init(const GameAccount* gameAccount);

protected:
    void OnButtonClicked() override;

private:
    LocalizedTextField* m_label = nullptr;
    Service<ModalFactory> m_modals{this};
    std::optional<GameAccount> m_account;
};

}  // namespace zorna
