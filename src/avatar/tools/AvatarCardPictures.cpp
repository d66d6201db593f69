/*
 * Takes a fixed series of player portraits and then ends the application. Started launches
 * PhotographAll, which waits for the server and the files before it goes through the table in
 * Shots. For each entry, Photograph dresses a default figure in the listed wearables and passes it
 * on with its pose and file name.
 */
#include "avatar/tools/AvatarCardPictures.h"

#include "avatar/AvatarLogic.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/tools/AvatarTools.h"
#include "engine/device/Application.h"
#include "engine/ui/templates/Attributes.h"

void AvatarCardPictures::Started() {
  AvatarTools::StartServices();
  StartRoutine(PhotographAll());
}

Routine AvatarCardPictures::PhotographAll() {
  co_await AvatarTools::ExpectServer();
  co_await AvatarTools::Download(AvatarTools::AvatarAndClubFiles());
  AvatarManager::Create(true);
  // Waits for each picture before the next one begins, so quitting can't cut off the last.
  for (const Shot& shot : Shots()) co_await Photograph(shot);
  Application::Quit();
}

std::vector<AvatarCardPictures::Shot> AvatarCardPictures::Shots() {
  using enum AvatarAnimationController::State;
  // The final `true` puts a club in the player's hands; entries that omit it are shown without
  // one.
  return {
      {"swing", false, "shirt_meadow pants_meadow hat_visor hair_female_2 skin_2 hairColor_4 face_2", Downswing_Full, 2,
       true},
      {"strike", true, "shirt_harbour pants_plain hat_cap_sky hair_male_2 skin_3 hairColor_2 face_1", Downswing_Full,
       0.4f, true},
      {"putt", false, "shirt_summit pants_plain hat_cap_gold hair_female_1 skin_4 hairColor_1 face_1", Idle_Putt, 0.3f,
       true},
      {"address", true, "shirt_meadow pants_summit hat_cap_coral hair_male_1 skin_1 hairColor_4 face_3", Idle_Full,
       0.3f, true},
      {"proud", true, "shirt_summit pants_meadow hat_cap_slate hair_male_3 skin_5 hairColor_1 face_2", f_pose02, 0.3f},
      {"ready", false, "shirt_harbour pants_harbour hat_visor_lemon hair_female_3 skin_1 hairColor_5 face_3", f_pose05,
       0.3f},
      {"wave", false, "shirt_meadow pants_meadow hat_visor hair_female_2 skin_2 hairColor_4 face_2", f_pose03, 0.3f},
      {"watch", true, "shirt_harbour pants_plain hat_cap_sky hair_male_2 skin_3 hairColor_2 face_1", f_pose07, 0.3f},
  };
}

// Takes the shot by value, so the routine has its own copy while it is suspended.
Routine AvatarCardPictures::Photograph(Shot shot) {
  const auto def = AvatarLogic::FindAvatarAssetDef(shot.isMale ? AvatarLogic::MaleAvatarAssetId()
                                                               : AvatarLogic::FemaleAvatarAssetId());
  PlayerAvatarAsset player{def, AvatarLogic::GetWearableList(*def, nullptr)};
  for (WearableDef& worn : player.wearableItems) {
    // Each id is a copy, since the prefix may be added to it.
    for (std::string id : SplitWords(shot.wearables)) {
      // An id that isn't found as it stands gets the brand's prefix: "shirt_meadow" becomes
      // "zori_shirt_meadow" for a woman and "vovi_shirt_meadow" for a man.
      if (!AvatarLogic::GetWearable(id, *def)) id = (shot.isMale ? "vovi_" : "zori_") + id;
      const WearableDef* chosen = AvatarLogic::GetWearable(id, *def);
      // Only slots in the default list can be filled. An id that is still unknown is skipped, and
      // its slot keeps the default.
      if (chosen && chosen->slot == worn.slot) worn = *chosen;
    }
  }
  co_await AvatarTools::Photograph({player, shot.pose, shot.seconds, shot.holdsClub}, "players/" + shot.name);
}
