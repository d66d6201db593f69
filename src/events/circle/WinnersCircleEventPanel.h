#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/motion/PlayTween.h"
#include "net/records/WinnersCircleEvent.h"
#include "ui/BasePanel.h"

class ClickListener;

// The pictures of all screens of the winners' circle
namespace WinnersCircleTextures {
void Show(TextureWidget* widget, const std::string& part);  // the first texture whose name contains `part`
}

// A chest on the event's screen. Pressing it shows its prizes.
class WinnersCircleTargetEntry final : public TemplateParts {
 public:
  // Copies the target, because a new list of events may replace the original.
  void Init(int index, const WinnersCircleEventTarget& shown, bool isWon);
  int TargetIndex() const { return targetIndex; }
  const WinnersCircleEventTarget& Target() const { return target; }

  Part<Button> button{this, "button"};

 private:
  using Picture = Part<TextureWidget>;
  Part<Label> targetName{this, "targetName"};
  Part<Sprite> lineSprite{this, "lineSprite"}, dotSprite{this, "dotSprite"};
  Picture circleTexture{this, "circleTexture", Optional}, circleGlowTexture{this, "circleGlowTexture", Optional};
  Picture closedChestTexture{this, "closedChestTexture", Optional};
  Picture openChestTexture{this, "openChestTexture", Optional};
  Picture hioRingTexture{this, "hioRingTexture", Optional}, hioPinTexture{this, "hioPinTexture", Optional};
  Picture hioPinShadowTexture{this, "hioPinShadowTexture", Optional};
  PartList<TextureWidget> texturesToDeactivate{this, "texturesToDeactivate"};
  Part<PlayTween> playTween{this, "playTween"};

  int targetIndex = 0;
  WinnersCircleEventTarget target;
};

// Shows the event: its chests, its hole, the remaining shots, and the button to play one.
class WinnersCircleEventPanel final : public BasePanel {
 public:
  void Init();
  void RefreshPanel();
  void SetCourseName(const std::string& name) { courseName->SetText(name); }
  void SetMinimap(const HoleDef& hole);
  Ref<ClickListener> CreateClicklistener() const;

  Part<Button> faqButton{this, "faqButton"}, freeShotButton{this, "freeShotButton"};
  Part<Button> takeAShotButton{this, "takeAShotButton"}, backButton{this, "backButton", Optional};

 private:
  void SetTargets(const WinnersCircleEvent& event);
  void SetButtons(const WinnersCircleEvent& event);
  void SetLabels(const WinnersCircleEvent& event);

  Part<GameObject> allWonSection{this, "allWonSection"};
  Part<Table> buttonTable{this, "buttonTable"};
  Part<Label> shotCount{this, "shotCount"}, prizesWon{this, "prizesWon"}, courseName{this, "courseName"};
  Part<Label> holeNumber{this, "holeNumber"}, windSpeed{this, "windSpeed"}, greenSpeed{this, "greenSpeed"};
  Part<TextureWidget> mapTexture{this, "mapTexture"};
  Part<TextureWidget> prizesWonBackgroundTexture{this, "prizesWonBackgroundTexture"};
  PartList<WinnersCircleTargetEntry> targets{this, "targets"};
};
Ref<WinnersCircleEventPanel> CreateWinnersCircleEventPanel();
