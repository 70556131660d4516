#pragma once

#include "core/enums/Officers.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

enum class StaticOfficerType;

/// One line wherever something needs an officer who is not on duty, with the way to hire him. It is gone as long as he
/// is: `MissingOfficer { officer: "Admiral" }`.
class MissingOfficerDisplay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MissingOfficerBase)
    /// As the officers' enumeration calls him.
    Q_PROPERTY(QString officer READ Officer WRITE SetOfficer NOTIFY Changed)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(bool isMissing MEMBER m_isMissing NOTIFY Changed)

public:
    using Component::Component;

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
