/*
 * Builds the rows of a custom game's settings, keeps them consistent while the player changes
 * them, and turns the final choices into the identifiers for the search and the game. Init() must
 * come first, since the other methods work on the selectors it creates and on the shared
 * GameModeData. The selectors' events drive the rest: the mode hides or locks the conditions and
 * brings up the wager, and the holes can force another random course, whose pins and tees are then
 * offered. CreateGame() reads the selectors once at the end.
 */
#include "multiplayer/settings/GameModeSettingsPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/EnumConverter.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "multiplayer/settings/GameModeSettings.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateGameModeSettingsPanel, GameModeSettingsPanel, "GameModesMobile/GameModeMobileSettingsPanel", BaseWidth)

using Selector = OptionSelectorGameModeRotary;

void GameModeSettingsPanel::Init(std::shared_ptr<GameModeData> data) {
  gameModeData = std::move(data);
  randomCourse = Instantiate(mobileCourseSelectionPrefab, mobileCourseLocator);
  randomCourse->gameObject->name = "ButtonCourse";
  randomCourse->InitAsRandomCourse(gameModeData->selectedCourse, gameModeData->playerMode);
  randomCourse->SetCourse(*gameModeData);
  const auto* defaults =
      CourseDifficulties::Instance().GetRankedTierDefaultsForTier(PlayerLogic::CurrentPlayer()->tier);
  // Without an entry for the player's tier, `rankedDefaults` keeps its initial values.
  if (defaults) rankedDefaults = *defaults;

  // Set before the lists are built, because the choice of green speeds depends on it.
  // OnModeChange() stores the real mode later.
  gameModeData->savedGameMode = GameMode::Practice;
  gameModeSelector = Instantiate(mobileGameModeSelectorPrefab, mobileGameModeSelectionLocator);
  gameModeSelector->gameObject->name = "001_GameMode";
  GameModeSettings::CreateGameModeOptions(*gameModeSelector, *gameModeData);
  holeSelector = Instantiate(mobileHoleSelectorPrefab, mobileHoleSelectionLocator);
  holeSelector->gameObject->name = "002_Holes";
  GameModeSettings::CreateHoleOptions(*holeSelector, *gameModeData);
  // Needs the hole selector, which Holes() reads, and must precede CreateConditions(), which lists
  // the pins and tees of the course that is finally drawn.
  DrawCourseWithHoles();
  const bool isHost = gameModeData->playerMode == GameModeData::PlayerMode::Host;
  if (isHost) CreateConditions();
  CreateRules();
  createLabel->SetActive(isHost);
  joinLabel->SetActive(!isHost);

  // The handlers are attached once all the rows exist, as OnModeChange() uses the hole and rank
  // selectors, and before SetStartingGameMode(), so that they receive the events it raises.
  gameModeSelector->onChange.Add(this, &GameModeSettingsPanel::OnModeChange);
  gameModeSelector->onLock.Add(this, &GameModeSettingsPanel::OnLock);
  holeSelector->onChange.Add(this, &GameModeSettingsPanel::OnHoleChange);
  playerRankSelector->onChange.Add(this, &GameModeSettingsPanel::OnRankChange);
  gameModeSelector->SetStartingGameMode();
}

// The table sorts its rows by name.
Ref<Selector> GameModeSettingsPanel::AddRow(const std::string& name) {
  const auto row = Instantiate(gameModeMobileSelectorPrefab, gameModesTable);
  row->gameObject->name = name;
  return row;
}
void GameModeSettingsPanel::CreateConditions() {
  holeLocationSelector = AddRow("011_Hole Locations");
  GameModeSettings::CreateHoleLocationOptions(*holeLocationSelector, *gameModeData, rankedDefaults.pin);
  teeLocationSelector = AddRow("012_Tees");
  GameModeSettings::CreateTeeOptions(*teeLocationSelector, *gameModeData, rankedDefaults.tee);
  greenSpeedSelector = AddRow("013_Green Speed");
  GameModeSettings::CreateGreenOption(*greenSpeedSelector, *gameModeData, rankedDefaults.greenSpeed);
  windSpeedSelector = AddRow("014_Wind Speed");
  GameModeSettings::CreateWindOption(*windSpeedSelector, *gameModeData, rankedDefaults.wind);
}
void GameModeSettingsPanel::CreateRules() {
  playerRankSelector = AddRow("022_Player Rank");
  GameModeSettings::CreatePlayerRankOption(*playerRankSelector, *gameModeData, IsChallenge());
  // Shares its number with the row above, so the rest of the name decides: "Player Rank" sorts
  // before "Shot Timer".
  shotTimerSelector = AddRow("022_Shot Timer");
  GameModeSettings::CreateShotTimer(*shotTimerSelector, *gameModeData);
  timeOutsAllowedSelector = AddRow("023_Timeouts");
  GameModeSettings::CreateTimeOutsAllowedOption(*timeOutsAllowedSelector, *gameModeData);
  // Leaves the selector null when the bonus can't be chosen. SelectedSettings() then leaves the
  // bonus unset.
  if (!MobileConfigRepository::Vars().enableApparelBonusToggle) return;
  apparelBonusAllowedSelector = AddRow("024_ApparelBonus");
  GameModeSettings::CreateApparelBonusAllowedOption(*apparelBonusAllowedSelector, *gameModeData);
}
GameModeSettingsPanel::Conditions GameModeSettingsPanel::ConditionSelectors() const {
  return {holeLocationSelector, teeLocationSelector, greenSpeedSelector, windSpeedSelector};
}

Ref<ClickListener> GameModeSettingsPanel::CreateClickListener() const {
  return ListenTo(editClubsButton, createGameButton, randomCourse->selectButton);
}

// A guest can look for a challenge too, but only the host sets its wager.
bool GameModeSettingsPanel::ShowWager() const {
  return gameModeData->playerMode == GameModeData::PlayerMode::Host && IsChallenge();
}
void GameModeSettingsPanel::OnModeChange() {
  // In a host's challenge the conditions disappear and the wager takes their place. In a tracked
  // game they stay visible, but locked.
  for (Selector* condition : ConditionSelectors()) {
    if (condition) condition->gameObject->SetActive(!ShowWager());
  }
  gameModeData->savedGameMode = EnumConverter::StringToGameMode(Mode());
  GameModeSettings::RefreshHoleOptions(*holeSelector, *gameModeData);
  GameModeSettings::RefreshPlayerRankOption(*playerRankSelector, *gameModeData, IsChallenge());
}
void GameModeSettingsPanel::OnHoleChange() {
  // Pins and tees are offered again only if the new holes led to another course. Otherwise the
  // present lists still fit.
  if (DrawCourseWithHoles()) OfferPinsAndTees();
  if (wagerEntry) wagerEntry->UpdateHoleGroup(Holes());
}
// Challenges start at the second tier. If it is shown only for that reason, it isn't the player's choice.
void GameModeSettingsPanel::OnRankChange() {
  const Tier shown = FromText<Tier>(playerRankSelector->Selection()).value_or(Tier::Hack);
  Tier& chosen = gameModeData->lowestTier;
  // With Hack chosen, a challenge shows Amateur, which equals max(Hack, Amateur), so Hack is kept
  // and returns in practice. With a higher tier chosen, Amateur differs from it and is stored as
  // the player's own choice.
  if (!IsChallenge() || shown != std::max(chosen, Tier::Amateur)) chosen = shown;
}
void GameModeSettingsPanel::OnLock(bool isLocked) {
  for (Selector* condition : ConditionSelectors()) {
    if (condition) condition->LockSettings(isLocked);
  }
  UpdateWagerEntry();
}

void GameModeSettingsPanel::UpdateWagerEntry() {
  if (!ShowWager()) {
    // Clearing the reference lets a later challenge create a new entry. The call below resets the
    // wager to 0 and enables the button if there is a course.
    if (wagerEntry) wagerEntry->gameObject->Destroy();
    wagerEntry = nullptr;
    OnWagerChange(true, 0);
  } else if (!wagerEntry) {
    // Read before the entry is set up, since OnWagerChange() overwrites the stored wager with
    // whatever the entry reports. This is how a wager from an earlier visit comes back.
    const int former = gameModeData->wager;
    const auto& prefab = gameModeData->gameType == GameType::MatchPlay ? wagerEntryPrefab : wagerEntrySkinsPrefab;
    wagerEntry = Instantiate(prefab, gameModesTable);
    wagerEntry->gameObject->name = "010_Wager";
    wagerEntry->IsValidWager.Add(this, &GameModeSettingsPanel::OnWagerChange);
    wagerEntry->Init(gameModeData->gameType, Holes());
    if (former > 0) wagerEntry->wagerInput->SetValue(ToText(former));
  }
}
// An invalid wager is stored as 0 and disables the button. So does a missing course, because
// CreateGame() needs one.
void GameModeSettingsPanel::OnWagerChange(bool isValid, int wager) {
  createGameButton->SetEnabled(isValid && gameModeData->selectedCourse);
  gameModeData->wager = isValid ? wager : 0;
}

// Only a host's challenge costs credits here. The sum depends on the game type and holes as well
// as the wager.
bool GameModeSettingsPanel::CanPay() const {
  if (!ShowWager()) return true;
  const GameModeData& data = *gameModeData;
  return PlayerLogic::HasEnoughCredits(GameModeLogic::CreditsNeededToPlay(data.gameType, Holes(), data.wager));
}

// ---- Course
// Another course may have other holes, pins and tees.
void GameModeSettingsPanel::MobileCourseSelected() {
  randomCourse->SetCourse(*gameModeData);
  GameModeSettings::RefreshHoleOptions(*holeSelector, *gameModeData);
  UpdateWagerEntry();  // There may have been no course to play on before.
  OfferPinsAndTees();
}
MpGameIdentifier::HoleGroup GameModeSettingsPanel::Holes() const {
  // The selection is a translated text. Any() is tested first because it stands for no particular
  // group of holes.
  const std::string chosen = holeSelector->Selection();
  return chosen == GameModeSettings::Any() ? MpGameIdentifier::HoleGroup::Any
                                           : EnumConverter::StringToHoleGroup(chosen);
}
bool GameModeSettingsPanel::DrawCourseWithHoles() {
  // A course that the player picked is never replaced, whatever the holes. Only a random one that
  // lacks them is drawn again, and true tells the caller that the course has changed.
  const auto* drawn = gameModeData->randomCourseSelected ? gameModeData->selectedCourse : nullptr;
  if (!drawn || gameModeData->HasHoles(*drawn, Holes())) return false;
  gameModeData->SetRandomCourse(Holes());
  return true;
}
void GameModeSettingsPanel::OfferPinsAndTees() {
  if (!holeLocationSelector) return;
  const auto lock = [this](bool isLocked) {
    for (Selector* one : {&*holeLocationSelector, &*teeLocationSelector}) one->LockSettings(isLocked);
  };
  // Without this, the selections read below would be the ranked values, and saving them would lose
  // the host's own. They must also be saved before the refresh, which looks for them in the new
  // lists.
  lock(false);  // back to the host's own choices
  gameModeData->savedHoleLocation = holeLocationSelector->Selection();
  gameModeData->savedTeeLocation = teeLocationSelector->Selection();
  GameModeSettings::RefreshHoleLocationOptions(*holeLocationSelector, *gameModeData, rankedDefaults.pin);
  GameModeSettings::RefreshTeeLocationOptions(*teeLocationSelector, *gameModeData, rankedDefaults.tee);
  // Puts back the lock of every mode but practice, which was lifted above.
  lock(gameModeData->savedGameMode != GameMode::Practice);
}

// ---- Making the game
void GameModeSettingsPanel::CreateGame() {
  MpGameIdentifier identifier = SelectedSettings();
  SaveConditions();
  // Copied before the open settings are filled in, so that the search still accepts any value and
  // the screen can show the same choices next time.
  gameModeData->searchIdentifier = identifier.Clone();
  // A search can leave these settings open, but the game itself needs values.
  identifier.courseId = gameModeData->selectedCourse->strokePlay.id;
  identifier.shotTimeout = identifier.shotTimeout.value_or(MpGameIdentifier::defaultShotTimeout);
  identifier.shotTimeoutCount = identifier.shotTimeoutCount.value_or(MpGameIdentifier::defaultShotTimeoutCount);
  gameModeData->gameIdentifier = identifier.Clone();
}

MpGameIdentifier GameModeSettingsPanel::SelectedSettings() const {
  MpGameIdentifier chosen;
  chosen.isMobileClient.reset();  // Players of all devices meet in these games.
  chosen.gameType = gameModeData->gameType;
  chosen.gameMode = EnumConverter::StringToGameMode(Mode());
  chosen.challenge = IsChallenge();
  chosen.maxPlayers = gameModeData->MaxPlayers();
  chosen.minTierDesired = FromText<Tier>(playerRankSelector->Selection()).value_or(Tier::Hack);
  chosen.minTierPresent = PlayerLogic::CurrentPlayer()->tier;
  // For a random course the search isn't tied to one. CreateGame() adds the drawn course to the
  // game's own identifier.
  if (!gameModeData->randomCourseSelected) chosen.courseId = gameModeData->selectedCourse->strokePlay.id;
  chosen.shotTimeout = FromText<std::int32_t>(shotTimerSelector->Selection());  // nullopt: any
  chosen.shotTimeoutCount = FromText<std::int32_t>(timeOutsAllowedSelector->Selection());
  chosen.holeGroup = Holes();
  chosen.activateApparelBonus.reset();
  if (apparelBonusAllowedSelector) {
    const std::string bonus = apparelBonusAllowedSelector->Selection();
    // Any counts as on for the game itself, and only the search value tells the three apart: "1"
    // for On, "0" for Off and "." for either.
    chosen.activateApparelBonus = bonus != GameModeSettings::Off();
    chosen.apparelBonusSearch = bonus == GameModeSettings::Off() ? "0" : bonus == GameModeSettings::Any() ? "." : "1";
  }
  return chosen;
}

// Guests have no condition selectors. They get the defaults of their tier, which are needed if no other game is found.
void GameModeSettingsPanel::SaveConditions() {
  const auto chosen = [](const Ref<Selector>& selector, const std::string& ranked) {
    return selector ? selector->Selection() : ranked;
  };
  GameModeData& data = *gameModeData;
  data.savedHoleLocation = chosen(holeLocationSelector, rankedDefaults.pin);
  // The defaults name the tee more briefly than the list does, so FindTeeText() supplies the full
  // text that a selector would have given.
  data.savedTeeLocation = chosen(teeLocationSelector, data.FindTeeText(rankedDefaults.tee));
  data.savedGreenSpeed = chosen(greenSpeedSelector, NameOf(rankedDefaults.greenSpeed));
  data.savedWindSpeed = chosen(windSpeedSelector, EnumConverter::WindSpeedToString(rankedDefaults.wind));
  // The list was filled with the choices of practice games, which lack the fastest greens of ranked games.
  const bool isRanked = data.savedGameMode != GameMode::Practice;
  // Compares speeds, not names, because the list's names can contain blanks that NameOf() doesn't
  // write. Tracked games count as ranked here, since their conditions are locked as well.
  if (isRanked && data.SavedGreenSpeedId() != rankedDefaults.greenSpeed) {
    data.savedGreenSpeed = NameOf(rankedDefaults.greenSpeed);
  }
}
