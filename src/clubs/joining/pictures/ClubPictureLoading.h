#pragma once
#include "clubs/joining/pictures/ClubPictureList.h"
#include "core/commands/BaseCommand.h"

class Texture;

// The requests of the screens that choose a club's pictures. Each function shows its errors to the player.
namespace ClubPictureLoading {
Routine CheckBannedStatus(Ref<BaseCommand> owner);  // updates whether the player may upload pictures
RoutineOf<std::optional<ClubPictures>> Library(Ref<BaseCommand> owner);

// Lets the player choose a picture of their own and makes it the logo of their club.
struct UploadedLogo {
  Ref<Texture> picture;    // null: the logo hasn't changed
  bool isRefused = false;  // the picture was rejected in review
};
RoutineOf<UploadedLogo> UploadLogo(Ref<BaseCommand> owner);

// Saves pictures by name; an empty name keeps the current one. The server treats a new club's first pictures
// differently.
RoutineOf<bool> Save(Ref<BaseCommand> owner, std::string logo, std::string banner, bool isNewClub = false);
}  // namespace ClubPictureLoading
