/*
 * Runs one guest place of the host's lobby as a loop that looks at the slot's fields in every pass
 * and takes the first step they call for. Join and quit events and the host's clicks change these
 * fields and the card, and Follow() carries out the requests that result. An actor without an
 * invite is therefore a player to be kicked, and clearing the invite is the way to remove someone.
 * A failure that can't be recovered sets hasFailed, which ends the loop and is reported to the
 * lobby.
 */
#include "multiplayer/lobby/host/GameModeHostGuestSlotCommand.h"

#include "core/strings/StringTable.h"
#include "engine/web/WebForm.h"
#include "multiplayer/invite/GameModeFriendListCommand.h"
#include "multiplayer/invite/GameModeSearchPlayersCommand.h"
#include "multiplayer/lobby/handshake/GameModeHostChallengeHandshakeCommand.h"
#include "net/api/multiplayer/InviteRequest.h"
#include "net/api/multiplayer/KickPlayerRequest.h"
#include "net/api/multiplayer/SetReservedSlotsRequest.h"
#include "net/transport/game/RavorerLogic.h"

Ref<GameModeHostGuestSlotCommand> GameModeHostGuestSlotCommand::Create(BaseCommand* parent, const Lobby& lobby,
                                                                       const std::shared_ptr<RavorerActor>& actor,
                                                                       const Ref<GameModePlayerSlotEntry>& card) {
  const auto slot = CreateAs<GameModeHostGuestSlotCommand>(parent);
  slot->Init(lobby.ravorerGame, actor, lobby.playersPanel, card);
  slot->lobby = lobby;
  if (!actor) return slot;
  // Without an invite, Follow() would take the player who is already here for one to be kicked.
  slot->invite.type = Invite::Type::Initialized;
  slot->slotActive = true;
  card->SetPlayerBasics(*actor, true);
  return slot;
}

Routine GameModeHostGuestSlotCommand::Follow() {
  while (!hasFailed) {
    // The order of the branches matters. A declined player has no invite and a quit reason: the
    // kick comes first, the next pass shows the reason, and a later one finds the slot inactive.
    if (!HasInvite() && IsInGame()) {
      if (!reservedSlot) co_await ChangeReservation(true);  // keeps the slot closed after the kick
      co_await KickPlayer();
    } else if (quitReason) {
      co_await ShowQuitReason();
    } else if (!HasInvite() && !reservedSlot) {
      // This happens when the host cancels the search for anyone. The place is reserved again
      // before it can be offered anew.
      slotActive = false;
      co_await ChangeReservation(true);
    } else if (!slotActive) {
      Show(State::WaitingForSlotActivate);
    } else if (!HasInvite()) {
      Show(State::WaitingForInviteInfo);
    } else if (!ravorerActor) {
      if (invite.type == Invite::Type::Anyone && reservedSlot) co_await ChangeReservation(false);
      // Checked again because the host may have cancelled or a player may have joined during the
      // request above. The state check keeps the invite from being sent in every frame.
      if (HasInvite() && !ravorerActor && state != State::SendingInvite) co_await SendInvite();
    } else if (ravorerActor->state == RavorerActorState::Inactive) {
      Show(State::WaitingForPlayerToActivate);
    } else if (!lobby.challengeResponsePromise->IsFulfilledForActor(ravorerActor)) {
      co_await RunHandshake();
    } else if (!HasProfile()) {
      Show(State::GettingPlayerProfile);
      co_await LoadProfile();
    } else {
      Show(IsEquipped() ? State::ReadyValid : State::WaitingForReadyToPlay);
    }
    // Several branches wait for nothing themselves, so this gives control back once per pass.
    co_await NextFrame();
  }
}

void GameModeHostGuestSlotCommand::Show(State next) {
  // Follow() calls this in each pass while a state lasts; without the check the card would be
  // reset every frame.
  if (state == next) return;
  state = next;
  if (next == State::WaitingForSlotActivate) playerSlot->InitDeactivatedCard();
  if (next == State::WaitingForInviteInfo) playerSlot->ShowInitialCard();
}

bool GameModeHostGuestSlotCommand::IsCleaning() const {
  // Relies on the order of the enum: the range covers ShowingQuitReason, ChangingReservation and
  // SendingKickPlayer.
  return state >= State::ShowingQuitReason && state <= State::SendingKickPlayer;
}

bool GameModeHostGuestSlotCommand::IsInGame() const {
  // The slot may still hold an actor whom the game has already dropped, and such a player needs no
  // kick.
  return ravorerActor && RavorerLogic::FindActorByNum(*ravorerGame, ravorerActor->actorNum) == ravorerActor;
}

// Leaves reservedSlot alone, since it mirrors the reservation on the server and Follow() needs it
// to decide whether to reserve again.
void GameModeHostGuestSlotCommand::Clear() {
  ravorerActor = nullptr;
  profile = nullptr;
  quitReason.reset();
  invite = {};
  slotActive = false;
}

// Players joining and leaving

bool GameModeHostGuestSlotCommand::Accepts(const JoinEvent& event) const {
  switch (invite.type) {
    case Invite::Type::None: return false;
    case Invite::Type::UserId: return event.userId == invite.key;
    // Invited players are left to the slot that holds their user id.
    case Invite::Type::Anyone: return !event.isInvited && !reservedSlot;
    case Invite::Type::Initialized: return true;
  }
  return false;
}

bool GameModeHostGuestSlotCommand::HandleJoinEvent(const JoinEvent& event) {
  // Returning false leaves the event to others; the lobby gives a player whom no slot takes a
  // temporary slot.
  if (ravorerActor || !Accepts(event)) return false;
  const bool showsFormerPlayer = quitReason || state == State::ShowingQuitReason;
  if (showsFormerPlayer) playerSlot->InitDeactivatedCard();
  quitReason.reset();
  Take(event);
  playerSlot->SetPlayerBasics(*ravorerActor, true);
  // An agreement with the former players doesn't bind the new one. Resetting makes Follow() run
  // the handshake for this actor if there is a stake.
  lobby.challengeResponsePromise->Reset(*ravorerGame);
  return true;
}

bool GameModeHostGuestSlotCommand::HandleQuit(const QuitEvent& event) {
  // The reason is worked out before Leave() clears the actor it depends on.
  Leave(RavorerLogic::GetQuitReason(event, ravorerActor));
  return true;
}
bool GameModeHostGuestSlotCommand::HandleKickedEvent(const KickedEvent& /*event*/) {
  Leave("Invite.Reason4");
  return true;
}
// A slot that is open to anyone stays open. A personal invitation ends.
void GameModeHostGuestSlotCommand::Leave(const std::string& reason) {
  if (invite.type == Invite::Type::UserId) invite = {};
  ravorerActor = nullptr;
  profile = nullptr;
  quitReason = StringTable::GetExpandedString(reason);
}

Routine GameModeHostGuestSlotCommand::ShowQuitReason() {
  state = State::ShowingQuitReason;
  // The exchange empties quitReason, so Follow() doesn't show the same reason twice.
  const auto showing = StartRoutine(playerSlot->ShowPlayerQuit(*std::exchange(quitReason, {})));
  // A player who joins meanwhile cuts the display short and keeps the slot; otherwise Clear()
  // frees it.
  co_await Until([&] { return showing->HasEnded() || ravorerActor; });
  playerSlot->EndQuitVisuals();
  if (!ravorerActor) Clear();
}

// Actions of the host

Routine GameModeHostGuestSlotCommand::HandleClick(Ref<GameObject> clicked) {
  const auto isOneOf = [&](const auto&... buttons) { return ((clicked == buttons->gameObject) || ...); };
  if (isOneOf(playerSlot->friendsButton)) {
    const auto list = co_await Call(GameModeFriendListCommand::Create(this, lobby.isUserActiveInGame));
    if (list->selectedActor) InviteActor(*list->selectedActor);
  } else if (isOneOf(playerSlot->searchButton)) {
    const auto search = co_await Call(GameModeSearchPlayersCommand::Create(this));
    if (search->selectedActor) InviteActor(*search->selectedActor);
  } else if (isOneOf(playerSlot->anyoneButton)) {
    if (state != State::WaitingForInviteInfo || HasInvite()) co_return;
    invite.type = Invite::Type::Anyone;
    playerSlot->SearchForPlayer();
  } else if (isOneOf(playerSlot->cancelInviteButton, playerSlot->removePlayerButton, playerSlot->cancelSearchButton)) {
    // Follow() does the rest: a player in the game is kicked, a slot open to anyone is reserved
    // again, and a pending personal invite falls back to WaitingForInviteInfo.
    invite = {};
  } else {
    co_await GameModeRemoteSlotCommand::HandleClick(clicked);
  }
}

void GameModeHostGuestSlotCommand::InviteActor(const ActorData& player) {
  // The host picked the player in a dialog, during which the slot may have changed or the player
  // may have joined.
  const bool canInvite = state == State::WaitingForInviteInfo && !HasInvite();
  if (!canInvite || lobby.isUserActiveInGame(player.userId)) return;
  invite = {Invite::Type::UserId, player.userId, EscapeUrl("{" + lobby.gameIdentifier.EncodeDataString() + "}")};
  playerSlot->SetPlayerBasics(player);
}

Routine GameModeHostGuestSlotCommand::SendInvite() {
  // Set before anything else so that Follow() doesn't start a second invite. A slot open to anyone
  // sends no request and just waits in this state.
  state = State::SendingInvite;
  if (invite.type != Invite::Type::UserId) co_return;
  playerSlot->WaitForInvite();
  const auto request = New<InviteRequest>();
  request->msg = invite.msg;
  request->reserveSlot = true;
  request->actors = {invite.key};
  if (co_await ExecuteRequest(request) != ExecuteRequestCommand::Result::Success) Clear();
}

// If the slot can't be reserved or the player can't be removed, the lobby ends: the host would wait forever.
Routine GameModeHostGuestSlotCommand::ChangeReservation(bool isReserved) {
  using enum SetReservedSlotsRequest::Operation;
  state = State::ChangingReservation;
  reservedSlot = isReserved;  // set first: the reply may already contain a join event
  const auto request = New<SetReservedSlotsRequest>(isReserved ? Increase : Decrease, 1);
  if (co_await ExecuteRequest(request) == ExecuteRequestCommand::Result::Success) co_return;
  // Only a failed reservation is fatal. If opening the slot fails, it stays reserved, loses its
  // invite and can be offered again.
  hasFailed = isReserved;
  reservedSlot = true;
  invite = {};
}

Routine GameModeHostGuestSlotCommand::KickPlayer() {
  // The reservation before the kick may have failed, or the player may have left while it was
  // running.
  if (hasFailed || !IsInGame()) co_return;
  state = State::SendingKickPlayer;
  // Actor and reason are copied because events during the request can change the fields and
  // Clear() empties them.
  const auto actor = ravorerActor;
  const auto refusal = quitReason;
  const auto request = New<KickPlayerRequest>();
  request->actorNr = actor->actorNum;
  const bool isKicked = co_await ExecuteRequest(request) == ExecuteRequestCommand::Result::Success;
  // A refused kick doesn't matter if the player has left anyway; it is a failure only while the
  // same actor is still in the game.
  const bool isStillThere = RavorerLogic::FindActorByNum(*ravorerGame, actor->actorNum) == actor;
  if (isKicked && isStillThere) RavorerLogic::RemoveActor(*ravorerGame, actor);
  hasFailed = !isKicked && isStillThere;
  Clear();
  // Restored after Clear() so that the next pass shows why the player was removed.
  quitReason = refusal;
}

Routine GameModeHostGuestSlotCommand::RunHandshake() {
  state = State::RunChallengeHandshake;
  const auto actor = ravorerActor;
  const auto handshake =
      GameModeHostChallengeHandshakeCommand::Create(this, lobby.gameId, lobby.challengeResponsePromise, actor);
  // Started without waiting for its end, so that it can be dropped when the player leaves or the
  // host takes the invite back.
  handshake->Run();
  co_await Until([&] { return !handshake->IsRunning() || ravorerActor != actor || !HasInvite(); });
  const bool isAgreed = handshake->result == GameModeHostChallengeHandshakeCommand::Result::Success;
  handshake->Destroy();
  if (isAgreed || ravorerActor != actor) co_return;
  invite = {};  // makes Follow() kick the player
  // A fulfilled promise here means that an answer came but didn't agree. After a failed send or a
  // cancel by the host, the player is removed without this reason.
  if (lobby.challengeResponsePromise->IsFulfilled()) quitReason = StringTable::GetString("Wager.Declined");
}
