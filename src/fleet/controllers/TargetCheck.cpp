#include "fleet/controllers/TargetCheck.h"

#include "api/endpoints/FleetEndpoints.h"
#include "api/requests/AskUntil.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/SpaceObjects.h"
#include "core/streams/FirstOrNone.h"
#include "core/tasks/AsyncUtils.h"
#include "core/time/FrameLoop.h"
#include "fleet/models/ISendFleetViewModel.h"
#include "planet/models/TechnologyModel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// Of all changes within this time, only the last is asked. An older question gives way, as its answer may be lost.
constexpr Milliseconds kBetweenQuestions = 300ms;
constexpr Milliseconds kBeforeRepeat = 5s;

}  // namespace

TargetCheck::~TargetCheck() {
    m_asking.Dispose();
    m_end.request_stop();
    m_answers.OnCompleted();
}

TargetCheck::Question TargetCheck::Current() const {
    return {m_fleet.ToLocation.Value(), m_fleet.ToLocationType.Value(), m_fleet.ShipsOnMission.ForRequest(),
        m_fleet.UnionId.Value()};
}

std::optional<CheckTargetResponse> TargetCheck::Refuse(const Question& question) const {
    const auto& target = question.Target;
    if (m_technologies.StaticTechnologies()->empty() || !target || question.Type == SpaceObjectType::Unknown) {
        return General::Error("E_ARGUMENTS");
    }
    using Error = CheckTarget::ResourceNotFoundError;
    const auto& settings = m_settings.Settings.Value();
    const Static::Galaxy limits = settings ? settings->Galaxy : Static::Galaxy();
    const auto notFound = [](Error::ResourceTypes what) {
        Error error;
        error.ResourceType = what;
        return error;
    };
    if (target->Galaxy < 1 || target->Galaxy > limits.MaxGalaxy) {
        return notFound(Error::ResourceTypes::Galaxy);
    }
    if (target->System < 1 || target->System > limits.MaxSystem) {
        return notFound(Error::ResourceTypes::System);
    }
    // There is no upper limit, as expeditions fly beyond the last planet.
    if (target->Position < 1) {
        return notFound(Error::ResourceTypes::Position);
    }
    if (question.Ships.empty()) {
        return General::Error("SendFleet.GamePlayError.NoShipSelected");
    }
    return {};
}

Observable<CheckTargetResponse> TargetCheck::Ask() {
    if (!m_answers.HasFollowers()) {
        // Nobody waits for the answer that is on its way.
        m_asking.Dispose();
    }
    m_isOutdated = true;
    if (m_next.IsDisposed()) {
        m_next = EndOfFrame().Subscribe([this](std::int64_t) { Look(); });
    }
    return m_answers;
}

void TargetCheck::Look() {
    m_next.Dispose();
    Question question = Current();
    if (const auto refused = Refuse(question)) {
        m_question = std::move(question);
        m_asking.Dispose();
        Tell(refused, true);
    } else if (m_asking.IsDisposed() || (m_isOutdated && m_wait.IsDisposed())) {
        Send(std::move(question));
    }
}

void TargetCheck::Send(Question question) {
    const auto& before = m_fleet.CheckTargetResponse.Value();
    const bool isOutdated = question != m_question && before && before->Get<General::Error>() != nullptr;
    m_question = question;
    m_isOutdated = false;
    m_asking.Dispose();
    Renew(m_end);
    const auto ask = [&api = m_api, question = std::move(question)](std::stop_token token) {
        return api.PostFleetCheckTargetAsync(
            *question.Target, question.Type, question.Ships, question.UnionId, std::move(token));
    };
    const auto asking = Request<CheckTargetResponse>([ask, end = m_end.get_token()](std::stop_token ct) {
        return AskUntil(end, std::move(ct), ask);
    }).Execute();
    LookAgainAfter(kBetweenQuestions);
    m_asking = FirstOrNone(asking).Subscribe([this](const auto& response) { OnEnded(response); });
    if (isOutdated) {
        m_fleet.CheckTargetResponse = nullptr;
    }
}

void TargetCheck::LookAgainAfter(Milliseconds wait) {
    m_wait = Clock::Current().After(wait, [this] { LookAgain(); });
}

void TargetCheck::LookAgain() {
    if (m_answers.HasFollowers()) {
        Look();
    }
}

void TargetCheck::OnEnded(const std::optional<CheckTargetResponse>& response) {
    m_asking.Dispose();
    if (m_isOutdated || m_question != Current()) {
        LookAgain();
        return;
    }
    const auto* error = response ? response->Get<General::Error>() : nullptr;
    const bool isAnswer = error == nullptr || error->IsRefusal();
    if (!isAnswer) {
        LookAgainAfter(kBeforeRepeat);
    }
    Tell(response, isAnswer);
}

void TargetCheck::Tell(const std::optional<CheckTargetResponse>& response, bool isAnswer) {
    const auto answers = isAnswer ? std::exchange(m_answers, {}) : m_answers;
    // A follower may begin another fleet, which destroys this check, so from here on only `answers` is used.
    m_fleet.CheckTargetResponse = response ? std::make_shared<const CheckTargetResponse>(*response) : nullptr;
    if (response) {
        answers.OnNext(*response);
    }
    if (isAnswer) {
        answers.OnCompleted();
    }
}

}  // namespace zorna
