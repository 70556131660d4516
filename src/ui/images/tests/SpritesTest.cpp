#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AllEnumerations.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/logging/Log.h"
#include "core/tasks/TaskExtensions.h"
#include "ui/images/sprites/DrawSprite.h"
#include "ui/images/sprites/SpriteProvider.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Category = ISpriteProvider::Category;

struct RecordingLog final : ILogHandler {
    void Write(LogType /*type*/, std::string_view line) override { lines.emplace_back(line); }
    void LogException(const std::exception_ptr& exception) override { lines.push_back(MessageOf(exception)); }
    std::vector<std::string> lines;
};

/// Atlases that arrive when the test says so.
struct SlowAtlases final : ISpriteAtlases {
    Task<std::vector<SpriteAtlas>> Load(std::vector<std::string> /*paths*/) override {
        return loads.emplace_back().GetTask();
    }
    bool HasResource(std::string_view path) const override { return path == "metal"; }
    std::vector<TaskSource<std::vector<SpriteAtlas>>> loads;
};

struct SpriteProviderTest : testing::Test {
    SpriteProviderTest() { SetLogHandler(log); }
    ~SpriteProviderTest() override { SetLogHandler(before); }

    std::shared_ptr<ILogHandler> before = CurrentLogHandler();
    std::shared_ptr<RecordingLog> log = std::make_shared<RecordingLog>();
    SlowAtlases source;
    SpriteProvider sprites{source};
};

TEST(SpritesTest, EveryEnumerationFindsItsSprites) {
    BuiltInAtlases atlases;
    SpriteProvider sprites(atlases);
    sprites.LoadAtlases().Result();
    for (const EnumTable* table : kAllEnumerations) {
        for (const EnumMember& member : table->Members()) {
            const SpriteAttribute sprite = table->Sprite(member);
            EXPECT_TRUE(sprite.Name.empty() || sprites.GetSprite(sprite)) << member.name << ": " << sprite.Name;
        }
    }
    for (const MissionTypes mission : GetValues<MissionTypes>()) {
        EXPECT_EQ(sprites.GetSprite(mission).has_value(), sprites.GetSprite(mission, "_flat").has_value());
    }
}

TEST(SpritesTest, EverySpriteShowsSomethingInItsColour) {
    for (const SpriteLook& look : SpriteTable::BuiltIn().All()) {
        const QImage image = DrawSprite(look, {24, 24}, QBrush(Qt::red));
        int covered = 0;
        for (int i = 0; i < 24 * 24; ++i) {
            covered += image.pixelColor(i % 24, i / 24).alpha() > 127 ? 1 : 0;
        }
        EXPECT_GT(covered, 40) << look.Name;
        EXPECT_TRUE(look.Tint.isValid()) << look.Name;
    }
    const SpriteLook& metal = *SpriteTable::BuiltIn().Find("Metal");
    EXPECT_EQ(DrawSprite(metal, {24, 24}, QBrush(Qt::red)).pixelColor(6, 19), QColor(Qt::red));
}

TEST_F(SpriteProviderTest, OneLoadServesAllWhoAsk) {
    const Task<> first = sprites.LoadAtlases();
    const Task<> second = sprites.LoadAtlases();
    EXPECT_EQ(sprites.GetSprite("CTA-green", Category::Ui), std::nullopt);
    EXPECT_FALSE(first.IsFinished());
    ASSERT_EQ(source.loads.size(), 1);
    source.loads[0].SetResult(std::vector<SpriteAtlas>{{"UIAtlas", {"CTA-green"}}, {"Unheard", {"x"}}});
    EXPECT_TRUE(first.IsFinished() && second.IsFinished() && sprites.LoadAtlases().IsFinished());
    EXPECT_EQ(sprites.GetSprite("CTA-green", Category::Ui), Sprite{"CTA-green"});
    EXPECT_EQ(source.loads.size(), 1);

    sprites.Dispose();
    EXPECT_FALSE(sprites.LoadAtlases().IsFinished());
    EXPECT_EQ(source.loads.size(), 2);
}

TEST_F(SpriteProviderTest, AFailedLoadIsToldAndCanBeTriedAgain) {
    const Task<> failing = sprites.LoadAtlases();
    source.loads[0].SetException(std::make_exception_ptr(std::runtime_error("no disk")));
    EXPECT_EQ(MessageOf(failing.Exception()), "Failed to load sprite atlas");
    const Task<> again = sprites.LoadAtlases();
    source.loads[1].SetResult(std::vector<SpriteAtlas>());
    again.Result();
    EXPECT_TRUE(sprites.IsLoaded());
}

TEST_F(SpriteProviderTest, ALookupInVainGivesNothingAndALine) {
    sprites.GetSprite("CTA-green", Category::Ui);
    EXPECT_THAT(log->lines, ElementsAre(HasSubstr("Tried loading sprite CTA-green with non ready sprite provider")));
    FireAndForget(sprites.LoadAtlases());
    source.loads[0].SetResult(std::vector<SpriteAtlas>());
    log->lines.clear();

    sprites.GetSprite("a", Category::Game, true);
    EXPECT_THAT(log->lines, IsEmpty());
    sprites.GetSprite("a", Category::Game);
    sprites.GetSprite("metal", Category::Resources);
    EXPECT_THAT(log->lines, ElementsAre("Could not find sprite in Game Sprites for name: a",
                                "Sprite atlas for category Resources is not built yet"));
}

TEST_F(SpriteProviderTest, ResourcesNeedNoLoading) {
    EXPECT_EQ(sprites.GetSprite(ResourceType::Metal), Sprite{"metal"});
    EXPECT_EQ(sprites.GetSprite(ResourceType::Metal, "_off"), std::nullopt);
    EXPECT_EQ(sprites.GetSprite(ResourceType::Unknown), std::nullopt);
}

}  // namespace
}  // namespace zorna
