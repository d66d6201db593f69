/*
 * Takes a lobby's players into the running game through a chain of steps that stops at the first
 * failure. The host asks the server to start, loads the other players' profiles, requests the game
 * setup and waits for the first turn. A guest already has `gameSetupData` from the factory method
 * and therefore skips both the start and the setup request. The steps pass their results on in
 * `players`, `gameSetupData` and the server slot's `firstTurnEvent`, which PlayGame finally
 * combines. `result` begins as Error and changes only when PlayGame succeeds.
 */
#include "multiplayer/lobby/GameModeStartIntoGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"
#include "multiplayer/match/MpGameStart.h"
#include "multiplayer/settings/IGameModeData.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/StartRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "social/FriendsLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

using RequestResult = ExecuteRequestCommand::Result;

Ref<GameModeStartIntoGameCommand> GameModeStartIntoGameCommand::CreateForHost(
    BaseCommand* parent, Lobby lobby, std::shared_ptr<IGameModeData> gameModeData) {
  const auto command = CreateAs<GameModeStartIntoGameCommand>(parent);
  command->lobby = std::move(lobby);
  command->gameModeData = std::move(gameModeData);
  return command;
}
// Leaves `gameModeData` null, so code that also runs for guests has to check it before use. The
// filled `gameSetupData` is what marks the command as a guest's.
Ref<GameModeStartIntoGameCommand> GameModeStartIntoGameCommand::CreateForGuest(BaseCommand* parent, Lobby lobby,
                                                                               GameSetupData setup) {
  const auto command = CreateAs<GameModeStartIntoGameCommand>(parent);
  command->lobby = std::move(lobby);
  command->gameSetupData = std::move(setup);
  return command;
}

Routine GameModeStartIntoGameCommand::RunInternal() {
  // The order matters: each `&&` protects the next step, and PlayGame dereferences the setup and
  // the first turn without a check. For the host `gameSetupData` is still empty at its second
  // test, since only SendGameSetup fills it.
  const bool isReady = (gameSetupData || co_await SendStart()) && co_await LoadPlayers() &&
                       (gameSetupData || co_await SendGameSetup()) && co_await WaitForFirstTurn();
  if (isReady && !PlayGame()) co_await Tell("Lobby.Error.Title", "Lobby.Error.Unhandled");
}

RoutineOf<bool> GameModeStartIntoGameCommand::SendStart() {
  // Repeats as long as the server answers that players are still on their way. A game that is
  // already running needs no request.
  while (lobby.ravorerGame->state != RavorerGameState::Running) {
    // Checked again in each round, because players can leave during the wait below.
    if (!HasEnoughPlayers()) {
      co_await Tell("Lobby.Error.Ended", "Lobby.Error.PlayersLeft");
      co_return false;
    }
    const auto request = New<StartRequest>();
    request->data = {{RavorerGame::kPropertyKeyGameKey, RavorerRequestHandler::Instance().actorSessionId}};
    const auto answer = co_await ExecuteRequest(request, Except(ServerError::PlayersOnTheirWay));
    if (answer == RequestResult::Success) {
      // Ends the loop without waiting for an event that reports the new state.
      lobby.ravorerGame->state = RavorerGameState::Running;
    } else if (answer == RequestResult::Failed && request->errorCode == ServerError::PlayersOnTheirWay) {
      PollGameServerEventsCommand::PollEventsImmediately();  // repeated requests would keep delaying the next poll
      co_await Seconds(MobileConfigRepository::Vars().multiplayer.lobbyPollingPeriod);
    } else {
      // Reached after a cancelled request or any other error, neither of which is worth repeating.
      co_return false;
    }
  }
  co_return true;
}

RoutineOf<bool> GameModeStartIntoGameCommand::LoadPlayers() {
  const auto& session = ClientSession::Instance();
  // Starts with this player from the session, so only the others need a request. The map is keyed
  // by user id, which is also how the first turn names its player.
  players = {{session.userId, session.activePlayer}};
  for (const std::string& userId : OtherUserIds()) {
    const auto request = New<GetProfileRequest>(userId);
    // One missing profile is enough to give up, as the game needs a Player for everyone in the
    // room.
    if (co_await ExecuteRequest(request) != RequestResult::Success) co_return false;
    players[userId] = PlayerLogic::CreatePlayerFromProfile(*request, false);
  }
  co_return true;
}

RoutineOf<bool> GameModeStartIntoGameCommand::SendGameSetup() {
  const auto request = CreateGameSetupRequest();
  AddPracticeConditions(*request);
  if (co_await ExecuteRequest(request) != RequestResult::Success) co_return false;
  // From here on the host holds the same kind of data that a guest was given at creation.
  gameSetupData = request->response->data;
  co_return true;
}

RoutineOf<bool> GameModeStartIntoGameCommand::WaitForFirstTurn() {
  const RealSeconds patience(secondsForFirstTurn);
  const auto& slot = lobby.zaraRuSlotCommand;
  // The slot receives the event independently of this routine, so it may be there before the wait
  // begins. Otherwise the wait ends after `secondsForFirstTurn`, that is 60 seconds.
  co_await Until([&] { return slot->firstTurnEvent || !patience.KeepWaiting(); });
  if (!slot->firstTurnEvent) co_await Tell("Lobby.Error.Ended", "Lobby.Error.PlayersLeft");
  // Read again after the message has been closed, so an event that came while it was open still
  // counts.
  co_return slot->firstTurnEvent.has_value();
}

Routine GameModeStartIntoGameCommand::Tell(std::string titleKey, std::string textKey) {
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetExpandedString(titleKey),
                                           StringTable::GetExpandedString(textKey)));
}

bool GameModeStartIntoGameCommand::PlayGame() {
  // Built anew for both roles, since a guest has never sent a setup request but Start needs one.
  const auto request = CreateGameSetupRequest();
  MpGameStart::UseFirstTee(*request, *gameSetupData);
  const MpGameStart::Lobby room{
      lobby.gameIdentifier, lobby.ravorerGame, {players, lobby.zaraRuSlotCommand->firstTurnEvent->userId, {}}};
  const auto game = MpGameStart::Start(room, request, *gameSetupData);
  if (!game) return false;

  const auto& welcome = lobby.zaraRuSlotCommand->welcomeEvent;
  // A guest has no `gameModeData` and counts 0 for the wager, so the welcome event decides. With a
  // wager of 50 and no welcome, the host gets max(50, 0) = 50; a guest whose welcome says 50 gets
  // max(0, 50) = 50.
  game->skinValuePerHole = std::max(gameModeData ? gameModeData->Wager() : 0, welcome ? welcome->skinValuePerHole : 0);
  // A count in the game's identifier takes precedence over the configured default.
  game->shotTimeoutCount =
      lobby.gameIdentifier.shotTimeoutCount.value_or(MobileConfigRepository::Vars().multiplayer.shotTimeoutCount);
  result = Result::PlayGame;
  return true;
}

Ref<GameSetupRequest> GameModeStartIntoGameCommand::CreateGameSetupRequest() const {
  using enum MpGameIdentifier::HoleGroup;
  // Works on a copy, because the open hole groups are narrowed to Front9 for the request only.
  // PlayGame still hands the unchanged identifier to MpGameStart.
  MpGameIdentifier game = lobby.gameIdentifier;
  if (game.holeGroup == Any || game.holeGroup == Any9) game.holeGroup = Front9;
  const auto request = MpGameStart::CreateRequest(game);
  request->shotTimeoutCount = game.shotTimeoutCount;
  request->apparelBonusEnabled = game.activateApparelBonus.value_or(false);
  const auto others = OtherUserIds();
  // Friendship is a statement about one opponent, so the field stays unset with no other player or
  // with several.
  if (others.size() == 1) request->isFriend = FriendsLogic::IsFriend(others.front());
  request->gameId = lobby.gameId;
  if (game.gameType == GameType::AlternateShot) AddTeams(*request);
  return request;
}

void GameModeStartIntoGameCommand::AddTeams(GameSetupRequest& request) const {
  const auto actorOf = [&](const char* teamKey) {
    const auto& properties = lobby.ravorerGame->properties;
    const auto found = properties.find(teamKey);
    // A missing key and a text that isn't a number both become -1, while "3" looks up the actor
    // with number 3.
    const int number = found == properties.end() ? -1 : FromText<int>(found->second).value_or(-1);
    return RavorerLogic::FindActorByNum(*lobby.ravorerGame, number);
  };
  const auto partner = actorOf("partnerGreen"), captain = actorOf("captainGold");
  // The teams are sent only if both actors were found; half a team is never sent.
  if (partner && captain) request.altShotTeam = GameSetupRequest::AltShotTeam{partner->userId, captain->userId};
}

// Only sent if the host has chosen the conditions.
void GameModeStartIntoGameCommand::AddPracticeConditions(GameSetupRequest& request) const {
  // `gameModeData` is used without a check, which holds because only SendGameSetup calls this and
  // guests skip that step.
  const bool isChosen = lobby.ravorerGame->moderatorActorNum != 0 || gameModeData->IsRematch();
  if (request.gameMode != GameMode::Practice || !isChosen) return;
  request.forcePracticeVariable = true;
  request.windSpeed = gameModeData->SavedWindSpeedId();
  request.greenSpeed = gameModeData->SavedGreenSpeedId();
  request.teeId = gameModeData->SavedTeeLocationToTeeId();
  request.pinId = gameModeData->SavedHoleLocationToPinId();
  request.enableUnevenLie = false;
}

// Leaves out the server's own actor and this player, and keeps the order of the game's actors. An
// actor's state isn't considered, so those who haven't joined yet are included.
std::vector<std::string> GameModeStartIntoGameCommand::OtherUserIds() const {
  std::vector<std::string> ids;
  for (const auto& actor : lobby.ravorerGame->actors) {
    const bool isOther =
        actor->actorNum != RavorerGame::kVmActorNum && actor->userId != ClientSession::Instance().userId;
    if (isOther) ids.push_back(actor->userId);
  }
  return ids;
}

bool GameModeStartIntoGameCommand::HasEnoughPlayers() const {
  // The 1 stands for this player, whom OtherUserIds leaves out. With a minimum of 2, one other
  // player is enough: 1 + 1 >= 2.
  return int(OtherUserIds().size()) + 1 >= gameModeData->MinPlayers();
}
