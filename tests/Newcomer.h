#pragma once

#include <algorithm>

#include "introduction/controllers/TutorialController.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/actions/BuildButton.h"
#include "tests/LobbyVisitor.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/effects/CallToActionOverlay.h"

namespace zorna {

/// Somebody who meets the game for the first time, on a server that guides newcomers.
struct Newcomer : LobbyVisitor {
    Newcomer() {
        Server.Visit([](practice::World& world) {
            world.StaticData.Settings["features"]["immersivePlayerIntroduction"] = true;
        });
    }
    /// Lets a player who has played for long be led by the introduction, as far as `prepare` says.
    void BeginGuided(const std::function<void(practice::World&)>& prepare = [](practice::World&) {}) {
        Server.Visit([&](practice::World& world) {
            practice::BeginIntroduction(world);
            prepare(world);
            world.Settings.Record["immersivePlayerIntroduction"]["experienceLevel"] = "beginner";
        });
    }
    void UpdateChapters() { Result(Get<TutorialController>().UpdateChapters()); }
    void PressOnceThere(const Localizable& text) {
        AwaitText(text);
        Press(text);
    }
    /// What the newcomer has on the server.
    template <class F>
    auto OnServer(F look) {
        decltype(look(std::declval<practice::World&>())) seen{};
        Server.Visit([&](practice::World& world) {
            const practice::Turn turn(world, world.Others.rbegin()->first);
            seen = look(world);
        });
        return seen;
    }

    /// The lit places from back to front.
    std::vector<CallToActionOverlay*> Lit() {
        std::vector<CallToActionOverlay*> lit = ShownBelow<CallToActionOverlay>(*Client->Window().contentItem());
        std::erase_if(lit, [this](const CallToActionOverlay* light) { return !IsInSight(*light); });
        return lit;
    }
    /// Whether an item stands in the window, and is not scrolled out of its list.
    bool IsInSight(const QQuickItem& item) {
        const QPointF middle = item.mapToScene(item.boundingRect().center());
        const QQuickItem* above = &item;
        while (above != nullptr && (!above->clip() || above->contains(above->mapFromScene(middle)))) {
            above = above->parentItem();
        }
        return above == nullptr && QRectF({}, Client->Window().size()).contains(middle);
    }
    static bool CanBePressed(const QQuickItem& place) {
        const QQuickItem* above = &place;
        while (above != nullptr && dynamic_cast<const Pressable*>(above) == nullptr) {
            above = above->parentItem();
        }
        const auto* button = dynamic_cast<const Pressable*>(above);
        // Some build buttons only say why they can do nothing, such as that something is being built.
        const auto* order = dynamic_cast<const BuildButton*>(button);
        return place.isEnabled() && (button == nullptr || button->IsInteractable()) &&
               (order == nullptr || order->CanBePressed());
    }
    /// Presses the next lit place that can be tapped, in front of all else.
    void PressWhatIsLit(const std::string& picture) {
        const QQuickItem* last = m_pressed;
        const auto isLit = [&] {
            const auto lit = Lit();
            const QQuickItem* place = lit.empty() ? nullptr : lit.back()->parentItem();
            // A button may be busy for a moment, as an order looks at its planet first.
            return place != nullptr && place != last && CanBePressed(*place);
        };
        Await("a light", isLit);
        Screen::Draw(Client->Window(), picture);
        Await("a light that stays", isLit);
        m_pressed = Lit().back()->parentItem();
        TapAt([this] { return m_pressed->mapToScene(m_pressed->boundingRect().center()).toPoint(); });
    }
    /// Waits until what a press has begun is over, with all that the client reads again for it.
    void AwaitItsEnd() {
        for (int rounds = 0; rounds < 2; ++rounds) {
            Screen::AwaitFrame(Client->Window());
            AwaitAnswers();
        }
    }
    /// Chooses the class in sight, as all of them are lit.
    void ChooseClassInSight() {
        const auto first = [this] { return FindLabel("Shop.ButtonText.Activate"); };
        Await("a class", [&] { return first() != nullptr; });
        TapAt([&] { return first()->mapToScene(first()->boundingRect().center()).toPoint(); });
    }
    /// Chooses a lit technology. If its tile is out of sight, an arrow leads to it first.
    void ChooseWhatIsLit(std::int64_t technology, const std::string& picture) {
        const auto& shown = Get<TechnologyModel>().SelectedPlanetaryTechnology;
        while (!HasFailure() && !(shown.Value() && shown.Value()->TechnologyId() == technology)) {
            PressWhatIsLit(picture);
            AwaitItsEnd();
        }
    }
    const QQuickItem* m_pressed = nullptr;
};

}  // namespace zorna
