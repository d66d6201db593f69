#pragma once
#include "engine/data/DateTime.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/widgets/DropdownSelector.h"

class ClickListener;

// Asks on one page for what isn't known yet: the birthday, the country, or both.
class PlayerVerificationPanel final : public BasePanel {
 public:
  Part<Button> privacyPolicyButton{this, "privacyPolicyButton"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> submitButton{this, "submitButton"};

  void Init();
  Ref<ClickListener> CreateClicklistener() const;
  Routine CloseDown();

  DateTime Birthday() const;
  std::string CountryCode() const { return dropDownSelectorCountry->Selection(); }  // the country's name
  std::string StateCode() const { return dropDownSelectorState->Selection(); }
  std::string Entries() const;  // summary of the player's entries, for the confirmation

 private:
  void ListDays();

  Part<GameObject> ageSection{this, "ageSection"};
  Part<GameObject> countrySection{this, "countrySection"};
  Part<DropdownSelector> dropDownSelectorDay{this, "dropDownSelectorDay"};
  Part<DropdownSelector> dropDownSelectorMonth{this, "dropDownSelectorMonth"};
  Part<DropdownSelector> dropDownSelectorYear{this, "dropDownSelectorYear"};
  Part<DropdownSelector> dropDownSelectorCountry{this, "dropDownSelectorCountry"};
  Part<DropdownSelector> dropDownSelectorState{this, "dropDownSelectorState"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> fadeInTweenGroup{this, "fadeInTweenGroup", 10};
  Value<int> fadeOutTweenGroup{this, "fadeOutTweenGroup", -10};
};

Ref<PlayerVerificationPanel> CreatePlayerVerificationPanel();
