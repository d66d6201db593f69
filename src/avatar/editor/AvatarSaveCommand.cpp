#include "avatar/editor/AvatarSaveCommand.h"

#include "avatar/AvatarLogicOptions.h"
#include "core/strings/StringTable.h"
#include "net/api/equipment/SetPlayerModelRequest.h"
#include "net/api/inventory/EquipPlayerItemsRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "options/OptionsLogic.h"

Ref<AvatarSaveCommand> AvatarSaveCommand::Create(BaseCommand* parent, const AvatarData& avatarData) {
  const auto command = TypedBaseCommand::Create(parent);
  command->avatarData = avatarData;
  return command;
}

Routine AvatarSaveCommand::RunInternal() {
  OptionsLogic::SetAvatarHandedness(AvatarLogic::IsLeftHanded(avatarData.hand));
  if (!co_await SaveAvatarLegacyValues()) co_return;
  AvatarLogic::HandleAvatarChange(avatarData);
  if (co_await SaveCustomization()) result = CommandResult::Success;
}

// The store knows each body as an item, whose id the option carries in the place of a picture's address.
RoutineOf<bool> AvatarSaveCommand::SaveAvatarLegacyValues() {
  if (!avatarData.gender) co_return false;
  const auto request = New<EquipPlayerItemsRequest>(ItemType::Avatar, avatarData.gender->imageUrl);
  const auto runner =
      co_await Call(ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.saveoptions")));
  co_return runner->result == ExecuteRequestCommand::Result::Success;
}

RoutineOf<bool> AvatarSaveCommand::SaveCustomization() {
  const auto request = New<SetPlayerModelRequest>();
  request->skinToneCode = AvatarData::IdOf(avatarData.skin);
  request->faceCode = AvatarData::IdOf(avatarData.face);
  request->hairStyleCode = AvatarData::IdOf(avatarData.hair);
  request->hairColorCode = AvatarData::IdOf(avatarData.hairColor);
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(this, request, StringTable::GetExpandedString("webrequest.setplayermodel")));
  co_return runner->result == ExecuteRequestCommand::Result::Success;
}
