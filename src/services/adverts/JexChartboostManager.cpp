/*
 * Loads and shows interstitial videos by location, and turns the client's events into states that
 * routines can wait for. NotifyConfigLoaded starts listening to the player's consent, and consent
 * starts the client. PrepareVideo then asks for a video, OnCached or OnFailedToLoad records the
 * answer, and ShowVideo waits until OnDismissed ends the watching state. The routines and the
 * event handlers meet only in videoState, so each handler acts on a location only in the state it
 * expects.
 */
#include "services/adverts/JexChartboostManager.h"

#include "core/app/Globals.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Format.h"
#include "engine/object/Waits.h"
#include "engine/outside/InterstitialAdClient.h"
#include "services/EventLogic.h"

static constexpr const char* interstitialsName = "Chartboost";
static InterstitialAdClient& Interstitials() { return InterstitialAdClient::Instance(); }
// Returns a copy, with default values if the configuration has no such section.
static MobileConfig::InterstitialClient InterstitialsConfig() {
  return MobileConfigRepository::Vars().interstitialClient.value_or(MobileConfig::InterstitialClient());
}

JexChartboostManager& JexChartboostManager::Instance() {
  if (!*instance) *instance = AddService<JexChartboostManager>();
  return **instance;
}
bool JexChartboostManager::IsEnabled() { return JexUtilities::MeetsDeviceSpec(InterstitialsConfig().isEnabledOn); }

void JexChartboostManager::Created() {
  Interstitials().onCached.Add(this, &JexChartboostManager::OnCached);
  Interstitials().onFailedToLoad.Add(this, &JexChartboostManager::OnFailedToLoad);
  Interstitials().onDismissed.Add(this, &JexChartboostManager::OnDismissed);
}

// ---- Consent
void JexChartboostManager::NotifyConfigLoaded() {
  if (!IsEnabled() || !JexUtilities::MeetsDeviceSpec(InterstitialsConfig().autoInitSdkOn)) return;
  // Once consent has started the client, a repeated call has nothing to do.
  if (state != State::NoSdk) return;
  GDPRManager::onGDPRStateChanged->RemoveAll(this);  // this function runs again after a restart of the game
  GDPRManager::onGDPRStateChanged->Add(this, &JexChartboostManager::OnGDPRStateChanged);
  // Set this before the call below, which replaces it with the state that follows from the
  // consent. The other way round, a started client would look merely registered.
  state = State::Registered;
  OnGDPRStateChanged(GDPRManager::GetState());
}

// Anything but a clear permission stops the use of videos, including a consent that isn't known
// yet.
void JexChartboostManager::OnGDPRStateChanged(GDPRManager::State consent) {
  using enum GDPRManager::State;
  if (consent == NO_CONSENT_REQUIRED || consent == CONSENT_GRANTED) {
    StartSdk();
  } else {
    StopSdk();
  }
}

void JexChartboostManager::StartSdk() {
  // Consent may be withdrawn and given again, but the client is started only the first time. Later
  // calls just restore the state.
  if (!std::exchange(isClientStarted, true)) {
    Interstitials().Start();
    // Videos are then loaded only when PrepareVideo asks for them.
    Interstitials().SetAutoCache(false);
  }
  state = State::SdkInitialized;
}

// ---- Videos
void JexChartboostManager::CatchUpWithClient(const std::string& location) {
  VideoState& video = videoState[location];
  if (video == VideoState::HasVideo || !Interstitials().HasInterstitial(location)) return;
  DebugUtils::LogWarning(Format(
      "Chartboost.hasInterstital indicates Video ready for location {0} but video state is {1}", {location, video}));
  video = VideoState::HasVideo;
}

void JexChartboostManager::PrepareVideo(const std::string& location) {
  if (!IsEnabled() || state != State::SdkInitialized) return;
  CatchUpWithClient(location);
  if (videoState[location] == VideoState::HasVideo) return;
  // Set this before calling the client, because OnCached ignores a location that isn't loading.
  videoState[location] = VideoState::LoadingVideo;
  Interstitials().Cache(location);
}

// The location is taken by value, since the routine may outlive the caller's string. If nothing is
// loading, the wait ends at once.
Routine JexChartboostManager::WaitForVideoRequest(std::string location) {
  const RealSeconds timeOut(InterstitialsConfig().videoRequestTimeoutSeconds);
  while (videoState[location] == VideoState::LoadingVideo && timeOut.KeepWaiting()) co_await RealSeconds(0.25);
  // The state stays at loading after a timeout, so a video that arrives late can still be used.
  if (videoState[location] == VideoState::LoadingVideo) EventLogic::VideoProviderTimedOut(interstitialsName, location);
}

bool JexChartboostManager::IsVideoReady(const std::string& location) {
  return state == State::SdkInitialized && videoState[location] == VideoState::HasVideo;
}

RoutineOf<VideoData> JexChartboostManager::ShowVideo(std::string location) {
  if (state != State::SdkInitialized) co_return VideoData();
  CatchUpWithClient(location);
  if (videoState[location] != VideoState::HasVideo) co_return VideoData();

  // Set this before showing, so that OnDismissed accepts the event and IsVideoReady no longer
  // offers this video.
  videoState[location] = VideoState::WatchingVideo;
  Interstitials().Show(location);
  const auto isWatching = [&] { return videoState[location] == VideoState::WatchingVideo; };
  // The time limit covers only the start. Once a view is visible, the routine waits for as long as
  // the player watches.
  const RealSeconds timeOut(InterstitialsConfig().videoPlaybackTimeoutSeconds);
  while (!Interstitials().IsAnyViewVisible() && isWatching() && timeOut.KeepWaiting()) co_await NextFrame();
  const bool hasStarted = Interstitials().IsAnyViewVisible();
  while (hasStarted && isWatching()) co_await NextFrame();
  // A video counts as complete if it became visible, however early the player closed it.
  co_return VideoData{.didVideoComplete = hasStarted};
}

// ---- Client events
void JexChartboostManager::OnCached(const std::string& location) {
  if (videoState[location] == VideoState::LoadingVideo) videoState[location] = VideoState::HasVideo;
}
void JexChartboostManager::OnFailedToLoad(const std::string& location, const std::string& error) {
  if (videoState[location] == VideoState::LoadingVideo) videoState[location] = VideoState::NoVideo;
  // The failure is reported even if the location wasn't loading and its state is left alone.
  EventLogic::VideoProviderFailed(interstitialsName, location, error);
}
void JexChartboostManager::OnDismissed(const std::string& location) {
  if (videoState[location] != VideoState::WatchingVideo) return;
  // The client may already hold the next video for this location, which then needs no loading.
  videoState[location] = Interstitials().HasInterstitial(location) ? VideoState::HasVideo : VideoState::NoVideo;
}
