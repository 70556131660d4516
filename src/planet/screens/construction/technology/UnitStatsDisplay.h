#pragma once

#include <QVariant>

#include "planet/records/TechnologyBonus.h"
#include "ui/kit/components/Component.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class PlanetController;
struct PlanetTechnology;

/// One value of a unit, or one of its parts.
class UnitStat {
    Q_GADGET
    Q_PROPERTY(QString nameKey MEMBER m_nameKey CONSTANT)
    Q_PROPERTY(QString value MEMBER m_value CONSTANT)

public:
    UnitStat() = default;
    UnitStat(const char* nameKey, const std::string& value)
        : m_nameKey(nameKey)
        , m_value(QString::fromStdString(value)) {}
    bool operator==(const UnitStat&) const = default;

private:
    QString m_nameKey;
    QString m_value;
};

/// What a ship or a defence can do. Each value tells on a tap what it is made of.
class UnitStatsDisplay : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(UnitStatsDisplayBase)
    Q_PROPERTY(QVariantList stats MEMBER m_stats NOTIFY StatsChanged)
    /// The place of the value whose parts are shown; -1 for none.
    Q_PROPERTY(int opened MEMBER m_opened NOTIFY PartsChanged)
    Q_PROPERTY(QString openedKey READ OpenedKey NOTIFY PartsChanged)
    Q_PROPERTY(QVariantList parts MEMBER m_parts NOTIFY PartsChanged)

public:
    void Show(const PlanetTechnology& technology);
    void Hide();
    /// Opens or closes the parts of a value.
    Q_INVOKABLE void ShowUnitDetailsToolTip(int stat);

    bool CanNavigateBack() const override { return m_opened < 0; }
    void OnNavigateBack() override { ShowUnitDetailsToolTip(m_opened); }

signals:
    void StatsChanged();
    void PartsChanged();

private:
    QString OpenedKey() const { return m_opened < 0 ? "" : m_effects[static_cast<std::size_t>(m_opened)].first; }
    void ShowBonuses(const PlanetTechnology& technology, const TechnologyBonus& bonus);

    Service<PlanetController> m_planetController{this};
    /// The identity of the technology whose values are shown.
    std::pair<std::int64_t, std::int64_t> m_shown;
    /// The last record of it was not the short one.
    bool m_hasDetails = false;
    std::vector<std::pair<const char*, TechnologyBonus::BonusEffect>> m_effects;
    QVariantList m_stats;
    QVariantList m_parts;
    int m_opened = -1;
    Subscription m_request;
};

}  // namespace zorna
