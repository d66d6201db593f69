#pragma once
#include "core/commands/TypedBaseCommand.h"

class Texture;
class UploadProfileImageRequest;

// Lets the player choose a picture of their own for the profile, and uploads it.
class UpdateProfileImageCommand final : public TypedBaseCommand<UpdateProfileImageCommand> {
 public:
  // Sends a picture, and tells the player when the review refuses it. Once it is accepted it is the player's.
  static RoutineOf<bool> Upload(Ref<BaseCommand> parent, Ref<UploadProfileImageRequest> request,
                                std::string progressText);

  Event<void(Texture*)> OnUploadedTexture;

 private:
  Routine RunInternal() override;
};
