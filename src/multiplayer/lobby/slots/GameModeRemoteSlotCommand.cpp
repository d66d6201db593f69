/*
 * Keeps a remote player's card in step with the game while the slot passes from free to taken and
 * back. Take() binds a joining player, Follow() tries to load the profile until it fits that
 * player, and a quit or kick calls Reset(), which frees the slot again. A second routine handles
 * clicks on the card. Because the routines run side by side, the player can change while a request
 * is under way.
 */
#include "multiplayer/lobby/slots/GameModeRemoteSlotCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/events/GameEvents.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "social/friends/AddLobbyFriendCommand.h"

static constexpr double secondsBetweenTries = 5, secondsBehindTheScenes = 2;

void GameModeRemoteSlotCommand::OnRun() {
  if (ravorerActor) {
    ShowEquipState();
  } else {
    playerSlot->InitDeactivatedCard();
  }
  StartRoutine(ListenToCard());
  StartRoutine(Follow());
}

Routine GameModeRemoteSlotCommand::Follow() {
  for (;;) {
    if (ravorerActor && !HasProfile()) co_await LoadProfile();
    // LoadProfile() returns at once during its pause, so this wait keeps the loop from spinning.
    co_await NextFrame();
  }
}

bool GameModeRemoteSlotCommand::Take(const JoinEvent& event) {
  if (ravorerActor) return false;
  RavorerLogic::HandleJoin(*ravorerGame, event);
  ravorerActor = RavorerLogic::FindActorByNum(*ravorerGame, event.sourceActorNum);
  ShowEquipState();
  return true;
}

void GameModeRemoteSlotCommand::Reset() {
  GameModePlayerSlotCommand::Reset();
  profile = nullptr;
  // If these events stayed, HasStarted() would already hold for the next player who takes the
  // slot.
  startEvent.reset();
  gameSetupEvent.reset();
  playerSlot->InitDeactivatedCard();
}

bool GameModeRemoteSlotCommand::ShowEquipState() {
  if (IsEquipped()) {
    playerSlot->DoneSettingUpEquipment();
    return true;
  }
  // Other states, such as Started, leave the card alone, and the false result reports the property
  // change as unhandled.
  if (!ravorerActor || ravorerActor->EquipState() != MpPlayerEquipState::SettingUp) return false;
  playerSlot->SettingUpEquipment();
  playerSlot->SetStopWatchActive(false);
  return true;
}

bool GameModeRemoteSlotCommand::HasProfile() const {
  return ravorerActor && profile && profile->userId == ravorerActor->userId;
}

Routine GameModeRemoteSlotCommand::LoadProfile() {
  if (nextTry.KeepWaiting()) co_return;
  const auto request = New<GetProfileRequest>(ravorerActor->userId);
  const bool isFirstTry = !std::exchange(hasTriedProfile, true);
  if (!co_await Send(this, request,
                     {.message = StringTable::GetString("webrequest.updatingprofile"),
                      .showProgress = isFirstTry,
                      .showFailureMessage = isFirstTry,
                      .allowCancel = CancelFlags::AfterError,
                      .minimumProgressPanelTime = secondsBehindTheScenes})) {
    nextTry = Seconds(secondsBetweenTries);
  } else if (ravorerActor && ravorerActor->userId == request->userId) {
    // Reached only if the slot still has the player asked about. A reply for someone who has left
    // is dropped, and the next call asks for the new player.
    profile = request->response;
    // The next player's first attempt shows progress and failure again.
    hasTriedProfile = false;
    playerSlot->SetPlayerProfile(*profile);
  }
}

Routine GameModeRemoteSlotCommand::ListenToCard() {
  const auto clicks = playerSlot->CreateClickListener();
  for (;;) {
    // Drops clicks queued while the last one was handled, so a double click on the friend button
    // makes one offer.
    clicks->PopAll();
    co_await clicks;
    co_await HandleClick(clicks->Pop());
  }
}

Routine GameModeRemoteSlotCommand::HandleClick(Ref<GameObject> clicked) {
  if (clicked == playerSlot->addFriendButton->gameObject) co_await OfferFriendship();
}

Routine GameModeRemoteSlotCommand::OfferFriendship() {
  if (HasProfile()) co_await Call(AddLobbyFriendCommand::Create(this, playerSlot, profile->userId));
}

bool GameModeRemoteSlotCommand::HandleQuit(const QuitEvent& /*event*/) {
  Reset();
  return true;
}
bool GameModeRemoteSlotCommand::HandleKickedEvent(const KickedEvent& /*event*/) {
  Reset();
  return true;
}
bool GameModeRemoteSlotCommand::HandlePropertyChanged(const PropertyChangedEvent& /*event*/) {
  return ShowEquipState();
}
bool GameModeRemoteSlotCommand::HandleStart(const StartEvent& event) {
  startEvent = event;
  return true;
}
bool GameModeRemoteSlotCommand::HandleGameSetup(const GameSetupEvent& event) {
  gameSetupEvent = event;
  return true;
}
