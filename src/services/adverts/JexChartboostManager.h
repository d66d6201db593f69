#pragma once
#include <map>
#include <string>

#include "account/consent/GDPRManager.h"
#include "engine/object/GameObject.h"
#include "services/adverts/VideoData.h"

// Looks after the client of interstitial videos: uses it only while the player's consent allows, and knows how far the
// video of each location is.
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
  void StopSdk() { state = State::NoSdk; }
  void CatchUpWithClient(const std::string& location);

  void OnCached(const std::string& location);
  void OnFailedToLoad(const std::string& location, const std::string& error);
  void OnDismissed(const std::string& location);

  State state = State::NoSdk;
  bool isClientStarted = false;
  std::map<std::string, VideoState> videoState;

  static inline ProcessWide<Weak<JexChartboostManager>> instance;
};
