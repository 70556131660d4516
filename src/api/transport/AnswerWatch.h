#pragma once

#include <string>

#include "core/streams/Observable.h"
#include "core/streams/Subscription.h"
#include "core/tasks/Task.h"
#include "core/time/Clock.h"

class QNetworkReply;

namespace zorna {

struct RequestMessage;

/// Takes in an answer's body, and gives up one that does not come, does not end or would fill the memory: `finished`
/// then fails with the reason. Each answer has its own watch, so that a slow one harms no other and a lost one is not
/// kept alive by the others.
class AnswerWatch {
public:
    /// `heard` tells whenever the host sends something, also to other requests.
    AnswerWatch(
        QNetworkReply& reply, const RequestMessage& request, const Observable<Unit>& heard, TaskSource<> finished);

    /// The connection may have ended: unless something comes over it within that time, the answer is lost.
    void Doubt(Milliseconds patience);
    /// Takes the body once the answer has finished.
    std::string TakeBody();

private:
    void Await();
    void Read();

    QNetworkReply& m_reply;
    TaskSource<> m_finished;
    std::size_t m_largestSize;
    Milliseconds m_patience;
    std::string m_body;
    /// The body's size at the last sign of life.
    std::size_t m_seen = 0;
    Subscription m_silence;
    /// Only while the request waits for a free connection to its host.
    Subscription m_queue;
    Subscription m_deadline;
    /// Expires with the watch, so that later signals of the reply are ignored.
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

}  // namespace zorna
