/*
 * Builds game sessions from the server's setup replies, and setup requests from games. For a new
 * game, HandleGameSetupRequest settles the kind of game, HandleCommonGameSetup adds settings,
 * holes and equipped players, and HandleTeamSetUp adds the teams; the result then becomes the
 * active game. Resumed games share the last two steps, which therefore must not assume a request.
 * Settings come before players and teams, since both get one record for each hole. The loading
 * flags at the end track who is still preparing the next shot.
 */
#include "state/game/rules/GameSetup.h"

#include <algorithm>

#include "events/TurfWarData.h"
#include "events/circle/WinnersCircleLogic.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/TeamGameSession.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/records/GameSetupData.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/gear/PowerUpLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/PracticePuttingConfig.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "venue/VelmoraGameSession.h"

namespace {
void CopySettings(GameSession& game, const GameSetupData& reply) {
  game.gameId = reply.gameId;
  game.SetGreenSpeed(reply.greenSpeed);
  game.courseId = reply.courseData.courseId;
  game.courseDefUrl = reply.courseData.courseDefUrl;
  game.teeCodes = reply.courseData.teeCodes;
  game.teeNodes = reply.teeNodes;
  if (reply.teams) game.teams = std::make_shared<const Teams>(*reply.teams);
  game.holeSessions.clear();
  // Every hole gets an object of its own, so changes made during play don't reach the reply.
  for (const HoleSession& hole : reply.holeSessions) game.holeSessions.push_back(std::make_shared<HoleSession>(hole));
  game.teeMarkerAssetId = reply.teeMarkers;
  game.flagAssetId = reply.flagImage;
  game.restrictSlowMeter = reply.restrictSlowMeter == 1;
  game.isBattle = reply.isBattle == 1;
  game.isSuperPassAvailable = reply.isSuperPassAvailable == 1;
  game.shotClockSeconds = reply.shotClockSeconds;
  game.setOfTheWeekId = reply.customClubSetPublishedId;
  if (!reply.turfWarState.empty()) {
    game.turfWarState = std::make_shared<const TurfWarData>(reply.turfWarState.front());
  }

  game.hioChallengeAmount1 = reply.hioChallengeAmount1;
  game.hioChallengeAmount2 = reply.hioChallengeAmount2;
  game.hioChallengeAmount3 = reply.hioChallengeAmount3;
  game.hioHoles = reply.hioChallengeData.hioHoles;
  if (reply.courseDef) game.courseDef = std::make_shared<const CourseDef>(*reply.courseDef);
  Guid customCourse;
  // Only whether the id can be read as a Guid matters; the value read is dropped.
  game.isCustomCourseTournament = ReadText(game.courseId, customCourse);
}

// Makes a session with the clubs, ball and power-ups that the reply assigns to this user. Of each
// club only the id is filled in.
std::shared_ptr<PlayerGameSession> EquipPlayer(const std::shared_ptr<Player>& player, const std::string& userId,
                                               const GameSetupData& reply) {
  auto session = std::make_shared<PlayerGameSession>(player);
  for (const std::string& clubId : reply.GetClubSetByPlayerId(userId).clubIds) {
    session->equippedClubs.emplace_back().id = clubId;
  }
  const BallItemData& ball = reply.GetBallItemByPlayerId(userId);
  session->equippedBallSet = BallSetLogic::CreateBallSetItems({ball}).front();
  session->shotParameters->ballSetId = ball.ballId;
  // Kept apart from the current set, since a player can change balls during a game.
  session->startingBallSetId = ball.starterBallId;
  session->powerUpItems = PowerUpLogic::CreatePowerUpItems(reply.FindPowerUpItemsByPlayerId(userId));
  // One empty record for each hole; code that indexes the records by the current hole depends on
  // it.
  session->holeSessions.resize(reply.holeSessions.size());
  return session;
}

// The server sends a player's tees for at least the first hole. The remaining holes repeat them.
void CompleteTeeCodes(GameSession& game, const std::string& userId) {
  std::vector<std::string> given;
  // The list holds the tees of all players, so this player's own are picked out first, in hole
  // order.
  for (const auto& tee : game.teeCodes) {
    if (tee.userId == userId) given.push_back(tee.code);
  }
  // Also protects the remainder below from a division by zero.
  if (given.empty()) throw std::out_of_range("Could not find tee assignment for player with id = " + userId);
  // With tees A and B for four holes, index 2 gives A for hole 3 and index 3 gives B for hole 4. A
  // tie-break hole has its own tee and ignores the pattern.
  for (std::size_t i = given.size(); i < game.holeSessions.size(); ++i) {
    const HoleSession& hole = *game.holeSessions[i];
    game.teeCodes.push_back({.userId = userId,
                             .code = hole.isTieBreakHole ? hole.tieBreakInfo.teeId : given[i % given.size()],
                             .holeNumber = std::int32_t(i + 1)});
  }
}

// Takes over the local user's effect alone and marks it as equipped. Without one in the reply, the
// game's effects stay as they are.
void TakeEquippedBallEffect(GameSession& game, const GameSetupData& reply) {
  const auto own = std::ranges::find(reply.ballEffects, ClientSession::Instance().userId, &BallEffect::userId);
  if (own == reply.ballEffects.end()) return;
  game.ballEffects = {*own};
  game.ballEffects.front().isEquipped = true;
}

// A club battle is requested by its id alone, so the kind of game comes from the reply.
void TakeKindOfGame(GameSession& game, const GameSetupRequest& request) {
  if (request.countryClubBattleId.empty()) {
    game.SetGameMode(request.gameMode);
    game.gameType = request.gameType;
    game.SetCourseMode(GameLogic::ConvertHoleStringToCourseMode(request.holes));
    return;
  }
  const GameSetupData& reply = request.response->data;
  const CourseData& course = reply.courseData;
  game.SetGameMode(GameMode::Ranked);
  game.gameType = GameType(reply.gameType);
  game.battleId = request.countryClubBattleId;
  // Without a back nine the course counts as Front, whatever the other flag says. With both halves
  // it is Full, and with the back nine alone Back.
  game.SetCourseMode(!course.hasBack9 ? CourseMode::Front : course.hasFront9 ? CourseMode::Full : CourseMode::Back);
}
}  // namespace

namespace GameLogic {
// Describes a game of the local player alone. The key must be the user id, because
// HandleCommonGameSetup looks participants up by it. Needs a current player.
Participants CreateDefaultPlayerDictionary() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return {.players = {{player->userId, player}}, .activeUserId = player->userId, .shootout = nullptr};
}

std::shared_ptr<GameSession> HandleGameSetupRequest(GameSetupRequest& request, const Participants& participants) {
  const GameSetupData& reply = request.response->data;
  const auto game = std::make_shared<GameSession>();
  // Comes first, as later steps ask the game what kind it is.
  TakeKindOfGame(*game, request);
  // Kept so that CreateRestartGameRequest can clone it.
  game->gameSetupRequest = Ref<GameSetupRequest>(&request);
  game->tournamentId = reply.tournamentId;
  game->tournamentGroupId = reply.tournamentGroupId;
  game->tournamentRoundType = reply.tournamentRoundType;
  game->tournamentUrlPrefix = reply.tournamentPath;
  game->tournamentLeaderboardVersion = reply.tournamentLeaderboardVersion;
  game->coinsEntryFee = request.coinsEntryFee;
  game->swingDeviceType = reply.swingDeviceType;
  game->inGameShootoutsNavSession = participants.shootout;
  if (game->IsWinnersCircle()) WinnersCircleLogic::SetWinnersCirleEquipment(reply);

  HandleCommonGameSetup(*game, reply, participants);
  if (game->IsTeamGame()) HandleTeamSetUp(*game, reply);
  // Published only now, so an exception during setup leaves the earlier game active.
  ClientSession::Instance().activeGameSession = game;
  *showCountryClubPass = true;
  return game;
}

void HandlePracticePuttingGameSetupRequest(GameSetupRequest& request, const PracticeGreen& green) {
  // Copied first, since `green` may belong to the game that is about to be replaced.
  const auto chosen = std::make_shared<const PracticeGreen>(green);
  HandleGameSetupRequest(request)->practiceGreen = chosen;
}

// The club sets decide who plays: a user without one gets no session, even if the lobby lists
// them.
std::vector<std::string> GetParticipants(const GameSetupData& reply) {
  std::vector<std::string> userIds;
  for (const auto& clubs : reply.clubSets) userIds.push_back(clubs.userId);
  return userIds;
}

// Throws if the reply has no holes or no players, or names a player whom the lobby doesn't know.
// CopySettings must run first, because the players' records and tees are sized by the game's
// holes.
void HandleCommonGameSetup(GameSession& game, const GameSetupData& reply, const Participants& participants) {
  if (reply.holeSessions.empty()) throw std::out_of_range("The game has no holes.");
  CopySettings(game, reply);
  for (const std::string& userId : GetParticipants(reply)) {
    const auto player = participants.players.find(userId);
    if (player == participants.players.end()) {
      throw std::out_of_range(userId + " not listed in the lobby participant dictionary.");
    }
    game.AddPlayerGameSession(EquipPlayer(player->second, userId, reply));
    CompleteTeeCodes(game, userId);
  }
  if (game.playerGameSessions.empty()) throw std::out_of_range("The game has no players.");
  // Null if the active user isn't among the players; HandleResumeGame checks for that.
  game.activePlayerGameSession = game.FindPlayerGameSessionByPlayerId(participants.activeUserId);

  if (game.isBattle) {
    PlayerLogic::CurrentPlayer()->passCount = reply.passCount;
    PlayerLogic::CurrentPlayer()->superPassCount = reply.superPassCount;
  }
  // Adds one tee node per hole behind those of the reply, taken from the hole's tie-break details.
  for (const auto& hole : game.holeSessions) game.teeNodes.push_back(hole->tieBreakInfo.teeNode);
  // Results of the previous game must go, or the end of this one would be taken as already
  // counted.
  ClearGameEndResults();
  TakeEquippedBallEffect(game, reply);
}

// Creates both teams even if the reply has no rosters, in which case they have no members. Lookups
// by either team id therefore succeed. Needs the game's holes, as each team gets a record for
// every one.
void HandleTeamSetUp(GameSession& game, const GameSetupData& reply) {
  const Teams rosters = reply.teams.value_or(Teams{});
  for (const auto& [id, members] : {std::pair(TeamGameSession::GREEN_ID, rosters.greenTeam),
                                    std::pair(TeamGameSession::GOLD_ID, rosters.goldTeam)}) {
    const auto team = std::make_shared<TeamGameSession>();
    team->teamId = id;
    team->teammateUserIds = members;
    team->holeSessions.resize(game.holeSessions.size());
    game.AddTeamGameSession(team);
  }
}

// The winner's circle result isn't touched.
void ClearGameEndResults() {
  ClientSession& session = ClientSession::Instance();
  session.multiplayerGameResults->headToHeadResult = {};
  session.multiplayerGameResults->gameEndResult = {};
  session.gameEndResultObtained = false;
}

// Sets up a one-hole game without a server reply, so course, tee and pin are fixed here and the
// equipment comes from what the player has equipped.
void HandleVelMoraGameSession(const MpGameIdentifier& identifier) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const auto game = std::make_shared<VelmoraGameSession>();
  game->courseId = identifier.courseId;
  game->courseDefUrl = "courses/VelmoraQuillmere_16_DR/CourseDef.xml";
  game->teeCodes = {{.userId = player->userId, .code = "BlackTee", .holeNumber = 1}};
  game->velmoraGameMode = VelmoraGameMode::VelMora;

  const auto range = game->holeSessions.emplace_back(std::make_shared<HoleSession>());
  range->id = "QAS_16_DR_H01";
  range->holeDefUrl = "courses/VelmoraQuillmere_16_DR/QAS_16_DR_H01/Hole.xml";
  range->pinId = "Pin1";

  const auto session = std::make_shared<PlayerGameSession>(player);
  std::ranges::copy_if(player->clubItems, std::back_inserter(session->equippedClubs), &ClubItem::isEquipped);
  const auto ball = std::ranges::find_if(player->ballSetItems, &BallSetItem::isEquipped);
  // If no ball is equipped, the session keeps its initial set, and both ids below are taken from
  // that.
  if (ball != player->ballSetItems.end()) session->equippedBallSet = *ball;
  session->shotParameters->ballSetId = session->startingBallSetId = session->equippedBallSet.id;
  session->powerUpItems = player->powerUpItems;

  game->activePlayerGameSession = session;
  game->AddPlayerGameSession(session);
  ClientSession::Instance().activeGameSession = game;
  *showCountryClubPass = false;
}

// Prefers a clone of the original request. Games set up without one, such as resumed games, have
// theirs rebuilt from the session for a single player.
Ref<GameSetupRequest> CreateRestartGameRequest() {
  const GameSession& game = Game();
  if (game.gameSetupRequest) return game.gameSetupRequest->CloneRequest();
  const auto request = New<GameSetupRequest>();
  request->courseId = game.courseId;
  request->gameMode = game.GetGameMode();
  request->gameType = game.gameType;
  request->holes = GetNumOfHoles(game);
  // A single hole is requested by number and by name: hole 7 gives 7 and "hole_7".
  if (game.GetCourseMode() == CourseMode::Hole) {
    request->hole = game.holeSessions.front()->holeNumber;
    request->holes = "hole_" + std::to_string(request->hole);
  }
  request->maxPlayers = 1;
  if (!game.tournamentId.empty()) request->tournamentId = game.tournamentId;
  request->swingDeviceType = game.swingDeviceType;
  return request;
}

// The green's name travels in the difficulty field, and its hole is given in both forms, as for a
// restart.
Ref<GameSetupRequest> CreatePracticePuttingGameRequest(const PracticeGreen& green) {
  const auto request = New<GameSetupRequest>();
  request->maxPlayers = 1;
  request->gameMode = GameMode::Practice;
  request->gameType = GameType::PracticePutting;
  request->courseId = green.courseCode;
  request->holes = "hole_" + std::to_string(green.holeNumber);
  request->hole = green.holeNumber;
  request->difficulty = green.name;
  request->teeId = "Tee_1";
  return request;
}

// Forfeited players are passed over, so raising the flags marks just those who still play.
// MarkPlayerAsLoaded then lowers them one by one.
void SetLoadingFlags(bool isLoading) {
  for (const auto& session : Game().playerGameSessions) {
    if (!session->isForfeited) session->isLoadingNextShot = isLoading;
  }
}

// An unknown id is ignored.
void MarkPlayerAsLoaded(const std::string& userId) {
  if (const auto session = Game().FindPlayerGameSessionByPlayerId(userId)) session->isLoadingNextShot = false;
}
}  // namespace GameLogic
