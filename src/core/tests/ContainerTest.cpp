#include "core/container/Container.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/container/AppWide.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

std::vector<std::string> s_seen;

/// A service that reports when it is made and when it is destroyed.
struct Part {
    explicit Part(std::string partName)
        : name(std::move(partName)) {
        s_seen.push_back(name);
    }
    Part(const Part&) = delete;
    Part& operator=(const Part&) = delete;
    virtual ~Part() { s_seen.push_back("~" + name); }
    std::string name;
};

struct ITank {
    virtual ~ITank() = default;
    virtual int Fuel() const = 0;
};
struct Tank final : Part, ITank {
    Tank()
        : Part("tank") {}
    int Fuel() const override { return 7; }
};
struct Probe final : Part {
    explicit Probe(const ITank& tank)
        : Part("probe " + std::to_string(tank.Fuel())) {}
};
struct Engine final : Part {
    Engine(const ITank& tank, std::shared_ptr<Probe> ownProbe, int thrust = 3)
        : Part("engine " + std::to_string(tank.Fuel() * thrust))
        , probe(std::move(ownProbe)) {}
    std::shared_ptr<Probe> probe;
};
struct Ship final : Part {
    explicit Ship(Engine& shipEngine)
        : Part("ship")
        , engine(shipEngine) {}
    Engine& engine;
};

struct Lamp : AppWide<Lamp> {};

struct ContainerTest : testing::Test {
    ContainerTest() { s_seen.clear(); }
};

TEST_F(ContainerTest, MakesWhatIsNeededAndTakesItDownInReverse) {
    {
        Container container;
        container.Bind<Ship>();
        container.Bind<Engine>();
        container.Bind<Tank>().As<ITank>();
        container.Bind<Probe>().Transient(
            [](Probe& probe, Tank& tank) { s_seen.push_back(probe.name + " of " + tank.name); });
        container.Start();
        EXPECT_THAT(s_seen, IsEmpty());
        EXPECT_EQ(&container.Get<Ship>().engine, &container.Get<Engine>());
    }
    EXPECT_THAT(s_seen, ElementsAre("tank", "probe 7", "probe 7 of tank", "engine 21", "ship", "~ship", "~probe 7",
                            "~engine 21", "~tank"));
}

TEST_F(ContainerTest, StartsInTheGivenOrder) {
    Container container;
    const auto bind = [&]<int Number>(int order) {
        struct Numbered : Part {
            Numbered()
                : Part(std::to_string(Number)) {}
        };
        container.Bind<Numbered>().NonLazy(order);
    };
    bind.operator()<1>(0);
    bind.operator()<2>(0);
    bind.operator()<3>(-100);
    container.Start();
    EXPECT_THAT(s_seen, ElementsAre("3", "1", "2"));
}

TEST_F(ContainerTest, AScenesServicesComeFirstAndGoWithTheScene) {
    struct SpareTank final : ITank {
        int Fuel() const override { return 1; }
    };
    Container app;
    app.Bind<Tank>().As<ITank>();
    app.Bind<Engine>([](const ITank& tank) { return std::make_unique<Engine>(tank, nullptr, 1); });
    app.Start();
    {
        Container scene(&app);
        SpareTank spare;
        scene.BindInstance(spare).As<ITank>();
        scene.Bind<Ship>();
        scene.Start();
        EXPECT_EQ(scene.Get<Ship>().name, "ship");
        EXPECT_EQ(scene.Get<ITank>().Fuel(), 1);
        EXPECT_EQ(scene.Instantiate<Probe>()->name, "probe 1");
        s_seen.clear();
    }
    EXPECT_THAT(s_seen, ElementsAre("~ship"));
    EXPECT_EQ(app.Get<Engine>().name, "engine 7");
}

TEST_F(ContainerTest, TheLatestLivingServiceIsTheOneForAll) {
    auto lobby = std::make_unique<Lamp>();
    auto game = std::make_unique<Lamp>();
    game.reset();
    EXPECT_EQ(Lamp::FindCurrent(), lobby.get()) << "the game could not be loaded";
    game = std::make_unique<Lamp>();
    lobby.reset();
    EXPECT_EQ(Lamp::FindCurrent(), game.get());
}

}  // namespace

struct Egg;
struct Hen {
    explicit Hen(Egg&) {}
};
struct Egg {
    explicit Egg(Hen&) {}
};
struct Farmer {
    explicit Farmer(Hen&) {}
};
struct Field {
    explicit Field(const Egg&) {}
};

TEST_F(ContainerTest, SaysWhatIsWrongBeforeAnythingIsMade) {
    struct Case {
        std::string message;
        std::function<void(Container&)> bind;
    };
    const std::vector<Case> cases{
        {"Farmer needs Hen, but nothing is bound to it", [](Container& c) { c.Bind<Farmer>(); }},
        {"none of these can be made first: Hen needs Egg needs Hen",
            [](Container& c) {
                c.Bind<Farmer>();
                c.Bind<Hen>();
                c.Bind<Egg>();
            }},
        {"Field needs the one Egg, but everybody gets a new one: take std::shared_ptr<Egg>",
            [](Container& c) {
                c.Bind<Field>();
                c.Bind<Egg>().Transient();
                c.Bind<Hen>();
            }},
        {"Egg is bound twice",
            [](Container& c) {
                c.Bind<Egg>();
                c.Bind<Egg>();
            }},
    };
    for (const auto& [message, bind] : cases) {
        Container container;
        container.Bind<Tank>().NonLazy();
        try {
            bind(container);
            container.Start();
            ADD_FAILURE() << "no failure: " << message;
        } catch (const std::logic_error& error) {
            EXPECT_EQ(error.what(), message);
        }
    }
    EXPECT_THAT(s_seen, IsEmpty());
}

}  // namespace zorna
