#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// Thanks those who made the game, or shows the licences of what others made; its look says which.
class Credits : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    /// The file that the screen shows.
    Q_PROPERTY(QString document MEMBER m_document)
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_text)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnEnabled() override;

private:
    QString m_document;
    LocalizedTextField* m_text = nullptr;
};

}  // namespace zorna
