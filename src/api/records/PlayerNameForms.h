#pragma once

#include "api/records/PlayerName.h"
#include "core/json/JsonForm.h"
#include "core/json/OneLine.h"

namespace zorna {

/// A name and its language travel as two members of the record that holds them:
///
///     {"name", &Player::Name, NameForm()},
///     {"language", &Player::Name, NameLanguageForm()},
struct NameForm {
    static bool Read(JsonNode node, PlayerName& name) {
        std::string text;
        const bool isRead = OneLine::Read(node, text);
        name = PlayerName(std::move(text), name.Language().GetWmLanguage());
        return isRead;
    }
    static void Write(JsonWriter& writer, const PlayerName& name) { writer.Text(name.NameWithoutFlag()); }
};

struct NameLanguageForm {
    static bool Read(JsonNode node, PlayerName& name) {
        name = PlayerName(name.NameWithoutFlag(), TextOf(node));
        return true;
    }
    static void Write(JsonWriter& writer, const PlayerName& name) { writer.Text(name.Language().GetWmLanguage()); }
};

}  // namespace zorna
