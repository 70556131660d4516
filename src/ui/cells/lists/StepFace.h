#pragma once

#include <QObject>
#include <QString>

#include "core/formatting/Numbers.h"

namespace zorna {

/// What `StepLine` shows of one step.
class StepFace {
    Q_GADGET
    /// By this id the screen knows the step again, wherever it stands.
    Q_PROPERTY(QString id MEMBER m_id CONSTANT)
    Q_PROPERTY(bool done READ IsDone CONSTANT)
    Q_PROPERTY(bool claimable READ IsClaimable CONSTANT)
    Q_PROPERTY(bool locked READ IsLocked CONSTANT)
    /// The text below the step, and the number on its corner.
    Q_PROPERTY(QString text MEMBER m_text CONSTANT)
    Q_PROPERTY(QString badge MEMBER m_badge CONSTANT)

public:
    enum class State { Open, Claimable, Done, Locked };

    StepFace() = default;
    StepFace(const std::string& id, State state, const std::string& text = {}, std::int64_t badge = 0)
        : m_id(QString::fromStdString(id))
        , m_state(state)
        , m_text(QString::fromStdString(text))
        , m_badge(badge > 0 ? QString::fromStdString(GetMessageUnreadCountAbbreviated(badge)) : QString()) {}
    bool operator==(const StepFace&) const = default;

private:
    bool IsDone() const { return m_state == State::Done; }
    bool IsClaimable() const { return m_state == State::Claimable; }
    bool IsLocked() const { return m_state == State::Locked; }

    QString m_id;
    State m_state = State::Open;
    QString m_text;
    QString m_badge;
};

}  // namespace zorna
