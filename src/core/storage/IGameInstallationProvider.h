#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// Names this installation of the app, to the servers and in crash reports.
class IGameInstallationProvider {
public:
    virtual ~IGameInstallationProvider() = default;
    virtual const std::string& InstallationId() = 0;
    /// The name under which the id travels in headers and tags, and is stored.
    virtual std::string_view InstallationIdKey() const = 0;
};

}  // namespace zorna
