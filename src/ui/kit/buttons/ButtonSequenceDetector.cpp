#include "ui/kit/buttons/ButtonSequenceDetector.h"

namespace zorna {

void ButtonSequenceDetector::ButtonClicked(int sequence) {
    m_clickedButtonSequence.append(sequence);
    if (m_clickedButtonSequence.size() > m_unlockSequence.size()) {
        m_clickedButtonSequence.removeFirst();
    }
    if (!m_isUnlocked && m_clickedButtonSequence == m_unlockSequence) {
        m_clickedButtonSequence.clear();
        emit Unlocked();
    }
}

}  // namespace zorna

#include "moc_ButtonSequenceDetector.cpp"
