#include "ui/navigation/scenes/Loader.h"

#include <QQuickWindow>
#include <cmath>

#include "core/enums/App.h"
#include "core/formatting/Numbers.h"
#include "core/signals/SignalBus.h"
#include "core/tasks/TaskExtensions.h"
#include "shell/content-update/AddressableManager.h"
#include "shell/scenes/SceneManager.h"

namespace zorna {
namespace {

/// How long the player waits before he reads what for, and can play on without it.
constexpr Milliseconds kPatience = std::chrono::seconds(3);

}  // namespace

void Loader::SetRetryButton(Pressable* button) {
    m_retryButton = button;
    if (button != nullptr) {
        connect(button, &Pressable::clicked, this, &Loader::TryAgain);
    }
}

void Loader::SetPlayOnButton(Pressable* button) {
    m_playOnButton = button;
    if (button != nullptr) {
        connect(button, &Pressable::clicked, this, &Loader::PlayOn);
    }
}

bool Loader::CanPlayOn() const {
    return m_hasFailed ? m_addressableManager->State().Value() == AddressableState::Failed
                       : m_isWaiting && IsDownloading();
}

void Loader::OnEnabled() {
    m_addressableManager->DownloadProgress()
        .Subscribe([this](float progress) {
            if (IsDownloading()) {
                ShowProgress("Splash.Updating", progress);
            }
        })
        .WhileEnabled(this);
    m_sceneManager->Progress()
        .Subscribe([this](float progress) {
            if (m_sceneManager->IsSceneLoading()) {
                ShowProgress("Splash.Loading", progress);
            }
        })
        .WhileEnabled(this);
    m_addressableManager->State()
        .Subscribe([this](AddressableState state) {
            if (state == AddressableState::Downloading) {
                ShowProgress("Splash.Updating", m_addressableManager->DownloadProgress().Value());
            } else if (state == AddressableState::Updated) {
                LoadLobby();
            } else if (state == AddressableState::Failed) {
                ShowFailure();
            }
        })
        .WhileEnabled(this);
    m_signalBus->Subscribe<SceneLoadFailed>([this](const auto&) { ShowFailure(); }).WhileEnabled(this);
    AfterNextFrame(&Loader::ShowFace);
}

void Loader::AfterNextFrame(void (Loader::*action)()) {
    connect(window(), &QQuickWindow::frameSwapped, this, action,
        static_cast<Qt::ConnectionType>(Qt::QueuedConnection | Qt::SingleShotConnection));
}

bool Loader::IsDownloading() const { return m_addressableManager->State().Value() == AddressableState::Downloading; }

void Loader::ShowFace() {
    m_isShown = true;
    emit Changed();
    // The network takes its time to get ready, so the player sees the splash first.
    AfterNextFrame(&Loader::TryAgain);
}

void Loader::TryAgain() {
    m_hasFailed = false;
    m_isWaiting = false;
    emit Changed();
    if (m_addressableManager->State().Value() == AddressableState::Updated) {
        LoadLobby();
    } else {
        m_patience = Timer(kPatience).Subscribe([this](std::int64_t) { ShowWaiting(); });
        FireAndForget(m_addressableManager->TryUpdate());
    }
}

void Loader::PlayOn() {
    m_hasFailed = false;
    emit Changed();
    m_addressableManager->GoOnWithoutUpdate();
}

void Loader::LoadLobby() {
    ShowProgress("Splash.Loading", 0);
    m_sceneManager->LoadScene(Scene::MainScene);
}

void Loader::ShowProgress(const char* textKey, float progress) {
    // A half is rounded to the even number beside it.
    m_percentage = static_cast<int>(std::nearbyint(progress * 100));
    m_infoText->Localize(textKey);
    m_downloadProgressText->SetText(ToPercentWithCulture(m_percentage));
    emit Changed();
}

void Loader::ShowWaiting() {
    m_isWaiting = true;
    emit Changed();
    if (!m_hasFailed && !IsDownloading() && !m_sceneManager->IsSceneLoading()) {
        m_infoText->Localize("Splash.Waiting");
    }
}

void Loader::ShowFailure() {
    m_hasFailed = true;
    m_infoText->Localize(CanPlayOn() && m_addressableManager->HasNoRoom() ? "Splash.NoRoom" : "Splash.Failed");
    emit Changed();
}

}  // namespace zorna

#include "moc_Loader.cpp"
