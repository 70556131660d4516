#pragma once

#include "core/container/AppWide.h"
#include "core/container/Container.h"

namespace zorna {

/// The container of the scene that is up. Components that appear in it take their services from there.
class SceneServices : public AppWide<SceneServices> {
public:
    explicit SceneServices(Container& container)
        : m_container(container) {}
    Container& Services() { return m_container; }

private:
    Container& m_container;
};

}  // namespace zorna
