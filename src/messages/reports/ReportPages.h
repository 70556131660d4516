#pragma once

#include "core/results/Localizable.h"
#include "messages/reports/ReportPage.h"

namespace zorna {

struct Message;

/// What plain reports tell when they are open. Without a title of its own, a page has that of its row.
namespace ReportPages {

ReportPage EspionageWarning(const Message& message);
ReportPage MissileAttackReport(const Message& message);
ReportPage ExpeditionReport(const Message& message);
ReportPage DiscoverLifeformReport(const Message& message);
ReportPage EconomyReport(const Message& message);
ReportPage AdminReport(const Message& message);
ReportPage BuddyReport(const Message& message);
ReportPage BuffExpiringReport(const Message& message);
ReportPage EventNotifyReport(const Message& message);
ReportPage HighscoreReport(const Message& message);
ReportPage WelcomeReport(const Message& message);
ReportPage ItemUnlockedReport(const Message& message);

}  // namespace ReportPages

/// Topics that are part of what the page says, too.
namespace ReportTopics {

Localizable Economy(const Message& message);
Localizable MissileAttack(const Message& message);
Localizable HonorTitle(const Message& message);

}  // namespace ReportTopics
}  // namespace zorna
