/*
 * Takes a picture from the album picker to an encoded square through one temporary file: the
 * picker fills it, its content is decoded and scaled, and the encoded result is written back over
 * it. The screen is darkened only until the picker closes. Failures after that show their message
 * first and then return empty.
 */
#include "player/profile/ChooseOwnPicture.h"

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/device/AlbumPicker.h"
#include "engine/files/UserFiles.h"
#include "net/errors/ErrorDialogCommand.h"
#include "ui/look/DarkenScreenCommand.h"

using StringTable::GetString;

namespace {
// The picker copies the chosen picture to this file, so the player's original is never changed.
struct ProfileImageFile {
  static constexpr const char* name = "jexProfileImage.png";
  ~ProfileImageFile() { UserFiles::Remove(name); }
};

std::string Encode(const Picture& picture, EncodedImageFormat format) {
  // The length is passed along because image bytes can contain zeros.
  const auto bytes = format == EncodedImageFormat::PNG ? picture.EncodePng() : picture.EncodeJpeg();
  return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

Routine ShowFileError(Ref<BaseCommand> parent, const char* key) {
  co_await Call(ErrorDialogCommand::Create(parent, GetString("error.header.uploadImage"), GetString(key)));
}
}  // namespace

RoutineOf<std::optional<OwnPicture>> ChooseOwnPicture(Ref<BaseCommand> parent, EncodedImageFormat format) {
  const auto darken = DarkenScreenCommand::Create(parent);
  darken->Run();
  const auto picker = AlbumPicker::Open(ProfileImageFile::name);
  co_await picker;
  darken->Destroy();
  if (picker->LacksDialog()) co_await ShowFileError(parent, "error.text.noFileDialog");
  if (!picker->Picture()) co_return std::nullopt;

  // Created only once a picture exists; from here its destructor removes the file on the error
  // returns as well as on success.
  const ProfileImageFile copy;
  const Picture chosen = Picture::Decode(UserFiles::Read(copy.name).value_or(""));
  if (chosen.IsEmpty()) {
    co_await ShowFileError(parent, "error.text.uploadImage");
    co_return std::nullopt;
  }
  OwnPicture own{JexUtilities::ScaleTexture(chosen, OwnPicture::side, OwnPicture::side), {}};
  own.file = Encode(own.picture, format);
  if (!UserFiles::Write(copy.name, own.file)) {
    co_await ShowFileError(parent, "error.text.uploadImageNoSpace");
    co_return std::nullopt;
  }
  co_return own;
}
