#pragma once

#include <QImage>

namespace zorna {

/// How the voice of the bridge is seen.
struct NarratorPose {
    /// In a circle, with the light that she stands in. Else she comes out of the dark by herself.
    bool isRound = false;
    /// The star at her ear shines.
    bool isSpeaking = false;
};

/// Draws her in profile, looking to the right, at the light ahead. One outline serves every size.
QImage DrawNarrator(QSize size, NarratorPose pose);

}  // namespace zorna
