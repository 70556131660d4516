#pragma once

class QQuickWindow;

namespace zorna {

/// Prints what a window costs and quits: the milliseconds from BENCH_START (of the system's clock) to its first frame,
/// the megabytes that the process then holds, and the frames and the milliseconds of processor time that it takes in a
/// second of standing still.
void Watch(QQuickWindow& window);

}  // namespace zorna
