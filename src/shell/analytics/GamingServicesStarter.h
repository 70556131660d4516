#pragma once

#include <string>

#include "core/tasks/Task.h"

namespace zorna {

/// The platform's services for games, which the store builds on.
class IGamingServices {
public:
    enum class Status { Uninitialized, Initializing, Initialized };

    virtual ~IGamingServices() = default;
    virtual Status State() const = 0;
    virtual Task<> Initialize(std::string environment) = 0;
};

/// Starts the gaming services once, before the store.
class GamingServicesStarter {
public:
    explicit GamingServicesStarter(IGamingServices& services)
        : m_services(services) {}

    bool IsInitialized() const { return m_services.State() == IGamingServices::Status::Initialized; }
    /// Starts the services. It never fails, as the store starts all the same.
    Task<> InitializeAsync();

private:
    IGamingServices& m_services;
};

}  // namespace zorna
