#pragma once

class QQmlEngine;

namespace zorna {

/// Lets looks and texts show what the client draws by itself: `image://sprites/`, `image://planets/`,
/// `image://narrator/` and `image://space/`.
void AddImages(QQmlEngine& engine);

}  // namespace zorna
