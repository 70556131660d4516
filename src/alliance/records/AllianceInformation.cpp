#include "alliance/records/AllianceInformation.h"

#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const RecordTable& Wire<AllianceApplicationInformation>() {
    using T = AllianceApplicationInformation;
    static const RecordTable table = TableFor<T>({
        {"applicationText", &T::ApplicationText, SkipNull()},
        {"openForApplication", &T::OpenForApplication, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<AllianceInformation>() {
    using T = AllianceInformation;
    static const RecordTable table = TableFor<T, Alliance>({
        {"creationTime", &T::CreationTime, UnixTime()},
        {"memberCount", &T::MemberCount},
        {"ownRankId", &T::OwnRankId},
        {"logo", &T::Logo, SkipNull()},
        {"externalUrl", &T::ExternalUrl, SkipNull()},
        {"internalText", &T::InternalText, SkipNull()},
        {"externalText", &T::ExternalText, SkipNull()},
        {"applicationInformation", &T::ApplicationInformation, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<ExternalAllianceInformation>() {
    using T = ExternalAllianceInformation;
    static const RecordTable table = TableFor<T, Alliance>({
        {"memberCount", &T::MemberCount},
        {"externalUrl", &T::ExternalUrl, SkipNull()},
        {"highscore", &T::Highscore},
    });
    return table;
}

}  // namespace zorna
