#pragma once

#include <QObject>
#include <cstdint>

#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {

enum class PanelEnum : std::int32_t;

/// Where a menu button leads, as its look says it: `ScreenLink { panel: "Game_Alliance" }`. The screen's sign and name
/// come with it.
class ScreenLink : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString panel READ PanelName WRITE SetPanelName NOTIFY PanelChanged)
    Q_PROPERTY(QString sprite READ Sprite NOTIFY PanelChanged)
    Q_PROPERTY(QString textKey READ TextKey NOTIFY PanelChanged)
    Q_PROPERTY(zorna::ButtonTypes::ButtonType button READ Button NOTIFY PanelChanged)

public:
    PanelEnum Panel() const { return m_panel; }
    void SetPanel(PanelEnum panel);

signals:
    void PanelChanged();

private:
    QString PanelName() const;
    void SetPanelName(const QString& name);
    QString Sprite() const;
    QString TextKey() const;
    ButtonType Button() const { return Sign().Button; }
    ScreenSign Sign() const;

    PanelEnum m_panel{};
};

}  // namespace zorna
