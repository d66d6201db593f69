/*
 * Draws the home screen of the turf war, for either the current war or the last match. Created
 * sets up the tabs and the timer, Init fills the club leaderboard, and Refresh draws the scores,
 * rewards, players and state of one war. These steps share displayMode, which selects texts and
 * the list of players. The data comes partly from the war passed in and partly from the current
 * player in PlayerLogic. When the countdown ends, OnTimerComplete locks the play button until a
 * later Refresh of the current war.
 */
#include "events/turfwar/TurfWarEventHomePanel.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "events/TurfWarTables.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateTurfWarHomePanel, TurfWarEventHomePanel, "TurfWar/TurfWarEventHomePanel", BaseWidth)

using StringHelper::GetCommaDelimitedNumber;
using StringTable::GetString;

void TurfWarEventHomePanel::Created() {
  for (const auto& tab : tabs) tab->onChange.Add(this, [this](Toggle*) { ShowTabs(); });
  timerLabel->colons = true;
  timerLabel->paddedMinutesAndSeconds = true;
  timerLabel->onTimerComplete.Add(this, &TurfWarEventHomePanel::OnTimerComplete);
  // Nothing may have changed a toggle yet, so the contents are matched to the initial values here.
  ShowTabs();
}
void TurfWarEventHomePanel::ShowTabs() {
  // Tabs and contents belong together by index, so there must be at least as many contents as
  // tabs.
  for (std::size_t i = 0; i < tabs.size(); ++i) contents.at(i)->SetActive(tabs[i]->Value());
}

// Replaces the rows of a list.
template <class Entry, class Record>
static void FillTurfWarList(const Ref<GameObject>& list, const Ref<Entry>& prefab, const std::vector<Record>& records,
                            const auto& init) {
  for (const auto& row : list->Children()) {
    // The prefab may itself be a child of the list. It has to survive, because the new rows are
    // copied from it.
    if (row == prefab->gameObject) continue;
    // Hidden first, so an old row doesn't show beside the new ones even if its removal comes
    // later.
    row->SetActive(false);
    row->Destroy();
  }
  // The index is passed along for rows that depend on their position, as the player rows do.
  for (std::size_t i = 0; i < records.size(); ++i) init(*Instantiate(prefab, list), records[i], i);
}

void TurfWarEventHomePanel::Init() {
  lastMatchButton->gameObject->SetActive(CCLogic::hasLastMatchTurfWarData());
  FillTurfWarList(leaderboardGrid, leaderboardEntryPrefab, PlayerLogic::CurrentPlayer()->turfWarHistory,
                  [](ClashLeaderboardEntry& row, const TurfWarLeaderBoard& club, std::size_t) { row.Init(club); });
}
Ref<ClickListener> TurfWarEventHomePanel::CreateClickListener() const {
  // Includes buttons that Refresh shows or hides later, so one listener serves both modes.
  return ListenTo(playButton, playNowButton, activateButton, faqButton, helpButton, lastMatchButton);
}

void TurfWarEventHomePanel::Refresh(const TurfWarData& war, DisplayMode mode) {
  // Has to come first, because ShowScores and ShownPlayers read it.
  displayMode = mode;
  const bool isCurrent = mode == DisplayMode::Current;
  playButton->gameObject->SetActive(isCurrent);
  // Starts hidden in both modes; ShowState turns it on only for an active war with a readable end
  // date.
  timerParent->SetActive(false);
  const std::string names[] = {GetString("turfwar.calltoarms.currentheader"),
                               GetString("turfwar.calltoarms.lastmatchheader")};
  // The header names the war on display, and lastMatchLabel gets the other text. In Current mode
  // they use entries 0 and 1, in the other mode 1 and 0.
  resultHeaderLabel->SetText(names[isCurrent ? 0 : 1]);
  lastMatchLabel->SetText(names[isCurrent ? 1 : 0]);
  ShowScores(war);
  ShowRewards(war);
  ShowPlayers();
  if (isCurrent) {
    ShowState(war);
  } else {
    // The last match uses the layout of an active war, whatever state the war is in.
    activeTurfWarParent->SetActive(true);
    noTurfWarParent->SetActive(false);
  }
}

void TurfWarEventHomePanel::ShowScores(const TurfWarData& war) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  const bool isCurrent = displayMode == DisplayMode::Current;
  // Negative totals count as 0, both in the label and in the comparison: -1 against 0 is a tie.
  const auto own = std::max<std::int64_t>(war.countryClubCoinsWon, 0);
  const auto other = std::max<std::int64_t>(war.opponentCountryClubCoinsWon, 0);
  yourClubName->SetText(player.countryClub);
  yourClubScore->SetText(GetCommaDelimitedNumber(own));
  ImageLoader::Load(this, MediaProvider::GetCountryClubImageUrl(player.countryClubLogoImageUrl), yourClubIcon,
                    ImageLoader::SetActive);
  opponentClubName->SetText(war.opponentCountryClubName);
  opponentClubScore->SetText(GetCommaDelimitedNumber(other));
  // Hidden so that the logo of an earlier opponent doesn't remain while the new one loads.
  opponentClubIcon->gameObject->SetActive(false);
  ImageLoader::Load(this, war.opponentCountryClubLogo, opponentClubIcon, ImageLoader::SetActive);

  // A tie isn't a win, so 500 against 500 gets the losing glow and colour. For a current war the
  // text then covers both cases, losing and tie; for the last match it tells them apart.
  const bool isWinning = own > other;
  const std::string behind = GetString("Generic.Losing") + "/" + GetString("Generic.Tie");
  winningGlow->SetActive(isWinning);
  losingGlow->SetActive(!isWinning);
  statusLabel->SetColor(isWinning ? winningLabelColor : losingLabelColor);
  statusLabel->SetText(isWinning   ? GetString(isCurrent ? "Generic.Winning" : "Won")
                       : isCurrent ? behind
                                   : GetString(own == other ? "Generic.Tied" : "Generic.Lost"));
}

// Shows the rewards for a win and for a loss.
void TurfWarEventHomePanel::ShowRewards(const TurfWarData& war) {
  // The share is applied before the fixed bonus. For example, 1000 earned with a share of 0.5 and
  // an add-on of 10 gives 1000 * 0.5 + 10 = 510.
  const auto show = [](Label* label, std::int64_t earned, float share, int addOn) {
    label->SetText(GetCommaDelimitedNumber(float(earned) * share + float(addOn)));
  };
  // -1 stands for no XP value; the labels then keep the text they had.
  if (war.countryClubXpEarned != -1) {
    show(winningClubXP, war.countryClubXpEarned, CCLogic::kWinningClubBonus, 0);
    show(losingClubXP, war.countryClubXpEarned, CCLogic::kLosingClubBonus, 0);
  }
  // Based on the player's own coins, not the club's total. A player without coins still sees the
  // add-on.
  show(winningClubCoins, OwnCoins(), CCLogic::kWinningClubBonus, CCLogic::kWinningCoinsBonusAddOn);
  show(losingClubCoins, OwnCoins(), CCLogic::kLosingClubBonus, CCLogic::kLosingCoinsBonusAddOn);
}

// ---- Players
const std::vector<TurfWarActiveLeaderBoard>& TurfWarEventHomePanel::ShownPlayers() const {
  const Player& player = *PlayerLogic::CurrentPlayer();
  // Returns a reference into the current player, so use it at once rather than keeping it.
  return displayMode == DisplayMode::Current ? player.turfWarLeaderboards : player.turfWarLastMatchLeaderboards;
}
std::int64_t TurfWarEventHomePanel::OwnCoins() const {
  const auto& players = ShownPlayers();
  // The player is found by username. Someone who isn't in the list has won 0 coins.
  const auto own =
      std::ranges::find(players, PlayerLogic::CurrentPlayer()->username, &TurfWarActiveLeaderBoard::playerName);
  return own == players.end() ? 0 : own->coinsWon;
}
void TurfWarEventHomePanel::ShowPlayers() {
  FillTurfWarList(homeGrid, homeEntryPrefab, ShownPlayers(),
                  [](ClashHomeEntry& row, const TurfWarActiveLeaderBoard& player, std::size_t index) {
                    // True for the second, fourth and further even rows, so neighbouring rows
                    // differ.
                    row.Init(player, index % 2 == 1);
                  });
}

// ---- Current war
void TurfWarEventHomePanel::ShowState(const TurfWarData& war) {
  using enum TurfWarData::TurfWarState;
  const bool isActive = war.state == Active, canActivate = CCLogic::canActivateTurfWar();
  activeTurfWarParent->SetActive(isActive);
  noTurfWarParent->SetActive(!isActive);
  // Exactly one of these two buttons is visible: the condition for playNowButton is the opposite
  // of this one.
  activateButton->gameObject->SetActive(!isActive && canActivate);
  playNowButton->gameObject->SetActive(isActive || !canActivate);
  // Undoes the lock that OnTimerComplete set when an earlier countdown ended.
  playButton->SetEnabled(true);
  if (!isActive) return ShowCallToArms(war);
  DateTime end;
  if (!ReadText(war.turfWarEndDate, end)) return;  // it has no end yet
  timerParent->SetActive(true);
  timerLabel->InitAndStartTimer(end);
}
void TurfWarEventHomePanel::ShowCallToArms(const TurfWarData& war) {
  using enum TurfWarData::TurfWarState;
  const bool canActivate = CCLogic::canActivateTurfWar(), isPooled = war.state == Pooled;
  // The unlocked and locked views exclude each other: the locked one needs the state CallToArms
  // and a player who can't activate, and either None or the ability to activate selects the
  // unlocked one.
  noTurfWarUnlockedParent->SetActive(canActivate || war.state == None);
  noTurfWarActivatedParent->SetActive(isPooled);
  noTurfWarLockedParent->SetActive(!canActivate && war.state == CallToArms);

  // With 10 passes required and 7 spent, 3 are missing and the header is shown. At 10 of 10 or
  // more, nothing is missing and it is hidden.
  const int missing = war.passesRequired - war.passesSpent;
  playerCountHeaderLabel->gameObject->SetActive(!isPooled && missing > 0);
  playerCountHeaderLabel->SetText(StringTable::GetFormattedString("turfwar.playercountheader", ToText(missing)));
  callToArmsProgressBar->gameObject->SetActive(!isPooled && war.passesRequired > 0);
  playerCountLabel->gameObject->SetActive(!isPooled && war.passesRequired > 0);
  playerCountLabel->SetText(ToText(war.passesSpent) + "/" + ToText(war.passesRequired));
  // The check prevents a division by zero, and the casts keep the fraction: 7 of 10 sets the bar
  // to 0.7.
  if (war.passesRequired > 0) callToArmsProgressBar->SetValue(float(war.passesSpent) / float(war.passesRequired));
}
void TurfWarEventHomePanel::OnTimerComplete() {
  timerParent->SetActive(false);
  // Stays disabled until ShowState runs again. playNowButton remains usable after the countdown.
  playButton->SetEnabled(false);
  playNowButton->SetEnabled(true);
}
