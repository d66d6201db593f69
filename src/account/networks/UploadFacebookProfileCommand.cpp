#include "account/networks/UploadFacebookProfileCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/JexUtilities.h"
#include "engine/draw/Picture.h"
#include "engine/web/WebTransfer.h"
#include "net/api/account/UploadProfileImageRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "player/PlayerLogic.h"
#include "player/PlayerRules.h"
#include "services/ErrorTrackingManager.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetString;

static constexpr int pictureSide = 400;
static constexpr std::int64_t mostBytes = 4 << 20;

Ref<UploadFacebookProfileCommand> UploadFacebookProfileCommand::Create(BaseCommand* parent,
                                                                       const std::string& profileUrl) {
  const auto command = TypedBaseCommand::Create(parent);
  command->profileUrl = profileUrl;
  return command;
}

Routine UploadFacebookProfileCommand::RunInternal() {
  if (profileUrl.empty() || !PlayerLogic::CanUploadCustomPhoto()) co_return;
  const auto question = co_await Call(ConfirmDialogCommand::Create(this, GetString("FacebookLogin.profileTitle"),
                                                                   GetString("FacebookLogin.profileBody")));
  if (question->result != ConfirmDialogAction::Confirm) co_return;

  const auto transfer = WebTransfer::Get(profileUrl);
  co_await Until([&] { return transfer->IsDone() || transfer->BytesReceived() > mostBytes; });
  const bool isUsable = transfer->IsDone() && transfer->Error().empty() && transfer->BytesReceived() <= mostBytes;
  const Picture picture = isUsable ? Picture::Decode(transfer->Bytes()) : Picture();
  if (picture.IsEmpty()) co_return;
  const auto png = JexUtilities::ScaleTexture(picture, pictureSide, pictureSide).EncodePng();
  co_await Upload(std::string(reinterpret_cast<const char*>(png.data()), png.size()));
}

Routine UploadFacebookProfileCommand::Upload(std::string png) {
  const auto request = New<UploadProfileImageRequest>(std::move(png), false, EncodedImageFormat::PNG);
  const auto runner =
      co_await Call(ExecuteRequestCommand::Create(this, request, GetString("webrequest.uploadingimage")));
  const std::string verdict = PlayerLogic::UpdatePlayerFlagsAfterUpload(request->response.get());
  if (verdict.empty() && runner->result == ExecuteRequestCommand::Result::Success) {
    Player& player = *PlayerLogic::CurrentPlayer();
    player.mobileImageUrl = player.imageUrl = request->uploadImageUrl;
    co_return;
  }
  co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::Sorry(), verdict));
  if (request->apiErrorCode == ApiError::None) co_return;
  const std::string why = "Unable to load image:" + NameOf(request->apiErrorCode) + " " + request->apiErrorMessage;
  ErrorTrackingManager::LeaveBreadcrumb(why);
  DebugUtils::LogError(why);
}
