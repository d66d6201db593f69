/*
 * Turns the server's reply to a shot into changes of the running game. Local and remote shots both
 * go through HandleBaseHitBall, which builds a ShotResult, records it, prepares the next lie and
 * then applies the reply's scores. Venue games record shots in a bay session, other games on the
 * hole of the player and, where there is one, of the team. The code works on the active game and
 * session, so a reply must be applied while the player who hit the ball is still the active one.
 */
#include "state/game/rules/HitBallOutcome.h"

#include <algorithm>

#include "core/text/Extensions.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/records/HitBallData.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotResult.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionMessages.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

namespace {
// Adds what ReadShotResult can't know from the reply's path and surfaces. The parameters are
// cloned because HandleBaseHitBall moves the session's own on to the next lie, which must not
// change where this shot started.
std::shared_ptr<ShotResult> ReadShot(const BaseHitBallData& reply, const PlayerGameSession& session) {
  auto shot = GameLogic::ReadShotResult(reply);
  shot->userId = session.player->userId;
  shot->shotParameters = session.shotParameters->Clone();
  shot->isBallLostButFound = reply.isBallLostButFound;
  shot->ballEffectSubCode = reply.ballEffectSubCode;
  return shot;
}

// In team games this runs for the player's hole and again for the team's. Both then hold the same
// ShotResult, so the replay id set later shows up in both.
void RecordShot(PlayerHoleSession& hole, const std::shared_ptr<ShotResult>& shot, const BaseHitBallData& reply) {
  hole.shotResults.push_back(shot);
  hole.score = reply.holeScore;
  hole.isForfeited = reply.isHoleForfeit;
  hole.isComplete = reply.isPlayerHoleComplete;
  if (GameLogic::IsSkillChallenge()) {
    hole.distanceToPin = reply.distance;
    hole.penalty = reply.penalty;
    hole.finalSurfaceId = reply.surface;
  } else {
    hole.hitFairway = reply.isFairway;
    hole.greenInRegulation = reply.isGIR;
    hole.puttCount = reply.putts;
  }
}

// The trail colour is set before the bay is looked up, so the shot has it even without a bay
// session. The shot's points are added to a running total: 40 and a shot of 25 give 65.
void RecordVenueShot(const std::shared_ptr<ShotResult>& shot, const BaseHitBallData& reply) {
  VelmoraGameSession& game = *VelMoraLogic::Session();
  shot->trailColorOverride = HexColorHelper::HexToRGB(VelMoraLogic::FindPlayerBallTrailColor(shot->userId));
  const auto bay = game.ShotSession();
  if (!bay) return;
  bay->totalScore += reply.shotScore;
  bay->shotResults.push_back({.shotResult = shot,
                              .scoreResult = {reply.shotScore, reply.streakMultiplier},
                              .targetResult = {reply.target, reply.ring, reply.segment}});
  bay->AddToShotSequence(reply.shotScore);
  game.isOwnBallInTheAir = true;
  // Compared after the shot has been added, so the shot that makes CurrentShot equal maxShots also
  // completes the session.
  if (bay->CurrentShot() == game.rules.maxShots) game.shotSessionComplete = true;
}

// Takes the next lie from the reply, which need not be where the ball came to rest. previewPower
// goes back to -1 so that the old lie's value isn't carried over.
void MoveToNextLie(ShotParameters& next, const ShotResult& shot) {
  next.startPos = shot.nextShotStartPos;
  next.startSurfaceId = shot.nextShotSurfaceId;
  next.startSurfaceDepth = shot.nextShotSurfaceDepth;
  next.previewPower = -1;
}

// The partner plays the next shot from where this one stopped.
void HandBallToTeammate(const GameSession& game, const ShotResult& shot) {
  game.activePlayerGameSession->shotParameters->isBallVisible = true;
  const auto teammate = game.FindTeammateSessionByUserId(shot.userId);
  if (!teammate) return;
  teammate->shotParameters->isBallVisible = false;
  MoveToNextLie(*teammate->shotParameters, shot);
}

// Returns the extra hole's own tee if it has one. Otherwise the first extra hole uses the player's tee of hole 1, and
// so on.
std::string TeeOfExtraHole(const GameSession& game, const std::vector<HoleSession>& holes, const HoleSession& hole,
                           const std::string& userId) {
  if (hole.isTieBreakHole && !hole.tieBreakInfo.teeId.empty()) return hole.tieBreakInfo.teeId;
  // The place counts within the list of extra holes, from 0. For the second extra hole it is 1, so
  // the loop looks for this player's tee of hole 2. Without a match the tee is empty.
  const auto place = std::ranges::find(holes, hole.id, &HoleSession::id) - holes.begin();
  for (const auto& tee : game.teeCodes) {
    if (tee.holeNumber == place + 1 && tee.userId == userId) return tee.code;
  }
  return {};
}

// A score that names a known team goes to the team's hole, even if it has a user id too. Null
// means that neither team nor player was found, so callers must check.
PlayerHoleSession* FindScoredHole(const GameSession& game, const HoleScore& score) {
  if (const auto team = game.FindTeamSessionByTeamId(score.teamId)) return &game.CurrentHoleOf(*team);
  const auto player = game.FindPlayerGameSessionByPlayerId(score.userId);
  return player ? &game.CurrentHoleOf(*player) : nullptr;
}
}  // namespace

namespace GameLogic {
std::shared_ptr<ShotResult> ReadShotResult(const BaseHitBallData& reply) {
  auto shot = std::make_shared<ShotResult>();
  shot->trajectory = Trajectory::Read(reply.gamePath, reply.gameEvents, reply.gameFps);
  shot->timestamp = DateTime::UtcNow();
  shot->resultAction = reply.resultAction;
  // Derived from the action alone. It is separate from reply.penalty, which RecordShot stores on
  // the hole in skill challenges.
  shot->penalty = reply.resultAction == ShotResultAction::Normal ? 0 : 1;
  shot->distanceToPin = reply.DistanceFeet();
  // Without a path the ball is taken to have stopped at the reply's end position. The next shot
  // starts from that position in either case, so with a path the two points can differ.
  shot->finalPos = shot->trajectory.IsEmpty() ? reply.endPosition : shot->trajectory.FinalPosition();
  shot->finalSurfaceId = reply.surface;
  shot->isInCup = reply.surface == "Cup";
  shot->inVelmoraTarget = reply.surface == "Target Velmora";
  shot->isBallLost = reply.isBallLost;
  shot->nextShotStartPos = reply.endPosition;
  shot->nextShotSurfaceId = reply.newSurface.empty() ? reply.surface : reply.newSurface;
  shot->nextShotSurfaceDepth = reply.finalSurfaceDepth;
  shot->trailEffectOverride = reply.ballEffectCode;
  return shot;
}

// The order matters: the shot is read while the session still holds the parameters it was hit
// with, then recorded, and only then are the parameters moved on. The caller gets the same object
// that was recorded.
std::shared_ptr<ShotResult> HandleBaseHitBall(const BaseHitBallData& reply) {
  GameSession& game = Game();
  PlayerGameSession& session = ActiveSession();
  const auto team = game.IsTeamGame() ? game.ActiveTeamSession() : nullptr;
  const auto shot = ReadShot(reply, session);
  if (PlayerLogic::PlayerIsYou(shot->userId) && !reply.ballEffectCode.empty()) {
    UpdateEffectCount(reply.ballEffectCode, reply.ballEffectCount);
  }

  if (IsVelMoraGame()) {
    RecordVenueShot(shot, reply);
  } else {
    RecordShot(game.ActivePlayerHoleSession(), shot, reply);
    if (team) RecordShot(game.CurrentHoleOf(*team), shot, reply);
  }
  session.totalScore = reply.totalScore;
  if (team) team->totalScore = reply.totalScore;

  UpdateEquippedBall(session, reply);
  MoveToNextLie(*session.shotParameters, *shot);
  session.shotParameters->ballSetId = reply.ballId;
  if (team) HandBallToTeammate(game, *shot);

  game.ActiveHoleSession()->isComplete = reply.isHoleComplete;
  game.isComplete = reply.isGameComplete;
  AddHoleSessions(reply.holeSessions);
  // These lists are applied after RecordShot and can overwrite the scores it has just set. Venue
  // games skip them, as their points are kept in the bay session.
  if (!IsVelMoraGame()) {
    UpdateHoleScores(game, reply.holeScores);
    UpdateTotalScores(game, reply.totalScores);
    game.nextUserActorNum = reply.nextUserActorNum;
    game.nextShotPotential = reply.nextShotPotential;
  }

  const auto player = game.ActivePlayer();
  player->experience = reply.experience;
  player->PlayerUpdate();
  return shot;
}

std::shared_ptr<ShotResult> HandleLocalHitBall(const LocalHitBallData& reply) {
  const auto shot = HandleBaseHitBall(reply);
  shot->replayId = reply.p;
  // Works for a session as well as for a player. The swing type comes from the shot's own copy,
  // because the session's parameters already belong to the next shot.
  const auto countAids = [&](auto& owner) {
    if (shot->shotParameters->swingType == SwingType::Putt) {
      owner.SetRuvizuDidShotsLeft(reply.ruvizuDidShotsLeft);
    } else {
      owner.SetDoraVezShotsLeft(reply.doraVezShotsLeft);
    }
  };
  countAids(ActiveSession());
  if (IsVelMoraGame()) countAids(*Game().ActivePlayer());  // venue games use up the player's own aids
  SessionLogic::AddNewLevelMessages(reply.newLevelMessages);
  SessionLogic::AddNewCountryClubLevelMessages(reply.newCountryClubLevelMessages);
  SessionLogic::AddNewTierMessages(reply.newTierMessages);
  return shot;
}

std::shared_ptr<ShotResult> HandleRemoteHitBall(const RemoteHitBallData& reply) { return HandleBaseHitBall(reply); }

void UpdateEffectCount(const std::string& code, std::int32_t count) {
  for (BallEffect& effect : Game().ballEffects) {
    if (effect.code == code) effect.count = count;
  }
}

void UpdateEquippedBall(PlayerGameSession& session, const BaseHitBallData& reply) {
  BallSetItem& balls = session.equippedBallSet;
  // Another id means another set of balls, so the item is cleared and no field of the old set
  // survives. Listeners are told only of such a change.
  if (balls.id != reply.ballId) {
    balls = {};
    balls.id = reply.ballId;
    balls.isEquipped = true;
    OnBallSetChange->Raise();
  }
  balls.ballCount = reply.ballCount;
  balls.degradation = reply.ballDegradation;
  balls.revision = reply.ballRevision;
}

void AddHoleSessions(const std::vector<HoleSession>& holes) {
  GameSession& game = Game();
  std::vector<TeeCode> tees;
  for (const auto& session : game.playerGameSessions) {
    const std::string& userId = session->player->userId;
    for (const HoleSession& hole : holes) {
      session->holeSessions.emplace_back();
      // New tees are gathered apart, so TeeOfExtraHole searches only those known before this call.
      // The hole number is the size after adding: after 18 holes, the first extra hole is 19.
      tees.push_back({.userId = userId,
                      .code = TeeOfExtraHole(game, holes, hole, userId),
                      .holeNumber = std::int32_t(session->holeSessions.size())});
    }
  }
  game.teeCodes.insert(game.teeCodes.end(), tees.begin(), tees.end());
  for (const auto& team : game.teamGameSessions) team->holeSessions.resize(team->holeSessions.size() + holes.size());

  for (const HoleSession& hole : holes) {
    const auto added = std::make_shared<HoleSession>(hole);
    // An extra hole can be one that is already in the game. It then takes over the definitions of
    // that earlier session.
    const auto played = std::ranges::find(game.holeSessions, hole.id, &HoleSession::id);
    if (played != game.holeSessions.end()) {
      added->holeDef = (*played)->holeDef;
      added->coverageIncludeDef = (*played)->coverageIncludeDef;
    }
    game.holeSessions.push_back(added);
    game.teeNodes.push_back(hole.tieBreakInfo.teeNode);
  }
}

// A recorded score should only rise, so a lower one must be older: with 4 on the hole, 3 is
// outdated and 4 isn't. Entries without a matching hole don't count.
bool HasOutdatedScores(const GameSession& game, const std::vector<HoleScore>& scores) {
  return std::ranges::any_of(scores, [&](const HoleScore& score) {
    const PlayerHoleSession* hole = FindScoredHole(game, score);
    return hole && score.holeScore < hole->score;
  });
}

void UpdateHoleScores(GameSession& game, const std::vector<HoleScore>& scores) {
  for (const HoleScore& score : scores) {
    PlayerHoleSession* hole = FindScoredHole(game, score);
    // One unknown player or team must not keep the remaining scores from being applied.
    if (!hole) {
      ErrorTrackingManager::LeaveBreadcrumb("[GameLogic]::UpdateHoleScores - No PlayerHoleSession: " + score.userId +
                                            ", " + score.teamId);
      continue;
    }
    hole->score = score.holeScore;
    hole->skinsWon = score.skinsWon;
    hole->skinsLost = score.skinsLost;
    hole->awardedScore = score.pointsAwarded;
    // An empty surface means the entry has no tie-break data, and the hole then keeps its
    // distance, surface and penalty.
    if (const auto& tieBreak = score.coinGameTieBreakData; !tieBreak.surface.empty()) {
      hole->isTieBreakHole = true;
      hole->finalSurfaceId = tieBreak.surface;
      hole->distanceToPin = tieBreak.distanceToPin;
      hole->penalty = tieBreak.surfacePenalty;
    }
  }
}

void UpdateTotalScores(GameSession& game, const std::vector<TotalScore>& scores) {
  for (const TotalScore& score : scores) {
    // Unlike a hole score, one entry can update both a player and a team. The lead is worked out
    // after the loop, once both sides have their new totals.
    if (const auto player = game.FindPlayerGameSessionByPlayerId(score.userId)) {
      player->totalScore = score.totalScore;
      player->totalSkinsWon = score.totalSkinsWon;
    }
    if (const auto team = game.FindTeamSessionByTeamId(score.teamId)) team->totalScore = score.totalScore;
  }
  HoleScoreLogic::CalcLead(game);
}

// On equal totals the earlier session stays the leader. The result is null if no other player is
// still in the game.
std::shared_ptr<PlayerGameSession> LowestScoredActiveRemoteSession() {
  std::shared_ptr<PlayerGameSession> leader;
  for (const auto& session : Game().playerGameSessions) {
    if (PlayerLogic::PlayerIsYou(session->player->userId) || session->isDQ || session->isForfeited) continue;
    if (!leader || session->totalScore < leader->totalScore) leader = session;
  }
  return leader;
}
}  // namespace GameLogic
