/*
 * Copies the settings of a played game so that it can be offered again. Tee, pin, wind and green
 * speed come from the game's own setup request in practice, and otherwise from the defaults for
 * the current player's tier. The readable tee name is worked out last, from the chosen id.
 */
#include "multiplayer/rematch/GameModeRematchData.h"

#include "core/strings/EnumConverter.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/ClientSession.h"
#include "play/world/CourseData.h"
#include "play/world/CourseDifficulties.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

GameModeRematchData::GameModeRematchData(const GameSession& game, std::int32_t stake)
    : maxPlayers(game.MultiplayerCount()),
      minPlayers(game.gameType == GameType::AlternateShot ? 4 : 2),
      wager(stake),
      gameMode(game.GetGameMode()),
      gameType(game.gameType),
      holeGroup(game.holeGroup),
      shotTimeout(std::int32_t(game.shotTimeout)),
      shotTimeoutCount(game.shotTimeoutCount),
      activateApparelBonus(game.apparelBonusActive) {
  // A practice game without a setup request also falls through to the tier defaults. If those are
  // missing too, both ids stay empty and the speeds keep their initial values.
  if (gameMode == GameMode::Practice && game.gameSetupRequest) {
    teeId = game.gameSetupRequest->teeId;
    pinId = game.gameSetupRequest->pinId;
    savedWindSpeedId = game.gameSetupRequest->windSpeed;
    savedGreenSpeedId = game.gameSetupRequest->greenSpeed;
  } else if (const auto* usual =
                 CourseDifficulties::Instance().GetRankedTierDefaultsForTier(PlayerLogic::CurrentPlayer()->tier)) {
    teeId = usual->tee;
    pinId = usual->pin;
    savedWindSpeedId = usual->wind;
    savedGreenSpeedId = usual->greenSpeed;
  }
  savedHoleLocation = pinId;
  // Has to follow the choice of teeId above. A tee named "Blue" with difficulty "Hard" gives "Blue
  // (Hard)"; an id that the game doesn't list leaves the text empty.
  const auto tee = std::ranges::find(game.teeNodes, teeId, &TeeNode::id);
  if (tee != game.teeNodes.end()) savedTeeLocation = tee->name + " (" + tee->difficulty + ")";
}

std::string GameModeRematchData::SavedGreenSpeed() const {
  return EnumConverter::GreenSpeedToString(savedGreenSpeedId, false, false);
}
std::string GameModeRematchData::SavedWindSpeed() const { return EnumConverter::WindSpeedToString(savedWindSpeedId); }
