#pragma once

#include <string_view>
#include <vector>

namespace zorna {

struct DeepLink;

/// A command that links may run.
class IAction {
public:
    virtual ~IAction() = default;
    virtual std::string_view CommandName() const = 0;
    virtual void Execute(const DeepLink& link) = 0;
};

/// The commands that links may run in one scene. Its installer lists them.
struct LinkActions {
    std::vector<IAction*> All;
};

}  // namespace zorna
