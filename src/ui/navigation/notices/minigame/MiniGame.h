#pragma once

#include <QPointer>
#include <random>

#include "core/time/FrameTime.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/notices/minigame/Missile.h"

class QQmlComponent;

namespace zorna {

class IPreferences;

/// Missiles fall on a planet, the player taps them away, and one that gets through ends the game.
class MiniGame : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MiniGameBase)
    /// The component of which each `Missile` is made.
    Q_PROPERTY(QQmlComponent* missile MEMBER m_missile)
    Q_PROPERTY(QQuickItem* sky MEMBER m_missilesParent)
    Q_PROPERTY(QQuickItem* planet MEMBER m_planet)
    Q_PROPERTY(zorna::Pressable* gameOver MEMBER m_gameOver)
    Q_PROPERTY(zorna::LocalizedTextField* score MEMBER m_score)
    Q_PROPERTY(zorna::LocalizedTextField* highscore MEMBER m_highscore)

public:
    /// Tells when the player has pressed away the message that the game is over.
    Observable<Unit> OnGameOver() const { return m_gameOver->OnClickAsObservable(); }

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override { RemoveMissiles(); }

private:
    void UpdateHighscore(std::int64_t score);
    void IncreaseScore();
    void Spawn();
    void Step();
    void OnSaved(Missile& missile);
    void GameOver();
    void RemoveMissiles();

    Service<IPreferences> m_preferences{this};
    QQmlComponent* m_missile = nullptr;
    QQuickItem* m_missilesParent = nullptr;
    QQuickItem* m_planet = nullptr;
    Pressable* m_gameOver = nullptr;
    LocalizedTextField* m_score = nullptr;
    LocalizedTextField* m_highscore = nullptr;
    std::vector<QPointer<Missile>> m_missiles;
    std::int64_t m_scoreValue = -1;
    std::int64_t m_highScoreValue = 0;
    FrameTime m_time;
    std::mt19937 m_random{std::random_device()()};
};

}  // namespace zorna
