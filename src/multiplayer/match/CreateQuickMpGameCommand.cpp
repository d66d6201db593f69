#include "multiplayer/match/CreateQuickMpGameCommand.h"

#include "core/config/MobileConfigPlay.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/MatchmakingCriteria.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/api/multiplayer/OpenGameRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerGame.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/device/DeviceLogic.h"

using MPLobbyLogic::Config;
using HoleGroup = MpGameIdentifier::HoleGroup;

void CreateQuickMpGameCommand::CreateCoinGame(const SelectedCoinGame& room) {
  coinGame = room;
  holeGroup = room.holeGroup;
  courseIdName = room.courseIdName;
}
bool CreateQuickMpGameCommand::UsesCriteria() const { return Config().coinGames.advancedMatchMakingEnabled; }

Routine CreateQuickMpGameCommand::RunInternal() {
  if (AdLogic::ShowAdsOnPlatform() && !DeviceLogic::IsDesktopBuild() &&
      std::exchange(*AdLogic::shouldShowMultiplayerLobbyAd, false)) {
    co_await Call(ShowInterstitialAdVideoCommand::Create(this, InterstitialAdVideoPlacement::LoadGame));
  }
  ShowScreen();
  const Player& player = *PlayerLogic::CurrentPlayer();
  minTierDesired = IsCoinGame() && UsesCriteria() ? Config().minTier : player.tier;
  courseIdSearch = IsCoinGame() ? coinGame.courseIdSearch : Config().quickPlay.courseId;
  if (!IsCoinGame() && !co_await ChooseCourse()) co_return;
  if (!courseIdName.empty()) co_await FindOpponent();
  HideProgress();
}

void CreateQuickMpGameCommand::ShowScreen() {
  const bool canGiveUp = FTELogic::IsMandatoryFteComplete();
  ShowHeader("HeadToHead", !coinGame.playBot);
  ShowVersusPanel();
  versusPanel->Init(coinGame.mpLobbyShootoutsNavSession);
  versusPanel->OnPlayAnyone();
  ShowProgress(StringTable::GetExpandedString("CreateQuickMpGameCommand.Footer"), {}, canGiveUp);
  if (IsCoinGame()) versusPanel->SetCoinData(coinGame.entryFee);
}

RoutineOf<bool> CreateQuickMpGameCommand::ChooseCourse() {
  const auto request = New<GetCourseListRequest>();
  if (!co_await Send(this, request, UntilGivenUp())) co_return false;
  const auto courses = MPLobbyLogic::GetValidCourseIds(request->response->courseData, holeGroup);
  if (courses.empty()) co_return false;
  courseIdName = MPLobbyLogic::GetRandomItem(courses);
  co_return true;
}

Routine CreateQuickMpGameCommand::FindOpponent() {
  using Reason = MPAutoLobbyCommand::FailureReason;
  while (!HasGivenUp()) {
    const SteadyTime next = SteadyNow() + TimeSpan::FromSeconds(2);  // limits the rate if every game ends at once
    const auto lobby = co_await OpenGame();
    if (lobby.end == End::PlayGame) {
      ShowOpponent();
      const auto game = MpGameIdentifier::CreateFromNameString(ClientSession::Instance().activeRavorerGame->name);
      if (game) versusPanel->SetCourse(GameLogic::Game().courseId, game->holeGroup);
      result = Result::PlayGame;
      co_return;
    }
    const bool isHopeless = lobby.end == End::NotOpened || lobby.failureReason == Reason::ShootoutError;
    if (HasGivenUp() || isHopeless) {
      co_return co_await QuitGame({}, true);
    }
    if (lobby.failureReason == Reason::TimedOut) minTierDesired = Config().minTier;
    co_await QuitGame(lobby.end == End::RoomLost ? "Retry" : NameOf(lobby.failureReason), false);
    co_await Until([this, next] { return HasGivenUp() || SteadyNow() >= next; });
  }
}

RoutineOf<MatchCommand::Outcome> CreateQuickMpGameCommand::OpenGame() {
  MpGameIdentifier game = DescribeGame();
  const auto request = New<OpenGameRequest>();
  request->search = game.EncodeSearchString();
  // A search can leave the course and holes open, but a new game needs definite ones.
  game.courseId = courseIdName;
  if (game.holeGroup == HoleGroup::Any9) {
    game.holeGroup = MPLobbyLogic::GetRandomItem(std::vector{HoleGroup::Front9, HoleGroup::Back9});
  } else if (game.holeGroup == HoleGroup::Any) {
    game.holeGroup = MPLobbyLogic::GetRandomItem(MPLobbyLogic::ValidHoleGroups());
  }
  request->name = game.EncodeNameString();
  request->minAS = 3;  // includes the server's own actor
  request->maxAS = Config().quickPlay.maxPlayers + 1;
  request->pool = RavorerGamePool::Jex;
  const auto meanwhile = LobbyEventQueue::Open();
  if (!co_await OpenRoom(request)) co_return Outcome();

  const OpenGameResponse& reply = *request->response;
  // Retrying would find the same unreadable game again.
  if (!MpGameIdentifier::CreateFromNameString(reply.name)) co_return Outcome();
  const auto lobby = MPAutoLobbyCommand::Create(this, reply, coinGame.mpLobbyShootoutsNavSession, LobbyTimeOut());
  co_return co_await RunLobby(lobby, std::make_shared<const EventList>(reply.events), meanwhile);
}

MpGameIdentifier CreateQuickMpGameCommand::DescribeGame() {
  const Player& player = *PlayerLogic::CurrentPlayer();
  MpGameIdentifier game;
  game.gameType = Config().gameType;
  game.gameMode = Config().gameMode;
  game.holeGroup = holeGroup;
  game.courseId = courseIdSearch;
  game.maxPlayers = Config().quickPlay.maxPlayers;
  game.shotTimeout = Config().shotTimeout;
  game.minTierDesired = minTierDesired;
  game.minTierPresent = IsCoinGame() && UsesCriteria() ? player.coinTier : player.tier;
  game.swingDeviceType = SwingDeviceManager::swingDeviceMode();
  game.countryClubId = player.csCountryClubId;
  game.userId = player.userId;
  game.recentlyPlayedUser = ClientSession::Instance().recentPlayer;
  if (IsCoinGame()) {
    game.coinsEntryFee = coinGame.entryFee;
    game.nextShotPotentialLogic = Config().nextShotPotentialDisplayEnabled;
    game.playBot = coinGame.playBot;
    if (Config().coinGames.showdownMatchMakingEnabled) game.isShowdown = coinGame.isShowdownEntrant;
  }
  ApplyCriteria(game);
  return game;
}

// Each attempt uses the next entry of the configuration, up to an entry that accepts any opponent.
void CreateQuickMpGameCommand::ApplyCriteria(MpGameIdentifier& game) {
  const MobileConfig::CoinGames& config = Config().coinGames;
  if (!UsesCriteria() || criterion >= config.matching.size()) return;
  const auto& entry = config.matching[criterion];
  game.useAdvancedCoinMatchMaking = true;
  game.coinStreakAvgScore = int(PlayerLogic::CurrentPlayer()->coinStreakScoreAvg);
  if (entry.searchAll) {
    game.playBot = false;
    game.coinStreakSearchRegex = "[^;]+";
    return;
  }
  if (game.playBot == true) game.playBot = entry.playBot;
  game.coinStreakSearchRegex = ScoreWindow::Of(entry, config.coinTierScorePivot, game.coinStreakAvgScore).ToPattern();
  ++criterion;
}

std::optional<double> CreateQuickMpGameCommand::LobbyTimeOut() const {
  const auto& criteria = Config().coinGames.matching;
  if (IsCoinGame() && UsesCriteria()) {
    if (criteria.empty()) return MobileConfig::MatchingCriteria().timeOut;
    // `criterion` already points to the next attempt.
    return criteria[std::min(criterion, criteria.size() - 1)].timeOut;
  }
  const int seconds = Config().quickPlay.sameTierMatchupTimeout;
  if (minTierDesired == Config().minTier || seconds < 1) return std::nullopt;
  return seconds;
}
