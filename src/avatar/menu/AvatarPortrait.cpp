/*
 * Takes a portrait of the menus' figure and uploads it as the player's profile picture, either
 * after asking the player or silently when they have none yet. MakePortrait waits for a running
 * load, poses the figure, renders and restores it; UploadPicture sends the result and stores the
 * new address in the player. An empty picture ends either path before anything is sent.
 */
#include "avatar/menu/AvatarPortrait.h"

#include "avatar/menu/AvatarDecoration.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuController.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "net/api/account/UploadProfileImageRequest.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
// Half the side of the rendered profile texture: 800 pixels become 400.
constexpr int portraitSide = 400;
enum class Progress { Shown, Hidden };

// Empty without a figure.
RoutineOf<Picture> MakePortrait(bool applyMovementChange) {
  co_await Until([] { return !AvatarManager::IsInitializing(); });  // so that the portrait shows the newest look
  // Held weakly because the figure can be destroyed during the wait below, after which it is
  // checked again.
  const Weak<AvatarMenuController> figure = *AvatarManager::avatarController;
  if (!figure) co_return {};
  figure->UpdateProfileState(true);
  // Gives the new pose and backdrop the rest of the frame to take effect before the picture is
  // taken.
  co_await EndOfFrame();
  if (!figure) co_return {};
  const Picture portrait = figure->camera->GetProfileTexture2DCopy(applyMovementChange);
  // Undone before the check for an empty picture, so that a failed render doesn't leave the figure
  // in its profile set-up.
  figure->UpdateProfileState(false);
  if (applyMovementChange) figure->SetToMenuIdle();
  if (portrait.IsEmpty()) co_return {};
  co_return portrait.Resampled(portraitSide, portraitSide);
}

Routine UploadPicture(Picture picture, Progress progress) {
  const auto png = picture.EncodePng(Picture::Alpha::Drop);
  // The size is passed explicitly because PNG data contains zero bytes, which would cut a plain C
  // string short.
  const auto request = New<UploadProfileImageRequest>(
      std::string(reinterpret_cast<const char*>(png.data()), png.size()), true, EncodedImageFormat::PNG);
  const bool isShown = progress == Progress::Shown;
  // The response is read only if sending succeeded, since && stops at the first false. A picture
  // that was sent but not accepted also counts as a failure.
  const bool isAccepted = co_await Send(nullptr, request,
                                        {.message = StringTable::GetString("webrequest.uploadimage"),
                                         .showProgress = isShown,
                                         .showFailureMessage = isShown}) &&
                          request->response->result == ImageReviewResult::Accepted;
  if (!isAccepted) {
    DebugUtils::LogError("Unable to load image:" + NameOf(request->apiErrorCode) + " " + request->apiErrorMessage);
  } else if (const auto& player = PlayerLogic::CurrentPlayer()) {
    // Both addresses are set before PlayerUpdate, so whoever reacts to it finds the new picture.
    player->mobileImageUrl = player->imageUrl = request->uploadImageUrl;
    player->PlayerUpdate();
  }
}
}  // namespace

Routine AvatarPortrait::PromptToUploadPhoto(Ref<BaseCommand> owner) {
  const AvatarManager* manager = *AvatarManager::instance;
  if (!manager) co_return;
  // Done before the question, so the overlay is gone whatever the answer. The manager is a plain
  // pointer and isn't used after the wait.
  AvatarDecoration::RemoveMaterial(manager->Figure(), "apparel_overlay");
  const auto question = co_await Call(ConfirmDialogCommand::Create(
      owner, StringTable::GetString("Avatar.customImageTitle"), StringTable::GetString("Avatar.customImageBody"),
      ZuzuStrings::Yes(), ZuzuStrings::No()));
  if (question->result == ConfirmDialogAction::Confirm) co_await UploadAvatarProfile(true);
}

Routine AvatarPortrait::UploadAvatarProfile(bool applyMovementChange) {
  const Picture portrait = co_await MakePortrait(applyMovementChange);
  if (!portrait.IsEmpty()) co_await UploadPicture(portrait, Progress::Shown);
}

Routine AvatarPortrait::MakeFirstPortrait() {
  const auto player = PlayerLogic::CurrentPlayer();
  // A player who already has a picture keeps it.
  if (!player || !player->DisplayImageUrl().empty()) co_return;
  const Picture portrait = co_await MakePortrait(true);
  if (portrait.IsEmpty()) co_return;
  // Returns the figure to its home pose before the upload, so the menu doesn't have to wait for
  // the network.
  AvatarManager::SetForHomeMenu();
  co_await UploadPicture(portrait, Progress::Hidden);
}
