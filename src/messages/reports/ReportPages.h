#pragma once

#include "core/results/Localizable.h"
#include "messages/reports/ReportPage.h"

namespace zorna {

struct Message;

/// What plain reports tell when they are open. Without a title of its own, a page has that of its row.
namespace ReportPages {

ReportPage EspionageWarning(const Message& message);
ReportPage MissileAttack(const Message& message);
ReportPage Expedition(const Message& message);
ReportPage Discovery(const Message& message);
ReportPage Economy(const Message& message);
ReportPage Admin(const Message& message);
ReportPage Buddy(const Message& message);
ReportPage Buff(const Message& message);
ReportPage Event(const Message& message);
ReportPage HonorTitle(const Message& message);
ReportPage Welcome(const Message& message);
ReportPage Reward(const Message& message);

}  // namespace ReportPages

/// Topics that are part of what the page says, too.
namespace ReportTopics {

Localizable Economy(const Message& message);
Localizable MissileAttack(const Message& message);
Localizable HonorTitle(const Message& message);

}  // namespace ReportTopics
}  // namespace zorna
