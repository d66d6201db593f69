#pragma once
#include "core/commands/TypedBaseCommand.h"

class Texture;
class UploadProfileImageRequest;

// Lets the player choose a picture of their own for the profile, and uploads it.
class UpdateProfileImageCommand final : public TypedBaseCommand<UpdateProfileImageCommand> {
 public:
  // Uploads a picture and, if the review accepts it, makes it the player's. Otherwise shows a message and returns
  // false.
  static RoutineOf<bool> Upload(Ref<BaseCommand> parent, Ref<UploadProfileImageRequest> request,
                                std::string progressText);

  Event<void(Texture*)> OnUploadedTexture;

 private:
  Routine RunInternal() override;
};
