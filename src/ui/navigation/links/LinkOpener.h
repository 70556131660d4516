#pragma once

#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class IConfigurationProvider;
class ModalFactory;

/// Opens the links of a label that the player presses: `Label { id: text; LinkOpener { label: text } }`. Before a link
/// leads to strangers, the player is asked. Without a label it opens the links that it is given.
class LinkOpener : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_CLASSINFO("Optional", "label")
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_label)

    /// Whether another player wrote the text. Its links into the app then lead to screens of the game and do nothing
    /// else.
    Q_PROPERTY(bool fromPlayer MEMBER m_isFromPlayer)

public:
    Q_INVOKABLE void Open(const QString& link) const { ValidateAndOpenLink(link.trimmed().toStdString()); }

protected:
    void OnCreated() override;
    void OnEnabled() override { m_since = TapRule::Now(); }

private:
    void ValidateAndOpenLink(const std::string& linkToOpen) const;
    bool IsTrusted(const std::string& link) const;

    LocalizedTextField* m_label = nullptr;
    bool m_isFromPlayer = false;
    TimePoint m_since;
    Service<ModalFactory> m_modalFactory{this};
    Service<const IConfigurationProvider> m_configuration{this};
};

}  // namespace zorna
