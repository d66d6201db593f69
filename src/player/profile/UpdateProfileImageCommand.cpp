#include "player/profile/UpdateProfileImageCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/JexUtilities.h"
#include "engine/device/AlbumPicker.h"
#include "engine/draw/Texture.h"
#include "engine/files/UserFiles.h"
#include "net/api/account/UploadProfileImageRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/look/DarkenScreenCommand.h"

using StringTable::GetString;

// The picker copies the player's choice to this file, so theirs is never written.
static constexpr const char* profileImageFile = "jexProfileImage.png";

Routine UpdateProfileImageCommand::RunInternal() {
  const auto darken = DarkenScreenCommand::Create(this);
  darken->Run();
  const auto picker = AlbumPicker::Open(profileImageFile);
  co_await picker;
  darken->Destroy();
  if (picker->Picture()) co_await UploadFile();
}

void UpdateProfileImageCommand::Destroyed() { UserFiles::Remove(profileImageFile); }

Routine UpdateProfileImageCommand::UploadFile() {
  const Picture chosen = Picture::Decode(UserFiles::Read(profileImageFile).value_or(""));
  if (chosen.IsEmpty()) co_return co_await ShowFileError("error.text.uploadImage");
  Picture picture = JexUtilities::ScaleTexture(chosen, pictureSide, pictureSide);
  const auto bytes = picture.EncodeJpeg();
  std::string jpeg(reinterpret_cast<const char*>(bytes.data()), bytes.size());
  if (!UserFiles::Write(profileImageFile, jpeg)) co_return co_await ShowFileError("error.text.uploadImageNoSpace");

  const auto request = New<UploadProfileImageRequest>(std::move(jpeg), false);
  if (!co_await Upload(Ref<BaseCommand>(this), request, GetString("webrequest.uploadimage"))) co_return;
  OnUploadedTexture.Raise(New<Texture>(std::move(picture)));
  PlayerLogic::PlayerUpdate();
}

Routine UpdateProfileImageCommand::ShowFileError(const char* key) {
  co_await Call(ErrorDialogCommand::Create(this, GetString("error.header.uploadImage"), GetString(key)));
}

RoutineOf<bool> UpdateProfileImageCommand::Upload(Ref<BaseCommand> parent, Ref<UploadProfileImageRequest> request,
                                                  std::string progressText) {
  const bool isUploaded = co_await Send(parent, request, progressText);
  const std::string verdict = PlayerLogic::UpdatePlayerFlagsAfterUpload(request->response.get());
  if (verdict.empty() && isUploaded) {
    Player& player = *PlayerLogic::CurrentPlayer();
    player.mobileImageUrl = player.imageUrl = request->uploadImageUrl;
    co_return true;
  }
  co_await Call(ErrorDialogCommand::Create(parent, ZuzuStrings::Sorry(),
                                           verdict.empty() ? GetString("ImageFilter.Error") : verdict));
  if (request->apiErrorCode != ApiError::None) {
    const std::string why = "Unable to load image:" + NameOf(request->apiErrorCode) + " " + request->apiErrorMessage;
    ErrorTrackingManager::LeaveBreadcrumb(why);
    DebugUtils::LogError(why);
  }
  co_return false;
}
