/*
 * Sends what UnsavedLook still lists, the figure first and the clothes second, in a command
 * without a parent. Start replaces a save that is still running, so there is at most one at a
 * time. The save is abandoned as soon as the current player is a different one.
 */
#include "avatar/editor/SaveLookBehindCommand.h"

#include "avatar/AvatarLogicOptions.h"
#include "avatar/editor/AvatarSaveCommand.h"
#include "engine/object/WorldEnd.h"
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/Unanswered.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/UnsavedLook.h"

static ProcessWide<Weak<SaveLookBehindCommand>> underWay;

void SaveLookBehindCommand::Start() {
  if (IsWorldEnding() || (!UnsavedLook::Has(UnsavedLook::Figure) && !UnsavedLook::Has(UnsavedLook::Clothes))) return;
  Stop();
  const auto saving = Create(nullptr);
  *underWay = saving;
  saving->RunAndDestroy();
}
void SaveLookBehindCommand::Stop() {
  if (SaveLookBehindCommand* saving = *underWay) saving->Destroy();
}

Routine SaveLookBehindCommand::RunInternal() {
  const auto saving = StartRoutine(Save());
  // The player is captured at the start, and each check compares the current one with it.
  const auto isGone = [player = PlayerLogic::CurrentPlayer()] { return PlayerLogic::CurrentPlayer() != player; };
  co_await Until([=] { return saving->HasEnded() || isGone(); });  // stops when another player signs in
}
Routine SaveLookBehindCommand::Save() {
  if (UnsavedLook::Has(UnsavedLook::Figure)) {
    // The outcome isn't read here, since AvatarSaveCommand forgets its own note on success or
    // final refusal.
    const auto figure = AvatarSaveCommand::Create(this, AvatarLogic::GetLocalAvatarData());
    figure->isQuiet = true;
    co_await Call(figure);
  }
  if (!UnsavedLook::Has(UnsavedLook::Clothes)) co_return;
  // Created only after the figure's save has ended, so the request is built from the gear at that
  // moment.
  const auto clothes = GearLogic::CreateSaveRequest();
  co_await Send(this, clothes, inSilence);
  if (IsAnswered(*clothes)) UnsavedLook::Forget(UnsavedLook::Clothes);
}
