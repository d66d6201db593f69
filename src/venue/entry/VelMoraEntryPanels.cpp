/*
 * Fills and animates the screens of the venue's entrance: the choice of mode, room and bay, the
 * first-visit guide and the leaderboard. The panels leave the flow to the commands that own them:
 * they hand out click listeners, and the commands decide what a press means and call back to
 * change the view. The tip and the guide take the fee from the same `EntryFee::Coins()`, so they
 * agree.
 */
#include "venue/entry/VelMoraEntryPanels.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "engine/data/Text.h"
#include "engine/object/Waits.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "state/player/PlayerRules.h"
#include "ui/BackKey.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "ui/widgets/RankingList.h"
#include "ui/widgets/RankingRow.h"
#include "venue/play/EntryFee.h"

// The header only forward-declares `RankingList`, so these are defined here, where its full type
// is known.
VelMoraLeaderboardPanel::VelMoraLeaderboardPanel() = default;
VelMoraLeaderboardPanel::~VelMoraLeaderboardPanel() = default;

PANEL(CreateVelMoraSelectPanel, VelMoraGameSelectPanel, "VelMoraGameSelectPanel", BaseWidth)
PANEL(CreateVelMoraSelectRoomPanel, VelMoraRoomSelectPanel, "VelMoraGameSelect02Panel", BaseWidth)
PANEL(CreateVelMoraSelectBayPanel, VelMoraSelectBayPanel, "VelMoraSelectBayPanel", BaseWidth)
PANEL(CreateFTEVelMoraPanel, FTEVelMoraPanel, "FTEVelMoraPanel", BaseWidth)
PANEL(CreateVelmoraLeaderboardPanel, VelMoraLeaderboardPanel, "VelMoraLeaderboardPanel", BaseWidth)

void VelMoraGameSelectPanel::Init() {
  CloseOnBackKey(infoPanel, this, [this] { ShowInfo(false); });
  // Starts at 1, so the first mode is the one that stays playable.
  for (std::size_t mode = 1; mode < buttonModes.size(); ++mode) buttonModes[mode]->SetEnabled(false);
  const bool isFree = EntryFee::Coins() == 0;
  tipLabel->gameObject->SetActive(!isFree);
  tipFreeLabel->gameObject->SetActive(isFree);
  tipLabel->SetText(StringTable::GetFormattedString("quon.tip1", ToText(EntryFee::Coins(), "N0")));
  tipFreeLabel->SetText(StringTable::GetString("quon.tip2"));
}
Ref<ClickListener> VelMoraGameSelectPanel::CreateClickListener() const {
  auto clicks = ListenTo(leaderboardBack, infoBack, closeInfoBack);
  for (const auto& button : buttonModes) clicks->Attach(button->gameObject);
  return clicks;
}
void VelMoraGameSelectPanel::SetForFTE(bool isOn) {
  leaderboardBack->SetEnabled(!isOn);
  // Touches the first mode alone: `Init` has switched the others off, and a call with false must
  // not bring them back.
  buttonModes[0]->SetEnabled(!isOn);
}
void VelMoraGameSelectPanel::ShowInfo(bool isShown) {
  constexpr int comes = 1, goes = 2;
  if (isShown) infoPanel->SetActive(true);
  // The panel has to stay active until the closing tween ends. If the player reopens it before
  // then, the group is already 1 when this runs, and the panel stays visible.
  if (!isShown) infoTween->OnceFinished(this, [this] { infoPanel->SetActive(infoTween->group == comes); });
  PlayTweenHelper::PlayTweenGroup(infoTween, isShown ? comes : goes, true);
}

void VelMoraGameSelectPanel::FadeButtonsOut() { PlayTweenHelper::PlayTweenGroup(playTween, 55, true); }

void VelMoraRoomSelectPanel::DisablePrivateRoom() {
  disabledParent->SetActive(true);
  buttonPrivateRoom->SetEnabled(false);
}

Ref<ClickListener> VelMoraSelectBayPanel::CreateClickListener() const {
  auto clicks = ListenTo(buttonBack);
  for (const auto& button : buttonModes) clicks->Attach(button->gameObject);
  return clicks;
}

// ---- The guide

void FTEVelMoraPanel::Started() {
  LocalizationLogic::SetTapOrClick(tapToContinueStep1, ZuzuStrings::TapAnywhereToContinue());
  coinEntryFeeLabel->SetText(ToText(EntryFee::Coins(), "N0"));
}
bool FTEVelMoraPanel::NextStep() {
  // The index is that of the next step to show. With three steps, two calls show steps 1 and 2,
  // and the third finds 3 and returns false.
  if (currentIndex >= objectSteps.size()) return false;
  objectSteps[currentIndex - 1]->SetActive(false);
  objectSteps[currentIndex++]->SetActive(true);
  // Off until the tween ends, so that a quick second tap can't skip the step that has just
  // appeared.
  continueButton->SetEnabled(false);
  tween->OnceFinished(this, [this] { continueButton->SetEnabled(true); });
  PlayTweenHelper::PlayTweenGroup(tween, 201, true);
  return true;
}

// ---- The leaderboard

static std::vector<Standing> StandingsOf(const GetCoinsLeaderboardResponse& week) {
  std::vector<Standing> standings;
  for (const auto& entry : week.leaderboardEntries) {
    // A negative position stands for no place and is shown as "N/A".
    standings.push_back({.id = entry.userId,
                         .place = entry.position < 0 ? "N/A" : std::to_string(entry.position),
                         .name = entry.username,
                         .level = std::to_string(entry.level),
                         .score = StringHelper::GetCommaDelimitedNumber(entry.coins),
                         .isOwn = PlayerLogic::PlayerIsYou(entry.userId)});
  }
  return standings;
}
void VelMoraLeaderboardPanel::Init(const GetCoinsLeaderboardResponse& week) {
  // A negative division isn't looked up. It ends as the "noDivision" text, as does an empty name.
  const std::string division = week.division < 0 ? "" : PlayerLogic::GetDivisionName(week.division);
  leagueLabel->SetText(division.empty() ? StringTable::GetString("noDivision") : ToUpper(division));
  ranking->Show(StandingsOf(week), {});
  ranking->ScrollToOwn();
  StartRoutine(CountDown());
}
Routine VelMoraLeaderboardPanel::CountDown() {
  for (;;) {
    // Set before the wait, so the label is filled at once and is then at most about a minute old.
    timerLabel->SetText(PanelLogic::CalculateTimeLeftText());
    co_await Seconds(60);
  }
}
