#pragma once

#include "core/enums/Technologies.h"
#include "ui/kit/components/Component.h"

namespace zorna {

enum class ResourceType;

class BlingBlingFactory;

/// A place on screen that rewards of its kind fly to while it is in sight.
class RewardAttractor : public Component {
    Q_OBJECT
    QML_ANONYMOUS

signals:
    /// A sign of the reward has arrived.
    void arrived();  // NOLINT(readability-identifier-naming)

protected:
    BlingBlingFactory& Factory() const { return *m_blingBlingFactory; }

private:
    Service<BlingBlingFactory> m_blingBlingFactory{this};
};

class ResourceAttractor : public RewardAttractor {
    Q_OBJECT
    QML_NAMED_ELEMENT(ResourceAttractorBase)
    /// The resource as the server calls it, such as "metal".
    Q_PROPERTY(QString type MEMBER m_type WRITE SetType)

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void SetType(const QString& type);
    ResourceType Type() const;

    QString m_type;
};

class TechnologyAttractor : public RewardAttractor {
    Q_OBJECT
    QML_NAMED_ELEMENT(TechnologyAttractorBase)
    /// The technology as the server calls it, such as "ship".
    Q_PROPERTY(QString type MEMBER m_type)

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    BuildTypes Type() const { return ToEnum(m_type.toStdString(), BuildTypes::Unknown); }

    QString m_type;
};

}  // namespace zorna
