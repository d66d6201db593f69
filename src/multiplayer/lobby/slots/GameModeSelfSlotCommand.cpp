/*
 * Takes the signed-in player from joining to ready. GetReady() runs the steps in order: an
 * optional challenge handshake, the bag, then publishing ReadyToPlay, and it stores one result at
 * the end. A kick can arrive during these waits and sets the result on its own.
 */
#include "multiplayer/lobby/slots/GameModeSelfSlotCommand.h"

#include "multiplayer/lobby/slots/GameModeEquippingCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"

Ref<GameModeSelfSlotCommand> GameModeSelfSlotCommand::Create(BaseCommand* lobby,
                                                             const std::shared_ptr<RavorerGame>& game,
                                                             const Ref<GameModeLobbyPlayersPanel>& playersPanel,
                                                             const Ref<GameModePlayerSlotEntry>& card,
                                                             const Ref<BaseCommand>& challengeHandshake) {
  const auto slot = CreateAs<GameModeSelfSlotCommand>(lobby);
  slot->Init(game, RavorerLogic::FindActorByUserId(game.get(), ClientSession::Instance().userId), playersPanel, card);
  slot->challengeHandshake = challengeHandshake;
  return slot;
}

Routine GameModeSelfSlotCommand::GetReady() {
  if (challengeHandshake) {
    // Hidden because nothing listens for packing clicks until Equip() runs.
    playerSlot->ShowPackingButtons(false);
    co_await challengeHandshake->Wait();  // the lobby checks its result
    playerSlot->ShowPackingButtons(true);
  }
  // Each step runs only if the one before succeeded; a player already at ReadyToPlay isn't
  // published twice.
  const bool isReady = ravorerActor && co_await Equip() &&
                       (ravorerActor->EquipState() == MpPlayerEquipState::ReadyToPlay ||
                        co_await PublishEquipState(MpPlayerEquipState::ReadyToPlay));
  // A kick during the waits above has already set Kicked, which must not be overwritten by Ready
  // or Error.
  if (result == Result::None) result = isReady ? Result::Ready : Result::Error;
}

RoutineOf<bool> GameModeSelfSlotCommand::Equip() {
  if (IsEquipped()) co_return true;
  // Only guests have a time limit to show; the host's window is 0 seconds.
  if (!RavorerLogic::IsHost(*ravorerGame, ravorerActor->userId)) playerSlot->StartEquipmentTimer();
  const auto equipping = co_await Call(GameModeEquippingCommand::Create(this, ravorerGame, ravorerActor, playerSlot));
  const bool isDone = equipping->result == GameModeEquippingCommand::Result::Success;
  if (isDone) playerSlot->DoneSettingUpEquipment();
  co_return isDone;
}

bool GameModeSelfSlotCommand::HandleKickedEvent(const KickedEvent& /*event*/) { return KickSelf(); }
bool GameModeSelfSlotCommand::KickSelf() {
  result = Result::Kicked;
  return true;
}
