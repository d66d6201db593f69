#include "play/shot/messages/PostShotLogic.h"

#include <glm/geometric.hpp>

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "net/records/HitBallData.h"
#include "net/transport/ClientSession.h"
#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotResult.h"
#include "play/shot/messages/LieMessage.h"
#include "play/shot/messages/ShotMessageLogic.h"
#include "play/world/HoleDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "venue/VelmoraGameSession.h"

namespace PostShotLogic {
namespace {
using GameLogic::Game;
using ShotMessageLogic::Banner;
using ShotMessageLogic::Create;

const PlayerHoleSession& PlayedHole() { return Game().ActivePlayerHoleSession(); }
std::shared_ptr<const ShotResult> LastShot() { return PlayedHole().GetLastShotResult(); }
const HoleDef* FindHoleDef() {
  const auto hole = Game().ActiveHoleSession();
  return hole ? hole->holeDef.get() : nullptr;
}
int Par() { return FindHoleDef() ? FindHoleDef()->holeData.par : 0; }
bool IsHoleCompleteForAll() { return Game().ActiveHoleSession() && Game().ActiveHoleSession()->isComplete; }

std::shared_ptr<const ShotResult> LastVenueShot() {
  const auto game = ClientSession::Instance().ActiveVelmoraGameSession();
  const auto shots = game ? game->ShotSession() : nullptr;
  const VelMoraShot* shot = shots ? shots->GetLastShotResult() : nullptr;
  return shot ? shot->shotResult : nullptr;
}

template <class Side>
ShotMessage HoleWinnerMessage(Side& first, const std::string& firstName, Side& second, const std::string& secondName) {
  using HoleScoreLogic::HoleWinner;
  const auto winner = HoleScoreLogic::CalcMatchPlayHoleScore(Game().CurrentHoleOf(first), Game().CurrentHoleOf(second));
  if (winner == HoleWinner::Halved) return Create(Banner::MatchPlayHalved);
  return ShotMessageLogic::MatchPlayWonHole(winner == HoleWinner::First ? firstName : secondName);
}

PlayerGameSession* FindSkinsWinner() {
  for (const auto& session : Game().playerGameSessions) {
    const PlayerHoleSession& hole = Game().CurrentHoleOf(*session);
    const bool isOut = session->isForfeited || session->isDQ || hole.isConceded || hole.isForfeited;
    if (!isOut && hole.isComplete && hole.skinsWon > 0) return session.get();
  }
  return nullptr;
}

bool IsSkillChallengeSuspenseShot(const ShotResult& shot) {
  if (shot.isInCup || shot.hitPin) return true;
  const HoleDef* hole = FindHoleDef();
  return hole && hole->suspense && shot.distanceToPin <= float(hole->suspense->distance) &&
         shot.finalSurfaceId.find("Green") != std::string::npos;
}

// The longer the shot, the farther from the pin it may end: the shortest definition that covers it decides.
bool IsStrokePlaySuspenseShot(const ShotResult& shot) {
  const auto club = EquipmentDefRepository::Find<ClubDef>(shot.shotParameters->clubId);
  if (!club) return false;
  const auto* type = GamePlayVars::Instance().GetSuspenseShotType(club->type == "P" ? "Putt" : "All");
  if (!type) return false;

  using Definition = GamePlayVars::ShotType::ShotDefinition;
  const Definition* shortest = nullptr;
  for (const Definition& definition : type->definitions) {
    if (definition.shotDistanceInFeet < shot.shotParameters->distanceToPin) continue;
    if (!shortest || definition.shotDistanceInFeet < shortest->shotDistanceInFeet) shortest = &definition;
  }
  const Definition rule = shortest ? *shortest : Definition{10000, type->defaultDistanceInFeet};
  return shot.distanceToPin <= rule.distanceFromPinInFeet && shot.distanceToPin <= rule.shotDistanceInFeet;
}
}  // namespace

ShotMessage GetLieMessage() {
  const auto shot = GameLogic::IsVelMoraGame() ? LastVenueShot() : LastShot();
  if (!shot) return {};
  if (GameLogic::IsVelMoraGame()) return LieMessage::ForVenueGame(*shot);
  const LieMessage::HoleProgress hole{.par = Par(),
                                      .shotNumber = int(PlayedHole().shotResults.size()),
                                      .score = PlayedHole().score,
                                      .isWinnersCircle = GameLogic::IsWinnerCircleGame()};
  return GameLogic::IsSkillChallenge() ? LieMessage::ForSkillChallenge(*shot, hole)
                                       : LieMessage::ForFullGame(*shot, hole);
}

ShotMessage CompletedHole() {
  const auto shot = LastShot();
  if (!shot || !PlayedHole().isComplete) return {};
  if (shot->isInCup) return GetScoreNickname();
  return PlayedHole().isForfeited ? Create(Banner::MaxShotsReached) : ShotMessage();
}

ShotMessage GetScoreNickname() { return ScoreNickname(PlayedHole().score, Par()); }

ShotMessage ScoreNickname(int score, int par) {
  if (score == 1) return Create(GameLogic::IsStrokePlay() ? Banner::HoleInOne : Banner::Ace);
  constexpr Banner fromThreeUnder[] = {Banner::DoubleEagle, Banner::Eagle,          Banner::Birdie,
                                       Banner::Par,         Banner::Bogey,          Banner::DoubleBogey,
                                       Banner::TripleBogey, Banner::QuadroupleBogey};
  const std::int64_t place = std::int64_t(score) - par + 3;
  return place >= 0 && place < std::ssize(fromThreeUnder) ? Create(fromThreeUnder[place]) : ShotMessage();
}

ShotMessage DeterminePracticePuttingMessage() {
  const auto shot = LastShot();
  if (!shot || !shot->isInCup) return {};
  const float length = glm::distance(shot->shotParameters->startPos, shot->finalPos);
  for (const int feet : {100, 50, 25, 5}) {
    if (length < float(feet)) continue;
    return ShotMessageLogic::Putt(StringTable::GetString("practiceputting." + std::to_string(feet) + "feet"));
  }
  return ShotMessageLogic::Putt(StringTable::GetString("practiceputting.default"));
}

ShotMessage CompletedVelMoraGame() {
  return GameLogic::ActiveSession().isComplete ? Create(Banner::AllShotTaken) : ShotMessage();
}

ShotMessage MatchPlayCompletedHole() {
  const auto local = GameLogic::LocalMultiplayerSession();
  if (!local || !IsHoleCompleteForAll()) return {};
  PlayerGameSession& opponent = GameLogic::RemoteMultiplayerSessionFor2GameMatch();
  return HoleWinnerMessage(*local, local->player->username, opponent, opponent.player->username);
}

ShotMessage AltShotCompletedHole() {
  const auto& teams = Game().teamGameSessions;
  if (teams.size() < 2 || !IsHoleCompleteForAll()) return {};
  return HoleWinnerMessage(*teams[0], GameModeTeamLogic::TeamIdString(teams[0]->teamId), *teams[1],
                           GameModeTeamLogic::TeamIdString(teams[1]->teamId));
}

ShotMessage SkinsStatusScoreMessage() {
  if (!IsHoleCompleteForAll()) return {};
  const PlayerGameSession* winner = FindSkinsWinner();
  return winner ? ShotMessageLogic::MatchPlayWonHole(winner->player->username) : Create(Banner::SkinsTie);
}

ShotMessage SkinsStatusSkinMessage() {
  if (!IsHoleCompleteForAll()) return {};
  if (PlayerGameSession* winner = FindSkinsWinner()) {
    return ShotMessageLogic::SkinsWon(winner->player->username, Game().CurrentHoleOf(*winner).skinsWon);
  }
  const bool isLastHole = std::ssize(Game().holeSessions) == Game().currentHoleIndex + 1;
  return isLastHole ? ShotMessage() : Create(Banner::SkinsCarried);
}

bool HasLostBallBeenFound() {
  if (!GameLogic::Round().hasPin) return false;
  const auto shot = LastShot();
  return shot && shot->isBallLost && shot->isBallLostButFound;
}

bool LastShotIsBirdie() {
  const auto shot = LastShot();
  return shot && shot->isInCup && HoleScoreLogic::IsBirdie(PlayedHole().score, Par());
}

bool IsSuspenseShot(const ShotResult& shot) {
  if (GameLogic::IsSkillChallenge()) return IsSkillChallengeSuspenseShot(shot);
  return PlaysHolesOut() && IsStrokePlaySuspenseShot(shot);
}

bool PlaysHolesOut() {
  return GameLogic::IsStrokePlay() || GameLogic::IsMatchPlay() || GameLogic::IsAlternateShot() || GameLogic::IsSkins();
}

std::string HoleInOneMessage(const HioChallengeResult& result) {
  if (!result.hasWon) return StringTable::GetString("holeinonechallengemissed");
  return StringTable::GetFormattedString("holeinonechallengepayout", ToText(result.payout, "N0"));
}
}  // namespace PostShotLogic
