/*
 * Declares the panel for a won or missed chest. Its state is the chest controller, which the Init
 * methods create, the rows shown so far, and a flag that makes the slides faster. The command
 * drives it from outside: it picks one Init method, waits for the routines and handles the clicks.
 */
#pragma once
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/PlayTween.h"
#include "events/circle/WinnersCirclePrizePanel.h"
#include "net/records/Reward.h"

class Texture;
class WinnersCircleChestController;

// Shows the chest that a shot has won or missed, and its prizes.
class WinnersCircleRewardsPanel final : public BasePanel {
 public:
  struct Look {
    // May be null: LoadChest returns an empty Look if it has no pack or pictures.
    Ref<Texture> main, bump, metallic;
  };
  void InitWin(const Look& chest, int target);
  void InitNearMiss(const Look& chest, int target, float missedByFeet);
  void InitMiss(const Look& chest, int target);
  Ref<ClickListener> CreateClickListener() const;

  Routine OpenBox();
  // Takes the list by value, as the routine goes on across waits and needs its own copy.
  Routine ShowRewards(std::vector<Reward> rewards);  // one after the other
  void ShowContinue();
  Routine ShowTooFar();

  // Public because the command switches it on and off and compares clicks with it.
  Part<GameObject> skipSection{this, "skipSection"};
  void AccelerateAnimations();

 private:
  void ShowChest(const Look& look, int target, bool hasParticles);
  // Asked anew for each step, so a skip counts from the next step on.
  float SlideTime() const { return wantsAcceleratedAnimations ? 0.1F : 0.4F; }

  Part<GameObject> winSection{this, "winSection"}, missedSection{this, "missedSection"};
  Part<GameObject> almostWonSection{this, "almostWonSection"}, tooFarSection{this, "tooFarSection"};
  Part<Button> continueButton{this, "continueButton"}, missedContinueButton{this, "missedContinueButton"};
  Part<Label> chestName{this, "chestName"}, chestNameEcho{this, "chestNameEcho"};
  Part<Label> missedHeader{this, "missedHeader"}, missedChestName{this, "missedChestName"};
  Part<Label> missedDistance{this, "missedDistance"}, awayFrom{this, "awayFrom"};
  Part<TextureWidget> boxTexture{this, "boxTexture"};
  Part<Sprite> distanceColorSprite{this, "distanceColorSprite"};
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<WinnersCirclePrizeInfoEntry> rowTemplate{this, "rowTemplate"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<float> openBoxDelay{this, "openBoxDelay", 0.3F}, inBetweenItemInterval{this, "inBetweenItemInterval", 0.5F};
  // An offset that MoveBy adds to a row's place, not a position.
  Value<float> horizontalEntryTweenDelta{this, "horizontalEntryTweenDelta", -300};
  Value<float> verticalEntryTweenDelta{this, "verticalEntryTweenDelta", -300};

  Ref<WinnersCircleChestController> chestController;
  std::vector<Ref<WinnersCirclePrizeInfoEntry>> allRewardItems;
  // Never cleared, so all later rows stay fast.
  bool wantsAcceleratedAnimations = false;
};
Ref<WinnersCircleRewardsPanel> CreateWinnersCircleRewardsPanel();
