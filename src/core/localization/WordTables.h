#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/results/Localizable.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Fills placeholders that have a name: "{planet}".
using NamedParameters = std::vector<std::pair<std::string, TextParameter>>;

/// The words of the client, a table for each language. The language that is selected here is that of every label, and
/// its culture that of every number.
namespace WordTables {

/// The languages that have a table, by the names of their cultures: "en-GB".
const std::vector<std::string>& Languages();
/// The first of the wished languages that has a table, whatever the region; English when none has.
std::string ClosestLanguage(const std::vector<std::string>& wishes);

/// The selected language. Whoever shows texts follows it and writes them anew.
const ReactiveProperty<std::string>& SelectedLanguage();
/// Selects a language, if it has a table.
void SelectLanguage(const std::string& language);
/// Lays newer texts over those that the client brought along, in place of earlier ones. The lines have the tables'
/// form.
void Renew(const std::string& language, std::string_view lines);

/// Whether there is a text for this key.
bool Has(std::string_view key);
/// The text of a key in the selected language, else in English. Of the keys that have no text, the names of failures
/// give a general text with the name in it, and the others stand for themselves.
std::string Text(
    std::string_view key, const TextParameters& parameters = {}, const NamedParameters& namedParameters = {});
/// Fills the placeholders "{0}" of a text; one without a parameter leaves nothing. "{0|ship|ships}" is the form that
/// the word takes beside the number.
std::string FillIn(
    std::string_view pattern, const TextParameters& parameters, const NamedParameters& namedParameters = {});

}  // namespace WordTables
}  // namespace zorna
