#include "planet/screens/home/resources/ResourceTexts.h"

#include <gtest/gtest.h>

#include "api/records/spaceobjects/Resource.h"
#include "core/enums/Resources.h"

namespace zorna {
namespace {

TEST(ResourceTextsTest, ColoursTellHowFullAStorageIs) {
    EXPECT_EQ(ResourceTexts::Detail(8000, 10000), (ToneText{"8,000", Tone::Plain}));
    EXPECT_EQ(ResourceTexts::Detail(9000, 10000), (ToneText{"9,000", Tone::Warning}));
    EXPECT_EQ(ResourceTexts::Detail(10000, 10000), (ToneText{"10,000", Tone::Bad}));
    EXPECT_EQ(ResourceTexts::Detail(-20, ResourceTexts::kNoCapacity).Tone, Tone::Bad);
    EXPECT_EQ(ResourceTexts::Detail(1204, ResourceTexts::kNoCapacity), (ToneText{"1,204", Tone::Quiet}));
}

TEST(ResourceTextsTest, ProductionIsWhatIsLeftOfItInAnHour) {
    const auto production = [](Resource resource) { return ResourceTexts::Production(resource); };
    const Resource mine{.Type = ResourceType::Metal, .Amount = 5, .StorageCapacity = 10};
    Resource resource = mine;
    resource.Production = 100;
    resource.Consumption = 250;
    EXPECT_EQ(production(resource), (ToneText{"-150", Tone::Bad}));
    resource.Consumption = 100;
    EXPECT_EQ(production(resource), (ToneText{"0", Tone::Quiet}));
    resource.Production = 9e12;
    EXPECT_EQ(production(resource), (ToneText{"+8,999,999,999,900", Tone::Good}));
    resource.Amount = 10;
    EXPECT_EQ(production(resource), (ToneText{"0", Tone::Bad}));
    // The energy that is used stands in a line of its own.
    EXPECT_EQ(production({.Type = ResourceType::Energy, .Production = 50.9, .Consumption = 70}),
        (ToneText{"+50", Tone::Good}));
}

}  // namespace
}  // namespace zorna
