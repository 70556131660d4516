#include "introduction/screens/tasks/AvatarNarration.h"

namespace zorna {

void AvatarNarration::OnCreated() {
    m_typeWriter->OnTypeWriterStarted().Subscribe([this](Unit) { SetSpeaking(true); }).AddTo(m_lifetime);
    m_typeWriter->OnTypeWriterFinished().Subscribe([this](Unit) { SetSpeaking(false); }).AddTo(m_lifetime);
}

void AvatarNarration::SetSpeaking(bool isSpeaking) {
    m_isSpeaking = isSpeaking;
    emit SpeakingChanged();
}

}  // namespace zorna

#include "moc_AvatarNarration.cpp"
