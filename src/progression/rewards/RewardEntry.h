#pragma once
#include "progression/rewards/RewardLook.h"
#include "progression/rewards/RewardPictures.h"

// The base of all widgets that show a reward. Their templates must include the icons: <use file="Rewards/Icons"/>.
class RewardEntry : public TemplateParts {
 public:
  void ResetIcons() { ShowIcon(RewardLook::Icon::None); }

 protected:
  // Shows the reward's icon instead of the previous one, and returns the texts for the reward.
  RewardLook ShowReward(const ItemInboxAttachment& reward, RewardLook::Style style);

 private:
  void ShowIcon(RewardLook::Icon icon);

  Part<GameObject> coinIcon{this, "coinIcon"};
  Part<GameObject> creditIcon{this, "creditIcon"};
  Part<GameObject> spinIcon{this, "spinIcon"}, scratcherIcon{this, "scratcherIcon"};
  Part<GameObject> xpIcon{this, "xpIcon"};
  Part<GameObject> ccPassIcon{this, "ccPassIcon"};
  Part<GameObject> superPassIcon{this, "superPassIcon"};
  Part<GameObject> courseBuilderIcon{this, "courseBuilderIcon"};
  Part<GenericTextureRewardEntry> dynamicTextureIcon{this, "dynamicTextureIcon"};
  Part<GenericPackRewardEntry> dynamicPackIcon{this, "dynamicPackIcon"};
};
