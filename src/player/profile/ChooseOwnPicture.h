#pragma once
#include <optional>
#include <string>

#include "core/commands/BaseCommand.h"
#include "engine/draw/Picture.h"
#include "net/records/ImageUpload.h"

// A picture that the player has chosen, scaled to a square for the upload.
struct OwnPicture {
  static constexpr int side = 400;

  Picture picture;
  std::string file;  // encoded in the requested format
};

// Lets the player choose a picture on the device. Returns empty if they cancel, or after an error message.
RoutineOf<std::optional<OwnPicture>> ChooseOwnPicture(Ref<BaseCommand> parent, EncodedImageFormat format);
