#pragma once
#include <optional>
#include <string>

#include "core/commands/BaseCommand.h"
#include "engine/draw/Picture.h"
#include "net/records/ImageUpload.h"

// A picture that the player has chosen, as it is uploaded: square, whatever shape it had.
struct OwnPicture {
  static constexpr int side = 400;

  Picture picture;
  std::string file;  // in the format that was asked for
};

// Lets the player choose one on the device. Nothing: they chose none, or one that can't be used, and know it.
RoutineOf<std::optional<OwnPicture>> ChooseOwnPicture(Ref<BaseCommand> parent, EncodedImageFormat format);
