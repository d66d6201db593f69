/*
 * Brings the player into a room and settles the game's conditions before the lobby opens.
 * SearchOrCreate or AcceptInvitation fills `ravorerGame` and opens `events`; then the host
 * publishes wind, green, tee and pin through WriteProperties, while a guest copies them into
 * `gameModeData` through ReadProperties. Both rely on ExchangeProperties, which also dispatches
 * the events that come with the answer. Each step returns a Result and the next one runs only
 * after Success, so the first failure is what RunInternal stores in `result`, unless the player
 * has cancelled or the invitation was withdrawn.
 */
#include "multiplayer/lobby/GameModePreLobbyCommand.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/lobby/GameModeBaseLobbyCommand.h"
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"
#include "multiplayer/settings/GameModeData.h"
#include "multiplayer/settings/GameModeSearchCreateGameCommand.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/GetPropertyRequest.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Request.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "ui/dialogs/ConfirmPanel.h"

using RequestResult = ExecuteRequestCommand::Result;
using StringTable::GetString;

// Leaves `gameModeData` empty. Init has to supply it before the command runs, because RunInternal
// reads the player mode from it right at the start.
Ref<GameModePreLobbyCommand> GameModePreLobbyCommand::Create(BaseCommand* parent,
                                                             std::shared_ptr<Invitation> invitation) {
  const auto command = CreateAs<GameModePreLobbyCommand>(parent);
  command->invitation = std::move(invitation);
  return command;
}

Routine GameModePreLobbyCommand::RunInternal() {
  const auto progress = MultiLoader::Create(this);
  progress->SetMessage(GetString(invitation ? "webrequest.joingame" : "webrequest.creategame"));
  // A searching guest gets a panel with a cancel button, which runs beside the steps below. The
  // plain progress display takes its place in the other cases.
  if (gameModeData->playerMode == GameModeData::PlayerMode::Guest) {
    StartRoutine(OfferToCancel());
  } else {
    progress->Show();
  }
  Result entry = invitation ? co_await AcceptInvitation() : co_await SearchOrCreate();
  if (entry == Result::Success) {
    // The role is taken from the entered game and not from the settings, and it decides who writes
    // the conditions and who reads them.
    const bool isHost = RavorerLogic::IsHost(*ravorerGame, ClientSession::Instance().userId);
    entry = isHost ? co_await WriteProperties() : co_await ReadProperties();
  }
  if (entry == Result::Success) {
    gameModeData->gameIdentifier = MpGameIdentifier::CreateFromNameString(ravorerGame->name);
    // A name that can't be parsed leaves no identifier for the lobby to work with, so it ends the
    // same way as a removal from the room.
    if (!gameModeData->gameIdentifier || events->WasKicked()) entry = Result::Kicked;
    // Keeps a welcome that the search has already received, and otherwise looks for one among the
    // stored events.
    if (!welcomeEvent) welcomeEvent = events->TakeWelcome();
  }
  // Comes after all steps because a removal can make any of them fail. If the host withdraws
  // during ReadProperties, `entry` is Error at first and becomes ErrorInvitationCanceled here.
  if (IsWithdrawn()) entry = Result::ErrorInvitationCanceled;
  // OfferToCancel may have set Cancelled in the meantime, which must not be overwritten.
  if (result == Result::None) result = entry;
}

// The host has cancelled the invitation while it was being accepted.
bool GameModePreLobbyCommand::IsWithdrawn() const { return invitation && events && events->WasKicked(); }

Routine GameModePreLobbyCommand::OfferToCancel() {
  const auto panel = Own(CreateGameModeLoadingPanel());
  panel->SetLabels("", StringTable::GetExpandedString("Lobby.SearchingForMatch"), "",
                   StringTable::GetExpandedString("Generic.Cancel"));
  const auto clicks = panel->CreateClickListener();
  co_await clicks->NextOrBack();
  // Set before Exit, so that the command never ends by a cancel with `result` still at None.
  result = Result::Cancelled;
  Exit();
}

RoutineOf<GameModePreLobbyCommand::Result> GameModePreLobbyCommand::SearchOrCreate() {
  const auto search = GameModeSearchCreateGameCommand::Create(this);
  co_await RunGameModeOpenGameSessionCommand(Ref<BaseCommand>(this), search, gameModeData);
  if (search->result == GameModeSearchCreateGameCommand::Result::Timeout) co_return Result::NoMatch;
  if (!search->IsResultKeepGameOpen()) co_return Result::Error;
  events = LobbyEventQueue::Open();
  ravorerGame = search->GetRavorerGame();
  // The search's own slot was listening before `events` was opened, so a welcome that it caught
  // isn't in the queue.
  if (search->zaraRuSlotCommand) welcomeEvent = search->zaraRuSlotCommand->welcomeEvent;
  co_return Result::Success;
}

RoutineOf<GameModePreLobbyCommand::Result> GameModePreLobbyCommand::AcceptInvitation() {
  auto& handler = RavorerRequestHandler::Instance();
  RoomPlace::Accept(invitation->actorSessionId);
  // Opened before the request is sent, so that events and a removal notice arriving during the
  // wait are stored.
  events = LobbyEventQueue::Open();
  const auto request = New<ActivateRequest>();
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  runner->shouldShowFailure = Except(ServerError::ActorKicked);
  co_await Call(runner);
  if (runner->result != RequestResult::Success) {
    // This error gets no failure message from the runner, since the caller learns of the
    // withdrawal from the returned result.
    if (request->errorCode != ServerError::ActorKicked) co_return Result::Error;
    handler.ClearActorSessionId();  // the player is no longer in the room
    co_return Result::ErrorInvitationCanceled;
  }

  InvitationManager::OnInvitationAccepted(invitation->actorSessionId);
  ravorerGame = RavorerLogic::CreateGame(*request->response);
  handler.DispatchEvents(request->GetEventList());
  // The invitation's name serves to find the course. RunInternal later replaces this identifier
  // with one made from the name of the game itself. If the name can't be parsed, the selected
  // course stays as it was.
  const auto identifier = MpGameIdentifier::CreateFromNameString(invitation->name);
  if (identifier) gameModeData->selectedCourse = CourseConfig::Instance().FindByCourseId(identifier->courseId);
  gameModeData->gameIdentifier = identifier;
  gameModeData->playerMode = GameModeData::PlayerMode::Guest;
  co_return Result::Success;
}

RoutineOf<GameModePreLobbyCommand::Result> GameModePreLobbyCommand::WriteProperties() {
  NamedValues properties{{"wind", gameModeData->savedWindSpeed},
                         {"green", gameModeData->savedGreenSpeed},
                         {"tee", gameModeData->savedTeeLocation},
                         {"pin", gameModeData->savedHoleLocation},
                         {"lie", "0"}};
  if (gameModeData->gameType == GameType::AlternateShot) {
    // Every team place starts out as unassigned, so that the keys exist before anyone chooses a
    // team.
    for (const char* key : GameModeBaseLobbyCommand::sortedTeamKeys) {
      properties.emplace_back(key, GameModeBaseLobbyCommand::noTeamActor);
    }
  }
  const Result answer = co_await ExchangeProperties(
      New<SetPropertyRequest>(SetPropertyRequest::Target::Game, SetPropertyRequest::Action::Update, properties, true));
  // The local copy changes only after the server has accepted the values, so a failed request
  // leaves the game's properties untouched.
  if (answer == Result::Success) {
    RavorerLogic::UpdateGameProperties(*ravorerGame, {properties.begin(), properties.end()});
  }
  co_return answer;
}

RoutineOf<GameModePreLobbyCommand::Result> GameModePreLobbyCommand::ReadProperties() {
  const auto request = New<GetPropertyRequest>();
  const Result answer = co_await ExchangeProperties(request);
  if (answer == Result::Success) {
    auto& properties = ravorerGame->properties;
    // Merged into the game first, because the settings below are read from the game's properties
    // and not from the response.
    RavorerLogic::UpdateGameProperties(*ravorerGame, request->response->properties);
    gameModeData->savedHoleLocation = properties["pin"];
    gameModeData->savedTeeLocation = properties["tee"];
    gameModeData->savedWindSpeed = properties["wind"];
    gameModeData->savedGreenSpeed = properties["green"];
  }
  co_return answer;
}

RoutineOf<GameModePreLobbyCommand::Result> GameModePreLobbyCommand::ExchangeProperties(Ref<Request> request) {
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  // Evaluated when the request fails, not when it is set up, so a withdrawal during the wait also
  // suppresses the message.
  runner->shouldShowFailure = [this](const Request&) { return !IsWithdrawn(); };
  co_await Call(runner);
  if (runner->result == RequestResult::Canceled) co_return Result::Cancelled;
  if (runner->result == RequestResult::Failed) co_return Result::Error;
  // The cast is to a reference and throws if the type doesn't match, so only requests that
  // implement IRavorerRequestWithEvents may be passed in.
  RavorerRequestHandler::Instance().DispatchEvents(
      dynamic_cast<const IRavorerRequestWithEvents&>(*request).GetEventList());
  co_return Result::Success;
}
