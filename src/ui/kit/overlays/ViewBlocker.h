#pragma once

#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

/// Lies over a view that cannot be used now, says why, and may offer what helps.
class ViewBlocker : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ViewBlockerBase)
    Q_PROPERTY(zorna::LocalizedTextField* message MEMBER m_text)
    Q_PROPERTY(QQuickItem* imageHolder MEMBER m_imageHolder)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY SpriteChanged)
    Q_PROPERTY(zorna::ButtonSimple* actionButton MEMBER m_actionButton)
    Q_PROPERTY(QQuickItem* loadingCircle MEMBER m_loadingCircle)

public:
    void SetText(const std::string& text) { m_text->SetText(text); }
    void LocalizeText(const std::string& locKey) { m_text->Localize(locKey); }
    void SetImage(const std::string& sprite);
    void ToggleImage(bool isActive) { m_imageHolder->setVisible(isActive); }
    void LocalizeActionButton(const std::string& key, const TextParameters& parameters = {});
    /// Shows a button. Each press runs the action, until the blocker leaves.
    void ShowActionButton(std::function<void()> buttonAction);
    void ToggleLoading(bool isLoading) { m_loadingCircle->setVisible(isLoading); }

signals:
    void SpriteChanged();

private:
    LocalizedTextField* m_text = nullptr;
    QQuickItem* m_imageHolder = nullptr;
    QString m_sprite;
    ButtonSimple* m_actionButton = nullptr;
    QQuickItem* m_loadingCircle = nullptr;
};

}  // namespace zorna
