#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The frame of the sign-in screens: back button, terms of service and privacy policy. Each screen appends this panel's
// click listener to its own.
class LoginNavPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(backButton); }
  void ActivateFooter() { StartRoutine(RunFooter()); }
  void DisableNav() { backButton->SetEnabled(false); }
  void HideTOS() { tosParent->SetActive(false); }

 private:
  void Created() override;
  Routine RunFooter();

  Part<Button> backButton{this, "backButton"};
  Part<Button> tosButton{this, "tosButton"};
  Part<Button> privacyButton{this, "privacyButton"};
  Part<GameObject> tosParent{this, "tosParent"};
  Part<Label> version{this, "version"};
};

Ref<LoginNavPanel> CreateLoginNavPanel();
