#pragma once

class QQuickWindow;

namespace zorna {

/// Prints what a window costs and quits: the milliseconds from BENCH_START (of the system's clock) to its first frame;
/// then, when it stands still, the megabytes that the process holds and the frames and the milliseconds of processor
/// time that it takes in a second.
void Watch(QQuickWindow& window);

}  // namespace zorna
