/*
 * Turns what the server reports about gimmes, concessions, timeouts, departures and the end of a
 * game into changes of the active GameSession. A turn's data passes through ApplyStanding, in many
 * cases by way of EndTurn, and is dropped there if newer scores are already in place. Forfeits and
 * disqualifications are set outside that check, so they hold even when the event is late. What
 * happens to a player's current hole is generally written to the team's record too. Final results
 * go to ClientSession, whose gameEndResultObtained flag keeps one game from being counted twice.
 */
#include "state/game/rules/GameEventHandlers.h"

#include <algorithm>

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "multiplayer/MultiPlayerStatData.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/api/clubs/GetCCEventBattleInfoRequest.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/events/ClubEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "state/session/SessionMessages.h"
#include "tournaments/TournamentHitBallTimeoutEvent.h"

namespace {
// Holds the pools of the latest reply. HandleRiskPoolUpdateRequest replaces the whole list, which
// invalidates pointers to its elements, so look a pool up again instead of keeping it.
ProcessWide<std::vector<RiskPool>> riskPools;

// Null outside team games, which lets callers treat both kinds of game alike by testing the
// result.
std::shared_ptr<TeamGameSession> TeamOf(const GameSession& game, const std::string& userId) {
  return game.IsTeamGame() ? game.FindTeamSessionByUserId(userId) : nullptr;
}

// Returns the current hole's records of a player (by default the active one) and of their team. Don't keep the
// pointers: adding tie-break holes invalidates them.
std::vector<PlayerHoleSession*> HolesOf(const GameSession& game, const std::string& userId = {}) {
  // An empty or unknown id finds nobody here, and the lines below then fall back to the active
  // player and the active team.
  const auto named = game.FindPlayerGameSessionByPlayerId(userId);
  const auto active = game.IsTeamGame() ? game.ActiveTeamSession() : nullptr;
  const auto team = named ? TeamOf(game, userId) : active;
  std::vector holes{named ? &game.CurrentHoleOf(*named) : &game.ActivePlayerHoleSession()};
  if (team) holes.push_back(&game.CurrentHoleOf(*team));
  return holes;
}

// Applies what the server sends at the end of every turn: scores, completion flags and tie-break holes. Events wait
// until a turn reads them, so `data` can be older than a reply that was applied before; it is then ignored, and false
// is returned.
bool ApplyStanding(GameSession& game, const GameSessionUpdateData& data,
                   const std::vector<PlayerHoleSession*>& played) {
  // Must come before the updates below: once the new scores are stored, there is nothing older
  // left to compare them with.
  if (GameLogic::HasOutdatedScores(game, data.holeScores)) return false;
  game.isComplete = data.isGameComplete;
  GameLogic::UpdateHoleScores(game, data.holeScores);
  GameLogic::UpdateTotalScores(game, data.totalScores);
  for (PlayerHoleSession* hole : played) hole->isComplete = data.isPlayerHoleComplete;
  game.ActiveHoleSession()->isComplete = data.isHoleComplete;
  // Comes last, because added holes can move the very records that `played` points to.
  GameLogic::AddHoleSessions(data.holeSessions);
  return true;
}

// Adds the turn order to the standing, and leaves it alone if the data is outdated. With an empty
// `played`, scores and the hole's own flag are still applied, but no player's or team's record is
// marked complete.
bool EndTurn(GameSession& game, const GameSessionUpdateData& data, const std::vector<PlayerHoleSession*>& played = {}) {
  const bool isNews = ApplyStanding(game, data, played);
  if (isNews) game.nextUserActorNum = data.nextUserActorNum;
  return isNews;
}

// Works for players and teams alike and accepts null, so callers can pass a lookup's result
// unchecked. Both the session and its record of the current hole are marked.
template <class Side>
void Forfeit(const GameSession& game, const std::shared_ptr<Side>& side) {
  if (side) side->isForfeited = game.CurrentHoleOf(*side).isForfeited = true;
}

// A disqualified side also counts as forfeited, so code that tests isForfeited alone passes over
// it as well.
template <class Side>
void Disqualify(const GameSession& game, const std::shared_ptr<Side>& side) {
  Forfeit(game, side);
  if (side) side->isDQ = true;
}

// In a team game one member's exit forfeits the whole team's session, but the teammate's own
// player session isn't marked.
void ForfeitWithTeam(const GameSession& game, const std::string& userId) {
  Forfeit(game, game.FindPlayerGameSessionByPlayerId(userId));
  Forfeit(game, TeamOf(game, userId));
}

// Returns false if the event is outdated.
bool ApplyTimeout(GameSession& game, const ShotTimeoutEvent& event) {
  // The first lookup of the holes serves this call only, since ApplyStanding may add holes.
  const bool isNews = ApplyStanding(game, event, HolesOf(game, event.userId));
  // Stands before the exit for outdated events on purpose: ApplyStanding sets no disqualification,
  // so returning first would lose it.
  if (GameLogic::CheckHitBallTimeoutDisqualification(event)) {
    Disqualify(game, game.FindPlayerGameSessionByPlayerId(event.userId));
  }
  if (!isNews) return false;
  // Looked up afresh, because the pointers used above may no longer be valid.
  for (PlayerHoleSession* hole : HolesOf(game, event.userId)) hole->distanceToPin = event.distanceToPin;
  return true;
}

// The penalty is an index into the table, and a value outside 0 to 2 adds no penalty line. With
// penaltyShot 1 and remainingTries 2, the messages are the one-stroke penalty and then the plural
// text with "2".
void AddPenaltyMessages(std::vector<std::string>& messages, const ShotTimeoutEvent& event) {
  constexpr const char* penalties[] = {"Generic.Warning", "Generic.OneStrokePenalty", "Generic.TwoStrokePenalty"};
  if (event.penaltyShot >= 0 && event.penaltyShot < int(std::size(penalties))) {
    messages.push_back(StringTable::GetExpandedString(penalties[event.penaltyShot]));
  }
  messages.push_back(event.remainingTries == 1 ? StringTable::GetString("Generic.OneTimeoutRemaining")
                                               : StringTable::GetFormattedString("Generic.TimeoutsRemaining",
                                                                                 std::to_string(event.remainingTries)));
}

// Whether a player who drops out of this game also drops out of the shootout's round.
bool CountsForShootout() {
  // HasGameSession is tested first, so that Game() is asked only while there is a game.
  return GameLogic::HasGameSession() && GameLogic::Game().IsShootouts() && !GameLogic::IsTieBreakerShot();
}

// Stores the moment of expiry instead of a countdown, so starting the clock again simply replaces
// the old deadline.
void StartClock(int seconds) {
  GameLogic::Game().activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(seconds);
}

// Returns how far the player is behind, in strokes or in holes.
int GapToOpponent(const GameSession& game) {
  // Positive means behind. At stroke play, 40 against 34 gives 6. At match play the higher total
  // leads, so the sign is turned: 2 against 8 also gives 6. A team's differential of -6 becomes 6
  // as well.
  const auto local = GameLogic::LocalMultiplayerSession();
  if (const auto team = TeamOf(game, local->player->userId)) return -team->altShotScoreDifferential;
  const int strokes = local->totalScore - GameLogic::RemoteMultiplayerSessionFor2GameMatch().totalScore;
  return game.gameType == GameType::MatchPlay ? -strokes : strokes;
}

// When a game ends early, everybody but the winner has forfeited. In team games `winnerNumber` identifies a team.
void ForfeitAllButWinner(const GameSession& game, std::int32_t winnerNumber) {
  const auto& room = ClientSession::Instance().activeRavorerGame;
  // Outside team games the number is an actor number, which can be resolved only through the room.
  const auto winner = room && !game.IsTeamGame() ? RavorerLogic::FindActorByNum(*room, winnerNumber) : nullptr;
  const auto winningTeam =
      game.IsTeamGame() ? game.FindTeamSessionByTeamId(EnumConverter::TeamWinnerNumberToTeamId(winnerNumber)) : nullptr;
  // If the winner can't be identified, nobody is forfeited; going on would mark every player as a
  // loser.
  if (!winner && !winningTeam) return;
  for (const auto& session : game.playerGameSessions) {
    const std::string& userId = session->player->userId;
    // In a team game the whole winning team is spared, otherwise the single winner.
    if (winningTeam ? TeamOf(game, userId) != winningTeam : userId != winner->userId) Forfeit(game, session);
  }
  for (const auto& team : game.teamGameSessions) {
    if (winningTeam && team != winningTeam) Forfeit(game, team);
  }
}

// Only two-player games count. The server decides who has won.
void UpdateRecordAgainstOpponent(const MPEndGameResult& results) {
  // Each lookup depends on the one before, so a missing game, another number of players or an
  // opponent without stored statistics all end in an empty list of winners and the one exit below.
  const auto opponent = GameLogic::HasGameSession() && GameLogic::Game().MultiplayerCount() == 2
                            ? GameLogic::FindRemoteSession()
                            : nullptr;
  const MultiPlayerStatData* known = opponent ? PlayerLogic::FindUserStatData(opponent->player->userId) : nullptr;
  const auto winners = known ? results.GetWinnersResult() : MPEndGameResult::Rows();
  if (winners.empty() || !winners.front()) return;
  MultiPlayerStatData record = *known;
  // More than one winner is a draw. If the opponent is the sole winner, their record gains a loss,
  // as it is counted from the local player's side.
  if (winners.size() > 1) {
    ++record.draws;
  } else if (winners.front()->userId == opponent->player->userId) {
    ++record.losses;
  } else {
    ++record.wins;
  }
  PlayerLogic::UpdateUserStatData(opponent->player->userId, record);
}

MPEndGameResult& GameResults() { return *ClientSession::Instance().multiplayerGameResults; }
}  // namespace

namespace GameLogic {
// The potential of the next shot is stored even if the rest of the data turns out to be outdated.
void HandleBaseGimme(const GimmeData& data) {
  GameSession& game = Game();
  game.nextShotPotential = data.nextShotPotential;
  EndTurn(game, data, HolesOf(game));
  // Asks for the holes again, since EndTurn may have added some. The team's record gets the same
  // putt count as the player's.
  for (PlayerHoleSession* hole : HolesOf(game)) hole->puttCount = data.totalPutts;
  // Zero leaves the experience as it was and skips the player's update.
  if (data.experience != 0) {
    game.ActivePlayer()->experience = data.experience;
    game.ActivePlayer()->PlayerUpdate();
  }
}

void HandleLocalGimme(const GimmeData& data) {
  HandleBaseGimme(data);
  SessionLogic::AddNewLevelMessages(data.newLevelMessages);
}

// The concession is noted apart from the scores, so it stays even if these are outdated. An
// unknown conceder marks no hole, and the standing then goes to the active player through HolesOf.
void HandleHoleConcededData(const HoleConcededData& data) {
  const GameSession& game = Game();
  if (const auto conceder = game.FindPlayerGameSessionByPlayerId(data.concederUserId)) {
    game.CurrentHoleOf(*conceder).isConceded = true;
  }
  if (const auto team = TeamOf(game, data.concederUserId)) game.CurrentHoleOf(*team).isConceded = true;
  HandleGameSessionUpdateData(data, data.concederUserId);
}

void HandleGameSessionUpdateData(const GameSessionUpdateData& data, const std::string& userId) {
  GameSession& game = Game();
  // Replaces the completion flag that ApplyStanding has just set: here the game is over exactly if
  // nobody is next. With a next actor of 3, it continues even if isGameComplete was true.
  if (EndTurn(game, data, HolesOf(game, userId))) game.isComplete = data.nextUserActorNum == -1;
}

// The data names no player and so applies to the active one, whereas the event below carries the
// id of whoever picked up.
void HandlePickUpBallData(const PickUpBallData& data) { EndTurn(Game(), data, HolesOf(Game())); }
void HandlePickUpBallEvent(const PickUpBallEvent& event) { EndTurn(Game(), event, HolesOf(Game(), event.userId)); }

void HandleShotLoadTimeout(const ShotLoadTimeoutEvent& event) {
  GameSession& game = Game();
  // Forfeits come first, so that the check below passes over these players instead of waiting for
  // holes they won't finish.
  for (const std::string& userId : event.userIds) ForfeitWithTeam(game, userId);
  EndTurn(game, event);
  // The event may lack the completion flag although all remaining players have played the hole.
  const bool isPlayed = std::ranges::all_of(game.playerGameSessions, [&](const auto& session) {
    return session->isForfeited || game.CurrentHoleOf(*session).isComplete;
  });
  if (isPlayed) game.ActiveHoleSession()->isComplete = true;
}

bool CheckHitBallTimeoutDisqualification(const ShotTimeoutEvent& event) { return event.remainingTries == 0; }

// Beyond what ApplyTimeout does for a player, this passes the turn on and disqualifies the team.
// The turn order changes only for news, the team's disqualification in either case.
void HandleHitBallTimeout(const HitBallTimeoutEvent& event) {
  GameSession& game = Game();
  if (ApplyTimeout(game, event)) game.nextUserActorNum = event.nextUserActorNum;
  if (CheckHitBallTimeoutDisqualification(event)) Disqualify(game, TeamOf(game, event.userId));
}

void HandleTourmanetHitBallTimeout(const TournamentHitBallTimeoutEvent& event) { ApplyTimeout(Game(), event); }

// Starts with the expiry and the player's name. Without tries left, the disqualification follows;
// otherwise the penalty and the remaining tries, and for the local player's last try in a shootout
// round one more warning.
std::vector<std::string> GetHitBallTimeoutMessages(const HitBallTimeoutEvent& event) {
  const std::string name = GetMultplayerByUserId(event.userId).username;
  std::vector messages{Format(StringTable::GetExpandedString("MPMessages.PlayersTimeExpired"), {name})};
  if (event.remainingTries < 1) {
    messages.push_back(StringTable::GetFormattedString("Generic.Disqualified", name));
  } else {
    AddPenaltyMessages(messages, event);
    if (event.remainingTries == 1 && PlayerLogic::PlayerIsYou(event.userId) && CountsForShootout()) {
      messages.push_back(StringTable::GetString("Generic.NextTimeoutEndsShootout"));
    }
  }
  return messages;
}

// Addresses the player directly, so the disqualification text gets a phrase where the other
// overload puts a name. In a winner's circle game, running out of tries only reports the expired
// timer.
std::vector<std::string> GetHitBallTimeoutMessages(const TournamentHitBallTimeoutEvent& event) {
  if (event.remainingTries < 1) {
    if (IsWinnerCircleGame()) return {StringTable::GetExpandedString("Generic.ShotTimerExpired")};
    return {StringTable::GetFormattedString("Generic.Disqualified", StringTable::GetString("Generic.YouHaveBeen"))};
  }
  std::vector<std::string> messages;
  AddPenaltyMessages(messages, event);
  return messages;
}

bool CheckForAFK(const HitBallTimeoutEvent& event, const GameSession& game) {
  constexpr int hopelessGap = 5;
  // Events that use up the last try or carry a penalty other than 0 or 1 don't qualify.
  if (event.remainingTries < 1 || (event.penaltyShot != 0 && event.penaltyShot != 1)) return false;
  // Counts the current hole as begun. Of 18 holes, index 8 gives 18 > 18, which is false, and
  // index 9 gives 20 > 18, so the second half starts at the tenth hole. Of 9 holes it starts at
  // the fifth.
  const bool isSecondHalf = 2 * (game.currentHoleIndex + 1) > int(game.holeSessions.size());
  // The gap must exceed the limit, so five behind isn't enough and six is.
  return isSecondHalf && GapToOpponent(game) > hopelessGap;
}

// The forfeit follows whether or not the standing was news, as a late event still means that the
// player has gone.
void HandlePlayerOutOfGame(const PlayerOutOfGameEvent& event) {
  EndTurn(Game(), event);
  ForfeitWithTeam(Game(), event.userId);
}

std::string GetForfeitMessageCoins() {
  return StringTable::GetString(CountsForShootout() ? "ForfeitMessageShowdownCoins" : "ForfeitMessageCoins");
}

// The deadline is set before the event is raised, so listeners already find the new one. The
// tournament clock has a duration of its own and raises nothing.
void StartShotTimer() {
  StartClock(int(Game().shotTimeout));
  OnMultiplayerTimerStart->Raise();
}
void StartTournamentShotTimer() { StartClock(Game().shotClockSeconds); }
void StopShotTimer() { Game().activeShotTimeoutExpirationUtc.reset(); }

void HandleGameStateTransitEvent(const GameStateTransitEvent& event) {
  Game().currentStateId = event.stateId;
  Game().currentServerGameState = event.StateType();
}

void HandleGameEnd(const GameEndEvent& event) {
  GameSession& game = Game();
  // A client that missed the last shots gets this event before them.
  const bool wasCutShort = !game.isComplete && event.resultReason != GameResultReason::Regular;
  // An individual winner needs a name in the event, while a team is found by number alone. The
  // test relies on isComplete as it was before the next line sets it.
  if (wasCutShort && (game.IsTeamGame() || !event.winnerUsername.empty())) ForfeitAllButWinner(game, event.winner);
  game.isComplete = true;
  game.nextUserActorNum = -1;
  game.ActiveHoleSession()->isComplete = true;
  // Skins totals are corrected before the results are passed on.
  if (IsSkins()) FixUpEndGameSkins(event, game);
  HandleGameEndResult(event);
}

void FixUpEndGameSkins(const GameEndEvent& event, GameSession& game) {
  for (const auto& result : event.results) {
    if (const auto session = game.FindPlayerGameSessionByPlayerId(result.userId)) {
      // The server's figure replaces the total counted during play, and a result without one means
      // zero.
      session->totalSkinsWon = result.skinsWon.value_or(0);
    }
  }
}

// The results are stored before the record is updated, because the record is worked out from them.
// ClearGameEndResults lowers the flag again for the next game.
void HandleGameEndResult(const GameEndEvent& event) {
  if (!PlayerLogic::CurrentPlayer()) return;
  GameResults().gameEndResult = {.winnerUsername = event.winnerUsername,
                                 .purse = event.purse,
                                 .stake = event.stake,
                                 .winnerActorNum = event.winner,
                                 .results = event.results};
  // The event comes here when it arrives and when the turn handles it, but the game counts once.
  if (!std::exchange(ClientSession::Instance().gameEndResultObtained, true)) UpdateRecordAgainstOpponent(GameResults());
}

// Leaves gameEndResultObtained alone, so a GameEndEvent can still update the record against the
// opponent.
void HandleHeadToHeadEvent(const HeadToHeadChallengeEvent& event) {
  if (!PlayerLogic::CurrentPlayer()) return;
  GameResults().headToHeadResult = {.coinsWon = event.coinsWon,
                                    .stakePerPlayer = event.stakePerPlayer,
                                    .firstPlayerUserId = event.firstPlayerUserId,
                                    .secondPlayerUserId = event.secondPlayerUserId,
                                    .winnersArray = event.winnersArray,
                                    .coinsWonArray = event.coinsWonArray};
}

void HandleWinnersCircleShotEvent(const WinnersCircleShotEvent& event) {
  if (!PlayerLogic::CurrentPlayer()) return;
  GameResults().winnersCircleShotResult = {
      .targetId = event.targetId, .totalShots = event.totalShots, .rewards = event.rewards};
  // With the flag raised, a GameEndEvent that follows stores its results but no longer changes the
  // record against an opponent.
  ClientSession::Instance().gameEndResultObtained = true;
  ClientSession::Instance().shouldCheckForWinnersCircle = true;
}

const WinnersCircleShotResult& WinnersCircleResult() { return GameResults().winnersCircleShotResult; }

std::vector<RiskPool>& RiskPools() { return *riskPools; }
void HandleRiskPoolUpdateRequest(const GetRiskPoolsResponse& reply) { *riskPools = reply.riskPools; }
const RiskPool* GetRiskPool(const std::string& entryFee) {
  return FindFirst(*riskPools, &RiskPool::entryFee, entryFee);
}
// Null without a game, and also if no pool has the game's entry fee.
const RiskPool* GetCurrentRiskPool() { return HasGameSession() ? GetRiskPool(Game().coinsEntryFee) : nullptr; }

// Only the first battle counts, and an empty reply keeps the earlier date. The server sends the
// seconds left, so 90 becomes a date 90 seconds from now.
void HandleCCEventInfo(const GetCCEventBattleInfoResponse& reply) {
  if (reply.battleInfo.empty()) return;
  Game().ccBattleEventEndDate = SteadyNow() + TimeSpan::FromSeconds(reply.battleInfo.front().timeToEnd);
}
}  // namespace GameLogic
