#pragma once

class QQuickText;

namespace zorna {

/// The largest size, in pixels and up to the font's own, at which the label's text fits into the label. The label keeps
/// its font and takes no part in the fitting afterwards.
int FittingSize(QQuickText& label);
/// Gives the label's font another size.
void SetPixelSize(QQuickText& label, int size);

}  // namespace zorna
