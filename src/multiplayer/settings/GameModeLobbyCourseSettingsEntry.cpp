/*
 * Lists a game's settings as rows of a name and a value. Init adds them from top to bottom, and
 * since each row gets the next number as its name, the order of the calls is the order on screen.
 * AddStake keeps the rows it makes for a challenge, so that SetMatchPlayChallengeValue and
 * SetSkinsChallengeValues can change the amounts later. In games without such rows these setters
 * do nothing.
 */
#include "multiplayer/settings/GameModeLobbyCourseSettingsEntry.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "multiplayer/settings/GameModeSettings.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "play/world/CourseConfig.h"

using StringTable::GetExpandedString;

void GameModeLobbySettingViewEntry::UpdateValue(int amount) { value->SetText(ToText(amount, "N0")); }

// The separate identifier decides only about the course row. Mode, holes and timers are read from
// `game`, and GameModeData throws there if its own identifier is absent.
void GameModeLobbyCourseSettingsEntry::Init(const IGameModeData& game, bool autoLobby,
                                            const std::optional<MpGameIdentifier>& gameIdentifier) {
  gameTypeHeader->SetText(EnumConverter::GameTypeToString(game.GetGameType()));
  if (gameIdentifier) AddCourse(gameIdentifier->courseId);
  // Without a stake, ranked games are called scored.
  const bool isScored = game.GetGameMode() == GameMode::Ranked && !game.IsChallenge();
  AddRow(GetExpandedString("Lobby.GameMode"),
         EnumConverter::GameModeToLocalizedString(isScored ? GameMode::Tracked : game.GetGameMode()));
  // `Any` is shown with the text of the front nine, so no key is ever built from `Any`.
  const bool isAny = game.GetHoleGroup() == MpGameIdentifier::HoleGroup::Any;
  AddRow(GetExpandedString("Lobby.Holes"),
         GetExpandedString("Course." + NameOf(isAny ? MpGameIdentifier::HoleGroup::Front9 : game.GetHoleGroup())));
  // Only a practice game that is neither a rematch nor from an automatic lobby lists its saved
  // conditions one by one. Otherwise a single row with a fixed text replaces them.
  if (game.IsRematch() || autoLobby || game.GetGameMode() != GameMode::Practice) {
    AddRow(GetExpandedString("Lobby.Conditions"), GetExpandedString("Lobby.RankedConditions"));
  } else {
    AddConditions(game);
  }
  // Without a shot timeout the row stays but its value is empty. A missing count of timeouts in
  // the next row is shown as 2.
  AddRow(GetExpandedString("Lobby.ShotTimer"), game.ShotTimeout() ? ToText(*game.ShotTimeout()) : "");
  AddRow(GetExpandedString("Lobby.Timeouts"), ToText(game.ShotTimeoutCount().value_or(2)));
  if (MobileConfigRepository::Vars().enableApparelBonusToggle) {
    AddRow(StringTable::GetString("Lobby.ApparelBonus"),
           game.ActivateApparelBonus().value_or(false) ? GameModeSettings::On() : GameModeSettings::Off());
  }
  if (!autoLobby && game.IsChallenge()) AddStake(game);
}

Ref<GameModeLobbySettingViewEntry> GameModeLobbyCourseSettingsEntry::AddRow(const std::string& name,
                                                                            const std::string& value) {
  const auto row = Instantiate(viewEntry, viewTable);
  // Padding to three digits keeps the order by name equal to the order by number: 011, 012, and so
  // on up to 099 before 100.
  row->gameObject->name = ToText(nextRow++, "D3");
  row->Init(name, value);
  return row;
}
void GameModeLobbyCourseSettingsEntry::AddCourse(const std::string& courseId) {
  const auto* course = CourseConfig::Instance().FindByCourseId(courseId);
  // A course that is missing or has no name still gets a row, which shows its id.
  const bool isKnown = course && !course->name.empty();
  AddRow(GetExpandedString("Tournaments.Details.Course"), isKnown ? course->name : "NO COURSE " + courseId);
}
void GameModeLobbyCourseSettingsEntry::AddConditions(const IGameModeData& game) {
  AddRow(GetExpandedString("Lobby.HoleLocations"), StringTable::GetString(game.SavedHoleLocation()));
  // Only the word before the first space is the key to translate: "White (Medium)" is looked up as
  // "White".
  AddRow(GetExpandedString("Lobby.TeeLocations"), StringTable::GetString(Split(game.SavedTeeLocation(), " ").front()));
  AddRow(GetExpandedString("Lobby.Wind"), EnumConverter::WindSpeedToStringDisplay(game.SavedWindSpeedId()));
  AddRow(GetExpandedString("Lobby.Green"),
         EnumConverter::GreenSpeedToStringWithValue(game.SavedGreenSpeedId(), false, false));
}
void GameModeLobbyCourseSettingsEntry::AddStake(const IGameModeData& game) {
  const GameType type = game.GetGameType();
  // The test for a positive wager matters while the server's values are not loaded, since the
  // minimum is 0 then and a wager of 0 would pass as known.
  const int wager = game.Wager();
  // Guests learn the amounts when they are asked to agree.
  const bool isKnown = wager > 0 && wager >= GameModeLogic::MinWagerAmount(type) &&
                       EnumConverter::TryGetHoleCount(game.GetHoleGroup()).has_value();
  // An unknown amount leaves the value blank, but the row is still added, so the setters can fill
  // it in later.
  const auto add = [&](const char* key, int amount) {
    return AddRow(StringTable::GetFormattedString("Generic.Labelled", GetExpandedString(key), ""),
                  isKnown ? ToText(amount, "N0") : "");
  };
  if (type == GameType::MatchPlay) {
    matchPlayChallengeSettings = add("Wager.Challenge Amount", wager);
  } else if (type == GameType::Skins) {
    skinsPerHole = add("Wager.Value per Hole", wager);
    skinsFee = add("Wager.Fee", GameModeLogic::WagerFee(type, wager));
    // CreditsNeededToPlay throws for a hole group without a count. `isKnown` has checked that
    // count, so the call is made only where it can't throw for this reason.
    skinsTotalChallenge = add("Wager.Challenge Amount",
                              isKnown ? GameModeLogic::CreditsNeededToPlay(type, game.GetHoleGroup(), wager) : 0);
  }
}

void GameModeLobbyCourseSettingsEntry::SetMatchPlayChallengeValue(int value) {
  if (matchPlayChallengeSettings) matchPlayChallengeSettings->UpdateValue(value);
}
void GameModeLobbyCourseSettingsEntry::SetSkinsChallengeValues(int wager, int fee, int total) {
  // AddStake creates the three skins rows together, so testing one of them covers all.
  if (!skinsPerHole) return;
  skinsPerHole->UpdateValue(wager);
  skinsFee->UpdateValue(fee);
  skinsTotalChallenge->UpdateValue(total);
}
