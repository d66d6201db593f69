#pragma once
#include "clubs/joining/pictures/ClubPictureList.h"
#include "core/commands/BaseCommand.h"

class Texture;

// What the screens on which a club gets its pictures ask the server. Who is told of a failure, is told here.
namespace ClubPictureLoading {
Routine CheckBannedStatus(Ref<BaseCommand> owner);  // whether the player may upload pictures
RoutineOf<std::optional<ClubPictures>> Library(Ref<BaseCommand> owner);

// Lets the player choose a picture of their own and makes it the logo of their club.
struct UploadedLogo {
  Ref<Texture> picture;    // absent: the logo stays as it was
  bool isRefused = false;  // by those who review pictures
};
RoutineOf<UploadedLogo> UploadLogo(Ref<BaseCommand> owner);

// By their names; empty: as it was. The server tells those of a new club from those that replace others.
RoutineOf<bool> Save(Ref<BaseCommand> owner, std::string logo, std::string banner, bool isNewClub = false);
}  // namespace ClubPictureLoading
