#pragma once
#include "avatar/wardrobe/entries/ApparelPicture.h"
#include "avatar/wardrobe/entries/ApparelSelector.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"

// The tile of a piece of apparel, with its level and its way to the next one: a cell of the wardrobe, and the top of
// every card.
class ApparelInventoryItemEnttry final : public TemplateParts {
 public:
  ApparelItem item;
  Part<ApparelSelector> selector{this, "selector", Optional};  // its upgrade button
  Part<Widget> fteReference{this, "fteReference", Optional};

  void Init(const ApparelItem& shown, const Player& owner);  // the piece must have a definition
  void Refresh();
  void SetImageIcon(const std::string& assetId);  // a chosen colour, which later redraws keep
  void SetNoLongerNew();
  bool ShowUpgrade() const;

  // An upgrade is shown in these three steps.
  Routine UpgradeCard();
  void UpgradeData();
  Routine ResetProgress();

 private:
  void RefreshItem();
  void DrawName();
  void DrawPicture();
  void DrawProgress();
  void DrawMarks();

  Part<ApparelPicture> picture{this, "picture"};
  Part<Label> itemNameLabel{this, "itemNameLabel"}, level{this, "level"};
  Part<Label> noItemLabel{this, "noItemLabel", Optional};
  Part<GameObject> progressSection{this, "progressSection"}, maxLevelObject{this, "maxLevelObject"};
  Part<ProgressBar> levelProgress{this, "levelProgress"};
  Part<Label> upgradeStatus{this, "upgradeStatus"};
  Part<GameObject> upgradeSection{this, "upgradeSection"};  // the button, or a mark that there is one on the card
  Part<Label> upgradeCost{this, "upgradeCost", Optional};
  Part<GameObject> newMark{this, "newMark", Optional}, equippedMark{this, "equippedMark", Optional},
      colorMark{this, "colorMark", Optional};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> fillBarTweenGroup{this, "fillBarTweenGroup", 200}, drainBarTweenGroup{this, "drainBarTweenGroup", -200};
  Value<int> levelChangeTweenGroup{this, "levelChangeTweenGroup", 300};

  bool isOwn = false, inGame = false, hasVariationIcon = false;
};
