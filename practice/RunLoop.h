#pragma once

#include <QEventLoop>
#include <thread>

namespace zorna::practice {

/// Runs the event loop of this thread while another one waits, so that a client which lives on this thread can go on:
/// `RunLoopDuring([&] { return server.WaitForRequests(2); })`.
template <class F>
auto RunLoopDuring(F wait) {
    QEventLoop loop;
    decltype(wait()) result{};
    std::thread waiting([&] {
        result = wait();
        QMetaObject::invokeMethod(&loop, &QEventLoop::quit, Qt::QueuedConnection);
    });
    loop.exec();
    waiting.join();
    return result;
}

}  // namespace zorna::practice
