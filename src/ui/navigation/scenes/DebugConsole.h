#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// Shows the last lines of the log, as they are when it opens.
class DebugConsole : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DebugConsoleBase)
    Q_PROPERTY(QString lines MEMBER m_lines NOTIFY LinesChanged)

signals:
    void LinesChanged();

protected:
    void OnEnabled() override;

private:
    QString m_lines;
};

}  // namespace zorna
