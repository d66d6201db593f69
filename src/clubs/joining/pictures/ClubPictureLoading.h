#pragma once
#include "clubs/joining/pictures/ClubPictureList.h"
#include "core/commands/BaseCommand.h"

class Texture;

// What the screens on which a club gets its pictures ask the server. Who is told of a failure, is told here.
namespace ClubPictureLoading {
Routine CheckBannedStatus(Ref<BaseCommand> owner);  // whether the player may upload pictures
RoutineOf<std::optional<ClubPictures>> Library(Ref<BaseCommand> owner);

// Lets the player choose a picture of their own and makes it the logo of their club. Nothing: it stays as it was.
RoutineOf<Ref<Texture>> UploadLogo(Ref<BaseCommand> owner);

RoutineOf<bool> Save(Ref<BaseCommand> owner, std::string logo, std::string banner);  // names; empty: as it was
}  // namespace ClubPictureLoading
