#pragma once
#include "clubs/lists/CC_InfoBasePanel.h"
#include "engine/ui/controls/Button.h"

class ClickListener;
struct CountryClubData;

// The actions that a member's title allows. The screen identifies the buttons by object name.
class CC_InfoToolsPanel final : public CC_InfoBasePanel {
 public:
  void Init(const CountryClubData& club);
  void AttachTo(ClickListener& clicks) const;

 private:
  Part<Button> inviteButton{this, "inviteButton"};
  Part<Button> searchButton{this, "searchButton"};
  Part<Button> quitClubButton{this, "quitClubButton"};
  Part<Button> recruitingPrefsButton{this, "recruitingPrefsButton"};
  Part<Button> rankButton{this, "rankButton"};
  Part<Button> appearanceButton{this, "appearanceButton"};
  Part<Button> transferButton{this, "transferButton"};
  Part<Button> closeButton{this, "closeButton"};
};
