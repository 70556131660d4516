#include "account/screens/lobby/about/Gdpr.h"

#include "account/screens/support/SupportController.h"

namespace zorna {

void Gdpr::OnSupportButtonClicked() { m_support->OpenSupport(); }

}  // namespace zorna

#include "moc_Gdpr.cpp"
