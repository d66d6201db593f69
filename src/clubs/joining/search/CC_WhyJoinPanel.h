#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The benefits of a club, with buttons to find or found one. Nothing in the game uses it yet.
class CC_WhyJoinPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(searchButton, createClubButton); }

 private:
  void Created() override;

  Part<Button> searchButton{this, "searchButton"};
  Part<Button> createClubButton{this, "createClubButton"};
  Part<GameObject> unableToCreateClubButton{this, "unableToCreateClubButton"};
  Part<Label> unlockLabel{this, "unlockLabel"};
};

Ref<CC_WhyJoinPanel> CreateCC_WhyJoinPanel();
