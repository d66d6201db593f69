/*
 * Builds the scorecard screen for one kind of game and then switches between its sections. Each
 * public `Init` function creates its score list and statistics, then calls `FinishLayout` for what
 * the layouts share, which also opens the first section. Which entry pointers are set tells the
 * rest of the code what layout it has, so entries must exist before `FinishLayout` runs.
 * Afterwards `Update` drives the countdowns, the logo and the gift button.
 */
#include "play/hud/scorecard/ScorecardBasePanel.h"

#include "core/strings/ZuzuStrings.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/scorecard/MPScorecardEntry.h"
#include "play/hud/scorecard/ScorecardTimers.h"
#include "play/hud/scorecard/SkillChallengeScorecardEntry.h"
#include "play/hud/scorecard/StrokePlayScorecardEntry.h"
#include "play/hud/stats/ScoreCardStatsTabEntry.h"
#include "play/hud/stats/ScoreCardSwingMeterStatsEntry.h"
#include "play/texts/PanelLogicPlay.h"
#include "social/FriendsLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

PANEL(CreateScorecardBasePanel, ScorecardBasePanel, "ScorecardBasePanel", BaseWidth)

static constexpr ScorecardSection allSections[] = {ScorecardSection::Score, ScorecardSection::Stats,
                                                   ScorecardSection::Swingmeter, ScorecardSection::Shootouts};

// ---- The layouts

void ScorecardBasePanel::FinishLayout(const ScorecardSettings& settings) {
  // With a swing device there are no swing meter figures to show: the tab is hidden and
  // `swingMeterStatsEntry` stays null, which `SetSection` allows for.
  if (GameLogic::Game().HasEnabledSwingDevice()) {
    swingMeterToggle->gameObject->SetActive(false);
  } else {
    swingMeterStatsEntry = Instantiate<ScoreCardSwingMeterStatsEntry>("Scorecard/SwingMeter", cardEntryLocator);
  }
  swingDataPlace->SetActive(SwingDeviceManager::IsSkyTrakMode());
  SetSection(settings.selectedSection);

  continueButton->gameObject->SetActive(settings.inGame && settings.readyToContinue);
  if (settings.inGame) continueLabel->SetText(ToUpper(ZuzuStrings::panelCloseButtonText()));
  // Only the skill challenge layout has this entry, and it has to be created by now for the button
  // to appear.
  shareButton->gameObject->SetActive(bool(skillChallengeScorecard));
  ImageLoader::Load(this, PanelLogic::GetDialogSponsorImageUrls(), courseLogo);
  sotwParent->SetActive(GameLogic::IsInSetOfTheWeekGame());
}

void ScorecardBasePanel::InitStrokePlay(const ScorecardSettings& settings) {
  timers->Begin();
  statsTabsEntry = Instantiate<ScoreCardStatsTabEntry>("Scorecard/Statistics", cardEntryLocator);
  statsTabsEntry->InitStrokePlayStats();
  strokePlayScorecard = Instantiate<StrokePlayScorecardEntry>("Scorecard/StrokePlay", cardEntryLocator);
  strokePlayScorecard->Init(GameLogic::Game());
  FinishLayout(settings);
}

void ScorecardBasePanel::InitSkillChallenge(const ScorecardSettings& settings) {
  timers->Begin();
  statsToggle->gameObject->SetActive(false);
  skillChallengeScorecard = Instantiate<SkillChallengeScorecardEntry>("Scorecard/SkillChallenge", cardEntryLocator);
  skillChallengeScorecard->Init();
  // There is no statistics entry here, so the card opens on the scores whatever section the
  // settings ask for.
  FinishLayout({ScorecardSection::Score, settings.inGame, settings.readyToContinue});
}

// `Begin` hides the timers, so it has to come before the resume timer starts. The buttons set at
// the end override what `FinishLayout` chose.
void ScorecardBasePanel::InitMultiplayer(const ScorecardSettings& settings, bool disableTimer) {
  timers->Begin();
  statsTabsEntry = Instantiate<ScoreCardStatsTabEntry>("Scorecard/Statistics", cardEntryLocator);
  statsTabsEntry->InitMultiplayerStats();
  // Match play keeps the statistics entry but offers no tab for it.
  statsToggle->gameObject->SetActive(!GameLogic::IsMatchPlay());
  mpScorecard = Instantiate<MPScorecardEntry>("Scorecard/TwoPlayers", cardEntryLocator);
  mpScorecard->Init();
  FinishLayout(settings);

  if (SessionLogic::IsSessionComplete()) {
    ShowAfterMatchButtons();
  } else {
    // Shown even if the settings say that the card isn't ready, unlike in the single player
    // layouts.
    continueButton->gameObject->SetActive(true);
    timers->StartMPResumeTimer(settings.seconds);
  }
  // Comes last, after the resume timer may have been started.
  if (disableTimer) timers->SwitchOff();
}

void ScorecardBasePanel::InitShootoutsMultiplayer(const ScorecardSettings& settings, bool disableTimer,
                                                  GameObject* shootoutsPanel) {
  // Set before `InitMultiplayer`, because its first `SetSection` shows or hides this panel.
  // Otherwise the panel would stay visible beside the scores.
  shootoutsScorecardPanel = shootoutsPanel;
  shootoutsToggle->gameObject->SetActive(true);
  PanelLogic::AddChild(cardEntryLocator, shootoutsPanel);
  InitMultiplayer(settings, disableTimer);
}

void ScorecardBasePanel::ShowAfterMatchButtons() {
  // Players with few friends get the more prominent of the two friend buttons.
  if (FriendsLogic::CanBecomeFriend(GameLogic::RemoteMultiplayerFor2GameMatch().userId)) {
    // With 9 friends the panel's own button appears, with 10 the one in the score list. If the
    // opponent can't become a friend, both stay as they were.
    const bool hasFewFriends = FriendsLogic::NumFriends() < 10;
    friendButton->gameObject->SetActive(hasFewFriends);
    mpScorecard->addFriendButton->gameObject->SetActive(!hasFewFriends);
  }
  const bool isCoinGame = GameLogic::IsCoinGame();
  // A coin game goes on with the continue button, other matches end with the exit button. A
  // rematch is offered only outside coin games and match play.
  continueButton->gameObject->SetActive(isCoinGame);
  exitButton->gameObject->SetActive(!isCoinGame);
  rematchButton->gameObject->SetActive(!isCoinGame && !GameLogic::IsMatchPlay());
}

// ---- Tabs and buttons

DynamicToggle* ScorecardBasePanel::TabOf(ScorecardSection section) const {
  switch (section) {
    case ScorecardSection::Score: return scorecardToggle;
    case ScorecardSection::Stats: return statsToggle;
    case ScorecardSection::Swingmeter: return swingMeterToggle;
    case ScorecardSection::Shootouts: return shootoutsToggle;
  }
  return nullptr;
}

// Exactly one of the three lists exists once a layout is built. Before that, the last branch would
// dereference null.
GameObject* ScorecardBasePanel::ScoreList() const {
  if (strokePlayScorecard) return strokePlayScorecard->gameObject;
  return skillChallengeScorecard ? skillChallengeScorecard->gameObject : mpScorecard->gameObject;
}

// Call after the layout is built: entries that are still null are skipped, and their buttons would
// never be heard.
Ref<ClickListener> ScorecardBasePanel::CreateClickListener() const {
  const auto clicks = ListenTo(exitButton, friendButton, giftButton, rematchButton, shareButton, replayButton,
                               continueButton, googleCastButton);
  for (const ScorecardSection section : allSections) clicks->Attach(static_cast<Toggle*>(TabOf(section)->toggle));
  if (strokePlayScorecard) clicks->Attach(strokePlayScorecard->battleInfoButton);
  if (statsTabsEntry) statsTabsEntry->AttachTo(*clicks);
  if (mpScorecard) clicks->Attach(mpScorecard->addFriendButton);
  return clicks;
}

// A change of tab also concerns the toggle that goes off, so only a tab that is now on counts.
// Clicks on other objects give null.
std::optional<ScorecardSection> ScorecardBasePanel::FindChosenSection(const GameObject* clicked) const {
  for (const ScorecardSection section : allSections) {
    const DynamicToggle* tab = TabOf(section);
    if (tab->gameObject == clicked && clicked->IsActive() && tab->toggle->Value()) return section;
  }
  return std::nullopt;
}

void ScorecardBasePanel::SetSection(ScorecardSection section) {
  // Selects the tab first, then shows the one section that belongs to it and hides the others that
  // exist.
  TabOf(section)->Set();
  ScoreList()->SetActive(section == ScorecardSection::Score);
  if (statsTabsEntry) statsTabsEntry->gameObject->SetActive(section == ScorecardSection::Stats);
  if (swingMeterStatsEntry) swingMeterStatsEntry->gameObject->SetActive(section == ScorecardSection::Swingmeter);
  if (shootoutsScorecardPanel) shootoutsScorecardPanel->SetActive(section == ScorecardSection::Shootouts);

  // The swing meter entry is filled when its section is shown, not when it is created, so it is
  // filled anew on each visit.
  if (section == ScorecardSection::Swingmeter && swingMeterStatsEntry) swingMeterStatsEntry->Init();
  if (section != ScorecardSection::Score) return;
  // Scrolling is adjusted only after the list has been made active, and only for lists that scroll
  // to a position.
  if (strokePlayScorecard) StartRoutine(strokePlayScorecard->AdjustScroll());
  if (mpScorecard) StartRoutine(mpScorecard->AdjustScroll());
}

void ScorecardBasePanel::ShowLoading() {
  loadingSection->SetActive(true);
  DisableStatTabs();
}

void ScorecardBasePanel::AllowContinue() {
  loadingSection->SetActive(false);
  EnableStatTabs();
  continueButton->gameObject->SetActive(true);
}

// The scores stay selectable, as they need no statistics. `EnableStatTabs` must follow, or the
// other tabs remain blocked.
void ScorecardBasePanel::DisableStatTabs() {
  statsToggle->DisallowClick();
  swingMeterToggle->DisallowClick();
  shootoutsToggle->DisallowClick();
}

void ScorecardBasePanel::EnableStatTabs() {
  statsToggle->AllowClick();
  swingMeterToggle->AllowClick();
  shootoutsToggle->AllowClick();
}

void ScorecardBasePanel::RefreshStats() {
  if (statsTabsEntry) statsTabsEntry->RefreshStats();
}

// Only for the stroke play layout; the entry is null in the others.
int ScorecardBasePanel::TotalStrokePlayScore() const { return strokePlayScorecard->TotalScore(); }

// The logo is checked again on each update, so it returns once its height reaches 40; at 39 it is
// fully transparent.
void ScorecardBasePanel::Update() {
  // On low screens the layout leaves too little room for the logo.
  courseLogo->baseTexture->SetAlpha(courseLogo->baseTexture->Height() >= 40 ? 1 : 0);
  timers->Step();
  UpdateGiftButton();
}

// Only the last line changes the button; each early return leaves it as it is. In multiplayer it
// therefore keeps its state after the timer has completed.
void ScorecardBasePanel::UpdateGiftButton() {
  if (!SessionLogic::IsSessionComplete() || (mpScorecard && timers->IsTimerComplete())) return;
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player || player->tier == Tier::Hack || GameLogic::IsSkillChallenge() || SwingDeviceManager::IsDeviceMode())
    return;
  giftButton->gameObject->SetActive(GameLogic::IsMultiplayer());
}
