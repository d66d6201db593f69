/*
 * Writes the server's room events into the session that Session() returns, and removes players who
 * leave from the room's actors. Handlers that write the session skip the event when there is none,
 * except the start and rejoin handlers, which share Begin and need a session to exist. Server
 * times go through After first, so the stored start and end times can be compared with the local
 * steady clock.
 */
#include "venue/VelMoraEventHandlers.h"

#include "core/text/SteadyTime.h"
#include "engine/data/Conversion.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/player/PlayerRules.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

using GameState = VelmoraGameSession::GameState;

// Converts server time plus some seconds to local time.
static SteadyTime After(const DateTime& serverTime, std::int32_t seconds) {
  // Subtracting the server's present time takes off what has already passed since the event was
  // stamped. An event stamped 2 seconds ago with 30 seconds to go gives a moment 28 seconds from
  // now.
  return SteadyNow() + (serverTime - PlayerLogic::ServerNow()) + TimeSpan::FromSeconds(seconds);
}

namespace VelMoraLogic {
// ---- Pending games

static void AwaitGame(const SteadyTime& start, const std::string& gameId) {
  Session()->state = GameState::Pending;
  Session()->startTime = start;
  Session()->gameId = gameId;
}
void HandleGamePending(const VelmoraGamePendingEvent& event) {
  if (Session()) AwaitGame(After(event.utcNow, event.totalSecondsToStart), event.gameId);
}
void HandleGamePending(const VelmoraRejoinGameEvent& event) {
  // Without a countdown the start time becomes the event's own time stamp.
  if (Session()) AwaitGame(After(event.utcTimeNow, event.totalSecondsToStart.value_or(0)), event.gameId);
}

void HandleGameJoin(const VelmoraJoinEvent& event) {
  VelmoraGameSession* game = Session();
  if (!game) return;
  if (event.totalSecondsToStart) {
    game->startTime = After(event.utcNow, *event.totalSecondsToStart);
    // Anybody's join refreshes the start time, but only your own join moves the session to
    // Pending.
    if (PlayerLogic::PlayerIsYou(event.userId)) game->state = GameState::Pending;
  }
  // An empty id must not wipe the id that an earlier event stored.
  if (!event.gameId.empty()) game->gameId = event.gameId;
}

// ---- Running games

static void Begin(RavorerGame& room, const std::string& gameId, const VelmoraGameRules& rules) {
  // Dereferenced without a test, so callers must make sure that a session exists.
  VelmoraGameSession& game = *Session();
  room.state = RavorerGameState::Running;
  game.state = GameState::Active;
  game.gameId = gameId;
  game.isComplete = false;
  game.rules = rules;
  game.velMoraGameEndResult.reset();  // Otherwise the scorecard would show the last game's results.
  game.waitingForFinalScoreCardDisplay = false;
}
void HandleGameStart(RavorerGame& room, const VelmoraStartEvent& event) {
  constexpr int lengthOfGame = 300;  // seconds from the server's start of the game
  Begin(room, event.gameId, event.rules);
  // Set here and not in Begin: a rejoin leaves the flag as it was.
  Session()->shotSessionComplete = false;
  Session()->endTime = After(event.utcNow, lengthOfGame);
}
void HandleGameRejoin(RavorerGame& room, const VelmoraRejoinGameEvent& event) {
  Begin(room, event.gameId, event.rules);
  // If the event brings no remaining time, the earlier end time stays.
  if (event.timeTillEndOfGame) Session()->endTime = After(event.utcTimeNow, *event.timeTillEndOfGame);
}

void HandleGameComplete(const VelmoraGameEndEvent& event) {
  VelmoraGameSession* game = Session();
  if (!game) return;
  game->gameId.clear();
  game->state = GameState::Complete;
  game->shotSessionComplete = true;
  game->velMoraGameEndResult = {event.winnerActorNr, event.winnerUsername, event.results};
  // This client's totals are incomplete if the player joined during the game.
  for (const auto& row : event.results) {
    if (const auto shots = game->GetShotSession(row.userId)) {
      // The score arrives as text; if it can't be read as a number, the total counted so far is
      // kept.
      shots->totalScore = FromText<int>(row.score).value_or(shots->totalScore);
    }
  }
}

// The server sends this event to everybody but the player who has hit the ball.
void HandleRemoteHitball(const RemoteHitBallData& reply) {
  const auto& room = ClientSession::Instance().activeRavorerGame;
  // The event names the player by actor number, but shot sessions are found by user id, so the
  // actor has to be looked up first.
  const auto actor = room ? RavorerLogic::FindActorByNum(*room, reply.gsActorNr) : nullptr;
  const auto shots = actor && Session() ? Session()->GetShotSession(actor->userId) : nullptr;
  if (!shots) return;
  shots->shotResults.push_back({.shotResult = GameLogic::ReadShotResult(reply),
                                .scoreResult = {reply.shotScore, reply.streakMultiplier},
                                .targetResult = {reply.target, reply.ring, reply.segment}});
  shots->AddToShotSequence(reply.shotScore);
  // The server's total replaces the local one instead of being added to, so a missed shot event
  // doesn't leave the total short.
  shots->totalScore = reply.totalScore;
}

// ---- Players

void HandlePlayerData(const std::vector<VelmoraPlayerDataEvent::PlayerData>& data) {
  if (!Session()) return;
  // Players who are not in the list keep the colour they had.
  for (const auto& player : data) Session()->colorData[player.userId] = player.colorIndex;
}
void HandleNewHost(const std::string& userId) {
  if (Session()) Session()->hostUserId = userId;
}
void HandleQuit(RavorerGame& room, const QuitEvent& event) {
  const auto actor = RavorerLogic::FindActorByNum(room, event.sourceActorNum);
  // The moderator is updated even when the leaving actor is not found.
  room.moderatorActorNum = event.moderatorActorNum;
  if (actor) RavorerLogic::RemoveActor(room, actor);
}
void HandlePlayerOutOfGame(const PlayerOutOfGameEvent& event) {
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const auto actor = RavorerLogic::FindActorByUserId(room.get(), event.userId);
  if (actor) RavorerLogic::RemoveActor(*room, actor);
}

void ApplyGameSettings(const VelMoraGameSettings& settings) {
  if (Session()) Session()->gameSettings = settings;
}
}  // namespace VelMoraLogic
