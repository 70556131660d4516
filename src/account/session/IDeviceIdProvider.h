#pragma once

#include <string>

namespace zorna {

/// The identity by which a guest's device signs in.
class IDeviceIdProvider {
public:
    virtual ~IDeviceIdProvider() = default;
    virtual const std::string& GetDeviceId() const = 0;
    /// Takes the platform's identity again, or makes a new one where the platform has none.
    virtual void Reset() = 0;
    virtual void Set(const std::string& deviceId) = 0;
    /// Whether the platform itself knows the device.
    virtual bool IsFromPlatform() const = 0;
};

}  // namespace zorna
