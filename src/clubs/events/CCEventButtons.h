#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "ui/widgets/TimerLabel.h"

struct CountryClubData;
struct CountryClubEvent;
struct TurfWarData;

// The button for the clash of clubs, with the time left: the template "CountryClubs/ClashButton".
class CCEventButtonClash final : public TemplateParts {
 public:
  void Init(const CountryClubEvent* clashData);  // null: no event

  Part<Button> activeButton{this, "activeButton"};
  Part<Button> noActiveEventButton{this, "noActiveEventButton"};  // opens the results, if there are any
  Part<Label> noEventLabel{this, "noEventLabel"};
  Part<TimerLabel> timerLabel{this, "clashTimerLabel"};
};

// The button for the turf war, with its state: the template "CountryClubs/TurfWarButton".
class CCEventButtonTurfWar final : public TemplateParts {
 public:
  void Init(const TurfWarData& turfWarData);

  bool needsWar = false;  // disables the button while there is no turf war
  Part<Button> button{this, "turfWarButton"};
  Part<TimerLabel> timerLabel{this, "turfWarTimerLabel"};

 private:
  void Created() override;

  enum class Look { None, Active, CallToArms, ActivateNow, Searching, OnHold };
  Look LookFor(const TurfWarData& turfWarData) const;

  PartList<GameObject> looks{this, "turfWarLooks"};  // in the order of `Look`
  Part<Label> callToArmsPlayerCountLabel{this, "callToArmsPlayerCountLabel"};
  Part<ProgressBar> callToArmsProgressBar{this, "callToArmsProgressBar"};
};

// Shows one of the two buttons for the player's own club: the template "CountryClubs/EventButtons". Each screen decides
// which one.
class ClubEventButtons final : public TemplateParts {
 public:
  void ShowClash(const CountryClubData& club);
  void ShowTurfWar();

  Part<CCEventButtonTurfWar> turfWarsButton{this, "turfWarsButton"};
  Part<CCEventButtonClash> clashButton{this, "clashButton"};
};
