#pragma once

#include <QStringList>

#include "ui/cells/people/AllianceFace.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class AllianceController;
class ToolTipController;
struct ExternalAllianceInformation;

/// What everybody may know of an alliance. Name, tag and class stand there at once, the rest follows.
class ExternalAllianceModal : public BaseModalWindow<ExternalAllianceModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::AllianceFace alliance READ Face NOTIFY Changed)
    /// Empty for an alliance without a class, and for a class that this version does not know.
    Q_PROPERTY(QString className MEMBER m_className NOTIFY Changed)
    Q_PROPERTY(QString classSprite MEMBER m_classSprite NOTIFY Changed)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    // These are empty until the server has told them
    Q_PROPERTY(QString members MEMBER m_members NOTIFY Changed)
    Q_PROPERTY(QString highscore MEMBER m_highscore NOTIFY Changed)
    Q_PROPERTY(QString homepage MEMBER m_homepage NOTIFY Changed)

public:
    ExternalAllianceModal& WithAlliance(const Alliance& alliance);
    void Show() override;

private:
    AllianceFace Face() const { return m_face; }
    void ShowAlliance(const Alliance& alliance);
    void ShowInformation(const ExternalAllianceInformation& information);

    Service<AllianceController> m_alliances{this};
    Service<ToolTipController> m_toasts{this};
    AllianceFace m_face;
    QString m_className;
    QString m_classSprite;
    QString m_members;
    QString m_highscore;
    QString m_homepage;
    bool m_isLoading = false;
};

}  // namespace zorna
