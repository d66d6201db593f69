#pragma once
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class UIGlove;

// Covers a screen except for one control, which the player has to press. With `anyClickPassthrough` the next press
// anywhere ends the step instead.
//   cover->Init({.referenceObject = button, .bubblePrefab = BubblePrefab::TopLeft, .fteMessage = text});
class FTECoverPanel final : public BasePanel {
 public:
  // The arrow's position on the bubble: BottomLeft places the bubble above the control.
  enum class BubblePrefab { BottomLeft, BottomCenter, BottomRight, TopLeft, TopCenter, TopRight, Left, CenterNone };

  struct FTEData {
    Weak<GameObject> referenceObject;  // null: the control of the previous step stays free
    BubblePrefab bubblePrefab = BubblePrefab::CenterNone;
    std::string fteMessage;                   // empty: no bubble
    Weak<GameObject> specifiedBubbleLocator;  // places the bubble there, without an arrow
    bool anyClickPassthrough = false;         // takes a press anywhere; blocks presses until CreateClicklistener()
    bool disableCovers = false;               // the whole screen stays usable, also in later steps
  };
  void Init(const FTEData& step);
  Ref<ClickListener> CreateClicklistener() const;  // for steps with `anyClickPassthrough`

 private:
  void LateUpdate() override;
  void BringTargetIntoView();
  void FollowTarget();
  bool IsTargetInFront() const;
  void PlaceBubble();

  Part<Widget> leftCover{this, "leftCover"};
  Part<Widget> rightCover{this, "rightCover"};
  Part<Widget> bottomCover{this, "bottomCover"};
  Part<Widget> topCover{this, "topCover"};
  Part<Widget> cutOut{this, "cutOut"};  // the frame around the free control
  Part<UIGlove> glove{this, "glove"};   // shown if there is no bubble
  Part<Widget> bubble{this, "bubble"};
  Part<Widget> arrow{this, "arrow"};
  Part<Label> message{this, "message"};
  Part<Label> tapAnywhere{this, "tapAnywhere"};
  Part<Button> anyClickButton{this, "anyClickButton"};

  FTEData shown;
  Weak<GameObject> target;  // of this step or an earlier one
  bool hasTarget = false, hasCovers = true;
};

Ref<FTECoverPanel> CreateFTECoverPanel();
