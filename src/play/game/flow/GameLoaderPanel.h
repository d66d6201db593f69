#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "play/game/select/CourseSelector.h"
#include "play/world/CourseConfig.h"
#include "ui/BasePanel.h"

// Covers the screen while a game loads. Before the tutorial it shows an advert, and then the course.
class GameLoaderPanel final : public BasePanel {
 public:
  enum class LoadType { FTE, Game };

  const CourseConfig::Course* playCourse = nullptr;
  LoadType loadType = LoadType::Game;

  void Load();

 private:
  Routine ShowCards();

  Part<GameObject> adUnit{this, "adUnit"};
  Part<GUIStreamedTexture> adTexture{this, "adTexture"};
  Part<GameObject> courseCard{this, "courseCard"};
  Part<CourseSelector> courseSelector{this, "courseSelector"};
  Part<GameObject> broughtToYouBy{this, "broughtToYouBy"};
  Part<GameObject> loading{this, "loading"};
  Part<GameObject> noClick{this, "noClick"};
};

Ref<GameLoaderPanel> CreateGameLoaderPanel();
