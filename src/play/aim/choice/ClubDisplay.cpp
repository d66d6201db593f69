/*
 * Shows a club's picture, logo, number and type, and separately its reach, so the distance can
 * change without loading the pictures again.
 */
#include "play/aim/choice/ClubDisplay.h"

#include "core/strings/LocalizationLogic.h"
#include "data/MediaProvider.h"
#include "data/images/GUIStreamedTexture.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/Label.h"
#include "play/texts/UnitHelper.h"
#include "shop/equipment/ClubDef.h"

void ClubDisplay::ShowClub(const ClubDef& club) {
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(club.inventoryDisplay.iconUrl), clubSprite);
  const auto& display = club.clubSelectorDisplay;
  // Hidden before the new load begins, so that the previous club's logo does not stay beside the
  // new club's picture.
  clubLogo->gameObject->SetActive(false);
  const std::string& logo = display.brandModelIconUrl;
  ImageLoader::Load(this, logo.empty() ? "" : MediaProvider::GetAssetUrl(logo, display.brandModelClassId), clubLogo,
                    ImageLoader::SetActive);
  // Both labels are optional parts, so a layout may lack them and each is tested before use.
  if (clubNumberLabel) clubNumberLabel->SetText(club.type);
  if (clubTypeLabel) clubTypeLabel->SetText(LocalizationLogic::ClubTypeToString(club.clubClass));
}

// The unit comes from the caller and must suit the number that UnitHelper makes from the feet.
void ClubDisplay::ShowDistance(float feet, const std::string& unit) {
  distanceLabel->SetText(UnitHelper::GetRoundedDistanceFromFeet(feet));
  distanceUnitLabel->SetText(unit);
}
void ClubDisplay::HideDistance() {
  distanceLabel->gameObject->SetActive(false);
  distanceUnitLabel->gameObject->SetActive(false);
}
