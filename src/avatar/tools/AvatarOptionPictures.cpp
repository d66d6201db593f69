/*
 * Photographs variants of the default male and female figures and then ends the application.
 * ShotsOf builds the list for one gender from a plain figure, with Wearing and Dyed making the
 * variants. PhotographAll takes the pictures one after another, once the server and the files are
 * ready.
 */
#include "avatar/tools/AvatarOptionPictures.h"

#include "avatar/AvatarLogic.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/tools/AvatarTools.h"
#include "engine/device/Application.h"

// Changes a copy and returns it. A figure that wears nothing in this slot comes back as it was.
static PlayerAvatarAsset Wearing(PlayerAvatarAsset figure, const WearableDef& wearable) {
  std::ranges::replace_if(
      figure.wearableItems, [&](const WearableDef& worn) { return worn.slot == wearable.slot; }, wearable);
  return figure;
}

static PlayerAvatarAsset Dyed(PlayerAvatarAsset figure, WearableSlot slot, const Color& color) {
  for (WearableDef& worn : figure.wearableItems) {
    // Colors the first property of the first material. An item in this slot without either makes
    // `at` throw.
    if (worn.slot == slot) worn.materialDefs.at(0).colorPropertyList.at(0).color = color;
  }
  return figure;
}

void AvatarOptionPictures::Started() {
  AvatarTools::StartServices();
  StartRoutine(PhotographAll());
}

Routine AvatarOptionPictures::PhotographAll() {
  co_await AvatarTools::ExpectServer();
  co_await AvatarTools::Download(AvatarTools::AvatarAndClubFiles());
  AvatarManager::Create(true);
  for (const bool isMale : {true, false}) {
    for (const Shot& shot : ShotsOf(isMale)) {
      // A pose with a club is taken 0.9 seconds after its start, the others after 0.3.
      co_await AvatarTools::Photograph(
          {shot.figure, shot.pose, shot.holdsClub ? 0.9f : 0.3f, shot.holdsClub, shot.camera}, "options/" + shot.name);
    }
  }
  Application::Quit();
}

std::vector<AvatarOptionPictures::Shot> AvatarOptionPictures::ShotsOf(bool isMale) {
  using Camera = AvatarCamera::CameraPosition;
  const auto def =
      AvatarLogic::FindAvatarAssetDef(isMale ? AvatarLogic::MaleAvatarAssetId() : AvatarLogic::FemaleAvatarAssetId());
  const std::string gender = isMale ? "Male" : "Female";
  // All variants start from this figure with its fixed hair color, so they differ only in what
  // their picture is about.
  const PlayerAvatarAsset plain =
      Dyed({def, AvatarLogic::GetWearableList(*def, nullptr)}, WearableSlot::HairColor, Color::FromRgb(0x6B4226));

  // Skin and hair are white, because the editor tints them. "sample/pictures/figures" compares light and dark hair to
  // find the hair's pixels.
  std::vector<Shot> shots{{"AvatarBody" + gender, plain, Camera::Apparel},
                          {"AvatarSkin" + gender, Dyed(plain, WearableSlot::Skin, colors::White)},
                          {"LightHair" + gender, Dyed(plain, WearableSlot::HairColor, colors::White)},
                          {"DarkHair" + gender, Dyed(plain, WearableSlot::HairColor, colors::Black)}};
  // The name has no gender in it, so a second picture for the female figure would use the same
  // file name.
  if (isMale)
    shots.push_back({"AvatarHand", plain, Camera::Full, AvatarAnimationController::State::Downswing_Full, true});
  for (const auto& [slot, name] :
       {std::pair(WearableSlot::Head, "AvatarFace"), std::pair(WearableSlot::Hair, "AvatarHair")}) {
    // Counts from 1 within each slot, in the order of the definitions: the third hair of the
    // female figure becomes "AvatarHairFemale3". Reordering the definitions therefore changes
    // which picture gets which name.
    int number = 0;
    for (const WearableDef& wearable : def->wearableDefs) {
      if (wearable.slot == slot) shots.push_back({name + gender + std::to_string(++number), Wearing(plain, wearable)});
    }
  }
  return shots;
}
