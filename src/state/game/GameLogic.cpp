#include "state/game/GameLogic.h"

#include <algorithm>

#include "clubs/CCLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "net/records/SavedGame.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/shot/ShotParameters.h"
#include "play/world/CourseConfig.h"
#include "play/world/CourseDifficulties.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "venue/VelmoraGameSession.h"

namespace {
bool IsGameOfType(GameType type) { return GameLogic::HasGameSession() && GameLogic::Game().gameType == type; }
bool IsActivePlayerYou() { return PlayerLogic::PlayerIsYou(GameLogic::Game().ActivePlayer()->userId); }
}  // namespace

namespace GameLogic {
const std::shared_ptr<GameSession>& ActiveGameSession() { return SessionLogic::ActiveGameSession(); }
bool HasGameSession() { return ActiveGameSession() != nullptr; }

GameSession& Game() {
  if (!HasGameSession()) throw std::logic_error("There is no game.");
  return *ActiveGameSession();
}

PlayerGameSession& ActiveSession() {
  if (!Game().activePlayerGameSession) throw std::logic_error("It is nobody's turn.");
  return *Game().activePlayerGameSession;
}

ShotParameters& ActiveShot() { return *ActiveSession().shotParameters; }

// The kind of game

bool IsStrokePlay() { return IsGameOfType(GameType::StrokePlay); }
bool IsSkillChallenge() { return IsGameOfType(GameType::SkillChallenge); }
bool IsMatchPlay() { return IsGameOfType(GameType::MatchPlay); }
bool IsAlternateShot() { return IsGameOfType(GameType::AlternateShot); }
bool IsSkins() { return IsGameOfType(GameType::Skins); }
bool IsInPracticePutting() { return IsGameOfType(GameType::PracticePutting); }
bool IsWinnerCircleGame() { return IsGameOfType(GameType::WinnersCircle); }
bool IsTraining() { return IsGameOfType(GameType::FteDrivingRange) && !Game().isComplete && !IsActiveVelMoraGame(); }

bool IsMultiplayer() { return SessionLogic::IsMultiplayerGame(); }
bool HasMultiplePlayers() { return IsMultiplayer() && Game().MoreThanOnePlayer(); }
int MultiplayerCount() { return Game().MultiplayerCount(); }

bool IsCoinGame() { return HasGameSession() && !Game().coinsEntryFee.empty(); }
bool IsBattle() { return HasGameSession() && Game().isBattle; }
bool IsCustomTournament() { return HasGameSession() && Game().isCustomCourseTournament; }
bool IsInSetOfTheWeekGame() { return SessionLogic::InGame() && !Game().setOfTheWeekId.empty(); }
bool HasShotTimer() { return HasGameSession() && Game().shotClockSeconds > 0; }

bool IsSingleRoundTournament() {
  return HasGameSession() && !Game().tournamentId.empty() && Game().tournamentRoundType == TournamentRoundType::Single;
}

bool IsInTurfWarGame() {
  // `TurfWarState()` returns None once the contest's end date has passed.
  if (!IsCoinGame() || CCLogic::TurfWarState() != TurfWarData::TurfWarState::Active) return false;
  const auto opponent = FindRemoteSession();
  return opponent && opponent->player->countryClub != PlayerLogic::CurrentPlayer()->countryClub;
}

bool IsVelMoraGame() { return ClientSession::Instance().ActiveVelmoraGameSession() != nullptr; }

bool IsActiveVelMoraGame() {
  const auto game = ClientSession::Instance().ActiveVelmoraGameSession();
  return game && game->state != VelmoraGameSession::GameState::Destroyed;
}

bool IsUsingASwingDevice() {
  return OptionsLogic::Options().phigolfOptIn.Get() || OptionsLogic::Options().skyTrakOptIn.Get();
}

bool IsGreenSpeedValid(std::string_view name) {
  return std::ranges::count(CourseDifficulties::Instance().greenSpeeds, name, &CourseDifficulties::GreenSpeeds::id) > 0;
}

bool IsGreenSpeedSupported(GreenSpeed speed, bool isPractice) {
  const bool isExtreme = speed >= GreenSpeed::UltraSlow && speed <= GreenSpeed::UltraFast;
  return IsGreenSpeedValid(NameOf(speed)) && !(isPractice && isExtreme);
}

bool IsEmptySavedGame(const SavedGame* game) { return !game || game->id.empty(); }

bool IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game) {
  if (!CourseConfig::Instance().IsTabletCourse(game.courseId)) return false;
  switch (game.ActualGameType()) {
    case GameType::MatchPlay:
    case GameType::Skins:
    case GameType::AlternateShot: return true;
    default: return game.ActualGameType() == MobileConfigRepository::Vars().multiplayer.gameType;
  }
}

// The players

bool IsLocalPlayerActive() {
  return HasGameSession() && PlayerLogic::CurrentPlayer() && Game().ActivePlayer() == PlayerLogic::CurrentPlayer();
}

std::shared_ptr<PlayerGameSession> LocalMultiplayerSession() { return SessionLogic::CurrentPlayerGameSession(); }

std::shared_ptr<Player> LocalMultiplayer() {
  const auto session = LocalMultiplayerSession();
  return session ? session->player : nullptr;
}

std::shared_ptr<PlayerGameSession> FindRemoteSession() {
  if (!HasGameSession()) return nullptr;
  for (const auto& session : Game().playerGameSessions) {
    if (!PlayerLogic::PlayerIsYou(session->player->userId)) return session;
  }
  return nullptr;
}

PlayerGameSession& RemoteMultiplayerSessionFor2GameMatch() {
  const auto session = FindRemoteSession();
  if (!session) throw std::out_of_range("No MP game session for remote player");
  return *session;
}

Player& RemoteMultiplayerFor2GameMatch() { return *RemoteMultiplayerSessionFor2GameMatch().player; }

std::shared_ptr<Player> TryGetMultiplayerByUserId(const std::string& userId) {
  const auto session = Game().FindPlayerGameSessionByPlayerId(userId);
  return session ? session->player : nullptr;
}

Player& GetMultplayerByUserId(const std::string& userId) {
  const auto player = TryGetMultiplayerByUserId(userId);
  if (!player) throw std::out_of_range("User with id " + userId + " does not exist in this MP game session");
  return *player;
}

PlayerGameSession& PlayerGameSessionForPlayer(const std::string& userId) {
  const auto session = Game().FindPlayerGameSessionByPlayerId(userId);
  if (!session) throw std::out_of_range("No MP game session for remote player" + userId);
  return *session;
}

bool IsRemotePlayerActive() {
  const PlayerGameSession& remote = RemoteMultiplayerSessionFor2GameMatch();
  const auto actor =
      RavorerLogic::FindActorByUserId(ClientSession::Instance().activeRavorerGame.get(), remote.player->userId);
  return !remote.isForfeited && actor && actor->state == RavorerActorState::Active;
}

// The server accepts these actions only while the shot clock runs: after all players have loaded the shot, and before
// the ball is hit.
static bool IsShotAwaited() { return Game().activeShotTimeoutExpirationUtc.has_value(); }

bool CanDropGame() { return IsMatchPlay() || (IsAlternateShot() && IsActivePlayerYou()); }
bool CanConcedeHole() { return (IsMatchPlay() || IsAlternateShot()) && IsActivePlayerYou() && IsShotAwaited(); }
bool CanPickUpBall() {
  return IsSkins() && SessionLogic::AmITheActiveSessionPlayer() && Game().ActivePlayerHoleSession().score > 1 &&
         IsShotAwaited();
}
bool CanRestartGame() { return !IsSingleRoundTournament() && !IsMultiplayer() && Round().canRestart; }

// The holes

int CurrentHoleIndex() { return Game().currentHoleIndex; }

int CurrentHoleNumber() {
  const auto hole = Game().ActiveHoleSession();
  return hole->holeDef ? hole->holeDef->holeData.holeNum : hole->holeNumber;
}

int HoleNumber() {
  const bool followsCourse = IsStrokePlay() && !RandomHole() && HasCourseName() && !IsCustomTournament();
  return followsCourse ? CurrentHoleNumber() : CurrentHoleIndex() + 1;
}

bool RandomHole() { return Game().GetCourseMode() == CourseMode::Random; }
bool HasCourseName() { return Game().ActiveHoleSession()->courseName.empty(); }

bool IsFrontCourse() {
  const StrokePlayType card = Game().GetStrokePlayType();
  return card == StrokePlayType::Front9 || card == StrokePlayType::Random3 || card == StrokePlayType::Random1;
}
bool IsBackCourse() { return Game().GetCourseMode() == CourseMode::Back; }
bool IsfullCourse() { return Game().GetStrokePlayType() == StrokePlayType::Full18; }

bool IsTiebreakerHole() {
  return HasGameSession() && !Game().holeSessions.empty() && Game().holeSessions.back()->isTieBreakHole;
}

bool IsTieBreakerShot() {
  const auto hole = HasGameSession() ? Game().ActiveHoleSession() : nullptr;
  return hole && hole->isTieBreakHole;
}
}  // namespace GameLogic
