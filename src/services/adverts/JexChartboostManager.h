/*
 * Keeps two kinds of state: one for the client as a whole, and one for each location's video.
 * Videos are ready or shown only while the first is SdkInitialized.
 */
#pragma once
#include <map>
#include <string>

#include "account/consent/GDPRManager.h"
#include "engine/object/GameObject.h"
#include "services/adverts/VideoData.h"

// Manages the client for interstitial videos: uses it only with the player's consent, and tracks the state of each
// location's video.
class JexChartboostManager final : public Component {
 public:
  static JexChartboostManager& Instance();
  static bool IsEnabled();

  void NotifyConfigLoaded();

  void PrepareVideo(const std::string& location);
  Routine WaitForVideoRequest(std::string location);
  bool IsVideoReady(const std::string& location);
  RoutineOf<VideoData> ShowVideo(std::string location);

 private:
  enum class State { NoSdk, Registered, SdkInitialized };
  NESTED_ENUM(VideoState, NoVideo, LoadingVideo, HasVideo, WatchingVideo)

  void Created() override;
  void OnGDPRStateChanged(GDPRManager::State consent);
  void StartSdk();
  // Only bars further use: the client keeps running, and isClientStarted stays true.
  void StopSdk() { state = State::NoSdk; }
  void CatchUpWithClient(const std::string& location);

  void OnCached(const std::string& location);
  void OnFailedToLoad(const std::string& location, const std::string& error);
  void OnDismissed(const std::string& location);

  State state = State::NoSdk;
  // Separate from state, which goes back to NoSdk when consent is withdrawn.
  bool isClientStarted = false;
  // Reading with [] adds an unknown location with the default state.
  std::map<std::string, VideoState> videoState;

  static inline ProcessWide<Weak<JexChartboostManager>> instance;
};
