#pragma once
#include "core/commands/TypedBaseCommand.h"

struct XpReward;

// Plays a rewarded video. The game server grants the reward when the advert service notifies it; callers check
// `JexLevelPlayManager::hasVideoFinishedSuccessfully`.
class ShowRewardVideoCommand final : public TypedBaseCommand<ShowRewardVideoCommand> {
 public:
  static Ref<ShowRewardVideoCommand> Create(BaseCommand* parent, const std::string& placement);

  static bool IsVideoAvailableForCurrentUser();
  static bool IsVideoCapped(const std::string& placement);
  static void PrepareRewardVideoForUser();                        // the next video is for credits
  static void PrepareRewardVideoForUser(const XpReward& reward);  // the next video is for `reward`

 private:
  Routine RunInternal() override;
  Routine WaitForOffer();
  Routine PlayVideo();
  Routine ShowError(std::string titleKey, std::string textKey);

  std::string videoPlacementId;
};
