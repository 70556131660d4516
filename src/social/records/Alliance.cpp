#include "social/records/Alliance.h"

#include "api/records/PlayerNameForms.h"
#include "core/enums/Classes.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const RecordTable& Wire<Alliance>() {
    static const RecordTable table = TableFor<Alliance>({
        {"id", &Alliance::Id, SkipNull()},
        {"tag", &Alliance::Tag, OneLine()},
        {"classId", &Alliance::ClassId, SkipNull()},
        {"name", &Alliance::Name, NameForm()},
        {"language", &Alliance::Name, NameLanguageForm()},
    });
    return table;
}

template <>
const RecordTable& Wire<MinimalAlliance>() {
    static const RecordTable table = TableFor<MinimalAlliance, AllianceDetailed>({
        {"highscore", &MinimalAlliance::Highscore},
        {"externalUrl", &MinimalAlliance::ExternalUrl},
    });
    return table;
}

template <>
const RecordTable& Wire<Application>() {
    static const RecordTable table = TableFor<Application>({
        {"creationDate", &Application::CreationDate, UnixTime()},
        {"text", &Application::Text},
        {"alliance", &Application::Alliance, SkipNull()},
    });
    return table;
}

}  // namespace zorna
