#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"
#include "net/records/Reward.h"

// They take no more room from now on, and are gone with the frame.
void RemoveChildren(GameObject& object);

// The picture of a reward: that of its kind where one is packaged, otherwise the store's picture of the item. It stands
// on the texture that shows the latter.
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

// A reward as a line of a tier's row that is open.
class TieredSpenderHomeExpandedPrizeEntry final : public TemplateParts {
 public:
  void Init(const Reward& reward, const std::string& tierName, int prizeNumber);

 private:
  Part<TieredSpenderTierPrizeImageComponent> image{this, "prizeImage"};
  Part<Label> tierLabel{this, "tierLabel"}, itemLabel{this, "itemLabel"};
};
