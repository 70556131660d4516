#pragma once

#include <QObject>
#include <QString>

namespace zorna {

/// What `StepLine` shows of one step.
class StepFace {
    Q_GADGET
    Q_PROPERTY(bool done READ IsDone CONSTANT)
    Q_PROPERTY(bool claimable READ IsClaimable CONSTANT)
    /// What stands below it, and on its corner.
    Q_PROPERTY(QString text MEMBER m_text CONSTANT)
    Q_PROPERTY(QString badge MEMBER m_badge CONSTANT)

public:
    enum class State { Open, Claimable, Done };

    StepFace() = default;
    explicit StepFace(State state, const std::string& text = {}, const std::string& badge = {})
        : m_state(state)
        , m_text(QString::fromStdString(text))
        , m_badge(QString::fromStdString(badge)) {}

private:
    bool IsDone() const { return m_state == State::Done; }
    bool IsClaimable() const { return m_state == State::Claimable; }

    State m_state = State::Open;
    QString m_text;
    QString m_badge;
};

}  // namespace zorna
