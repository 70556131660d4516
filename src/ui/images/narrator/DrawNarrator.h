#pragma once

#include <QImage>

namespace zorna {

/// How the narrator, the voice of the bridge, is drawn.
struct NarratorPose {
    /// She stands in a circle with her light. Else she comes out of the dark by herself.
    bool isRound = false;
    /// The star at her ear shines.
    bool isSpeaking = false;
};

/// Draws her in profile, looking to the right, at the light ahead. One outline serves every size.
QImage DrawNarrator(QSize size, NarratorPose pose);

}  // namespace zorna
