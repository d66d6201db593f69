/*
 * Declares the panel that lists a course's hole groups and challenges as tiles. A caller fills it
 * with Init, then takes a click listener that covers the back button and the tiles.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "play/game/select/GameTypeSelector.h"
#include "play/game/select/PlayCourse.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// What can be played on a course, under two headings.
class GameTypePanel final : public BasePanel {
 public:
  // Adds to the tiles already there; nothing is cleared first.
  void Init(const PlayCourse& playCourse, const std::vector<CourseOfferData>& courseData,
            const std::vector<AwardWrapper>& awards);
  // Covers the tiles that exist at the time of the call.
  Ref<ClickListener> CreateClickListener() const;

 private:
  void AddStrokePlay(const CourseConfig::Course& course);
  void AddChallenges(const CourseConfig::Course& course, const std::vector<CourseOfferData>& courseData,
                     const std::vector<AwardWrapper>& awards);
  GameObject* AddHeading(const std::string& text);  // returns the parent for its tiles
  GameTypeSelector* AddTile(GameObject* tiles, const std::string& prefix, std::size_t number);

  Part<GameObject> subHeaderTemplate{this, "subHeaderTemplate"};
  Part<GameObject> gameTypeTemplate{this, "gameTypeTemplate"};
  Part<Button> backButton{this, "backButton"};
  Part<GameObject> gridParent{this, "gridParent"};
  // In order of creation, across both headings.
  std::vector<Ref<GameObject>> allGameTypes;
};

Ref<GameTypePanel> CreateGameTypePanel();
