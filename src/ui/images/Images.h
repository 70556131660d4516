#pragma once

class QQmlEngine;

namespace zorna {

/// Lets looks and texts show what the client draws by itself: `image://sprites/` and `image://planets/`.
void AddImages(QQmlEngine& engine);

}  // namespace zorna
