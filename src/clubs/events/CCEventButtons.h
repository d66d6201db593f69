#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "ui/widgets/TimerLabel.h"

struct CountryClubData;
struct CountryClubEvent;
struct TurfWarData;

// The way to the clash of clubs, with the time that is left: the template "CountryClubs/ClashButton".
class CCEventButtonClash final : public TemplateParts {
 public:
  void Init(const CountryClubEvent* clashData);  // none: nothing to open

  Part<Button> activeButton{this, "activeButton"};
  Part<Button> noActiveEventButton{this, "noActiveEventButton"};  // to the results, once there are some
  Part<Label> noEventLabel{this, "noEventLabel"};
  Part<TimerLabel> timerLabel{this, "clashTimerLabel"};
};

// The way to the turf war, and how it stands: the template "CountryClubs/TurfWarButton".
class CCEventButtonTurfWar final : public TemplateParts {
 public:
  void Init(const TurfWarData& turfWarData);

  bool needsWar = false;  // without one it can't be pressed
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

// One of the two, for the player's own club: the template "CountryClubs/EventButtons". Each screen has a rule of its
// own for which one.
class ClubEventButtons final : public TemplateParts {
 public:
  void ShowClash(const CountryClubData& club);
  void ShowTurfWar();

  Part<CCEventButtonTurfWar> turfWarsButton{this, "turfWarsButton"};
  Part<CCEventButtonClash> clashButton{this, "clashButton"};
};
