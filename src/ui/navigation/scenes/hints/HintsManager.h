#pragma once

#include <random>

#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class UserModel;

enum class HintType { General, Gameplay, GhostAccount };

/// Gives a player who waits something to read: another hint each time it comes into sight.
class HintsManager : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_hintsText)

public:
    void UpdateHint();
    /// The key of a hint of one of these types; without types, of a hint for everybody.
    static std::string GetHint(const std::vector<HintType>& types, std::mt19937& random);

protected:
    void OnEnabled() override { UpdateHint(); }

private:
    LocalizedTextField* m_hintsText = nullptr;
    Service<const UserModel> m_userModel{this};
    std::mt19937 m_random{std::random_device()()};
};

}  // namespace zorna
