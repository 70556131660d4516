/*
 * Builds the table that gives each news feed except Unknown its localisation key and sprite.
 */
#include "core/enums/NewsFeedType.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<NewsFeedType>() {
    using enum NewsFeedType;
    // Some sprites also serve message categories, such as message_fleet and star. The
    // Communication feed uses message_communication, though, while the category of that name uses
    // message_comm, so the two pictures are set separately.
    static const EnumTable table(Unknown,
        {
            {Fleet, "Fleet", {.locaKey = "Newsfeed.Fleet", .sprite = "message_fleet"}},
            {Communication, "Communication", {.locaKey = "Newsfeed.Communication", .sprite = "message_communication"}},
            {Economy, "Economy", {.locaKey = "Newsfeed.Economy", .sprite = "message_economy"}},
            {GameWorld, "GameWorld", {.locaKey = "Newsfeed.GameWorld", .sprite = "message_game_world"}},
            {Game, "Game", {.locaKey = "Newsfeed.Game", .sprite = "messages_zorna"}},
            {Favourites, "Favourites", {.locaKey = "Newsfeed.Favourites", .sprite = "star"}},
            {Unknown, "Unknown"},
        },
        SpriteCategory::Ui);
    return table;
}

}  // namespace zorna
