/*
 * Draws a bracket as a tree of seats and a page of courses, with the action buttons that the
 * player's status allows. Init attaches the fixed controls once; after that, Show takes a copy of
 * the bracket and rebuilds what depends on it. Between calls of Show, Update works from that copy
 * and changes only the clock and the highlight of the active round. Clicks on seats and buttons
 * reach the owner through one listener, and LookupUserId turns a seat's name into a user id.
 */
#include "tournaments/brackets/BracketsPanel.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/scrolling/SpringPanel.h"
#include "engine/ui/templates/Template.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/CourseConfig.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentData.h"
#include "ui/look/ColorLogic.h"

PANEL(CreateBracketsPanel, BracketsPanel, "BracketsPanel", BaseWidth)

using StringTable::GetFormattedString;

void BracketsPanel::Init(bool isEndOfGame, const std::string& adminID) {
  isEndOfGamePanel = isEndOfGame;
  courseVeil->SetActive(isEndOfGame);
  idLabel->gameObject->SetActive(!adminID.empty());
  idLabel->SetText("#" + adminID);
  // Update reads this object's state as the clock's last state. Starting hidden makes the first
  // frame with a running clock count as a change, which fills in the label.
  clockOne->SetActive(false);
  for (Button* button : {&*zoomButton, &*unzoomButton, &*editClubsButton, &*teeOffButton, &*signUpButton}) {
    clicks->Attach(button);
  }
  coursesTab->onChange.Add(this, [this](Toggle*) { SwitchTabs(); });
  // The tab switches pages by itself through onChange; as a click, the change also reaches the
  // owner, which reloads the tournament.
  clicks->Attach(&*coursesTab);
  SwitchTabs();
}

void BracketsPanel::Show(const Bracket& shown) {
  bracket = shown;
  titleLabel->SetText(bracket.tournament ? bracket.tournament->name : "");
  UpdateTournamentDetails();
  BuildPanel();
  ShowActionButtons();
}

// ---- The tree
GameObject* BracketsPanel::AnchorOf(const BracketSeat& seat) const {
  // Rounds count from 1 and the arrays from 0, so round 3 on the left uses leftSeats[2].
  const auto& anchors = (seat.isLeft ? leftSeats : rightSeats)[seat.round - 1];
  const bool isFinal = seat.round == Bracket::rounds;
  // Each side has its own list for the final with one seat in it, so the place is 0 whatever the
  // seat's index.
  return anchors.at(std::size_t(isFinal ? 0 : seat.index));
}

void BracketsPanel::BuildPanel() {
  for (const auto& seat : playerButtons) {
    // Detached before it is destroyed, so that the listener doesn't keep a button that is gone.
    clicks->Detach(&*seat->button);
    seat->gameObject->Destroy();
  }
  playerButtons.clear();
  buttonsToUserId.clear();

  for (const BracketSeat& seat : bracket.Seats(DateTime::UtcNow())) {
    const auto button = Instantiate(playerButtonPrefab, AnchorOf(seat));
    button->Init(seat);
    clicks->Attach(&*button->button);
    playerButtons.push_back(button);
    buttonsToUserId[seat.ObjectName()] = seat.userId;
    // Seats come by round, so a later one replaces an earlier one: a player seated in rounds 1 and
    // 2 ends with the seat in round 2, which zooming then reveals.
    if (seat.userId == PlayerLogic::CurrentPlayer()->csUserId) ownSeat = button->gameObject;
  }
  for (int round = 1; round <= Bracket::rounds; ++round) ShowRound(round);
  SetTimer();
}

void BracketsPanel::SetTimer() {
  using namespace ErrorTrackingManager;
  constexpr const char* source = "BracketsPanel.SetTimer";
  const int active = bracket.ActiveRound();
  // Without a record or with a round outside 1 to 4 there is no end date to count down to, so the
  // timer is left as it is.
  if (!bracket.tournament || active < 1 || active > Bracket::rounds) return;
  LeaveBreadcrumb(source + (" : Tournament Id = " + bracket.tournament->id));
  LeaveBreadcrumb(source + (" : activeRound = " + ToText(active)));
  const Round* round = bracket.FindRound(active);
  BreadCrumbAssert(!bracket.tournament->rounds.empty(), source, "tournamentResults.tournamentData.rounds == null");
  // The timer label is optional in the template, hence the test before it is started.
  if (BreadCrumbAssert(round, source, "round == null") && timerLabel) timerLabel->InitAndStartTimer(round->endDate);
}

void BracketsPanel::ShowRound(int round) {
  // An active round that still waits for players stays white and shows no clock.
  const bool isActive = round == bracket.ActiveRound() && bracket.IsRoundFull(round);
  const Color color = isActive ? ColorLogic::Gold : colors::White;
  for (std::size_t i = 0; i < roundLabels.size(); ++i) {
    // Counts from the nearer end, as the labels mirror each other. With seven labels, index 3
    // gives 4, the final, and index 5 gives min(5, 1) + 1 = 2.
    const int shown = std::min(int(i), int(roundLabels.size() - 1 - i)) + 1;
    if (shown != round) continue;
    roundLabels[i]->SetText(GetFormattedString("bracketRound2", ToText(round)));
    roundLabels[i]->SetColor(color);
  }
  const bool hasClock = isActive && bracket.IsClockRunning(DateTime::UtcNow());
  bracketRounds.at(std::size_t(round - 1))->ShowRound(color, hasClock);
}

std::int32_t BracketsPanel::LookupUserId(const std::string& buttonName) const {
  const auto found = buttonsToUserId.find(buttonName);
  // Clicks on controls that aren't seats also end up here if nothing else has handled them, so an
  // unknown name is a normal case.
  return found == buttonsToUserId.end() ? 0 : found->second;
}

// ---- The courses
void BracketsPanel::UpdateTournamentDetails() {
  for (int round = 1; round <= Bracket::rounds; ++round) {
    const Round* record = bracket.FindRound(round);
    const auto& card = bracketRounds.at(std::size_t(round - 1));
    if (record) {
      // Init can still hide the card if the course isn't known, and shows it again when a later
      // record has a known one.
      card->Init(round, *record);
    } else {
      card->gameObject->SetActive(false);
    }
  }

  const int active = bracket.ActiveRound();
  const Round* round = bracket.FindRound(active);
  // True only if the round was found, so the lines after the early return can use it without a
  // check.
  const bool isPlayed = round && bracket.IsRoundStarted(active, DateTime::UtcNow());
  roundConditions->SetActive(isPlayed);
  if (!isPlayed) return;
  roundConditionLabel->SetText(Format(ZuzuStrings::RoundConditions(), {active}));
  roundConditionWindLabel->SetText(ToUpper(EnumConverter::WindSpeedToStringDisplay(round->windSpeed)));
  const auto greenSpeed = float(round->greenSpeed.ToDouble());
  roundConditionGreenSpeedLabel->SetText(ToUpper(PanelLogic::ConvertGreenSpeedToString(greenSpeed, true)));
}

// ---- Buttons
void BracketsPanel::ShowActionButtons() {
  using Status = PlayerTournamentStatus;
  // Without a record the status counts as Over, which shows no buttons. It also keeps the Guest
  // and Entered branches below from reading a missing tournament.
  const auto status = bracket.tournament ? bracket.tournament->status : Status::Over;
  bool canPlay = false;
  if (status == Status::NeedsToPlay) canPlay = true;
  const bool canImprove =
      bracket.tournament &&
      bracket.tournament->reason == PlayerTournamentStatusReason::EnteredActiveUnlimitedPlayRoundScorePosted;
  // A posted score normally ends the player's turn. Only the unlimited play reason allows another
  // go, and the same flag changes the button's text to "playAgain".
  if (status == Status::Played) canPlay = canImprove;
  if (status == Status::Guest) canPlay = bracket.tournament->isPlayerEntered;
  if (status == Status::Entered) {
    canPlay = bracket.tournament->reason != PlayerTournamentStatusReason::EnteredCurrentRoundCompletedNextNotActive;
  }
  signUpButton->gameObject->SetActive(status == Status::NotEntered && !isEndOfGamePanel);
  teeOffButton->gameObject->SetActive(canPlay && !isEndOfGamePanel);
  teeOffLabel->SetText(StringTable::GetString(canImprove ? "playAgain" : "CourseSelection.TeeOff"));
  editClubsButton->gameObject->SetActive(canPlay && !isEndOfGamePanel);
}

void BracketsPanel::SwitchTabs() {
  // The brackets tab alone decides which page is shown, so the two parents can't be visible
  // together.
  const bool isBracket = bracketsTab->Value();
  bracketParent->SetActive(isBracket);
  coursesParent->SetActive(!isBracket);
  ShowZoomButtons();
}

// ---- The clock
std::string BracketsPanel::ClockText() const {
  const int active = bracket.ActiveRound();
  const Round* round = bracket.FindRound(active);
  // The course may be missing from the round or from this client's configuration; the text then
  // names just the round.
  const auto* course = round && round->course ? CourseConfig::Instance().FindByCourseId(round->course->code) : nullptr;
  return course ? GetFormattedString("bracketRound1", ToText(active), ToUpper(course->shortName))
                : GetFormattedString("bracketRound2", ToText(active));
}

// The seats don't change when a round's time is over: the winners aren't known until the bracket is reloaded.
void BracketsPanel::Update() {
  if (!bracket.tournament) return;
  const DateTime now = DateTime::UtcNow();
  // The clock object's own state serves as the memory of the last frame. Text and highlight are
  // redone only when it changes, while the time left is passed on in each frame with a running
  // clock.
  const bool wasRunning = clockOne->IsActive(), isRunning = bracket.IsClockRunning(now);
  clockOne->SetActive(isRunning);
  if (isRunning && !wasRunning) roundClockLabel->SetText(ClockText());
  if (isRunning != wasRunning) ShowRound(bracket.ActiveRound());
  if (isRunning) ShowTimeLeft(bracket.GetTimeRemaining(bracket.ActiveRound(), now).left);
}

// ---- Zoom
void BracketsPanel::ShowZoomButtons() {
  // At most one of the two buttons is visible, and neither on the courses page.
  zoomButton->gameObject->SetActive(bracketsTab->Value() && !isZoomed);
  unzoomButton->gameObject->SetActive(bracketsTab->Value() && isZoomed);
}

// A large tree can be dragged. It goes back to its place while it shrinks.
void BracketsPanel::PerformZoom() {
  // Ignores clicks until the tween has finished, so isZoomed can't flip halfway through.
  if (isZooming) return;
  isZooming = true;
  isZoomed = !isZoomed;
  if (!isZoomed) {
    scroller->movement = ScrollView::Movement::Custom;
    // Leftover momentum from a drag would work against the spring that brings the tree back to its
    // place.
    scroller->ClearMomentum();
    SpringPanel::Begin(scroller->gameObject, Vector3(scroller->gameObject->Find<Widget>()->Place(), 0));
  }
  zoomTween->Play(isZoomed);
  zoomTween->OnceFinished(this, [this] {
    isZooming = false;
    // The scale has changed, so the bounds are measured again before the player's own seat is
    // scrolled into view. A player without a seat in this bracket has no ownSeat, and the view
    // stays where it is.
    scroller->InvalidateBounds();
    if (isZoomed) scroller->movement = ScrollView::Movement::Unrestricted;
    if (isZoomed && ownSeat) scroller->Reveal(ownSeat);
    // Called only now, so the button for the opposite zoom appears once the motion is over.
    ShowZoomButtons();
  });
}
