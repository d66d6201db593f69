#pragma once
#include <map>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "tournaments/brackets/Bracket.h"
#include "tournaments/brackets/BracketCourseCardEntry.h"
#include "tournaments/brackets/BracketPlayerButton.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

// A bracket as a tree: a seat for each player of each match, the final in the middle. Beside it, on a page of its own,
// the courses of the rounds.
class BracketsPanel : public BasePanel {
 public:
  const Ref<ClickListener> clicks = New<ClickListener>();  // includes the seats, even after they are recreated

  void Init(bool isEndOfGame, const std::string& adminID);  // `adminID`: number shown after "#"; may be empty
  void Show(const Bracket& shown);

  void PerformZoom();
  std::int32_t LookupUserId(const std::string& buttonName) const;  // 0: there is no such seat

  Part<Toggle> bracketsTab{this, "bracketsTab"};
  Part<Toggle> coursesTab{this, "coursesTab"};  // raises a click whenever the page changes
  Part<Button> zoomButton{this, "zoomButton"};
  Part<Button> unzoomButton{this, "unzoomButton"};
  Part<Button> editClubsButton{this, "editClubsButton"};
  Part<Button> teeOffButton{this, "teeOffButton"};
  Part<Button> signUpButton{this, "signUpButton"};

 protected:
  virtual void ShowTimeLeft(TimeSpan /*left*/) {}  // called each frame, for clocks other than `timerLabel`

 private:
  void Update() override;
  void UpdateTournamentDetails();
  void BuildPanel();
  void SetTimer();
  void ShowRound(int round);
  void ShowActionButtons();
  std::string ClockText() const;
  void SwitchTabs();
  void ShowZoomButtons();
  GameObject* AnchorOf(const BracketSeat& seat) const;

  Part<GameObject> courseVeil{this, "courseVeil"};  // covers a game's course that is still loaded
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> teeOffLabel{this, "teeOffLabel"};
  Part<Label> idLabel{this, "idLabel"};
  Part<GameObject> clockOne{this, "clockOne"};
  Part<Label> roundClockLabel{this, "roundClockLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel", Optional};

  Part<GameObject> bracketParent{this, "bracketParent"};
  Part<ScrollView> scroller{this, "scroller"};
  Part<TweenScale> zoomTween{this, "zoomTween"};
  PartList<Label> roundLabels{this, "roundLabels"};  // from the left: 1, 2, 3, the final, 3, 2, 1
  PartList<GameObject> leftSeats[Bracket::rounds]{
      {this, "leftRound1"}, {this, "leftRound2"}, {this, "leftRound3"}, {this, "leftFinalRound"}};
  PartList<GameObject> rightSeats[Bracket::rounds]{
      {this, "rightRound1"}, {this, "rightRound2"}, {this, "rightRound3"}, {this, "rightFinalRound"}};
  Part<BracketPlayerButton> playerButtonPrefab{this, "playerButtonPrefab"};

  Part<GameObject> coursesParent{this, "coursesParent"};
  PartList<BracketCourseCardEntry> bracketRounds{this, "bracketRounds"};
  Part<GameObject> roundConditions{this, "roundConditions"};
  Part<Label> roundConditionLabel{this, "roundConditionLabel"};
  Part<Label> roundConditionWindLabel{this, "roundConditionWindLabel"};
  Part<Label> roundConditionGreenSpeedLabel{this, "roundConditionGreenSpeedLabel"};

  Bracket bracket;
  bool isEndOfGamePanel = false, isZoomed = false, isZooming = false;
  std::vector<Ref<BracketPlayerButton>> playerButtons;
  std::map<std::string, std::int32_t> buttonsToUserId;
  Weak<GameObject> ownSeat;  // in the latest round that the player has reached
};

Ref<BracketsPanel> CreateBracketsPanel();
