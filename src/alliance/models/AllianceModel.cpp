#include "alliance/models/AllianceModel.h"

#include <fmt/format.h>

#include "core/results/ResultStreams.h"

namespace zorna {

AllianceModel::AllianceModel() {
    RanksResponse.Subscribe([this](const auto& response) { KeepKnown(response, m_ranks); }).AddTo(m_lifetime);
}

bool AllianceModel::HasPermission(RankResult::Options options) const {
    const auto& rank = PlayerRank.Value();
    return IsSuccess(rank) && rank->Success().HasPermission(options);
}

bool AllianceModel::HasFlag(RankResult::Flag flag) const {
    const auto& rank = PlayerRank.Value();
    return IsSuccess(rank) && rank->Success().HasFlag(flag);
}

std::string AllianceModel::NameOfDraft(const char* text) const {
    return fmt::format("Alliance/{}/{}", AllianceId, text);
}

void AllianceModel::Forget() {
    PlayerRank = std::nullopt;
    Information = std::nullopt;
    RanksResponse = std::nullopt;
    Members = std::nullopt;
    Applications = std::nullopt;
    Classes = std::nullopt;
    m_forgotten.OnNext({});
}

}  // namespace zorna
