#include "account/screens/lobby/about/Gdpr.h"

#include "account/screens/support/SupportController.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<Gdpr> kInjects;
}

void Gdpr::OnSupportButtonClicked() { m_support->OpenSupport(); }

}  // namespace zorna

#include "moc_Gdpr.cpp"
