/*
 * Runs a tabbed scorecard with a countdown. Init stores the card type first, because it decides
 * which tabs are visible and which grid is built, then starts the timer and opens the first tab.
 * ChangeSection activates one locator at a time and creates its content on the first visit; later
 * visits reuse it. Update compares the clock with a stored deadline and raises onTimerComplete
 * once.
 */
#include "multiplayer/scorecard/ScorecardPanel.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/scorecard/GameModeStatsEntry.h"
#include "multiplayer/scorecard/GameModeTeamScorecardEntry.h"
#include "play/hud/ScreensInFront.h"
#include "play/hud/stats/ScoreCardSwingMeterStatsEntry.h"
#include "play/texts/PanelLogicPlay.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateGameModesMobileScorecardPanel, ScorecardPanel, "GameModesMobile/GameModeMobileScorecardPanel", BaseWidth)

std::vector<ScorecardPanel::Section> ScorecardPanel::Sections() const {
  // Ties each tab's flag to its toggle and its locator. ShowTabs and ChangeSection loop over this
  // list, so a tab without a row here would be neither shown nor switched.
  return {{Scorecard, scorecardToggle, scoreCardLocator},
          {Summary, summaryToggle, summaryLocator},
          {Stats, statsToggle, statsLocator},
          {MeterStats, meterStatsToggle, meterStatsLocator},
          {Shootouts, shootoutsToggle, shootoutsLocator}};
}

void ScorecardPanel::Init(const ScorecardSettings& settings, ScoreCardType type, Tabs switchTo) {
  cardType = type;
  ShowTabs();
  ImageLoader::Load(this, PanelLogic::GetDialogSponsorImageUrls(), courseLogo);
  StartCountdown(settings);
  ChangeSection(switchTo, true);
}

void ScorecardPanel::ShowTabs() {
  unsigned tabs = Scorecard;
  // Depends on the order of ScoreCardType: MatchPlay and whatever is declared after it get this
  // tab, so reordering that enum changes the tabs.
  if (cardType >= ScoreCardType::MatchPlay) tabs |= MeterStats;
  if (cardType == ScoreCardType::GameModeStrokePlay) tabs |= Summary | Stats;
  if (GameLogic::Game().IsShootouts()) tabs |= Shootouts;
  // With Scorecard and Shootouts the mask is 1 | 16 = 17: 17 & 16 keeps the Shootouts toggle,
  // while 17 & 2 is 0 and hides Summary.
  for (const Section& section : Sections()) section.toggle->gameObject->SetActive(tabs & section.tab);
}

void ScorecardPanel::ChangeSection(Tabs switchTo, bool forceTab) {
  currentTab = switchTo;
  for (const Section& section : Sections()) {
    section.locator->SetActive(section.tab == switchTo);
    if (section.tab == switchTo && forceTab) section.toggle->Set();
  }
  if (switchTo == Scorecard) ShowScores();
  if (switchTo == Summary) {
    if (!summaryEntry) summaryEntry = Instantiate<GameModeScorecardEntry>("Scorecard/SummaryGrid", summaryLocator);
    // Runs on each visit, unlike the Init calls of the other tabs, because focusedUserId may have
    // changed since the last one.
    summaryEntry->InitOnePlayer(focusedUserId);
    summaryEntry->EnableExpandButton();
  }
  if (switchTo == Stats && !statsEntry) {
    statsEntry = Instantiate<GameModeStatsEntry>("Scorecard/GameModeStatistics", statsLocator);
    statsEntry->Init(*PlayerLogic::CurrentPlayer());
  }
  if (switchTo == MeterStats && !meterStatsEntry) {
    meterStatsEntry = Instantiate<ScoreCardSwingMeterStatsEntry>("Scorecard/SwingMeter", meterStatsLocator);
    meterStatsEntry->Init();
  }
}

void ScorecardPanel::ShowScores() {
  if (scorecardEntry) return;
  const bool isForTeams = cardType == ScoreCardType::AltShot;
  // A stroke play game with fewer than two players uses the same grid file as the summary tab.
  const bool isForOne = cardType == ScoreCardType::GameModeStrokePlay && GameLogic::MultiplayerCount() < 2;
  const char* file = isForTeams ? "Scorecard/TeamGrid" : isForOne ? "Scorecard/SummaryGrid" : "Scorecard/PlayerGrid";
  // The team entry is held as a GameModeScorecardEntry too, so the code below and SetFooterDisplay
  // need not tell the two apart.
  scorecardEntry = isForTeams ? Instantiate<GameModeTeamScorecardEntry>(file, scoreCardLocator)
                              : Instantiate<GameModeScorecardEntry>(file, scoreCardLocator);
  scorecardEntry->InitAllPlayers();
  if (cardType == ScoreCardType::GameModeStrokePlay) scorecardEntry->EnableExpandButton();
}

void ScorecardPanel::SetFooterDisplay(ScorecardScoreEntry::Display display) {
  // Has an effect only after the Scorecard tab has been opened; an earlier call is not remembered.
  if (scorecardEntry) scorecardEntry->SetFooterDisplay(display);
}

Ref<ClickListener> ScorecardPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (const ScorecardComponent* control : gameObject->FindAllInChildren<ScorecardComponent>(GameObject::Search::All)) {
    if (auto* button = control->gameObject->Find<Button>()) clicks->Attach(button);
    if (auto* toggle = control->gameObject->Find<Toggle>()) clicks->Attach(toggle);
  }
  return clicks;
}

// ---- Countdown

void ScorecardPanel::StartCountdown(const ScorecardSettings& settings) {
  static constexpr TimeSpan gameSessionCompleteTimeOut(0, 5, 0);
  const auto inGameTimeout = TimeSpan::FromSeconds(settings.seconds.value_or(ScreensInFront::SecondsForPage()));
  // Stores a point in time instead of counting frames, so the frame rate doesn't matter. When
  // `inGame` is false, the countdown starts at five minutes, whatever `seconds` says.
  scoreCardTimeout = SteadyNow() + (settings.inGame ? inGameTimeout : gameSessionCompleteTimeOut);
  const char* whose =
      GameLogic::IsLocalPlayerActive() ? "multiplayer.autoresume.your" : "multiplayer.autoresume.opponent";
  timerHeaderLabel->SetText(settings.inGame
                                ? StringTable::GetString(whose) + StringTable::GetString("multiplayer.autoresume")
                                : StringTable::GetString("Scorecard.ChatWillEnd"));
}

void ScorecardPanel::Update() {
  // Hides the logo if a low screen leaves too little room for it.
  courseLogo->baseTexture->SetAlpha(courseLogo->baseTexture->Height() >= 40 ? 1 : 0);
  // The first test keeps the event from being raised again in later frames. Outside multiplayer
  // the label isn't updated and the event isn't raised.
  if (timerComplete || !GameLogic::IsMultiplayer()) return;
  // A frame that comes after the deadline would give a negative time; the lower bound makes it
  // 0:00.
  const TimeSpan left = std::max(scoreCardTimeout - SteadyNow(), TimeSpan());
  // 65 seconds are shown as 1:05.
  timerLabel->SetText(Format("{0:D1}:{1:D2}", {left.Minutes(), left.Seconds()}));
  timerComplete = left.Minutes() <= 0 && left.Seconds() <= 0;
  if (timerComplete) onTimerComplete.Raise();
}
