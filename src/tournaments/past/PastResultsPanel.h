#pragma once
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Lets the player choose a kind of past tournaments. Club members have one more choice. Nothing in the game uses it
// yet.
class PastResultsPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const {
    return ListenTo(backButton, eventCalendarButton, readyGoButton, eventCalendarCCButton, readyGoCCButton, ccButton);
  }

 private:
  void Created() override;

  Part<GameObject> nonCCMemberSection{this, "nonCCMemberSection"};
  Part<GameObject> ccMemberSection{this, "ccMemberSection"};
  Part<Button> backButton{this, "backButton"};
  Part<Button> eventCalendarButton{this, "eventCalendarButton"};
  Part<Button> readyGoButton{this, "readyGoButton"};
  Part<Button> eventCalendarCCButton{this, "eventCalendarCCButton"};
  Part<Button> readyGoCCButton{this, "readyGoCCButton"};
  Part<Button> ccButton{this, "ccButton"};
};

Ref<PastResultsPanel> CreatePastResultsPanel();
