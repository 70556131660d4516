#include <gtest/gtest.h>
#include "ui/images/sprites/SpriteTable.h"
TEST(S, T) { EXPECT_FALSE(zorna::SpriteTable::BuiltIn().All().empty()); }
