/*
 * Saves the parts of a look in a fixed order: the hand in the local options, the body as an
 * equipped item, then skin, face and hair in one request. The first request that fails ends the
 * run and leaves `result` at Failed. The look is noted as unsaved before the first request and
 * forgotten after the last one succeeds, so a run that breaks off can be made up for later.
 */
#include "avatar/editor/AvatarSaveCommand.h"

#include "avatar/AvatarLogicOptions.h"
#include "core/strings/StringTable.h"
#include "net/api/equipment/SetPlayerModelRequest.h"
#include "net/api/inventory/EquipPlayerItemsRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/UnsavedLook.h"

Ref<AvatarSaveCommand> AvatarSaveCommand::Create(BaseCommand* parent, const AvatarData& avatarData) {
  const auto command = TypedBaseCommand::Create(parent);
  command->avatarData = avatarData;
  return command;
}

Routine AvatarSaveCommand::RunInternal() {
  if (const auto& player = PlayerLogic::CurrentPlayer()) UnsavedLook::Note(UnsavedLook::Figure, *player);
  const bool isLeftHanded = AvatarLogic::IsLeftHanded(avatarData.hand);
  // Only if it has changed, since setting the hand resets the figure's pose.
  if (isLeftHanded != OptionsLogic::GetAvatartHandednessLeft()) OptionsLogic::SetAvatarHandedness(isLeftHanded);
  // A missing body also ends the run here, so the remaining choices aren't sent without one.
  if (!co_await SaveAvatarLegacyValues()) co_return;
  AvatarLogic::HandleAvatarChange(avatarData);
  if (!co_await SaveCustomization()) co_return;
  UnsavedLook::Forget(UnsavedLook::Figure);
  result = CommandResult::Success;
}

// For the store, each body is an item. The option has the item's id in `imageUrl`.
RoutineOf<bool> AvatarSaveCommand::SaveAvatarLegacyValues() {
  if (!avatarData.gender) co_return false;
  const auto request = New<EquipPlayerItemsRequest>(ItemType::Avatar, avatarData.gender->imageUrl);
  co_return co_await Save(request, StringTable::GetString("webrequest.saveoptions"));
}

RoutineOf<bool> AvatarSaveCommand::SaveCustomization() {
  const auto request = New<SetPlayerModelRequest>();
  request->skinToneCode = AvatarData::IdOf(avatarData.skin);
  request->faceCode = AvatarData::IdOf(avatarData.face);
  request->hairStyleCode = AvatarData::IdOf(avatarData.hair);
  request->hairColorCode = AvatarData::IdOf(avatarData.hairColor);
  co_return co_await Save(request, StringTable::GetExpandedString("webrequest.setplayermodel"));
}

// An expired sign-in is no verdict on the look itself: the same request can succeed later, so it
// doesn't count as final.
static bool IsRefusedForGood(const Request& request) {
  constexpr int notSignedIn = 401;
  return IsRefused(request) && request.httpStatus != notSignedIn;
}
RoutineOf<bool> AvatarSaveCommand::Save(Ref<Request> request, std::string message) {
  const bool isSaved =
      co_await Send(this, request, {.message = message, .showProgress = !isQuiet, .showFailureMessage = !isQuiet});
  // Without this, a refused look would stay noted and be sent again with each background save. A
  // save that isn't quiet keeps its note even when refused.
  if (isQuiet && !isSaved && IsRefusedForGood(*request)) UnsavedLook::Forget(UnsavedLook::Figure);
  co_return isSaved;
}
