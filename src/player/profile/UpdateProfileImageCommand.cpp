/*
 * Takes the player from choosing a picture to seeing it on their profile. RunInternal has the
 * picture chosen, hands the file to Upload and, if that succeeds, raises the event with a texture
 * and announces the changed player. Upload is static and can be used without this command; it
 * stores the new address and shows its own error message, so callers need only its bool.
 */
#include "player/profile/UpdateProfileImageCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/draw/Texture.h"
#include "net/api/account/UploadProfileImageRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "player/profile/ChooseOwnPicture.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

using StringTable::GetString;

Routine UpdateProfileImageCommand::RunInternal() {
  auto chosen = co_await ChooseOwnPicture(Ref<BaseCommand>(this), EncodedImageFormat::JPEG);
  // No picture was chosen, so the command ends without a message.
  if (!chosen) co_return;
  // Moves only the file out of `chosen`; the decoded picture is still needed for the texture
  // below.
  const auto request = New<UploadProfileImageRequest>(std::move(chosen->file), false);
  if (!co_await Upload(Ref<BaseCommand>(this), request, GetString("webrequest.uploadimage"))) co_return;
  OnUploadedTexture.Raise(New<Texture>(std::move(chosen->picture)));
  PlayerLogic::PlayerUpdate();
}

RoutineOf<bool> UpdateProfileImageCommand::Upload(Ref<BaseCommand> parent, Ref<UploadProfileImageRequest> request,
                                                  std::string progressText) {
  const bool isUploaded = co_await Send(parent, request, progressText);
  // Runs even if sending failed, since the reply may carry the reason for a refusal. An empty
  // verdict means no objection.
  const std::string verdict = PlayerLogic::UpdatePlayerFlagsAfterUpload(request->response.get());
  // Both must hold: a request can succeed while its picture is refused.
  if (verdict.empty() && isUploaded) {
    Player& player = *PlayerLogic::CurrentPlayer();
    player.mobileImageUrl = player.imageUrl = request->uploadImageUrl;
    co_return true;
  }
  co_await Call(ErrorDialogCommand::Create(parent, ZuzuStrings::Sorry(),
                                           verdict.empty() ? GetString("ImageFilter.Error") : verdict));
  // A picture refused by the verdict alone has no API error and leaves no trace in the log.
  if (request->apiErrorCode != ApiError::None) {
    const std::string why = "Unable to load image:" + NameOf(request->apiErrorCode) + " " + request->apiErrorMessage;
    ErrorTrackingManager::LeaveBreadcrumb(why);
    DebugUtils::LogError(why);
  }
  co_return false;
}
