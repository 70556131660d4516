#pragma once

#include <functional>

#include "api/requests/JsonBodies.h"

namespace zorna {

class Language;
struct AllianceInformation;

/// One thing that the player changes of the alliance, and how the server shows that it is done.
struct AllianceChange {
    JsonObject Body;
    std::function<bool(const AllianceInformation&)> IsDone;

    static AllianceChange OpenForApplications(bool isOpen);
    static AllianceChange Name(const std::string& name);
    static AllianceChange Tag(const std::string& tag);
    static AllianceChange Language(const zorna::Language& language);
    // Empty for none
    static AllianceChange ExternalUrl(const std::string& address);
    static AllianceChange Logo(const std::string& address);
    static AllianceChange InternalText(const std::string& text);
    static AllianceChange ExternalText(const std::string& text);
    static AllianceChange ApplicationText(const std::string& text);
};

}  // namespace zorna
