/*
 * Leads a player from the entry checks to the start of a game. RunInternal loads the courses and
 * then alternates between settings and lobby; each step returns whether the flow continues, and
 * `result` tells the caller how it ended. An invitation replaces the choice to host or join and
 * leads straight to the lobby. The steps share gameModeData, which LoadCourses must create before
 * they run.
 */
#include "multiplayer/settings/GameModeCommand.h"

#include <map>

#include "account/verification/PlayerVerificationCommand.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderCommand.h"
#include "menu/title/BackdropCoverCommand.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/lobby/GameModeLobbyCommand.h"
#include "multiplayer/lobby/GameModePreLobbyCommand.h"
#include "multiplayer/settings/ChallengeValuesLoading.h"
#include "multiplayer/settings/GameModeHostOrJoinCommand.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "multiplayer/settings/GameModeSettingsCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "play/world/course/CourseLogic.h"
#include "social/invitations/Invitation.h"
#include "ui/look/ColorLogic.h"

using StringTable::GetString;

Ref<GameModeCommand> GameModeCommand::Create(BaseCommand* parent, TopMenuPlayEntryMode mode) {
  const auto command = CreateAs<GameModeCommand>(parent);
  command->gameType = GameModeLogic::ModeToGameType(mode);
  return command;
}
Ref<GameModeCommand> GameModeCommand::Create(BaseCommand* parent, const std::shared_ptr<Invitation>& invitation) {
  const auto command = CreateAs<GameModeCommand>(parent);
  const auto game = MpGameIdentifier::CreateFromNameString(invitation->name);
  // A name that can't be read as a game identifier gives GameType::None instead of a failure here.
  command->gameType = game ? game->gameType : GameType::None;
  command->initialInvitation = invitation;
  return command;
}

Routine GameModeCommand::RunInternal() {
  RoomPlace::HoldFor(this);
  // The order matters: the courses are not requested for a player who may not play. If either step
  // fails, `result` stays None.
  if (!co_await MayPlay() || !co_await LoadCourses()) co_return;
  StartRoutine(LoadFees());
  BackdropCoverCommand::CreateAndRun(this, ColorLogic::MatchPlay);
  // Only the first step differs. An invited player who is then kicked from the lobby gets true
  // from EnterLobby, so the loop below opens the settings, and the next lobby is entered without
  // an invitation.
  bool goesOn = initialInvitation ? co_await EnterLobby(initialInvitation) : co_await ChooseHostOrJoin();
  while (goesOn) goesOn = co_await ChooseSettings() && co_await EnterLobby(nullptr);
}

RoutineOf<bool> GameModeCommand::MayPlay() {
  // Games that can't be played for a wager need no verification.
  if (!GameModeLogic::GameModeSupportsChallenge(gameType)) co_return true;
  const auto verification = co_await Call(PlayerVerificationCommand::Create(this, initialInvitation));
  // Without an invitation the flow continues whatever the verification says. With one, only
  // Eligible lets the player in.
  co_return !initialInvitation || verification->result == PlayerVerificationCommand::CommandResult::Eligible;
}

RoutineOf<bool> GameModeCommand::LoadCourses() {
  const auto request = New<GetCourseListRequest>();
  if (!co_await Send(this, request, GetString("webrequest.getcourselist"))) co_return false;
  // Created only once the request has succeeded, so later steps can rely on its course list being
  // set.
  gameModeData = std::make_shared<GameModeData>();
  gameModeData->gameType = gameType;
  gameModeData->courseData = CourseLogic::FilteredMatchPlayCourses(request->response->courseData);
  co_return true;
}
// Runs while the player is choosing. If the fees can't be loaded, the whole flow ends.
Routine GameModeCommand::LoadFees() {
  if (!co_await LoadChallengeValues(Ref<BaseCommand>(this))) Exit();
}

RoutineOf<bool> GameModeCommand::ChooseHostOrJoin() {
  const auto choice = co_await Call(GameModeHostOrJoinCommand::Create(this, gameModeData));
  co_return choice->result == GameModeHostOrJoinCommand::CommandResult::Settings;
}
RoutineOf<bool> GameModeCommand::ChooseSettings() {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->CloseScreens();  // that a lobby has left open
  const auto settings = co_await Call(GameModeSettingsCommand::Create(this, gameModeData));
  // Any other result ends the flow and leaves `result` as it was, for example None if no lobby has
  // been lost before.
  co_return settings->result == GameModeSettingsCommand::CommandResult::Create;
}

// Results without a case of their own become Error, for which ReportFailure has no text and so
// shows no dialog.
static GameModeCommand::Result FailureOf(GameModePreLobbyCommand::Result entry) {
  using Entry = GameModePreLobbyCommand::Result;
  using enum GameModeCommand::Result;
  switch (entry) {
    case Entry::Cancelled: return Cancelled;
    case Entry::ErrorInvitationCanceled: return ErrorInvitationCanceled;
    case Entry::NoMatch: return NoMatch;
    case Entry::Kicked: return Kicked;
    default: return Error;
  }
}

// Runs two commands in turn, first the entry and then the lobby itself. Returns false when the
// game begins or the entry fails, and true when the player should see the settings again.
RoutineOf<bool> GameModeCommand::EnterLobby(std::shared_ptr<Invitation> invitation) {
  const Ref<BaseCommand> self(this);
  const auto preLobby = GameModePreLobbyCommand::Create(this, invitation);
  co_await RunGameModeOpenGameSessionCommand(self, Ref<BaseCommand>(preLobby), gameModeData);
  if (!preLobby->IsResultKeepGameOpen()) {
    // Being kicked during the entry ends the flow, whereas being kicked from the lobby below leads
    // back to the settings.
    co_await ReportFailure(FailureOf(preLobby->result));
    co_return false;
  }

  // The lobby takes over the game and the events that the entry has gathered, so it can only be
  // created after the entry has succeeded.
  const auto lobby =
      GameModeLobbyCommand::Create(this, preLobby->GetRavorerGame(), preLobby->welcomeEvent, preLobby->events);
  co_await RunGameModeOpenGameSessionCommand(self, Ref<BaseCommand>(lobby), gameModeData);
  if (lobby->result == GameModeLobbyCommand::CommandResult::Play) {
    // Replaces a Kicked or HostLeft that an earlier lobby may have left here.
    result = Result::PlayGame;
    co_return false;
  }
  const bool hasHostLeft = lobby->result == GameModeLobbyCommand::CommandResult::HostLeft;
  if (hasHostLeft || lobby->result == GameModeLobbyCommand::CommandResult::Kicked) {
    co_await ReportFailure(hasHostLeft ? Result::HostLeft : Result::Kicked);
    // Only a lost lobby clears the choices. A player who comes back in another way finds the
    // previous settings again.
    ResetToGameModeSettings();
  }
  co_return true;
}

// Failed requests have already shown their own message.
Routine GameModeCommand::ReportFailure(Result failure) {
  result = failure;
  static const std::map<Result, std::pair<const char*, const char*>> texts{
      {Result::ErrorInvitationCanceled, {"Lobby.Error.Title", "ActivateRequest.InvitationExpired"}},
      {Result::NoMatch, {"Generic.Sorry", "Lobby.Error.NoMatch"}},
      {Result::Kicked, {"Lobby.Error.Ended", "Lobby.Error.Kicked"}},
      {Result::HostLeft, {"Lobby.Error.Ended", "Lobby.Error.HostLeft"}}};
  // Cancelled and Error have no entry in the map, so they only set `result`.
  if (const auto text = texts.find(failure); text != texts.end()) {
    co_await Call(ErrorDialogCommand::Create(this, GetString(text->second.first),
                                             StringTable::GetExpandedString(text->second.second)));
  }
}
// Keeps the course list, the game type and the player mode; everything else returns to its
// default. The data is replaced, not cleared, so a holder of the old pointer sees no change.
void GameModeCommand::ResetToGameModeSettings() {
  const auto fresh = std::make_shared<GameModeData>();
  fresh->courseData = gameModeData->courseData;
  fresh->gameType = gameModeData->gameType;
  fresh->playerMode = gameModeData->playerMode;
  gameModeData = fresh;
}
