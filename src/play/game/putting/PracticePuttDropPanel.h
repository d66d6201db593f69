/*
 * Declares the panel that reports one chosen drop position through onMarkerDropped, while leaving
 * goes through the click listener instead.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks the player to tap the green. Taps beside the green are ignored.
class PracticePuttDropPanel final : public BasePanel {
 public:
  Event<void(const Vector3& serverPosition)> onMarkerDropped;
  Ref<ClickListener> CreateClickListener() const { return ListenTo(leaveButton); }
  // Seconds that PracticePuttingDropCommand waits after a drop before it ends.
  Value<float> endOfDropDelay{this, "endOfDropDelay", 1.5F};

 private:
  void Started() override;
  void Destroyed() override;
  void OnMessage(std::string_view message, const std::any& argument) override;

  Part<Label> tapToDropBallLabel{this, "tapToDropBallLabel"};
  Part<Button> leaveButton{this, "leaveButton"};
  Part<GameObject> hint{this, "hint"};
  // Set by the first press on the green; later presses are then ignored.
  bool locationSelected = false;
};

Ref<PracticePuttDropPanel> CreatePracticePuttDropPanel();
