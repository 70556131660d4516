#include "player/screens/achievements/TaskFace.h"

#include <algorithm>
#include <cmath>

#include "core/enums/EnumTexts.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/time/DurationOf.h"
#include "core/values/RemoteImageDataHelper.h"

namespace zorna {
namespace {

QString Text(std::int64_t amount, Progress::Units unit) {
    const bool isTime = unit == Progress::Units::TimeSeconds && amount > 0;
    return QString::fromStdString(
        isTime ? FormatTimeSpan(DurationOf<std::chrono::seconds>(amount)) : ToStringWithCulture(amount));
}

QVariant TitleFilm() {
    RemoteImageData film(std::string(RemoteImageDataHelper::BundleUri), "PlayerProfile/Animated/title.webm",
        RemoteImageDataDomain::Images);
    film.Format = RemoteImageData::FormatType::VideoClip;
    return QVariant::fromValue(film);
}

double ShareOf(const Progress& progress) {
    return progress.Total > 0 ? std::clamp(static_cast<double>(progress.Percentage()), 0.0, 1.0) : 0;
}

}  // namespace

TaskFace::TaskFace(const Achievements::Task& task)
    : Id(QString::fromStdString(task.Id))
    , Kind(QString::fromStdString(KindOf(task)))
    , Name(QString::fromStdString(task.Name))
    , Description(QString::fromStdString(task.Description))
    , Value(ShareOf(task.Standing()))
    , IsUnlocked(task.IsUnlocked) {
    if (const auto& progress = task.Progress) {
        Amount = Text(progress->Current, progress->Unit) + "/" + Text(progress->Total, progress->Unit);
    }
    if (const auto& reward = task.Reward) {
        Title = reward->GetTitle() != nullptr ? QString::fromStdString(reward->GetTitle()->Name) : QString();
        Image = reward->GetImage() != nullptr ? QVariant::fromValue(*reward->GetImage()) : QVariant();
        IsPlanet = reward->Type == AchievementRewardType::Planet;
        Film = !Title.isEmpty() && IsUnlocked ? TitleFilm() : QVariant();
        Grey = IsUnlocked ? 0 : 1 - StepOf(task.Standing()) / 100.0;
    }
}

int TaskFace::StepOf(const Progress& progress) {
    constexpr int kStep = 20;
    int percent = static_cast<int>(std::floor(100 * ShareOf(progress) + 0.001));
    if (percent > 0 && percent < 10) {
        percent += kStep;
    } else if (percent > 90 && percent < 100) {
        percent -= kStep;
    }
    return (percent + kStep / 2) / kStep * kStep;
}

std::string KindOf(const Achievements::Task& task) {
    if (!task.Season) {
        return task.Type == AchievementType::None ? "" : Localize(task.Type);
    }
    return task.Season->Name.empty() ? Localize(task.Type, {task.Season->Number}) : task.Season->Name;
}

}  // namespace zorna

#include "moc_TaskFace.cpp"
