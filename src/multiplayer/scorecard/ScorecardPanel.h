/*
 * Declares a panel whose pages hang under locators and are picked by toggles. The owner calls Init
 * first, then changes tabs through ChangeSection and listens to onTimerComplete. The panel builds
 * its pages itself, except the Shootouts page, which the owner hands over with
 * AttachShootoutsEntry.
 */
#pragma once
#include "core/text/SteadyTime.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "multiplayer/hud/EnableStateOnMultiplayer.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/hud/scorecard/ScorecardScoreEntry.h"
#include "ui/BasePanel.h"
#include "ui/PanelLogic.h"
#include "ui/widgets/DynamicToggle.h"

class ClickListener;
class GameModeScorecardEntry;
class GameModeStatsEntry;
class ScoreCardSwingMeterStatsEntry;
class ScorecardComponent;

// The scorecard of games with several players. A tab's content is created when the tab is first chosen.
class ScorecardPanel final : public BasePanel {
 public:
  using ScoreCardType = ScoreCardCommand::ScoreCardType;
  // Powers of two, so that ShowTabs can join several in one mask; the next free value is 32.
  // ChangeSection takes a single tab, and None matches no section, which hides all the locators.
  enum Tabs : unsigned { None = 0, Scorecard = 1, Summary = 2, Stats = 4, MeterStats = 8, Shootouts = 16 };

  // Must come before ChangeSection: with the type still Invalid, the Scorecard tab would build the
  // PlayerGrid and keep it.
  void Init(const ScorecardSettings& settings, ScoreCardType cardType, Tabs switchTo);
  void ChangeSection(Tabs switchTo, bool forceTab = false);  // `forceTab`: also selects the tab's toggle
  void SetFooterDisplay(ScorecardScoreEntry::Display display);
  // The page becomes visible only while Shootouts is the current tab, since its locator is
  // inactive otherwise.
  void AttachShootoutsEntry(GameObject* page) { PanelLogic::AddChild(shootoutsLocator, page); }
  void EnableGifting() { giftButton->gameObject->SetActive(true); }
  Ref<ClickListener> CreateClickListener() const;  // covers only the rows that exist now

  Event<void()> onTimerComplete;
  // Read when ChangeSection opens Summary, so set it before that; a later change shows at the next
  // such call.
  std::string focusedUserId;  // player shown in the summary
  Tabs CurrentTab() const { return currentTab; }
  // Null until the Stats tab has been opened for the first time.
  const Ref<GameModeStatsEntry>& StatsEntry() const { return statsEntry; }

 private:
  // The pointers refer to parts of the panel and own nothing, so a Section must not outlive it.
  struct Section {
    Tabs tab;
    DynamicToggle* toggle;
    GameObject* locator;
  };
  std::vector<Section> Sections() const;

  void Update() override;
  void ShowTabs();
  void ShowScores();
  void StartCountdown(const ScorecardSettings& settings);

  PartList<ScorecardComponent> controls{this, "controls"};
  Part<DynamicToggle> scorecardToggle{this, "scorecardToggle"}, summaryToggle{this, "summaryToggle"};
  Part<DynamicToggle> statsToggle{this, "statsToggle"}, meterStatsToggle{this, "meterStatsToggle"};
  Part<DynamicToggle> shootoutsToggle{this, "shootoutsToggle"};
  Part<GameObject> scoreCardLocator{this, "scoreCardLocator"}, summaryLocator{this, "summaryLocator"};
  Part<GameObject> statsLocator{this, "statsLocator"}, meterStatsLocator{this, "meterStatsLocator"};
  Part<GameObject> shootoutsLocator{this, "shootoutsLocator"};
  Part<GUIStreamedTexture> courseLogo{this, "courseLogo"};
  Part<Label> timerLabel{this, "timerLabel"}, timerHeaderLabel{this, "timerHeaderLabel"};
  Part<EnableStateOnMultiplayer> timerParent{this, "timerParent"};
  Part<Button> giftButton{this, "giftButton"};

  // Both have the same type, but the first shows all the players and the second only the focused
  // one. Null means that the tab hasn't been opened yet.
  Ref<GameModeScorecardEntry> scorecardEntry, summaryEntry;
  Ref<GameModeStatsEntry> statsEntry;
  Ref<ScoreCardSwingMeterStatsEntry> meterStatsEntry;

  ScoreCardType cardType = ScoreCardType::Invalid;
  Tabs currentTab = None;
  // The moment at which the countdown ends, not its length.
  SteadyTime scoreCardTimeout;
  bool timerComplete = false;
};
Ref<ScorecardPanel> CreateGameModesMobileScorecardPanel();
