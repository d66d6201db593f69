#include "account/networks/UploadFacebookProfileCommand.h"

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/draw/Picture.h"
#include "engine/web/WebTransfer.h"
#include "net/api/account/UploadProfileImageRequest.h"
#include "player/profile/ChooseOwnPicture.h"
#include "player/profile/UpdateProfileImageCommand.h"
#include "state/player/PlayerRules.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetString;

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
  constexpr int side = OwnPicture::side;
  const auto png = JexUtilities::ScaleTexture(picture, side, side).EncodePng();
  const auto request = New<UploadProfileImageRequest>(
      std::string(reinterpret_cast<const char*>(png.data()), png.size()), false, EncodedImageFormat::PNG);
  co_await UpdateProfileImageCommand::Upload(Ref<BaseCommand>(this), request, GetString("webrequest.uploadingimage"));
}
