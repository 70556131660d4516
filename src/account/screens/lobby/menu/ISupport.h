#pragma once

namespace zorna {

/// Leads the player to the people who help.
class ISupport {
public:
    virtual ~ISupport() = default;
    virtual void OpenSupport() = 0;
};

}  // namespace zorna
