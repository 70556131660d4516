#pragma once

#include "core/enums/Officers.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

enum class StaticOfficerType;

/// A line that says which officer is missing here, with the way to hire him. It is there only while he is not on duty:
/// `MissingOfficer { officer: "Admiral" }`.
class MissingOfficerDisplay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MissingOfficerBase)
    /// The officer by the name of his member in the enumeration.
    Q_PROPERTY(QString officer READ Officer WRITE SetOfficer NOTIFY Changed)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(bool isMissing MEMBER m_isMissing NOTIFY Changed)

public:
    void SetRequirement(StaticOfficerType officer);

protected:
    void OnCreated() override;

private:
    QString Officer() const { return QString::fromStdString(ToEnumMemberString(m_officer)); }
    void SetOfficer(const QString& officer);
    void Show();

    StaticOfficerType m_officer{};
    QString m_name;
    QString m_sprite;
    Lifetime m_lifetime;
    bool m_isMissing = true;
};

}  // namespace zorna
