/*
 * Translates between menu modes and game types, and works out what a challenge costs. The limits
 * and rates come from the challenge values in ClientSession and pass through AmountOf, which picks
 * the getter for the game type. WagerFee builds on these amounts for match play, and
 * CreditsNeededToPlay adds the fee of WagerFee in skins. The remaining functions choose pictures
 * and titles.
 */
#include "multiplayer/settings/GameModeLogic.h"

#include <algorithm>
#include <stdexcept>

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "engine/files/Bundle.h"
#include "multiplayer/settings/GameModeChallengeValues.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "net/transport/ClientSession.h"

using Amount = int (GameModeChallengeValues::*)() const;

// Takes one getter for each type that supports challenges. If `ofSkins` is left out, skins gets 0,
// as do the other types and any call made before the values are loaded.
static int AmountOf(GameType gameType, Amount ofMatchPlay, Amount ofSkins = nullptr) {
  const auto& values = ClientSession::Instance().challengeValues;
  const Amount amount = gameType == GameType::MatchPlay ? ofMatchPlay : gameType == GameType::Skins ? ofSkins : nullptr;
  return values && amount ? ((*values).*amount)() : 0;
}

namespace GameModeLogic {
using Values = GameModeChallengeValues;
using Mode = TopMenuPlayEntryMode;

// Read in both directions, by mode and by game type, and the first match wins, so each value
// should appear only once on its side. A mode without a row here maps to `None`.
static constexpr std::pair<Mode, GameType> modes[] = {{Mode::StrokePlayMP, GameType::StrokePlay},
                                                      {Mode::MatchPlay, GameType::MatchPlay},
                                                      {Mode::AlternateShot, GameType::AlternateShot},
                                                      {Mode::Skins, GameType::Skins}};
GameType ModeToGameType(Mode mode) {
  const auto found = std::ranges::find(modes, mode, &std::pair<Mode, GameType>::first);
  return found == std::end(modes) ? GameType::None : found->second;
}

bool GameModeSupportsChallenge(GameType gameType) {
  return gameType == GameType::MatchPlay || gameType == GameType::Skins;
}

int MinWagerAmount(GameType gameType) {
  return AmountOf(gameType, &Values::MinChallengeValue, &Values::MinSkinsChallengeValue);
}
int MaxWagerAmount(GameType gameType) {
  return AmountOf(gameType, &Values::MaxChallengeValue, &Values::MaxSkinsChallengeValue);
}
// The rate and the two limits of the fee exist for match play only, as skins has a fee function of
// its own.
int RateTakenAmount(GameType gameType) { return AmountOf(gameType, &Values::ChallengeRateTaken); }
int MinTakenAmount(GameType gameType) { return AmountOf(gameType, &Values::MinChallengeAmountTaken); }
int MaxTakenAmount(GameType gameType) { return AmountOf(gameType, &Values::MaxChallengeAmountTaken); }

// With a rate of 10 and limits of 5 and 50, a match play wager of 30 gives 3, raised to 5; 209
// gives 20, as the division drops the remainder; and 1000 gives 100, cut to 50. In skins, -1 is
// also returned while the values are not loaded.
int WagerFee(GameType gameType, int wagerAmount) {
  if (gameType == GameType::Skins) {
    const auto& values = ClientSession::Instance().challengeValues;
    return values ? values->GetSkinsChallengeWagerFee(wagerAmount) : -1;
  }
  const int rate = RateTakenAmount(gameType);
  // The rate is 0 until the values are loaded and for types without a fee, so this test prevents a
  // division by zero.
  const int fee = rate ? wagerAmount / rate : 0;
  const int least = MinTakenAmount(gameType);
  // The minimum is tested first and therefore wins even if it exceeds the maximum, a case in which
  // std::clamp would be undefined.
  return fee < least ? least : std::min(fee, MaxTakenAmount(gameType));
}
// In match play the result is the wager alone, without the fee. In skins the wager counts for each
// hole and the fee once: 10 credits on 9 holes with a fee of 5 need 95.
int CreditsNeededToPlay(GameType gameType, MpGameIdentifier::HoleGroup holeGroup, int wagerAmount) {
  if (gameType != GameType::Skins) return wagerAmount;
  const auto holes = EnumConverter::TryGetHoleCount(holeGroup);
  if (!holes) throw std::invalid_argument("HoleGroup not supported: " + NameOf(holeGroup));
  return WagerFee(gameType, wagerAmount) + wagerAmount * *holes;
}

std::string ModeTexture(Mode mode) {
  return MediaProvider::GetTabletMediaBundleUrl("Home/HomeMenuGameSelections/HomeMenu_Game_" + NameOf(mode) +
                                                std::string(Bundle::ending));
}
// Goes back from the type to its menu mode, since pictures are named after modes. A type outside
// the table uses the name of `Mode::None`.
std::string ModeTexture(GameType gameType) {
  const auto found = std::ranges::find(modes, gameType, &std::pair<Mode, GameType>::second);
  return ModeTexture(found == std::end(modes) ? Mode::None : found->first);
}
// Compares with these exact English names. Any other text still gives a URL, but one without an
// icon name in it.
std::string GetSelectorIconUrl(const std::string& displayName) {
  const std::string icon = displayName == "Practice"    ? "to_pin_1"
                           : displayName == "Challenge" ? "to_pin_2"
                           : displayName == "Scored"    ? "to_pin_3"
                                                        : "";
  return MediaProvider::GetTabletMediaBundleUrl("gamemodes/" + icon + std::string(Bundle::ending));
}
std::string HeaderForGameType(GameType gameType) {
  switch (gameType) {
    case GameType::StrokePlay: return StringTable::GetExpandedString("PlayMenu.StrokePlayMP");
    case GameType::MatchPlay: return StringTable::GetExpandedString("PlayMenu.MatchPlay");
    case GameType::AlternateShot: return StringTable::GetExpandedString("PlayMenu.AlternateShot");
    case GameType::Skins: return StringTable::GetExpandedString("PlayMenu.Skins");
    // Types without a title of their own, `None` included, get the general one for settings.
    default: return StringTable::GetExpandedString("Generic.settings");
  }
}
}  // namespace GameModeLogic
