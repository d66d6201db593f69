#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/object/GameObject.h"
#include "engine/outside/MediationClient.h"
#include "services/adverts/VideoData.h"

namespace MobileConfig {
struct AdMediation;
}

// Manages the client that mediates between advert networks. The client starts only once per run, so its rewards belong
// to the first player who signed in.
class JexLevelPlayManager final : public Component {
 public:
  static constexpr const char* kRewardedVideoCreditsPlacement = "rewardedVideoCredit";
  static constexpr const char* kRewardedVideoXpPlacement = "rewardedVideoXp";

  static JexLevelPlayManager& Instance();
  static const MobileConfig::AdMediation& Config();  // defaults if the section is missing
  static bool IsEnabled();

  void NotifyConfigLoaded();  // starts the client for the signed-in player, once per run

  bool IsRewardedVideoAvailableForUser(std::int32_t userId) const { return csUserId == userId; }
  bool HasRewardedVideoFor(std::int32_t userId) const;  // one that can be watched now
  bool IsRewardedPlacementCapped(const std::string& placement) const;
  void PrepareRewardedVideos();
  void PrepareRewardedVideos(const std::string& key, const std::string& value);  // the pair is sent to the game server

  // A wait ends with an offer or at its deadline. A capped placement has no offer.
  Routine WaitForRewardedVideoOffers(std::string placement) { return WaitForOffer(Kind::Rewarded, placement); }
  Routine WaitForInterstitialVideos(std::string placement) { return WaitForOffer(Kind::Interstitial, placement); }
  Routine ShowRewardedVideo(std::string placement) { return Show(Kind::Rewarded, placement); }
  RoutineOf<VideoData> ShowInterstitialVideo(std::string placement);

  bool hasRewardedVideoOffers = false, hasInterstitialVideoOffers = false;
  bool hasVideoFinishedSuccessfully = false;  // the last rewarded video was completed, or interstitial closed
  std::string lastErrorMessage;               // why the last video couldn't be shown

 private:
  using Kind = MediationClient::Kind;
  using AdInfo = MediationClient::AdInfo;

  Routine WaitForOffer(Kind kind, std::string placement);
  Routine Show(Kind kind, std::string placement);
  bool& HasOffers(Kind kind) { return kind == Kind::Rewarded ? hasRewardedVideoOffers : hasInterstitialVideoOffers; }

  void ListenToClient();
  void OnOpened(Kind kind, const AdInfo& ad);
  void OnClosed(Kind kind, const AdInfo& ad);
  void OnRewarded(const AdInfo& ad);
  void OnShowFailed(Kind kind, const std::string& error);
  void Report(Kind kind, const std::string& eventName, const AdInfo& ad) const;

  std::optional<std::int32_t> csUserId;  // The client was started for this player.
  std::string currentPlacement;
  bool videoIsPlaying = false, hasVideoOpened = false;

  static inline ProcessWide<Weak<JexLevelPlayManager>> instance;
};
