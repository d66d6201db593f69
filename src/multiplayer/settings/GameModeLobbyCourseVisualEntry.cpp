/*
 * Shows the name and picture of a game's course in one of two sections. Init asks for the wide
 * picture first, and the callback then decides which section is visible and loads the standard
 * picture if the wide one is missing.
 */
#include "multiplayer/settings/GameModeLobbyCourseVisualEntry.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Texture.h"
#include "play/world/CourseConfig.h"
#include "services/ErrorTrackingManager.h"

void GameModeLobbyCourseVisualEntry::Init(const IGameModeData& gameModeData,
                                          const std::optional<MpGameIdentifier>& gameIdentifier) {
  if (!gameIdentifier) return lobbySection->SetActive(false);  // no course is known yet
  const auto expect = [](bool condition, const std::string& text) {
    ErrorTrackingManager::BreadCrumbAssert(condition, "GameModeLobbyCourseVisualEntry.Init", text);
  };
  const std::string& courseId = gameIdentifier->courseId;
  const auto* course = CourseConfig::Instance().FindByCourseId(courseId);
  expect(!courseId.empty(), "gameIdentifier has no course Id");
  expect(course, "no course found for courseId" + courseId);
  // Tests the same condition as the line before, to add the mode and type of the game to the
  // report.
  expect(course, "GameModeData " + NameOf(gameModeData.GetGameMode()) + " + " + NameOf(gameModeData.GetGameType()));
  if (!course) return;

  // Both sections get the name, because which of them will be seen is settled only when the wide
  // picture has loaded or failed.
  courseName->SetText(course->name);
  courseLobbyName->SetText(course->name);
  const std::string wide = MediaProvider::GetTabletMediaUrl(course->courseImage + "Lobby.png");
  const std::string usual = MediaProvider::GetTabletMediaUrl(course->courseImage + ".png");
  // `usual` is captured by value since the callback can run after Init has returned. For an image
  // "A" the URLs end in "ALobby.png" and "A.png".
  ImageLoader::Load(this, wide, [this, usual](const std::string&, Texture* picture) {
    standardSection->SetActive(!picture);
    lobbySection->SetActive(picture);
    if (picture) return courseImageLobbyTexture->SetTexture(picture);
    ImageLoader::Load(this, usual, courseImageTexture);
  });
}
// The callback writes to this entry's widgets, so its requests are removed along with the entry.
void GameModeLobbyCourseVisualEntry::Destroyed() { ImageLoader::Remove(this); }
