#pragma once
#include "core/commands/TypedBaseCommand.h"

struct XpReward;

// Plays a video that the player has asked for. It grants nothing: the advert service tells the game server, and
// `JexLevelPlayManager::hasVideoFinishedSuccessfully` tells the caller.
class ShowRewardVideoCommand final : public TypedBaseCommand<ShowRewardVideoCommand> {
 public:
  static Ref<ShowRewardVideoCommand> Create(BaseCommand* parent, const std::string& placement);

  static bool IsVideoAvailableForCurrentUser();
  static bool IsVideoCapped(const std::string& placement);
  static void PrepareRewardVideoForUser();                        // The next video is for credits.
  static void PrepareRewardVideoForUser(const XpReward& reward);  // The next video is for this.

 private:
  Routine RunInternal() override;
  Routine WaitForOffer();
  Routine PlayVideo();
  Routine ShowError(std::string titleKey, std::string textKey);

  std::string videoPlacementId;
};
