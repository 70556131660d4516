#include "shell/configuration/Settings.h"

#include <QCoreApplication>
#include <QResource>
#include <QUrl>

#include "api/transport/ThisMachine.h"
#include "core/json/Json.h"
#include "core/logging/Log.h"

namespace zorna {
namespace {

/// What all environments share comes first; the environment's own values are laid over it.
bool Read(JsonNode settings, std::string_view environment, Configuration& configuration) {
    for (const std::string_view wanted : {std::string_view("common"), environment}) {
        JsonNode::Members members(settings);
        std::string_view name;
        for (JsonNode values; members.Next(name, values);) {
            if (name == wanted && !JsonForm<Configuration>::Read(values, configuration)) {
                return false;
            }
        }
    }
    return true;
}

void UsePracticeServer(const char* variable, std::string& address) {
    if (const QString practice = qEnvironmentVariable(variable); IsOnThisMachine(practice)) {
        address = practice.toStdString();
    } else if (!practice.isEmpty()) {
        LogWarning(std::string("[Configuration] ") + variable + " is ignored: it leads away from this machine");
    }
}

}  // namespace

Configuration ReadSettings(ConfigurationType type) {
    Configuration configuration;
    std::string problem;
    const auto read = [&](JsonNode root) { return Read(root, ToEnumMemberString(type), configuration); };
    if (!ParseJson(QResource(":/settings.json").uncompressedData().toStdString(), read, &problem)) {
        throw std::logic_error("settings.json: " + problem);
    }
    configuration.Type = type;
    configuration.AppVersion = QCoreApplication::applicationVersion().toStdString();
    UsePracticeServer("ZORNA_LOBBY", configuration.VadMobileApiUrl);
    UsePracticeServer("ZORNA_GAME", configuration.ZornaBaseUrl);
    UsePracticeServer("ZORNA_CONTENT", configuration.ContentUrl);
    return configuration;
}

}  // namespace zorna
