#pragma once

#include <QString>

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "core/time/Clock.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class AmountInput;
class Pressable;

/// Ships, defences, missiles or a resource of which the player chooses an amount: to send, to scrap, to repair. A tap
/// takes all there is, the next one nothing.
class PlanetTechnologyItemType : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(AmountRowBase)
    /// The id of the technology.
    Q_PROPERTY(double itemId READ ItemId NOTIFY Changed)
    Q_PROPERTY(zorna::UnitFace unit READ GetUnit WRITE SetUnit NOTIFY Changed)
    /// The text below the name: how much there is, or a duration in its place.
    Q_PROPERTY(QString detail READ Detail NOTIFY Changed)
    /// The chosen share of all there is, from 0 to 1.
    Q_PROPERTY(double share READ Share NOTIFY Changed)
    Q_PROPERTY(bool interactable READ IsInteractable WRITE SetInteractable NOTIFY Changed)
    Q_PROPERTY(double amount READ GetAmount WRITE SetAmountOfLook NOTIFY Changed)
    Q_PROPERTY(zorna::Pressable* itemButton MEMBER m_itemButton)
    Q_PROPERTY(zorna::AmountInput* input MEMBER m_input)

public:
    const UnitFace& GetUnit() const { return m_unit; }
    void SetUnit(const UnitFace& unit);
    /// Shows a member of one of the enumerations of ships, defences, missiles and resources. The amount stays.
    template <Enumeration T>
    void SetItem(T item) {
        m_item = static_cast<std::int64_t>(item);
        SetUnit(UnitFace(item, AmountPossessed()));
    }
    template <Enumeration T>
    T Item() const {
        return static_cast<T>(m_item);
    }

    /// The id of the technology. It says nothing for a resource.
    std::int64_t TechnologyId() const { return m_item; }

    std::int64_t AmountPossessed() const { return m_unit.Amount; }
    void SetAmountPossessed(std::int64_t amount);
    void ShowAmountPossessed(bool isShown);
    /// Shows a duration in the place of the amount possessed, which still limits the choice.
    void SetTime(Milliseconds time);

    std::int64_t AmountOnMission() const { return m_amount.Value(); }
    /// Sets the chosen amount, within 0 and the amount possessed.
    void SetAmountOnMission(std::int64_t amount);
    /// Does the same, also in place of what the player is typing.
    void CorrectAmountOnMission(std::int64_t amount);
    const ReactiveProperty<std::int64_t>& Amount() const { return m_amount; }
    /// The amounts that the player chooses, but not those that code sets.
    Observable<std::int64_t> OnAmountOnMissionChanged() const { return m_choices; }

    /// Chooses all there is, as if the player had entered that.
    Q_INVOKABLE void ChooseAll();

    bool IsInteractable() const { return m_isInteractable; }
    void SetInteractable(bool isInteractable);

signals:
    /// The player has chosen another amount. This signal is for looks, whose handlers find none with a capital.
    void chosen(double amount);  // NOLINT(readability-identifier-naming)

protected:
    void OnCreated() override;

private:
    double ItemId() const { return static_cast<double>(m_item); }
    QString Detail() const;
    double Share() const;
    double GetAmount() const { return static_cast<double>(AmountOnMission()); }
    void SetAmountOfLook(double amount) { SetAmountOnMission(static_cast<std::int64_t>(amount)); }
    void OnTechnologyClicked();
    void Choose(std::int64_t amount);
    void Update();

    Pressable* m_itemButton = nullptr;
    AmountInput* m_input = nullptr;
    UnitFace m_unit;
    std::int64_t m_item = 0;
    std::optional<Milliseconds> m_time;
    ReactiveProperty<std::int64_t> m_amount;
    /// How many of the units that the last tap took are still chosen. There may not be room for all of them.
    std::int64_t m_taken = 0;
    Subject<std::int64_t> m_choices;
    Lifetime m_lifetime;
    bool m_isInteractable = true;
    bool m_showsAmountPossessed = true;
    bool m_isUpdating = false;
};

}  // namespace zorna
