#pragma once

namespace zorna {

/// Makes the client's own letters known: "Inter", "Inter Figures" for numbers that stand under each other, and the icon
/// font. Scripts that these lack come from the system's fonts, Noto first.
void LoadFonts();

}  // namespace zorna
