#pragma once
#include "progression/rewards/RewardLook.h"
#include "progression/rewards/RewardPictures.h"

// The base of every widget that shows one reward. Its template brings the icons: <use file="Rewards/Icons"/>.
class RewardEntry : public TemplateParts {
 public:
  void ResetIcons() { ShowIcon(RewardLook::Icon::None); }

 protected:
  // Shows the reward's icon in the place of any other, and answers with the texts that go with it.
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
