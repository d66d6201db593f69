/*
 * Builds a tile for each course that can be played, highlights the current choice and hands out a
 * listener for the tiles' buttons. Init must run before CreateClickListener, which attaches only
 * to the tiles that exist at that moment. SelectCourse moves the highlight but leaves the game's
 * data alone, so storing the choice is up to the caller.
 */
#include "multiplayer/settings/GameModeCourseSelectPanel.h"

#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateGameModeCourseSelectPanel, GameModeCourseSelectPanel, "GameModesMobile/GameModeCourseSelectPanel",
      BaseWidth)

void GameModeCourseSelectPanel::Init(const GameModeData& data) {
  if (!data.skipRandomCourse) {
    GameModeCourseEntry& tile = AddTile();
    tile.InitAsRandomCourse(data.randomCourse, data.playerMode);
    tile.SetMobileRandomCourseImage();
  }
  for (const CourseOfferData& offer : data.courseData) {
    // An offer whose id has no match in the course configuration gets no tile.
    const auto* course = CourseConfig::Instance().FindMatchPlayByCourseId(offer.courseId);
    if (course) AddTile().Init(*course, data.gameType);
  }
  ShowSelected(data);
  PlayTweenHelper::PlayTweenGroup(playTween, buttonOnTweenGroup, false);
}
GameModeCourseEntry& GameModeCourseSelectPanel::AddTile() {
  const auto tile = Instantiate(courseSelectionPrefab, grid);
  // The number is the count before the new tile is stored, so the first tile ends in 00 and the
  // second in 01.
  tile->gameObject->name = "ButtonCourse" + ToText(int(courses.size()), "D2");
  return *courses.emplace_back(tile);
}

// The random course also has a normal tile, so `isRandom` has to match.
void GameModeCourseSelectPanel::ShowSelected(const GameModeData& data) {
  // The null test keeps a random tile without a drawn course from matching when `selectedCourse`
  // is null too. In that case nothing is highlighted or centered.
  const auto tile = std::ranges::find_if(courses, [&](const auto& one) {
    return one->course && one->course == data.selectedCourse && one->isRandom == data.randomCourseSelected;
  });
  if (tile == courses.end()) return;
  SelectCourse(*tile);
  StartRoutine(PanelLogic::CenterOn(grid, Ref<GameObject>((*tile)->gameObject)));
}

Ref<ClickListener> GameModeCourseSelectPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (const auto& tile : courses) clicks->Attach(tile->selectButton);
  return clicks;
}
void GameModeCourseSelectPanel::SelectCourse(GameModeCourseEntry* tile) {
  // Selecting the same tile again leaves its highlight as it is.
  if (highlightedCourse == tile) return;
  if (GameModeCourseEntry* former = highlightedCourse) former->RemoveHighlight();
  tile->SetHighlight();
  highlightedCourse = tile;
}
