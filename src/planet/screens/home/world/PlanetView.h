#pragma once

#include "ui/cells/places/WorldFace.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class ILogger;
class ModalFactory;
class PlanetController;
class PlanetModel;
class PlayerModel;
class TechnologyModel;
class ToldOperations;

/// One of the player's planets and its moon. A press on either leads there; the wreck field that opens is that of the
/// place where the player is.
class PlanetView : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(PlanetViewBase)
    Q_PROPERTY(zorna::Pressable* planetButton MEMBER m_planetButton)
    Q_PROPERTY(zorna::Pressable* moonButton MEMBER m_moonButton)
    Q_PROPERTY(zorna::Pressable* wreckFieldButton MEMBER m_wreckFieldButton)
    Q_PROPERTY(zorna::WorldFace planet READ PlanetFace NOTIFY FacesChanged)
    Q_PROPERTY(zorna::WorldFace moon READ MoonFace NOTIFY FacesChanged)
    Q_PROPERTY(bool hasMoon READ HasMoon NOTIFY FacesChanged)
    Q_PROPERTY(bool hasWreckField READ HasWreckField NOTIFY StateChanged)
    /// The place that the player looks at has a wreck field, which burns up by itself.
    Q_PROPERTY(bool isBurningUp READ IsBurningUp NOTIFY StateChanged)
    Q_PROPERTY(zorna::TimePoint burnUp READ BurnUp NOTIFY StateChanged)
    Q_PROPERTY(bool isPlanetSelected READ IsPlanetSelected NOTIFY StateChanged)
    Q_PROPERTY(bool isMoonSelected READ IsMoonSelected NOTIFY StateChanged)
    /// The player is on the way to the planet, or to its moon.
    Q_PROPERTY(bool isPlanetLoading READ IsPlanetLoading NOTIFY StateChanged)
    Q_PROPERTY(bool isMoonLoading READ IsMoonLoading NOTIFY StateChanged)

public:
    void SetPlanetAndMoon(const Player::SpaceObject& planet);
    /// The id of the planet; 0 without one.
    std::int64_t PlanetId() const { return m_planet ? m_planet->Id : 0; }
    bool IsIdInGroup(std::int64_t id) const;
    /// The button of the place where the player is; none when he is elsewhere.
    Pressable* CurrentButton() const;
    /// Lets screen readers come first to the place where the player is.
    Q_INVOKABLE void PutCurrentFirst() const;

signals:
    void FacesChanged();
    void StateChanged();

protected:
    void OnEnabled() override;
    const PlayerModel& Player() const { return *m_player; }

private:
    WorldFace PlanetFace() const { return m_planetFace; }
    WorldFace MoonFace() const { return m_moonFace; }
    bool HasMoon() const { return m_moon.has_value(); }
    /// Planet and moon have a wreck field each, and one sign speaks for both.
    bool HasWreckField() const { return m_planetFace.HasWreckField || m_moonFace.HasWreckField; }
    bool IsBurningUp() const { return BurnUp() != TimePoint(); }
    TimePoint BurnUp() const;
    bool IsPlanetSelected() const { return m_planet && IsCurrent(m_planet->Id); }
    bool IsMoonSelected() const { return m_moon && IsCurrent(m_moon->Id); }
    bool IsPlanetLoading() const { return m_planet && IsNext(m_planet->Id); }
    bool IsMoonLoading() const { return m_moon && IsNext(m_moon->Id); }
    bool IsCurrent(std::int64_t id) const;
    bool IsNext(std::int64_t id) const;
    void UpdateState();
    void ChangeTo(const std::optional<Player::SpaceObject>& spaceObject);
    void OpenWreckField();

    Service<ILogger> m_logger{this};
    Service<ModalFactory> m_modals{this};
    Service<ToldOperations> m_told{this};
    Service<const PlayerModel> m_player{this};
    Service<const PlanetModel> m_current{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<PlanetController> m_controller{this};
    Pressable* m_planetButton = nullptr;
    Pressable* m_moonButton = nullptr;
    Pressable* m_wreckFieldButton = nullptr;
    std::optional<Player::SpaceObject> m_planet;
    std::optional<Player::SpaceObject> m_moon;
    WorldFace m_planetFace;
    WorldFace m_moonFace;
};

}  // namespace zorna
