#pragma once
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class UIGlove;

// Lies over a screen and leaves one of its controls free: a bubble points at it, and the player presses the control
// itself. Or the next press anywhere is taken, and only the bubble is read.
//   cover->Init({.referenceObject = button, .bubblePrefab = BubblePrefab::TopLeft, .fteMessage = text});
class FTECoverPanel final : public BasePanel {
 public:
  // Where the bubble has its arrow, which is the side at which it touches the control.
  enum class BubblePrefab { BottomLeft, BottomCenter, BottomRight, TopLeft, TopCenter, TopRight, Left, CenterNone };

  struct FTEData {
    Weak<GameObject> referenceObject;  // absent: what was free stays free, be it the whole screen
    BubblePrefab bubblePrefab = BubblePrefab::CenterNone;
    std::string fteMessage;                   // empty: no bubble
    Weak<GameObject> specifiedBubbleLocator;  // the bubble stands there, without an arrow
    bool anyClickPassthrough = false;         // the next press anywhere is taken; while nobody listens, just held
    bool disableCovers = false;               // for good: the whole screen can be used
  };
  void Init(const FTEData& step);
  Ref<ClickListener> CreateClicklistener() const;  // for a step that takes the next press anywhere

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
  Part<Widget> cutOut{this, "cutOut"};  // the frame around what is free
  Part<UIGlove> glove{this, "glove"};   // points where no bubble does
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
