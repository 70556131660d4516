#include "ui/navigation/notices/minigame/MiniGame.h"

#include <QQmlComponent>
#include <algorithm>

#include "core/storage/IPreferences.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

constexpr double kMaxGravity = 10;
constexpr std::size_t kMaxMissiles = 20;
constexpr const char* kHighscoreKey = "MiniGame_Highscore";

}  // namespace

void MiniGame::OnCreated() { UpdateHighscore(m_preferences->Get<std::int64_t>(kHighscoreKey)); }

void MiniGame::OnEnabled() {
    m_gameOver->Hide();
    m_scoreValue = -1;
    IncreaseScore();
    Spawn();
    m_time.Begin();
    FrameLoop::Current().OnUpdate([this] { Step(); }).WhileEnabled(this);
}

void MiniGame::IncreaseScore() {
    m_score->SetTextWithCulture(++m_scoreValue);
    if (m_scoreValue > m_highScoreValue) {
        UpdateHighscore(m_scoreValue);
    }
}

void MiniGame::UpdateHighscore(std::int64_t score) {
    m_highScoreValue = score;
    m_highscore->SetTextWithCulture(score);
    m_preferences->Set(kHighscoreKey, score);
}

void MiniGame::Spawn() {
    auto* missile = qobject_cast<Missile*>(m_missile->create(m_missile->creationContext()));
    missile->setParent(this);
    missile->setParentItem(m_missilesParent);
    missile->SetPlace(std::uniform_real_distribution(0.0, 1.0)(m_random));
    missile->Fall(0);
    const double luck = std::uniform_real_distribution(-2.0, 2.0)(m_random);
    missile->SetSpeed(std::min(kMaxGravity, missile->Speed() + static_cast<double>(m_scoreValue) + luck));
    missile->OnClickAsObservable().Subscribe([this, missile](Unit) { OnSaved(*missile); }).WhileEnabled(missile);
    m_missiles.emplace_back(missile);
}

void MiniGame::OnSaved(Missile& missile) {
    const std::size_t count = m_missiles.size();
    std::erase(m_missiles, &missile);
    missile.setVisible(false);
    missile.deleteLater();
    IncreaseScore();
    Spawn();
    if (m_scoreValue % 10 == 0 && count < kMaxMissiles) {
        Spawn();
    }
}

void MiniGame::Step() {
    const double seconds = m_time.Next();
    for (const auto& missile : m_missiles) {
        missile->Fall(seconds);
    }
    if (std::ranges::any_of(m_missiles, [this](const auto& missile) { return missile->Hits(*m_planet); })) {
        GameOver();
    }
}

void MiniGame::GameOver() {
    RemoveMissiles();
    m_gameOver->Show();
}

void MiniGame::RemoveMissiles() {
    for (const auto& missile : std::exchange(m_missiles, {})) {
        missile->setVisible(false);
        missile->deleteLater();
    }
}

}  // namespace zorna

#include "moc_MiniGame.cpp"
