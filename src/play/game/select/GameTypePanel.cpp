/*
 * Fills the panel with a tile for each visible way to play the selected course, first groups of
 * holes, then challenges. Init asks CourseSelectLogic what may be seen, and each section
 * instantiates a heading and puts its tiles into that heading's container. The tiles collect in
 * allGameTypes, which CreateClickListener goes through, so Init has to run before it. What a tile
 * shows and remembers is set by GameTypeSelector.
 */
#include "play/game/select/GameTypePanel.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "engine/data/FindFirst.h"
#include "engine/ui/templates/Template.h"
#include "play/world/course/CourseSelectLogic.h"
#include "state/devices/SwingDeviceManager.h"

PANEL(CreateGameTypePanel, GameTypePanel, "Select/GameTypePanel", BaseWidth)

namespace {
class SubheaderEntry final : public TemplateParts {
 public:
  Part<Label> heading{this, "heading"};
  Part<GameObject> tiles{this, "tiles"};
};

// Matches when the id occurs anywhere in the award key. The first match wins, so the order of the
// awards matters.
const AwardWrapper* GetAwardForCourse(const std::vector<AwardWrapper>& awards, const std::string& id) {
  return FindFirst(awards, [&](const auto& one) { return one.award.awardKey.find(id) != std::string::npos; });
}

// An offer counts if its tournament id for the current swing device mode isn't empty, so a
// challenge can appear in one mode and be left out in another.
bool HasTournament(const std::vector<CourseOfferData>& courseData, const std::string& id) {
  return std::ranges::any_of(courseData, [&](const CourseOfferData& offer) {
    return offer.courseId == id && !offer.GetTournamentId(SwingDeviceManager::swingDeviceMode()).empty();
  });
}
}  // namespace

void GameTypePanel::Init(const PlayCourse& playCourse, const std::vector<CourseOfferData>& courseData,
                         const std::vector<AwardWrapper>& awards) {
  // The course must have been selected by now.
  const CourseConfig::Course& course = *playCourse.selectedCourse;
  if (CourseSelectLogic::HasVisibleStrokePlay(course)) AddStrokePlay(course);
  if (CourseSelectLogic::HasVisibleChallenges(course)) AddChallenges(course, courseData, awards);
}

void GameTypePanel::AddStrokePlay(const CourseConfig::Course& course) {
  using enum StrokePlayType;
  const CourseConfig::StrokePlay& groups = course.strokePlay;
  GameObject* const tiles = AddHeading(ZuzuStrings::strokePlay());
  for (const auto& [holes, group] : {std::pair(Random3, &groups.random3),
                                     {Front9, &groups.front9},
                                     {Back9, &groups.back9},
                                     {Full18, &groups.full18}}) {
    // Numbered by the tiles made so far, so hidden groups leave no gap: with front9 hidden,
    // random3 becomes ButtonType00 and back9 ButtonType01.
    if (CourseSelectLogic::IsHoleGroupVisible(*group))
      AddTile(tiles, "ButtonType", allGameTypes.size())->InitStrokePlay(course, holes);
  }
}

void GameTypePanel::AddChallenges(const CourseConfig::Course& course, const std::vector<CourseOfferData>& courseData,
                                  const std::vector<AwardWrapper>& awards) {
  GameObject* tiles = nullptr;  // created with the first challenge: a swing device may have none
  for (std::size_t i = 0; i < course.challenges.size(); ++i) {
    const CourseConfig::Challenge& challenge = course.challenges[i];
    if (!CourseSelectLogic::IsChallengeVisible(&challenge) || !HasTournament(courseData, challenge.id)) continue;
    if (!tiles) tiles = AddHeading(ZuzuStrings::closestToTheHole());
    // Numbered by the place in course.challenges, so gaps can occur: if challenge 1 is hidden, the
    // names are ButtonChal00 and ButtonChal02. The tile uses the same index to look up its
    // challenge.
    AddTile(tiles, "ButtonChal", i)->InitSkillChallenge(GetAwardForCourse(awards, challenge.id), course, i);
  }
}

GameObject* GameTypePanel::AddHeading(const std::string& text) {
  const auto* entry = PartOf<SubheaderEntry>(Instantiate(subHeaderTemplate, gridParent));
  entry->heading->SetText(text);
  return entry->tiles;
}

GameTypeSelector* GameTypePanel::AddTile(GameObject* tiles, const std::string& prefix, std::size_t number) {
  const auto& tile = allGameTypes.emplace_back(Instantiate(gameTypeTemplate, tiles));
  tile->name = prefix + ToText(int(number), "D2");
  return PartOf<GameTypeSelector>(tile);
}

Ref<ClickListener> GameTypePanel::CreateClickListener() const {
  const auto clicks = ListenTo(backButton);
  for (const auto& tile : allGameTypes) clicks->Attach(tile->Find<Button>());
  return clicks;
}
