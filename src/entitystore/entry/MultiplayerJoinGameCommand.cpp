/*
 * Enters the inviting player's room, settles the invitation and then runs the lobby as a guest.
 * Only `RemotePlayGame` counts as success, because a guest waits for another player to start; any
 * other ending of the lobby leaves the room.
 */
#include "entitystore/entry/MultiplayerJoinGameCommand.h"

#include "core/strings/StringTable.h"
#include "entitystore/lobby/MultiplayerLobbyCommand.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/RoomPlace.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"

Routine MultiplayerJoinGameCommand::RunInternal() {
  RoomPlace::HoldFor(this);
  HeaderEntry::Show(this, HeaderCommand::TemplateAllExceptCC(), "GameMode.Lobby");
  RoomPlace::Accept(invitation->actorSessionId);
  // Opened before the request's events are dispatched below, so the queue is there to take them
  // for the lobby.
  const auto events = LobbyEventQueue::Open();
  const auto request = New<ActivateRequest>();
  if (!co_await Send(this, request)) {
    RavorerRequestHandler::Instance().ClearActorSessionId();  // The player never was in that room.
    co_return;
  }
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  InvitationManager::OnInvitationAccepted(invitation->actorSessionId);
  // The shared pointer is cleared first, and the removal is skipped if no invitation was active.
  if (const auto active = std::exchange(*InvitationManager::activeInvitation, nullptr)) {
    InvitationManager::RemoveInvitation(active->actorSessionId);
  }

  const auto lobby = co_await Call(
      MultiplayerLobbyCommand::Create(this, MultiplayerLobbyCommand::Side::Guest, *request->response, events));
  if (lobby->result == MultiplayerLobbyCommandResult::RemotePlayGame) {
    result = MultiplayerSetupResult::PlayGame;
  } else {
    co_await RoomPlace::Leave(Ref<BaseCommand>(this), {.message = StringTable::GetString("webrequest.quittinggame")});
  }
}
