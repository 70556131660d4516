#pragma once

#include <string>

class QQmlEngine;

namespace zorna {

/// Lets looks and texts show what the client draws by itself: `image://sprites/`, `image://planets/`,
/// `image://narrator/` and `image://space/`. Planets that take long to draw are kept in the folder.
void AddImages(QQmlEngine& engine, std::string planetFolder = {});

}  // namespace zorna
