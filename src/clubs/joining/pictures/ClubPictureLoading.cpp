/*
 * Wraps the requests for club pictures in coroutines that wait for the server and hand back a
 * plain result: an empty optional, false or an UploadedLogo without a picture means that nothing
 * was obtained or saved. UploadLogo has the longest path: permission, choice of a picture, upload,
 * and then the player flags from the response, which can still turn the picture down.
 */
#include "clubs/joining/pictures/ClubPictureLoading.h"

#include "clubs/CCLogic.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/draw/Texture.h"
#include "net/api/account/CustomImagesAllowedRequest.h"
#include "net/api/clubs/CCClubLogoRequest.h"
#include "net/api/clubs/CCGetAvailableImagesRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "player/profile/ChooseOwnPicture.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

using StringTable::GetString;

namespace ClubPictureLoading {
static SendOptions Saving() {
  return {.message = GetString("CC.create.clubimageselection"), .allowCancel = CancelFlags::AfterError};
}
static Call<ErrorDialogCommand> Refuse(const Ref<BaseCommand>& owner, const std::string& why) {
  return Call(ErrorDialogCommand::Create(owner, ZuzuStrings::Sorry(), why));
}

Routine CheckBannedStatus(Ref<BaseCommand> owner) {
  co_await Send(owner, New<CustomImagesAllowedRequest>(), GetString("Request.CustomImagesAllowed"));
}

RoutineOf<std::optional<ClubPictures>> Library(Ref<BaseCommand> owner) {
  const auto request = New<CCGetAvailableImagesRequest>();
  const SendOptions options{.message = GetString("CC.create.loadimages"), .allowCancel = CancelFlags::AfterError};
  // A request that succeeds without a response counts as a failure too, as the next line
  // dereferences it.
  if (!co_await Send(owner, request, options) || !request->response) co_return std::nullopt;
  co_return *request->response;
}

RoutineOf<bool> Save(Ref<BaseCommand> owner, std::string logo, std::string banner, bool isNewClub) {
  // The flag is passed on negated: a new club sends false, an existing one true.
  co_return co_await Send(owner, New<CCClubLogoRequest>(CCLogic::GetClubId(), logo, banner, !isNewClub), Saving());
}

RoutineOf<UploadedLogo> UploadLogo(Ref<BaseCommand> owner) {
  if (!PlayerLogic::CanUploadCustomPhoto()) {
    const bool isBanned = PlayerLogic::CurrentPlayer()->isUserBannedFromCustomAvatar;
    co_await Refuse(owner, GetString(isBanned ? "ImageFilter.Banned" : "ImageFilter.MaxUpload"));
    co_return UploadedLogo();
  }
  auto chosen = co_await ChooseOwnPicture(owner, EncodedImageFormat::PNG);
  // Without a choice the routine ends quietly, with isRefused still false.
  if (!chosen) co_return UploadedLogo();

  // Only the file is moved out of the choice here; its picture is still needed for the texture at
  // the end.
  const auto request =
      New<CCClubLogoRequest>(CCLogic::GetClubId(), std::move(chosen->file), EncodedImageFormat::PNG, false);
  if (!co_await Send(owner, request, Saving())) {
    const std::string why = "Unable to load image:" + NameOf(request->apiErrorCode) + " " + request->apiErrorMessage;
    ErrorTrackingManager::LeaveBreadcrumb(why);
    DebugUtils::LogError(why);
    co_return UploadedLogo();
  }
  const std::string verdict = PlayerLogic::UpdatePlayerFlagsAfterUpload(request->response.get());
  // The upload itself succeeded, but a verdict that isn't empty is the reason for a refusal, shown
  // to the player as it is.
  if (!verdict.empty()) {
    co_await Refuse(owner, verdict);
    co_return UploadedLogo{.isRefused = true};
  }
  co_return UploadedLogo{.picture = New<Texture>(std::move(chosen->picture))};
}
}  // namespace ClubPictureLoading
