#pragma once
#include <array>

#include "multiplayer/settings/GameModeCourseEntry.h"
#include "multiplayer/settings/GameModeWagerEntry.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"
#include "play/world/CourseDifficulties.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The settings of a custom game. A host also sets the conditions on the course, unless the mode defines them, and the
// stake of a challenge. Guests may leave any setting open.
class GameModeSettingsPanel final : public BasePanel {
 public:
  void Init(std::shared_ptr<GameModeData> data);
  Ref<ClickListener> CreateClickListener() const;
  void MobileCourseSelected();  // called after another course was chosen
  bool ShowWager() const;
  bool CanPay() const;  // whether the player can afford the challenge
  void CreateGame();    // writes the choices into `gameModeData`

  Part<Button> editClubsButton{this, "editClubsButton"};
  Part<Button> createGameButton{this, "createGameButton"};
  Ref<GameModeCourseEntry> randomCourse;  // the tile of the chosen course

 private:
  using Selector = OptionSelectorGameModeRotary;
  using Conditions = std::array<Selector*, 4>;
  Ref<Selector> AddRow(const std::string& name);
  void CreateConditions();
  void CreateRules();
  Conditions ConditionSelectors() const;  // null for guests

  std::string Mode() const { return gameModeSelector->Selection(); }
  bool IsChallenge() const { return Mode() == GameModeData::kChallengeString; }
  MpGameIdentifier::HoleGroup Holes() const;
  void OnModeChange();
  void OnHoleChange();
  void OnRankChange();
  bool DrawCourseWithHoles();  // replaces a random course that lacks the chosen holes; returns whether it did
  void OfferPinsAndTees();
  void OnLock(bool isLocked);
  void OnWagerChange(bool isValid, int wager);
  void UpdateWagerEntry();

  MpGameIdentifier SelectedSettings() const;
  void SaveConditions();

  Part<Selector> gameModeMobileSelectorPrefab{this, "gameModeMobileSelectorPrefab"};
  Part<GameModeWagerEntry> wagerEntryPrefab{this, "wagerEntryPrefab"};
  Part<GameModeWagerEntry> wagerEntrySkinsPrefab{this, "wagerEntrySkinsPrefab"};
  Part<GameModeCourseEntry> mobileCourseSelectionPrefab{this, "mobileCourseSelectionPrefab"};
  Part<Selector> mobileHoleSelectorPrefab{this, "mobileHoleSelectorPrefab"};
  Part<Selector> mobileGameModeSelectorPrefab{this, "mobileGameModeSelectorPrefab"};
  Part<GameObject> mobileCourseLocator{this, "mobileCourseLocator"};
  Part<GameObject> mobileHoleSelectionLocator{this, "mobileHoleSelectionLocator"};
  Part<GameObject> mobileGameModeSelectionLocator{this, "mobileGameModeSelectionLocator"};
  Part<GameObject> createLabel{this, "createLabel"};
  Part<GameObject> joinLabel{this, "joinLabel"};
  Part<GameObject> gameModesTable{this, "gameModesTable"};

  std::shared_ptr<GameModeData> gameModeData;
  CourseDifficulties::TierDefaults rankedDefaults;
  Ref<Selector> gameModeSelector, holeSelector, holeLocationSelector, teeLocationSelector, greenSpeedSelector,
      windSpeedSelector, playerRankSelector, shotTimerSelector, timeOutsAllowedSelector, apparelBonusAllowedSelector;
  Ref<GameModeWagerEntry> wagerEntry;  // null unless a challenge is chosen
};

Ref<GameModeSettingsPanel> CreateGameModeSettingsPanel();
