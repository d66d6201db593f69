/*
 * Takes the player's bag from unpacked to done, and turns the outcome into a result. PackBag()
 * opens the packing window with the server, waits for a click or the time limit, and opens the
 * editor if asked. ListenToCard() runs beside it and passes clicks on through two shared flags.
 */
#include "multiplayer/lobby/slots/GameModeEquippingCommand.h"

#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "multiplayer/lobby/GameModeLobbyCommand.h"
#include "net/api/equipment/SetEquippingRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/RavorerLogic.h"

Ref<GameModeEquippingCommand> GameModeEquippingCommand::Create(BaseCommand* parent,
                                                               const std::shared_ptr<RavorerGame>& game,
                                                               const std::shared_ptr<RavorerActor>& actor,
                                                               const Ref<GameModePlayerSlotEntry>& playerSlot) {
  const auto command = CreateAs<GameModeEquippingCommand>(parent);
  command->Init(game, actor);
  command->playerSlot = playerSlot;
  return command;
}

Routine GameModeEquippingCommand::RunInternal() {
  // PackBag() dereferences the actor, so a missing one must end here as Error.
  const bool isDone = ravorerActor && co_await PackBag();
  result = isDone ? Result::Success : Result::Error;
}

RoutineOf<bool> GameModeEquippingCommand::PackBag() {
  const bool isHost = RavorerLogic::IsHost(*ravorerGame, ravorerActor->userId);
  const Seconds window(isHost ? 0 : secondsForGuests);
  // Started before the request, so a click made while the server answers still counts.
  StartRoutine(ListenToCard());
  if (ravorerActor->EquipState() == MpPlayerEquipState::None && !co_await OpenWindow(isHost)) co_return false;

  co_await Until([&] { return userIsEditing || userIsDone || !window.KeepWaiting(); });
  if (userIsEditing && !userIsDone) {
    const bool isKnown = ravorerActor->EquipState() >= MpPlayerEquipState::Started;
    if (!isKnown && !co_await PublishEquipState(MpPlayerEquipState::Started)) co_return false;
    co_await gameObject->FindInParents<GameModeLobbyCommand>()->EditEquipment();
  }
  // The editor may already have brought the state to Done, in which case nothing is published
  // again.
  co_return ravorerActor->EquipState() >= MpPlayerEquipState::Done ||
      co_await PublishEquipState(MpPlayerEquipState::Done);
}

RoutineOf<bool> GameModeEquippingCommand::OpenWindow(bool isHost) {
  const auto request = New<SetEquippingRequest>(isHost);
  const auto answer = co_await ExecuteRequest(request, Except(ServerError::BagNotPlayable));
  // An unplayable bag isn't a failure: userIsEditing sends PackBag() on to the editor without a
  // click, even for a host, whose window is 0 seconds.
  const bool mustEdit =
      answer == ExecuteRequestCommand::Result::Failed && request->errorCode == ServerError::BagNotPlayable;
  if (mustEdit) userIsEditing = true;
  if (!mustEdit && answer != ExecuteRequestCommand::Result::Success) co_return false;
  ravorerActor->SetEquipState(MpPlayerEquipState::SettingUp);
  co_return true;
}

Routine GameModeEquippingCommand::ListenToCard() {
  const auto clicks = playerSlot->CreateClickListener();
  while (!userIsEditing && !userIsDone) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    // A click elsewhere on the card leaves both flags false, so the loop listens on.
    userIsEditing = clicked == playerSlot->editClubsButton->gameObject;
    userIsDone = clicked == playerSlot->readyButton->gameObject;
  }
}
