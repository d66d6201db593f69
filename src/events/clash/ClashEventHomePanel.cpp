/*
 * Shows the event's time, the running battle and a list that switches between four modes. Init
 * stores the data and draws the battle, the state and the first list, in that order. After that,
 * Update compares StateNow with shownState and redraws the sections only when the state has
 * changed, while the timers get new text on each call. The list's rows are tracked in gridEntries,
 * which is emptied and refilled whenever the mode changes. The hint for an empty list depends on
 * both state and rows, so both paths refresh it.
 */
#include "events/clash/ClashEventHomePanel.h"

#include "clubs/ClashAwards.h"
#include "clubs/CountryClubData.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "net/api/clubs/GetCCBattleResultsRequest.h"
#include "ui/ClickListener.h"

PANEL(CreateClashEventHomePanel, ClashEventHomePanel, "Clash/ClashEventHomePanel", BaseWidth)

void ClashEventHomePanel::Init(std::shared_ptr<const GetCCEventBattleInfoResponse> info, const CountryClubData& club,
                               std::shared_ptr<const GetCCBattleResultsResponse> results) {
  const CountryClubEvent& event = club.clubEvents.front();
  response = std::move(info);
  battleResults = std::move(results);
  eventEnd = event.endDate;
  lengthOfBattlesInHours = event.lengthOfBattlesInHours;
  allowsNewBattles = event.newBattlesAllowed;
  eventName->SetText(ToUpper(event.title));
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(event.eventImage), currentBattleLogo, ImageLoader::SetActive);
  isSearching = club.isChallengePending == 1;
  // There may be no response at all, or one without battles. A battle with less than 1 left in
  // timeToEnd counts as finished and isn't shown.
  if (response && !response->battleInfo.empty() && response->battleInfo.front().timeToEnd >= 1) {
    // Points into the response, so response has to be kept for as long as this pointer is used.
    battleInfo = &response->battleInfo.front();
    DisplayActiveClash();
  }
  // Must come before the list is built, because the hint for an empty list reads shownState.
  ShowState();
  // Takes effect only if the current mode isn't EventTotal yet, as setting the same mode again
  // does nothing.
  SetLeaderboardMode(LeaderboardMode::EventTotal);
}
Ref<ClickListener> ClashEventHomePanel::CreateClickListener() const {
  return ListenTo(playButton, playButton2, totalClashButton, currentClashButton, awardClashButton, topTenClashButton);
}
void ClashEventHomePanel::SetToSearchingMode() {
  isSearching = true;
  ShowState();
}

// ---- The battle and the time

static bool IsOn(const DateTime& end) { return DateTime::Now() < end; }

// The order of the checks decides: the end of the event outranks a battle that is still running,
// and a battle outranks the question of time. With battles of 24 hours, 30 or exactly 24 hours
// left give Free, and 10 hours give Late. When a battle ends early enough, the state returns to
// Free.
ClashEventHomePanel::State ClashEventHomePanel::StateNow() const {
  if (!IsOn(eventEnd)) return State::Over;
  if (battleInfo && IsOn(battleInfo->endDate)) return State::Battle;
  const bool hasTimeForBattle = (eventEnd - DateTime::Now()).TotalHours() >= lengthOfBattlesInHours;
  return hasTimeForBattle ? State::Free : State::Late;
}

void ClashEventHomePanel::ShowState() {
  // Remembered so that Update can tell when the sections have to change.
  shownState = StateNow();
  const bool isBattle = shownState == State::Battle, isFree = shownState == State::Free;
  ActiveClashParent->SetActive(isBattle);
  NoClashParent->SetActive(!isBattle);
  benefitsParent->SetActive(isFree);
  searchingParent->SetActive(isFree && isSearching);
  playButton->gameObject->SetActive(isBattle);
  playButton2->gameObject->SetActive(isFree && !isSearching);
  // If new battles aren't allowed, the button is still visible in the Free state but can't be
  // pressed.
  playButton2->SetEnabled(allowsNewBattles);
  noTimeLeft->SetActive(shownState == State::Late);
  clashOver->SetActive(shownState == State::Over);
  eventTimer->SetActive(shownState != State::Over);
  UpdateEmptyNotice();
}

// Hours may exceed 24.
static std::string GetTimerFormat(TimeSpan left) {
  // One day, 6 hours, 5 minutes and 7 seconds give "30:05:07": TotalHours includes the days, and
  // the cast drops the fraction.
  return Format("{0}:{1:D2}:{2:D2}", {int(left.TotalHours()), left.Minutes(), left.Seconds()});
}
void ClashEventHomePanel::Update() {
  if (lengthOfBattlesInHours == 0) return;  // not initialised, as in a preview
  // Has to precede the timers, so that they go by the state of this moment.
  if (StateNow() != shownState) ShowState();
  if (shownState != State::Over) eventTimerLabel->SetText(GetTimerFormat(eventEnd - DateTime::Now()));
  // battleInfo can be used without a check, since StateNow gives Battle only if it is set.
  if (shownState == State::Battle) battleTimerLabel->SetText(GetTimerFormat(battleInfo->endDate - DateTime::Now()));
}

// Needs battleInfo to be set. In a tie neither club gets the banner.
void ClashEventHomePanel::DisplayActiveClash() {
  const BattleClub &own = battleInfo->myClub, &other = battleInfo->opponentClub;
  ShowClub({club1NameLabel, club1PlayerCounLabel, club1StatsLabel, club1PointsLabel, club1Logo, club1Banner}, own,
           own.displayScore > other.displayScore);
  ShowClub({club2NameLabel, club2PlayerCounLabel, club2StatsLabel, club2PointsLabel, club2Logo, club2Banner}, other,
           other.displayScore > own.displayScore);
}
void ClashEventHomePanel::ShowClub(const Side& side, const BattleClub& club, bool leads) {
  // The fraction is cut off: 1 of 8 members is 12.5 and shows as 12. A club without members gives
  // 0 instead of dividing by zero.
  const int percent = club.members > 0 ? int(float(club.membersPlayed) / float(club.members) * 100) : 0;
  side.name->SetText(club.clubName);
  side.players->SetText(
      Format(StringTable::GetString("clashPlayerCount"), {club.membersPlayed, club.members, percent}));
  side.record->SetText(Format(StringTable::GetString("clashPlayerStats"), {club.wins, club.losses}));
  side.points->SetText(ToText(club.displayScore, "N0"));
  side.banner->SetActive(leads);
  ImageLoader::Load(this, club.clubLogo, side.logo, ImageLoader::SetActive);
}

// ---- The lists

template <class Row, class... Args>
void ClashEventHomePanel::AddRow(const Part<Row>& prefab, const Args&... args) {
  const auto row = Instantiate(prefab, uiGrid->gameObject);
  row->Init(args...);
  // Rows that aren't recorded here would stay in the grid when the mode changes.
  gridEntries.emplace_back(row->gameObject);
}

void ClashEventHomePanel::SetLeaderboardMode(LeaderboardMode mode) {
  // Pressing the tab that is already shown keeps its rows and doesn't scroll.
  if (mode == currentLeaderboardMode) return;
  currentLeaderboardMode = mode;
  for (const auto& row : std::exchange(gridEntries, {})) row->Destroy();
  // Needed here as well, because without a response the method ends on the next line.
  UpdateEmptyNotice();
  if (!response) return;
  awardsHeading->gameObject->SetActive(mode == LeaderboardMode::Award && battleInfo);
  switch (mode) {
    case LeaderboardMode::Current:
      for (const ClashResult& player : response->clashResults) {
        // Without battle results the player gets an empty list of awards, which hides the award
        // grid of the row.
        AddRow(entryPrefab, player,
               battleResults ? CCLogic::FindAwardsForPlayer(player.playerName, battleResults->awards)
                             : std::vector<BattleAward>());
      }
      break;
    case LeaderboardMode::Top10:
      if (!battleInfo) break;
      for (const BattleTopTenEntry& player : battleInfo->top10) AddRow(topTenEntryPrefab, player);
      break;
    case LeaderboardMode::Award: AddAwards(); break;
    default:
      for (const EventScore& player : response->eventResults) AddRow(entryPrefab, player);
  }
  // The earlier call saw an empty list; now the new rows count.
  UpdateEmptyNotice();
  StartRoutine(RepositionScrollViewAndShowTopOfView(Ref<Table>(uiGrid), Ref<ScrollView>(scrollView), true));
}

// The hint for a list that the player could still fill. All lists but the event's total need a running battle.
void ClashEventHomePanel::UpdateEmptyNotice() {
  const bool isOfBattle = currentLeaderboardMode != LeaderboardMode::EventTotal;
  // In the Free state a new battle can add to the event's total, so only that list gets the hint.
  // In the Late and Over states no list does.
  const bool canPlay = shownState == State::Battle || (shownState == State::Free && !isOfBattle);
  nobodyYet->SetActive(gridEntries.empty() && canPlay);
}

// The players' awards come first, then the awards for a whole club.
void ClashEventHomePanel::AddAwards() {
  if (!battleInfo) return;
  bool hasDivider = false;
  // The order of awardIds is the order of the rows. The solo awards must come first in it, or they
  // would end up below the divider.
  for (const char* id : CCLogic::awardIds) {
    auto own = CCLogic::GetAwardInfo(battleInfo->myClub.awardsInfo, id);
    auto other = CCLogic::GetAwardInfo(battleInfo->opponentClub.awardsInfo, id);
    if (!own.isSoloAward) {
      // exchange returns the old value, so the divider is added once, before the first club award.
      if (!std::exchange(hasDivider, true)) {
        // The divider is recorded like a row, so it goes away with the list. The heading is
        // attached to it.
        awardsHeading->Follow(gridEntries.emplace_back(Instantiate(awardClubDividerEntryPrefab, uiGrid->gameObject)));
      }
      // Must be set before the row is filled, because ClashAwardEntry leaves the score blank for
      // an empty name.
      own.name = battleInfo->myClub.clubName;
      other.name = battleInfo->opponentClub.clubName;
    }
    // The last argument is hidesAwards: true while the battle is running, so the icons are held
    // back until its end.
    AddRow(awardEntryPrefab, CCLogic::GetAwardName(id), own, other, IsOn(battleInfo->endDate));
  }
}
