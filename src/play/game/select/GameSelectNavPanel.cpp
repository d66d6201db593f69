/*
 * Shows the name, place and logo of the selected course, plus the logo of the swing device in use.
 * InitGameType can be called again for another course; GameTypeActive switches the course part and
 * the device logos together.
 */
#include "play/game/select/GameSelectNavPanel.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "play/game/select/PlayCourse.h"
#include "state/devices/SwingDeviceManager.h"

PANEL(CreateGameSelectNavPanel, GameSelectNavPanel, "GameSelectNavPanel", BaseWidth)

void GameSelectNavPanel::InitGameType(const PlayCourse& playCourse) {
  // The caller must have selected a course, as the pointer is not checked.
  const CourseConfig::Course& course = *playCourse.selectedCourse;
  courseNameLabel->SetText(ToUpper(course.name));
  courseLocationLabel->SetText(ToUpper(course.LocationText()));
  // Hidden first, so that the logo of an earlier course does not stay visible while a new one
  // loads or when this course has none.
  courseLogoTexture->gameObject->SetActive(false);
  if (!course.courseLogo.empty()) {
    ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(course.courseLogo), courseLogoTexture,
                      ImageLoader::SetActive);
  }
  GameTypeActive(true);
}

void GameSelectNavPanel::GameTypeActive(bool isActive) {
  courseParent->SetActive(isActive);
  SetupSwingDeviceLogo(isActive);
}

void GameSelectNavPanel::SetupSwingDeviceLogo(bool isActive) {
  // Each logo needs its own device mode; without a matching device both are hidden.
  phiZuzuLogo->SetActive(isActive && SwingDeviceManager::IsPhigolfMode());
  skyTrakLogo->SetActive(isActive && SwingDeviceManager::IsSkyTrakMode());
}

void GameSelectNavPanel::Destroyed() { ImageLoader::Remove(this); }
