/*
 * Rebuilds an interrupted game from its saved description and the server's reply, then makes it
 * the active one. The common setup first creates holes, players and teams as for a new game; the
 * saved scores, hole records and ball positions are then written over these empty records. Play
 * continues at the active player's first unfinished hole. A reply that doesn't fit the game ends
 * in an exception before the active game is replaced.
 */
#include <algorithm>

#include "multiplayer/game/TeamGameSession.h"
#include "net/records/ResumeGameData.h"
#include "net/records/SavedGame.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/PlayerLogic.h"

namespace {
void RestoreTournament(GameSession& game, const ResumeGameData::GameState& state) {
  game.tournamentId = state.tournamentId;
  game.tournamentGroupId = state.tournamentGroupId;
  game.tournamentRoundType = state.tournamentRoundType;
  game.tournamentUrlPrefix = state.tournamentPath;
  game.tournamentLeaderboardVersion = state.tournamentLeaderboardVersion;
  game.restrictSlowMeter = state.restrictSlowMeter == 1;
}

// The type of game decides which details are restored: distance, penalty and surface for the two
// challenge types, otherwise fairway, green and putts. The other group keeps its initial values.
void RestoreHole(PlayerHoleSession& hole, const ResumeGameData::HoleState& state, GameType gameType) {
  hole.isComplete = state.isComplete;
  hole.score = state.score;
  hole.awardedScore = state.pointsAwarded;
  hole.isConceded = state.hasConcededHole;
  hole.skinsWon = state.skinsWon;
  hole.skinsLost = state.skinsLost;
  if (gameType == GameType::SkillChallenge || gameType == GameType::Facebook) {
    hole.distanceToPin = state.distance;
    hole.penalty = state.penalty;
    hole.finalSurfaceId = state.surface;
  } else {
    hole.hitFairway = state.isFairway;
    hole.greenInRegulation = state.isGIR;
    hole.puttCount = state.putts;
  }
}

void RestorePlayer(GameSession& game, const ResumeGameData::GameState& state) {
  const auto session = game.FindPlayerGameSessionByPlayerId(state.userId);
  // Fewer saved holes than the game has are fine: three states in a nine-hole game fill the first
  // three records. More would write past the end.
  if (!session || state.holes.size() > session->holeSessions.size()) {
    throw std::out_of_range("The saved state of " + state.userId + " doesn't fit the game.");
  }
  session->usedCountryClubPass = state.usePass;
  session->usedSuperPass = state.useSuperPass;
  session->totalScore = state.totalScore;
  for (std::size_t i = 0; i < state.holes.size(); ++i) {
    RestoreHole(session->holeSessions[i], state.holes[i], game.gameType);
    // Adds to the session's total, so a player's state must be restored just once, into a new
    // session.
    session->totalSkinsWon += state.holes[i].skinsWon;
  }
  if (game.IsTeamGame()) {
    // Without rosters, or if the gold team doesn't list the player, the state goes to the green
    // team.
    const bool isGold = game.teams && game.teams->IsOnGoldTeam(state.userId);
    const auto team = game.FindTeamSessionByTeamId(isGold ? TeamGameSession::GOLD_ID : TeamGameSession::GREEN_ID);
    // Teammates share this record, so the state restored last stands. The holes are copied only
    // after the loop above has filled them.
    team->totalScore = state.totalScore;
    std::copy_n(session->holeSessions.begin(), state.holes.size(), team->holeSessions.begin());
  }

  // The next shot starts where the ball came to rest, or at the origin if no position was saved.
  ShotParameters& shot = *session->shotParameters;
  shot.startPos = state.finalPosition.value_or(Vector3(0));
  shot.startSurfaceId = state.surfaceId;
  shot.startSurfaceDepth = state.surfaceDepth.value_or(0);
}

// If holes 1 and 2 are complete and hole 3 isn't, the index becomes 2 and the first two holes are
// closed for the game as well. If every hole is complete, the index stays as it was.
void MoveToFirstOpenHole(GameSession& game) {
  const auto& played = game.activePlayerGameSession->holeSessions;
  const auto open = std::ranges::find(played, false, &PlayerHoleSession::isComplete);
  if (open != played.end()) game.currentHoleIndex = std::int32_t(open - played.begin());
  for (int i = 0; i < game.currentHoleIndex; ++i) game.holeSessions[i]->isComplete = true;
}
}  // namespace

void GameLogic::HandleResumeGame(const SavedGame& saved, const ResumeGameData& reply,
                                 const Participants& participants) {
  const auto game = std::make_shared<GameSession>();
  game->SetGameMode(saved.gameMode);
  game->gameType = saved.ActualGameType();
  game->SetCourseMode(ConvertHoleStringToCourseMode(saved.numOfHoles));
  game->coinsEntryFee = saved.CoinRoom();
  game->swingDeviceType = saved.swingDeviceType;
  game->skinsCarriedOver = reply.skinsCarriedOver;
  game->skinValuePerHole = reply.skinValuePerHole;
  game->inGameShootoutsNavSession = participants.shootout;

  // The order matters: this creates the player sessions, and the team setup the teams, that
  // RestorePlayer fills.
  HandleCommonGameSetup(*game, reply, participants);
  if (!game->activePlayerGameSession) throw std::out_of_range(participants.activeUserId + " is not in the game.");
  if (game->IsTeamGame()) HandleTeamSetUp(*game, reply);
  // Tournament details are taken only if the reply holds a single player's state.
  if (reply.gameState.size() == 1) RestoreTournament(*game, reply.gameState.front());
  for (const auto& state : reply.gameState) RestorePlayer(*game, state);
  game->nextUserActorNum = reply.nextUserActorNum;
  game->activePlayerGameSession->isHioChallengeActive = reply.isHioChallengeActive;
  MoveToFirstOpenHole(*game);

  ClientSession::Instance().activeGameSession = game;
  HoleScoreLogic::CalcLead(*game);
  if (game->isBattle) {
    PlayerLogic::CurrentPlayer()->superPassCount = reply.superPassCount;
    // Can only switch the pass on; with a count of zero, the value from the common setup remains.
    if (reply.superPassCount > 0) game->isSuperPassAvailable = true;
  }
  *showCountryClubPass = game->isBattle;
}
