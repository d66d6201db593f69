#pragma once
#include "engine/ui/Label.h"
#include "progression/rewards/RewardEntry.h"
#include "social/inbox/ItemInboxLogic.h"

// A tile of a message: one thing that comes with it.
class InboxDetailEntry final : public RewardEntry {
 public:
  void SetMessage(const ItemInboxLogic::InboxDetails& details);
  void SetAmount(AttachmentType kind, const std::string& name, std::int32_t count);  // of coins and the like

 private:
  void SetDetails(const std::string& name, std::int32_t count);

  Part<Label> labelName{this, "labelName"};
  Part<Label> labelLevel{this, "labelLevel"};  // the count
  Part<TextureWidget> imageTexture{this, "imageTexture"};
};
