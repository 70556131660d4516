#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// Tells the player that the server asks for a pause, and how long if it says so.
class RateLimitedModal : public BaseModalWindow<RateLimitedModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_text)

public:
    RateLimitedModal& SetRateLimitText(const std::string& key, const TextParameters& parameters = {}) {
        m_text->Localize({key, parameters});
        return *this;
    }
    bool NeedsAnswer() const override { return true; }

private:
    LocalizedTextField* m_text = nullptr;
};

}  // namespace zorna
