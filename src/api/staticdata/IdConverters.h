#pragma once

#include <stdexcept>

#include "api/staticdata/StaticData.h"
#include "core/json/JsonForm.h"
#include "core/logging/CrashHandler.h"

namespace zorna {

/// Members that travel as an id and hold the record that everybody holds:
///
///     {"technologyId", &BuildListEntry::Technology, TechnologyConverter()}
///
/// An id that names no record is reported and gives none; it never spoils the answer. While there are no records at
/// all, as before the game has begun, nothing is reported.
///
/// A source says where the records are (`Records`, shared ones or values), what their ids are (`IdOf`) and how a record
/// is written.
template <class Source>
struct IdConverter {
    using Record = typename Source::Record;
    using Id = std::remove_cvref_t<decltype(Source::IdOf(std::declval<const Record&>()))>;

    static bool Read(JsonNode node, std::shared_ptr<const Record>& record) { return Find(node, record, false); }
    static void Write(JsonWriter& writer, const std::shared_ptr<const Record>& record) {
        if (record) {
            Source::Write(writer, *record);
        } else {
            writer.Null();
        }
    }

    /// The form of members that say 0 when they mean none.
    struct IgnoreDefaultId {
        static bool Read(JsonNode node, std::shared_ptr<const Record>& record) { return Find(node, record, true); }
        static void Write(JsonWriter& writer, const std::shared_ptr<const Record>& record) {
            IdConverter::Write(writer, record);
        }
    };

private:
    static bool Find(JsonNode node, std::shared_ptr<const Record>& record, bool ignoresDefaultId) {
        record.reset();
        const auto* records = Source::Records();
        if (node.IsNull() || records == nullptr) {
            return true;
        }
        Id id{};
        if (!JsonForm<Id>::Read(node, id)) {
            Report(TakeJsonProblem(), std::integral<Id> ? TextParameter(std::int64_t{-1}) : TextParameter(""));
            return true;
        }
        if constexpr (std::integral<Id>) {
            if (ignoresDefaultId && id == 0) {
                return true;
            }
        }
        for (const auto& each : *records) {
            if constexpr (std::same_as<std::remove_cvref_t<decltype(each)>, Record>) {
                if (Source::IdOf(each) == id) {
                    record = std::make_shared<const Record>(each);
                    return true;
                }
            } else if (Source::IdOf(*each) == id) {
                record = each;
                return true;
            }
        }
        if constexpr (std::is_enum_v<Id>) {
            Report("names no record", static_cast<std::int64_t>(id));
        } else {
            Report("names no record", id);
        }
        return true;
    }
    static void Report(const std::string& problem, TextParameter value) {
        CrashHandler::CaptureException(
            std::make_exception_ptr(std::runtime_error("an id " + problem)), {{"value", std::move(value)}});
    }
};

namespace detail {

/// Records that are part of the static data. Some are only read: where a request names them, it has a member for the
/// id.
template <class T, ReactiveProperty<SharedRecords<T>> StaticData::* Property, auto Key, bool IsOnlyRead = false>
struct StaticSource {
    using Record = T;
    static const SharedRecords<T>* Records() {
        const StaticData* data = StaticData::FindCurrent();
        return data != nullptr ? &(data->*Property).Value() : nullptr;
    }
    static const auto& IdOf(const T& record) { return record.*Key; }
    static void Write(JsonWriter& writer, const T& record) {
        if constexpr (IsOnlyRead) {
            writer.Null();
        } else {
            JsonForm<std::remove_cvref_t<decltype(IdOf(record))>>::Write(writer, IdOf(record));
        }
    }
};

}  // namespace detail

using TechnologyConverter =
    IdConverter<detail::StaticSource<Static::Technology, &StaticData::StaticTechnologies, &Static::Technology::Id>>;
using ItemConverter = IdConverter<detail::StaticSource<Static::Item, &StaticData::Items, &Static::Item::Id>>;
using OfficerConverter =
    IdConverter<detail::StaticSource<StaticOfficer, &StaticData::StaticOfficers, &StaticOfficer::Id>>;
using MissionConverter =
    IdConverter<detail::StaticSource<Static::Mission, &StaticData::StaticMissions, &Static::Mission::Id, true>>;
using MessageCategoryConverter = IdConverter<detail::StaticSource<Static::MessageCategory,
    &StaticData::StaticMessageCategories, &Static::MessageCategory::Type>>;
/// The id is the resource's text on the wire.
using ResourceTypeToResourceConverter = IdConverter<
    detail::StaticSource<Static::ResourceDetail, &StaticData::StaticResources, &Static::ResourceDetail::Type, true>>;

}  // namespace zorna
