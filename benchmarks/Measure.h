#pragma once

#include <QEventLoop>
#include <QTimer>
#include <algorithm>
#include <chrono>
#include <cstddef>
#include <ctime>
#include <vector>

/// Of this thread: waiting for answers and drawing by others don't count.
inline double ProcessorMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}

/// Lets the client run.
inline void Wait(std::chrono::milliseconds time) {
    QEventLoop waiting;
    QTimer::singleShot(time, &waiting, &QEventLoop::quit);
    waiting.exec();
}

inline double Median(std::vector<double> values) {
    std::ranges::nth_element(values, values.begin() + static_cast<std::ptrdiff_t>(values.size() / 2));
    return values[values.size() / 2];
}
