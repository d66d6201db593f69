#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "progression/rewards/RewardEntry.h"
#include "ui/BasePanel.h"

class ClickListener;
class WinnersCircleTargetEntry;
struct Reward;

// One prize: its picture, what it is, and how many.
class WinnersCirclePrizeInfoEntry final : public RewardEntry {
 public:
  void Init(const Reward& reward);
  Routine SlideIn(float seconds);                     // from the side
  void MoveBy(const Vector2& offset, float seconds);  // to make room for the next one

 private:
  Part<Label> description{this, "description"}, quantity{this, "quantity"};
  Vector2 place{0, 0};
};

// Shows the contents of a target's chest.
class WinnersCirclePrizePanel final : public BasePanel {
 public:
  void Init(const WinnersCircleTargetEntry& chest);
  Ref<ClickListener> CreateClicklistener() const;

 private:
  Part<WinnersCirclePrizeInfoEntry> rowTemplate{this, "rowTemplate"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Label> chestName{this, "chestName"};
  Part<TextureWidget> chestTexture{this, "chestTexture"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<Grid> entyGrid{this, "entyGrid"};
};
Ref<WinnersCirclePrizePanel> CreateWinnersCirclePrizePanel();
