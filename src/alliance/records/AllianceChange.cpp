#include "alliance/records/AllianceChange.h"

#include "alliance/records/AllianceInformation.h"
#include "core/formatting/AsWritten.h"

namespace zorna {
namespace {

JsonAny OrNull(const std::string& text) { return text.empty() ? JsonAny(nullptr) : JsonAny(text); }

AllianceChange Text(const char* key, const std::string& text, std::string AllianceInformation::* place) {
    return {{{key, text}}, [=](const AllianceInformation& now) { return IsAsWritten(now.*place, text); }};
}

AllianceChange Address(const char* key, const std::string& address, std::string AllianceInformation::* place) {
    return {{{key, OrNull(address)}}, [=](const AllianceInformation& now) { return IsAsWritten(now.*place, address); }};
}

}  // namespace

AllianceChange AllianceChange::OpenForApplications(bool isOpen) {
    return {{{"openForApplications", isOpen}},
        [isOpen](const AllianceInformation& now) { return now.ApplicationInformation.OpenForApplication == isOpen; }};
}

AllianceChange AllianceChange::Name(const std::string& name) {
    return {{{"name", name}}, [name](const AllianceInformation& now) { return now.Name.NameWithoutFlag() == name; }};
}

AllianceChange AllianceChange::Tag(const std::string& tag) {
    return {{{"tag", tag}}, [tag](const AllianceInformation& now) { return now.Tag == tag; }};
}

AllianceChange AllianceChange::Language(const zorna::Language& language) {
    return {{{"language", language.GetWmLanguage()}},
        [language](const AllianceInformation& now) { return now.Name.Language() == language; }};
}

AllianceChange AllianceChange::ExternalUrl(const std::string& address) {
    return Address("externalUrl", address, &AllianceInformation::ExternalUrl);
}
AllianceChange AllianceChange::Logo(const std::string& address) {
    return Address("logo", address, &AllianceInformation::Logo);
}
AllianceChange AllianceChange::InternalText(const std::string& text) {
    return Text("internalText", text, &AllianceInformation::InternalText);
}
AllianceChange AllianceChange::ExternalText(const std::string& text) {
    return Text("externalText", text, &AllianceInformation::ExternalText);
}

AllianceChange AllianceChange::ApplicationText(const std::string& text) {
    return {{{"applicationText", text}}, [text](const AllianceInformation& now) {
                return IsAsWritten(now.ApplicationInformation.ApplicationText, text);
            }};
}

}  // namespace zorna
