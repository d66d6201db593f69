/*
 * Sends the item's gear code to the server and, on success, plays a sound and applies the reply to
 * the command's item.
 */
#include "shop/gear/UpgradeGearCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/UpgradeGearRequest.h"
#include "net/transport/Send.h"
#include "shop/gear/GearLogic.h"
#include "ui/sound/SoundLogic.h"

Ref<UpgradeGearCommand> UpgradeGearCommand::Create(BaseCommand* parent, const ApparelItem& item) {
  const auto command = TypedBaseCommand::Create(parent);
  command->item = item;
  return command;
}

Routine UpgradeGearCommand::RunInternal() {
  // An item without gear, like a failed request below, ends the command with the result still
  // Failed.
  if (!item.gear) co_return;
  const auto request = New<UpgradeGearRequest>();
  request->gearCode = item.gear->code;
  if (!co_await Send(this, request, StringTable::GetString("webrequest.upgradeGear"))) co_return;
  SoundLogic::PlayGUIAudioEvent("itemUpgraded_notification");
  result = CommandResult::Success;
  GearLogic::HandleGearUpgrade(item, *request->response);
}
