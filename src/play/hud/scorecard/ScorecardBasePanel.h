/*
 * Declares the panel that shows a scorecard and the parts of it that a command works with. One
 * `Init` function fixes the layout, after which the command listens through `CreateClickListener`,
 * turns a click into a section with `FindChosenSection` and shows it with `SetSection`. Entry
 * pointers that are null mark what the layout lacks, so callers must test them.
 */
#pragma once
#include <optional>

#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "play/hud/scorecard/ScorecardSettings.h"
#include "ui/BasePanel.h"
#include "ui/widgets/DynamicToggle.h"

class ClickListener;
class MPScorecardEntry;
class ScoreCardStatsTabEntry;
class ScoreCardSwingMeterStatsEntry;
class ScorecardTimers;
class SkillChallengeScorecardEntry;
class StrokePlayScorecardEntry;

// The screen of a scorecard: sections with tabs, buttons and countdowns. The panel only displays; its command handles
// the clicks.
class ScorecardBasePanel final : public BasePanel {
 public:
  // Call exactly one of these functions to build the panel.
  void InitStrokePlay(const ScorecardSettings& settings);
  // Ignores the selected section and opens on the scores.
  void InitSkillChallenge(const ScorecardSettings& settings);
  void InitMultiplayer(const ScorecardSettings& settings, bool disableTimer);
  // Adds the given panel to the card as a section with its own tab.
  void InitShootoutsMultiplayer(const ScorecardSettings& settings, bool disableTimer, GameObject* shootoutsPanel);

  // Needs a finished layout, since it attaches the buttons of the entries that exist.
  Ref<ClickListener> CreateClickListener() const;
  std::optional<ScorecardSection> FindChosenSection(const GameObject* clicked) const;  // null unless a tab was selected
  // Switches at once and loads nothing; statistics have to be fetched before.
  void SetSection(ScorecardSection section);
  void ShowLoading();  // while the next hole loads; no input until `AllowContinue`
  void AllowContinue();
  void DisableStatTabs();
  void EnableStatTabs();
  // Does nothing in a layout without a statistics entry.
  void RefreshStats();
  // Requires the stroke play layout.
  int TotalStrokePlayScore() const;

  Part<ScorecardTimers> timers{this, "allMultiplayerTimersSection"};
  Part<Button> continueButton{this, "continueButton"};
  Part<Button> exitButton{this, "exitButton"};
  Part<Button> friendButton{this, "friendButton"};
  Part<Button> giftButton{this, "giftButton"};
  Part<Button> rematchButton{this, "rematchButton"};
  Part<Button> shareButton{this, "shareButton"};

  // Entries of the current layout; the others are null
  Ref<StrokePlayScorecardEntry> strokePlayScorecard;
  Ref<SkillChallengeScorecardEntry> skillChallengeScorecard;
  Ref<MPScorecardEntry> mpScorecard;
  // Null in a skill challenge.
  Ref<ScoreCardStatsTabEntry> statsTabsEntry;

 private:
  void Update() override;
  // Call after the score list is created, because it selects the first section.
  void FinishLayout(const ScorecardSettings& settings);
  void ShowAfterMatchButtons();
  DynamicToggle* TabOf(ScorecardSection section) const;
  // The list of the current layout, whichever type it has.
  GameObject* ScoreList() const;
  void UpdateGiftButton();

  Part<GameObject> cardEntryLocator{this, "cardEntryLocator"};
  Part<DynamicToggle> scorecardToggle{this, "scorecardToggle"};
  Part<DynamicToggle> statsToggle{this, "statsToggle"};
  Part<DynamicToggle> swingMeterToggle{this, "swingMeterToggle"};
  Part<DynamicToggle> shootoutsToggle{this, "shootoutsToggle"};
  Part<Label> continueLabel{this, "continueLabel"};
  Part<GameObject> loadingSection{this, "loadingSection"};
  Part<Button> replayButton{this, "replayButton"};
  Part<Button> googleCastButton{this, "googleCastButton"};
  Part<GUIStreamedTexture> courseLogo{this, "courseLogo"};
  Part<GameObject> sotwParent{this, "sotwParent"};
  Part<GameObject> swingDataPlace{this, "swingDataPlace"};
  // Null if the game has an enabled swing device.
  Ref<ScoreCardSwingMeterStatsEntry> swingMeterStatsEntry;
  // Held weakly, so this reference doesn't keep the caller's panel alive; null outside shootouts.
  Weak<GameObject> shootoutsScorecardPanel;
};
Ref<ScorecardBasePanel> CreateScorecardBasePanel();
