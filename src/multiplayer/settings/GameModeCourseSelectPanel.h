#pragma once
#include "multiplayer/settings/GameModeCourseEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The courses that a game with others can be played on, a random one first.
class GameModeCourseSelectPanel final : public BasePanel {
 public:
  void Init(const GameModeData& data);
  Ref<ClickListener> CreateClickListener() const;
  void SelectCourse(GameModeCourseEntry* tile);  // highlights it

 private:
  GameModeCourseEntry& AddTile();
  void ShowSelected(const GameModeData& data);

  Part<GameModeCourseEntry> courseSelectionPrefab{this, "courseSelectionPrefab"};
  Part<GameObject> grid{this, "grid"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> buttonOnTweenGroup{this, "buttonOnTweenGroup", 10};

  std::vector<Ref<GameModeCourseEntry>> courses;
  Weak<GameModeCourseEntry> highlightedCourse;
};

Ref<GameModeCourseSelectPanel> CreateGameModeCourseSelectPanel();
