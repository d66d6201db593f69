#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"
#include "net/records/Reward.h"

// Hides the children at once and destroys them at the end of the frame.
void RemoveChildren(GameObject& object);

// The picture of a reward: a packaged picture for its type if there is one, otherwise the store's picture of the item.
// Must be on the same object as the texture widget.
class TieredSpenderTierPrizeImageComponent final : public TemplateParts {
 public:
  void Init(const Reward& reward);
};

// A reward with its quantity, and with its name and a glow where the template has them.
class TieredSpenderTierPrizeEntryComponent final : public TemplateParts {
 public:
  void Init(const Reward& reward);

 private:
  Part<TieredSpenderTierPrizeImageComponent> image{this, "prizeImage"};
  Part<Label> quantityLabel{this, "quantityLabel"};
  Part<Label> prizeNameLabel{this, "prizeNameLabel", Optional};
  Part<TweenAlpha> glow{this, "glow", Optional};
};

// A reward in the expanded list of a tier's prizes.
class TieredSpenderHomeExpandedPrizeEntry final : public TemplateParts {
 public:
  void Init(const Reward& reward, const std::string& tierName, int prizeNumber);

 private:
  Part<TieredSpenderTierPrizeImageComponent> image{this, "prizeImage"};
  Part<Label> tierLabel{this, "tierLabel"}, itemLabel{this, "itemLabel"};
};
