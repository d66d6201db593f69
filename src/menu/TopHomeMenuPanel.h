/*
 * Declares the panel behind the home screen, with the billboard prefabs, the card anchors and the
 * buttons as parts that are bound to the panel by name, and with routines that animate the panel
 * in and out.
 */
#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class Button;
class ClickListener;
class ShootoutsMainMenuEntry;
class TopHomeMenuBillboard;

// The home screen's cards and play buttons.
class TopHomeMenuPanel final : public BasePanel {
 public:
  TopHomeMenuPanel();
  ~TopHomeMenuPanel() override;

  using Prefab = Part<TopHomeMenuBillboard>;
  // Parts are constructed in the order of their declaration and receive `this` while the panel is
  // still being built, so a part must not rely on members declared below it.
  Prefab specialBillboardEntryPrefab{this, "specialBillboardEntryPrefab"};
  Prefab joinCCBillboardEntryPrefab{this, "joinCCBillboardEntryPrefab"};
  Prefab clashBillboardEntryPrefab{this, "clashBillboardEntryPrefab"};
  Prefab turfWarBillboardEntryPrefab{this, "turfWarBillboardEntryPrefab"};
  Part<ShootoutsMainMenuEntry> shootoutBillboardEntryPrefab{this, "shootoutBillboardEntryPrefab"};
  Prefab recommendedBillboardEntryPrefab{this, "recommendedBillboardEntryPrefab"};
  Prefab flashSaleBillboardEntryPrefab{this, "flashSaleBillboardEntryPrefab"};
  Prefab winnersCircleBillboardEntryPrefab{this, "winnersCircleBillboardEntryPrefab"};
  PartList<GameObject> cardAnchors{this, "cardAnchors"};  // left, centre, right
  Part<GameObject> swingDeviceCardSection{this, "swingDeviceCardSection"};

  void CheckDevices();
  Ref<ClickListener> CreateClickListener() const;
  Routine InAnimation();
  Routine OutAnimation();

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> dynamicMenuCardSection{this, "dynamicMenuCardSection"};
  Part<Button> freeCreditsButton{this, "freeCreditsButton"};
  Part<Button> playButton{this, "playButton"};
};

// Callers get the panel as a Ref, so code that only needs to create one can stay clear of the
// constructor.
Ref<TopHomeMenuPanel> CreateNewMenuPanel();
