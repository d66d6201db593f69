#include "multiplayer/match/JoinMpGameCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/rentals/ExpiredRentalCommand.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"

Ref<JoinMpGameCommand> JoinMpGameCommand::Create(BaseCommand* parent, const std::string& actorSessionId) {
  const auto command = CreateAs<JoinMpGameCommand>(parent);
  command->actorSessionId = actorSessionId;
  return command;
}

Routine JoinMpGameCommand::RunInternal() {
  if (RavorerRequestHandler::Instance().IsActorSessionActive()) {
    DebugUtils::LogWarning("JoinMpGameCommand.OnRun called with active actor session.");
  }
  if (ClubLogic::PlayerHasEquippedExpiredClubs()) {
    const auto rentals = co_await Call(ExpiredRentalCommand::Create(this));
    if (rentals->result != ExpiredRentalCommand::Result::PlayGame) co_return;
  }
  ShowScreen();
  const auto lobby = co_await Activate();
  if (lobby.end == End::PlayGame) {
    ShowOpponent();
    HideProgress();
    result = Result::PlayGame;
    co_return;
  }
  const bool hasHostLeft = lobby.failureReason == MPAutoLobbyCommand::FailureReason::HostQuit;
  if (hasHostLeft && !HasGivenUp()) co_await ShowHostLeft();
  co_await QuitGame({}, true);
  HideProgress();
}

void JoinMpGameCommand::ShowScreen() {
  ShowHeader({}, false);
  ShowVersusPanel();
  versusPanel->Init();
  ShowProgress(StringTable::GetExpandedString("webrequest.joingame"), ZuzuStrings::forfeitTxt(), true);
}

RoutineOf<MatchCommand::Outcome> JoinMpGameCommand::Activate() {
  RoomPlace::Accept(actorSessionId);
  const auto request = New<ActivateRequest>();
  const auto meanwhile = LobbyEventQueue::Open();
  if (!co_await Send(this, request, UntilGivenUp())) co_return Outcome();
  InvitationManager::OnInvitationAccepted(actorSessionId);
  if (const auto invitation = std::exchange(*InvitationManager::activeInvitation, nullptr)) {
    InvitationManager::RemoveInvitation(invitation->actorSessionId);
  }
  const auto& reply = *request->response;
  if (const auto game = MpGameIdentifier::CreateFromNameString(reply.name)) {
    versusPanel->SetCourse(game->courseId, game->holeGroup);
  }
  const auto lobby = MPAutoLobbyCommand::Create(this, reply, std::nullopt);
  lobby->OnOpponentProfileLoaded.Add(&*versusPanel, &MPVersusPanel::OnPlayInvitedUser);
  co_return co_await RunLobby(lobby, std::make_shared<const EventList>(reply.events), meanwhile);
}

Routine JoinMpGameCommand::ShowHostLeft() {
  HideProgress();
  versusPanel->ShowPlayerLeftState("Invite.Reason4", ZuzuStrings::cancelTxt());
  co_await versusPanel->CreateClickListener()->NextOrBack();
}

void JoinMpGameCommand::OnExit() {
  if (Parent()) return;
  if (IsPlayed()) {
    PlayMpGameCommand::Create(nullptr, versusPanel)->Run();
  } else {
    TopMainMenuCommand::Create(nullptr, nullptr)->Run();
  }
  Destroy();
}
