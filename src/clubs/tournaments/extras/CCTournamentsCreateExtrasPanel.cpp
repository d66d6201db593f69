/*
 * Shows the extras of a tournament on three tabs and holds the player's choices until SaveInto
 * writes them back. Init copies the assets and choices out of the tournament, so clicks change
 * just the panel. The first tab has the start time, clubs, apparel and shot clock; the other two
 * share one grid, rebuilt for the kind of asset on show. The owning command passes clicks on to
 * ShowChosenTab and SetSelection, and supplies the tiers through UpdateTiers.
 */
#include "clubs/tournaments/extras/CCTournamentsCreateExtrasPanel.h"

#include "clubs/tournaments/ClubTournamentTexts.h"
#include "clubs/tournaments/CountryClubCreateTournamentData.h"
#include "core/strings/StringTable.h"
#include "core/terms/Tier.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/TimeZone.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/settings/GameModeData.h"
#include "multiplayer/settings/GameModeSettings.h"

PANEL(CreateCCTournamentsCreateExtrasPanel, CCTournamentsCreateExtrasPanel,
      "CountryClubs/CCTournamentsCreateExtrasPanel", BaseWidth)

using StringTable::GetExpandedString;

// Clubs of level 1 or 2 see a notice instead of the grid.
static constexpr int leastLevelForAssets = 3;

void CCTournamentsCreateExtrasPanel::Init(const CountryClubCreateTournamentData& tournament, int clubLevel) {
  mayChooseAssets = clubLevel >= leastLevelForAssets;
  assets = tournament.teeAssets;
  flagAsset = tournament.flagAsset;
  markerAsset = tournament.markerAsset;
  // The entries have to be in the order of the Tier values, as the index is used as the tier here
  // and in UpdateTiers.
  for (std::size_t tier = 0; tier < tierEntries.size(); ++tier) {
    tierEntries[tier]->nameLabel->SetText(GetExpandedString("Tier." + NameOf(Tier(tier))));
  }

  // Hiding the section doesn't reset the choice: the toggle is still set below and read when
  // saving.
  startTimeSection->SetActive(tournament.settingsData.startTimeEnabled);
  (tournament.startAtMidnight ? midnightToggle : startTimeToggle)->Set(true, Toggle::Notify::No);
  // One toggle is enough to watch, as StartTimeChanged reads no other. The toggles were set
  // without notification, hence the direct call below.
  startTimeToggle->onChange.Add(this, [this](Toggle*) { StartTimeChanged(); });
  // At midnight the countdown starts again.
  startTimeCountdown->onTimerComplete.Add(this, &CCTournamentsCreateExtrasPanel::StartTimeChanged);
  StartTimeChanged();
  InitRotaries(tournament);

  // Only stroke play in rounds has a shot clock. SaveInto repeats this condition, so the two must
  // change together.
  const bool hasClock = !tournament.IsBracket() && !tournament.IsSkillChallenge();
  shotclockButton->gameObject->SetActive(hasClock);
  shotClockExtrasDisplay->SetActive(hasClock);
  // The clock is stored as text: "60" becomes 60, and text that isn't a number becomes 0.
  SetShotClock(FromText<std::int32_t>(tournament.roundData.front().shotClockSelection.value).value_or(0));
  ShowChosenTab();
}

void CCTournamentsCreateExtrasPanel::InitRotaries(const CountryClubCreateTournamentData& tournament) {
  const GameModeData settings;
  // Index 0 means on and 1 means off, which SaveInto relies on. The handler is attached before the
  // jump, so that a change signalled by it reaches the label.
  const auto follow = [this](OptionSelectorGameModeRotary* selector, Label* label, bool isOn) {
    selector->onChange.Add(this, [selector, label] { label->SetText(selector->Selection()); });
    selector->JumpTo(isOn ? 0 : 1);
  };
  // The options must exist before follow selects one of them.
  GameModeSettings::CreateSetOfTheWeekOption(*setOfTheWeekSelector, settings);
  GameModeSettings::CreateApparelBonusAllowedOption(*apparelSelector, settings);
  follow(setOfTheWeekSelector, setOfTheWeekLabel, tournament.roundData.front().useCustomClubs);
  follow(apparelSelector, apparelLabel, tournament.apparelBonus);
  apparelSelector->gameObject->SetActive(tournament.settingsData.apparelBonusEnabled);
}

void CCTournamentsCreateExtrasPanel::StartTimeChanged() {
  const bool isAtOnce = startTimeToggle->Value();
  startsLabel->SetText(GetExpandedString(isAtOnce ? "CC.ExtrasDetails.WhenPublished" : "CC.ExtrasDetails.MidnightPT"));
  startTimeCountdown->gameObject->SetActive(!isAtOnce);
  // Stops a countdown that is still running, whether the start is now immediate or the timer is
  // about to be set again.
  startTimeCountdown->CancelTimer();
  if (isAtOnce) return;
  // The named zone takes care of daylight saving. At 20:00 UTC in summer it is 13:00 in Los
  // Angeles, so the countdown runs for 11 hours, until 07:00 UTC.
  startTimeCountdown->InitAndStartTimer(TimeZone::Find("America/Los_Angeles").NextMidnight(DateTime::UtcNow()));
}

void CCTournamentsCreateExtrasPanel::SetShotClock(int seconds) {
  // SaveInto writes this number back; the labels are just for display.
  shotClockTime = seconds;
  shotclockLabel->SetText(ClubTournamentTexts::ShotClock(seconds));
  shotclockSummaryLabel->SetText(ClubTournamentTexts::ShotClock(seconds));
}

// allowed is indexed by tier and needs a value for each entry. A single barred tier is enough to
// change the summary from the default to the custom text.
void CCTournamentsCreateExtrasPanel::UpdateTiers(const std::vector<bool>& allowed) {
  for (std::size_t tier = 0; tier < tierEntries.size(); ++tier) tierEntries[tier]->ShowStrikethrough(!allowed[tier]);
  const bool areAll = std::ranges::count(allowed, false) == 0;
  tiersLabel->SetText(GetExpandedString(areAll ? "Tier.Default" : "Generic.Custom"));
  tierSettingsLabel->SetText(tiersLabel->Text());
}

// ---- Tabs
Ref<ClickListener> CCTournamentsCreateExtrasPanel::CreateClickListener() const {
  const auto clicks = ListenTo(extrasTabButton, teesTabButton, flagsTabButton, viewClubsButton, shotclockButton,
                               tierSettingsButton, continueButton);
  // Covers the tiles that exist now, so a listener made before ShowAssets misses the new ones.
  for (const auto& tile : entries) clicks->Attach(static_cast<Button*>(tile->button));
  return clicks;
}
bool CCTournamentsCreateExtrasPanel::IsTab(const GameObject* clicked) const {
  return clicked == extrasTabButton->gameObject || clicked == teesTabButton->gameObject ||
         clicked == flagsTabButton->gameObject;
}

void CCTournamentsCreateExtrasPanel::ShowChosenTab() {
  const bool isFirst = extrasTabButton->Value();
  extrasTable->SetActive(isFirst);
  extrasSummaryParent->SetActive(isFirst);
  // The grid needs a sufficient club level, but the summary beside it doesn't. That is why
  // ShowAssets runs for a lower level too: it also updates the summary.
  tfParent->SetActive(!isFirst && mayChooseAssets);
  tfSummaryParent->SetActive(!isFirst);
  clubTooLowParent->SetActive(!isFirst && !mayChooseAssets);
  if (!isFirst) ShowAssets();
}

// ---- Tee markers and flags
void CCTournamentsCreateExtrasPanel::ShowAssets() {
  // The objects are destroyed while entries still refers to them; clearing the list first would
  // lose track of them.
  for (const auto& tile : entries) tile->gameObject->Destroy();
  entries.clear();
  // The tile without an asset stands for the default look and comes first.
  AddTile(std::nullopt);
  for (const CCAsset& asset : assets) {
    if (asset.type == KindShown()) AddTile(asset);
  }
  ShowChosenAsset();
}
void CCTournamentsCreateExtrasPanel::AddTile(const std::optional<CCAsset>& asset) {
  const auto tile = Instantiate(tfEntryPrefab, tfGrid);
  // The kind is passed along because the default tile has no asset to tell it.
  tile->Init(asset, KindShown());
  entries.push_back(tile);
}

void CCTournamentsCreateExtrasPanel::SetSelection(const GameObject* clicked) {
  const auto tile = std::ranges::find(entries, clicked, [](const auto& entry) { return entry->button->gameObject; });
  // A click on anything but a current tile changes nothing.
  if (tile == entries.end()) return;
  // Choosing the default tile stores an empty optional, which clears the choice.
  ChosenAsset() = (*tile)->asset;
  ShowChosenAsset();
}

void CCTournamentsCreateExtrasPanel::ShowChosenAsset() {
  const auto& chosen = ChosenAsset();
  const bool isFlag = KindShown() == AssetType::Flag;
  for (const auto& tile : entries) {
    // Assets are compared by code, as the tiles and the choice hold separate copies. Without a
    // choice, the default tile is the one highlighted.
    const bool isIt = chosen ? tile->asset && tile->asset->code == chosen->code : !tile->asset;
    if (isIt) {
      tile->SetHighlight();
    } else {
      tile->RemoveHighlight();
    }
  }
  tfTypeLabel->SetText(GetExpandedString(isFlag ? "CC.TeesAndFlags.CustomFlags" : "CC.TeesAndFlags.CustomTees"));
  const char* usual = isFlag ? "CC.TeesAndFlags.DefaultFlags" : "CC.TeesAndFlags.DefaultTees";
  tfNameLabel->SetText(chosen ? chosen->name : GetExpandedString(usual));
  assetTexture->gameObject->SetActive(chosen.has_value());
  // The default look has no asset to take a picture from, so its texture stays hidden.
  if (!chosen) return;
  const std::string picture = CT_CourseCustomizationEntry::FileLocation(*chosen);
  ImageLoader::Load(assetTexture, MediaProvider::GetTabletMediaBundleUrl(picture), assetTexture);
}

// ---- Saving
void CCTournamentsCreateExtrasPanel::SaveInto(CountryClubCreateTournamentData& tournament) const {
  tournament.startAtMidnight = !startTimeToggle->Value();
  tournament.apparelBonus = apparelSelector->CurrentIndex() == 0;
  const bool hasClock = !tournament.IsBracket() && !tournament.IsSkillChallenge();
  auto& first = tournament.roundData.front();
  // Without a shot clock on this page, the value already in the first round is kept rather than
  // overwritten by the panel's number.
  if (hasClock) first.shotClockSelection.value = ToText(shotClockTime);
  // All rounds share the first round's clock: with 45 seconds chosen for three rounds, each of
  // them ends up with "45".
  const LevelOption clock = first.shotClockSelection;
  for (auto& round : tournament.roundData) {
    round.useCustomClubs = setOfTheWeekSelector->CurrentIndex() == 0;
    round.shotClockSelection = clock;
  }
  tournament.flagAsset = flagAsset;
  tournament.markerAsset = markerAsset;
}
