#pragma once

#include "ui/widgets/WidgetBase.h"

namespace zorna {

class ILocalizationProvider;
class IPanelControl;
class ModalFactory;
class PlanetModel;
class PlayerModel;
class TechnologyModel;
class ToolTipController;
class WidgetController;
struct SpaceObject;

/// The widgets that tell of a planet.
namespace Widgets {

/// A line about the planet itself.
class PlanetLine : public WidgetBase {
public:
    PlanetLine(const ILocalizationProvider& texts, const PlanetModel& planet)
        : m_texts(texts)
        , m_planet(planet) {}
    void RefreshWidget() final;

protected:
    const ILocalizationProvider& m_texts;

private:
    virtual std::string Describe(const SpaceObject& planet) const = 0;

    const PlanetModel& m_planet;
};

/// How large the planet is, and how much of it is built on.
class Diameter final : public PlanetLine {
public:
    using PlanetLine::PlanetLine;

private:
    std::string Describe(const SpaceObject& planet) const override;
};

class Position final : public PlanetLine {
public:
    Position(const ILocalizationProvider& texts, const PlanetModel& planet, ToolTipController& toasts)
        : PlanetLine(texts, planet)
        , m_toasts(toasts) {}
    bool HasAction() const override { return true; }
    void ActivateWidget() override;

private:
    std::string Describe(const SpaceObject& planet) const override;

    ToolTipController& m_toasts;
};

class Temperature final : public PlanetLine {
public:
    using PlanetLine::PlanetLine;

private:
    std::string Describe(const SpaceObject& planet) const override;
};

/// How many ships stand on the planet. A press lists them.
class Ships final : public WidgetBase {
public:
    Ships(const ILocalizationProvider& texts, const TechnologyModel& technologies, ModalFactory& modals)
        : m_texts(texts)
        , m_technologies(technologies)
        , m_modals(modals) {}
    void RefreshWidget() override;
    bool HasAction() const override { return true; }
    void ActivateWidget() override;

private:
    const ILocalizationProvider& m_texts;
    const TechnologyModel& m_technologies;
    ModalFactory& m_modals;
};

/// Which of the player's planets this one is or, as he likes, how many he has of those that he can have.
class TotalPlanets final : public WidgetBase {
public:
    TotalPlanets(const ILocalizationProvider& texts, const PlayerModel& player, const WidgetController& controller)
        : m_texts(texts)
        , m_player(player)
        , m_controller(controller) {}
    void RefreshWidget() override;

private:
    const ILocalizationProvider& m_texts;
    const PlayerModel& m_player;
    const WidgetController& m_controller;
};

/// The items that work on the planet.
class ActiveItems final : public WidgetBase {
public:
    ActiveItems(const ILocalizationProvider& texts, const PlanetModel& planet, IPanelControl& panelControl)
        : m_texts(texts)
        , m_planet(planet)
        , m_panelControl(panelControl) {}
    void RefreshWidget() override;
    bool HasAction() const override { return true; }
    void ActivateWidget() override;

private:
    const ILocalizationProvider& m_texts;
    const PlanetModel& m_planet;
    IPanelControl& m_panelControl;
};

}  // namespace Widgets
}  // namespace zorna
