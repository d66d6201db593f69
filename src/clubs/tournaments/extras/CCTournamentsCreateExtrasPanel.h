/*
 * Lets the user set a tournament's extras: start time, shot clock, admitted tiers, tee marker and
 * flag. Init takes the tournament in and SaveInto writes the choices out; in between they live in
 * this panel. The owner waits for clicks through CreateClickListener and hands results back with
 * SetShotClock, UpdateTiers and SetSelection. The tee and flag tabs share one grid, one summary
 * and one list of tiles, so KindShown has to tell which of the two assets is meant.
 */
#pragma once
#include "clubs/tournaments/extras/CT_CourseCustomizationEntry.h"
#include "engine/ui/controls/Toggle.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

// A declaration is enough here because the panel only takes references to it; code that reads its
// fields needs the full type.
struct CountryClubCreateTournamentData;

// A row of the tier summary.
class CTCreateTierEligililityListEntry final : public TemplateParts {
 public:
  void ShowStrikethrough(bool isStruck) { nameLabel->SetStruck(isStruck); }

  Part<Label> nameLabel{this, "nameLabel"};
};

class CCTournamentsCreateExtrasPanel final : public BasePanel {
 public:
  void Init(const CountryClubCreateTournamentData& tournament, int clubLevel);
  void SaveInto(CountryClubCreateTournamentData& tournament) const;
  void SetShotClock(int seconds);
  // Takes one flag per tier, in the form that CCTournamentsTierSelectionPanel::Chosen returns:
  // {true, false, true} admits the first and third tier.
  void UpdateTiers(const std::vector<bool>& allowed);

  Ref<ClickListener> CreateClickListener() const;
  bool IsTab(const GameObject* clicked) const;
  void ShowChosenTab();
  void SetSelection(const GameObject* clicked);  // a tile; anything else is ignored

  Part<Button> viewClubsButton{this, "viewClubsButton"};
  Part<Button> shotclockButton{this, "shotclockButton"};
  Part<Button> tierSettingsButton{this, "tierSettingsButton"};
  Part<Button> continueButton{this, "continueButton"};

 private:
  using AssetType = CCAsset::AssetType;

  void InitRotaries(const CountryClubCreateTournamentData& tournament);
  void StartTimeChanged();
  void ShowAssets();
  void AddTile(const std::optional<CCAsset>& asset);
  void ShowChosenAsset();
  // Tells only two kinds apart: unless the flags tab is on, the answer is Marker, even while the
  // extras tab is on.
  AssetType KindShown() const { return flagsTabButton->Value() ? AssetType::Flag : AssetType::Marker; }
  // Returns a reference, so assigning to the result changes the field itself: with the flags tab
  // on it sets flagAsset and leaves markerAsset alone.
  std::optional<CCAsset>& ChosenAsset() { return KindShown() == AssetType::Flag ? flagAsset : markerAsset; }

  Part<Toggle> extrasTabButton{this, "extrasTabButton"};
  Part<Toggle> teesTabButton{this, "teesTabButton"};
  Part<Toggle> flagsTabButton{this, "flagsTabButton"};

  // The first tab
  Part<GameObject> extrasTable{this, "extrasTable"};
  Part<GameObject> startTimeSection{this, "startTimeSection"};
  Part<Toggle> startTimeToggle{this, "startTimeToggle"};  // on: starts when it is published
  Part<Toggle> midnightToggle{this, "midnightToggle"};
  Part<TimerLabel> startTimeCountdown{this, "startTimeCountdown"};
  Part<OptionSelectorGameModeRotary> setOfTheWeekSelector{this, "setOfTheWeekSelector"};
  Part<OptionSelectorGameModeRotary> apparelSelector{this, "apparelSelector"};
  Part<Label> shotclockLabel{this, "shotclockLabel"};
  Part<Label> tierSettingsLabel{this, "tierSettingsLabel"};

  // Summary of the first tab
  Part<GameObject> extrasSummaryParent{this, "extrasSummaryParent"};
  Part<Label> startsLabel{this, "startsLabel"};
  Part<Label> setOfTheWeekLabel{this, "setOfTheWeekLabel"};
  Part<GameObject> shotClockExtrasDisplay{this, "shotClockExtrasDisplay"};
  Part<Label> shotclockSummaryLabel{this, "shotclockSummaryLabel"};
  Part<Label> apparelLabel{this, "apparelLabel"};
  Part<Label> tiersLabel{this, "tiersLabel"};
  PartList<CTCreateTierEligililityListEntry> tierEntries{this, "tierEntries"};

  // Tee markers and flags
  Part<GameObject> tfParent{this, "tfParent"};
  Part<CT_CourseCustomizationEntry> tfEntryPrefab{this, "tfEntryPrefab"};
  Part<GameObject> tfGrid{this, "tfGrid"};
  Part<GameObject> clubTooLowParent{this, "clubTooLowParent"};
  Part<GameObject> tfSummaryParent{this, "tfSummaryParent"};
  Part<Label> tfTypeLabel{this, "tfTypeLabel"};
  Part<Label> tfNameLabel{this, "tfNameLabel"};
  Part<GUIStreamedTexture> assetTexture{this, "assetTexture"};

  std::vector<CCAsset> assets;
  std::vector<Ref<CT_CourseCustomizationEntry>> entries;  // the tiles of the tab
  // Empty stands for the course's default, just as the default tile holds no asset. Flag and
  // marker are kept apart, so choosing one doesn't lose the other.
  std::optional<CCAsset> flagAsset, markerAsset;
  bool mayChooseAssets = false;
  int shotClockTime = 0;  // seconds; 0: no limit
};

Ref<CCTournamentsCreateExtrasPanel> CreateCCTournamentsCreateExtrasPanel();
