#pragma once
#include "avatar/wardrobe/entries/ApparelPicture.h"
#include "avatar/wardrobe/entries/ApparelSelector.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"

// The tile of a piece of apparel, with its level and upgrade progress. Used in the wardrobe's grid and on every card.
class ApparelInventoryItemEnttry final : public TemplateParts {
 public:
  ApparelItem item;
  Part<ApparelSelector> selector{this, "selector", Optional};  // its upgrade button
  Part<Widget> fteReference{this, "fteReference", Optional};

  void Init(const ApparelItem& shown, const Player& owner);  // the piece must have a definition
  void Refresh();
  void SetImageIcon(const std::string& assetId);  // a chosen colour, kept by later redraws
  void SetNoLongerNew();
  bool ShowUpgrade() const;

  // The steps that show an upgrade, in this order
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
  Part<GameObject> upgradeSection{this, "upgradeSection"};  // upgrade button, or a mark that an upgrade is available
  Part<Label> upgradeCost{this, "upgradeCost", Optional};
  Part<GameObject> newMark{this, "newMark", Optional}, equippedMark{this, "equippedMark", Optional},
      colorMark{this, "colorMark", Optional};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> fillBarTweenGroup{this, "fillBarTweenGroup", 200}, drainBarTweenGroup{this, "drainBarTweenGroup", -200};
  Value<int> levelChangeTweenGroup{this, "levelChangeTweenGroup", 300};

  bool isOwn = false, inGame = false, hasVariationIcon = false;
};
