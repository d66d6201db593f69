#pragma once
#include <map>
#include <optional>
#include <string>

#include "engine/outside/OutsideClient.h"

// Chooses videos among many advert networks. Loading and showing may throw. The stand-in never has a video.
class MediationClient : public OutsideClient<MediationClient> {
 public:
  enum class Kind { Rewarded, Interstitial };
  struct AdInfo {
    std::string adNetwork, instanceName, segmentName, instanceId, country, adUnit, auctionId;
    std::optional<double> revenue, lifetimeRevenue;
  };
  struct PlacementInfo {
    std::string placementName, rewardName;
    int rewardAmount = 0;
  };

  Event<void(Kind, bool isAvailable)> onAvailabilityChanged;  // also the reply to `Load`
  Event<void(Kind, const AdInfo&)> onOpened, onClicked, onClosed;
  Event<void(Kind, const std::string& error)> onShowFailed;
  Event<void(const AdInfo&)> onRewarded;

  virtual void SetUserId(const std::string& /*userId*/) {}
  virtual void SetConsent(bool /*isGiven*/) {}
  virtual void Start(const std::string& appKey);

  // Parameters that the service sends to the game server after the next rewarded video.
  virtual void ClearServerParameters() {}
  virtual void SetServerParameters(const std::map<std::string, std::string>& /*parameters*/) {}

  virtual bool IsCapped(Kind, const std::string& /*placement*/) const { return false; }
  virtual bool IsAvailable(Kind) const { return false; }
  virtual void Load(Kind kind);
  virtual void Show(Kind kind, const std::string& placement);
  virtual std::optional<PlacementInfo> FindPlacement(const std::string& /*placement*/) const { return {}; }
};
