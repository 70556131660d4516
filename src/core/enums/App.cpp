#include "core/enums/App.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<Scene>() {
    using enum Scene;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Loader, "Loader"},
            {MainScene, "MainScene"},
            {GameScene, "GameScene"},
        });
    return table;
}

}  // namespace zorna
