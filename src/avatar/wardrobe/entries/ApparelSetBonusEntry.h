#pragma once
#include "avatar/wardrobe/entries/ApparelSetBonusTexts.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/ClickListener.h"

// The wardrobe's bar with the set that the player wears, and a sheet that explains it. While there are more pieces
// than fit on a page, the bar turns the pages instead.
class ApparelSetBonusEntry final : public ApparelSetBonusTexts {
 public:
  Event<void(bool isHidden)> onHideInfo;
  Event<void(bool forwards)> onChangePage;
  Part<Button> infoButton{this, "infoButton"}, closeInfoButton{this, "closeInfoButton"};

  void InitForSponsor(const ApparelItem& shown);  // switches from the worn set to that of `shown`
  void Refresh() {
    if (item) {
      DrawForSponsor();
    } else {
      DrawWornSet();
    }
  }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(infoButton, closeInfoButton, scrollUp, scrollDown); }

  void ShowInfo();
  void HideInfo();
  void SetDimmed(bool isDimmed);  // for the Appearance view, which earns no bonus
  void SetScrollButtonVis(bool show);

 private:
  void Created() override;
  void DrawWornSet();
  void DrawForSponsor();
  void DrawCompletion(bool isFullSet);

  Part<Button> scrollUp{this, "scrollUp"}, scrollDown{this, "scrollDown"};
  Part<GameObject> infoSheet{this, "infoSheet"}, glow{this, "glowSprite"}, wildCardBonus{this, "wildCardBonus"};
  Part<GameObject> scrollButtonWrapper{this, "scrollButtonWrapper"}, setBonusWrapper{this, "setBonusWrapper"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> showInfoTweenGroup{this, "showInfoTweenGroup", 15};
  Value<int> fullBonusTweenGroup{this, "fullBonusTweenGroup", 50};
  Value<int> setBonusOnTweenGroup{this, "setBonusOnTweenGroup", 245};

  std::optional<ApparelItem> item;
};
