#include <gtest/gtest.h>

#include <fstream>

#include "practice/tests/TestFolder.h"
#include "ui/images/planets/DrawPlanet.h"
#include "ui/images/planets/PlanetFiles.h"

namespace zorna {
namespace {

QImage Draw(std::string_view name) { return DrawPlanet(PlanetLook::FromName(name), 32); }

TEST(PlanetsTest, APlanetAlwaysLooksTheSameAndLikeNoOther) {
    EXPECT_EQ(Draw("terra-1"), Draw("terra-1"));
    EXPECT_NE(Draw("terra-1"), Draw("terra-2"));
    EXPECT_NE(Draw("terra-1"), Draw("ice-1"));
}

TEST(PlanetsTest, TheHeatMakesThePlanet) {
    const std::pair<std::int64_t, const char*> cases[] = {
        {9999, "lava-5"}, {90, "desert-5"}, {89, "savanna-5"}, {20, "terra-5"}, {-11, "ice-5"}, {-9999, "gas-5"}};
    for (const auto& [temperature, name] : cases) {
        EXPECT_EQ(NameOfPlanet(5, temperature), name);
    }
}

TEST(PlanetsTest, AnyNameIsAPlanet) {
    for (const char* name : {"", "-", "SciFiCircle_Large_stars", "terra", "\xFF"}) {
        const PlanetLook look = PlanetLook::FromName(name);
        ASSERT_NE(look.Class, nullptr);
        EXPECT_NE(look.Class->Name, "moon");
    }
    EXPECT_EQ(PlanetLook::FromName(NameOfMoon(3)).Class->Name, "moon");
}

TEST(PlanetsTest, ItIsLitFromTheUpperLeftAndStandsFree) {
    const QImage planet = Draw("desert-3");
    EXPECT_GT(planet.pixelColor(10, 10).lightness(), 2 * planet.pixelColor(23, 23).lightness());
    EXPECT_EQ(planet.pixelColor(0, 0).alpha(), 0);
    EXPECT_EQ(planet.pixelColor(16, 16).alpha(), 255);
}

TEST(PlanetsTest, TheLatestOnesAreKeptAsFiles) {
    const practice::TestFolder folder;
    const PlanetFiles files((folder.Path / "planets").string());
    const auto look = [](int seed) { return PlanetLook::FromName("ice-" + std::to_string(seed)); };
    const QImage planet = Draw("ice-1");
    files.Keep(look(1), planet);
    EXPECT_EQ(files.Find(look(1), 32).pixelColor(16, 16), planet.pixelColor(16, 16));
    EXPECT_TRUE(files.Find(look(1), 64).isNull()) << "another size is another picture";
    for (int seed = 2; seed <= 64; ++seed) {
        files.Keep(look(seed), planet);
    }
    EXPECT_FALSE(files.Find(look(1), 32).isNull());
    files.Keep(look(65), planet);
    EXPECT_FALSE(files.Find(look(1), 32).isNull()) << "it was just seen";
    EXPECT_TRUE(files.Find(look(2), 32).isNull()) << "it has made room";

    for (const auto& file : std::filesystem::directory_iterator(folder.Path / "planets")) {
        std::ofstream(file.path()) << "half a pic";
    }
    EXPECT_TRUE(files.Find(look(1), 32).isNull());
}

}  // namespace
}  // namespace zorna
