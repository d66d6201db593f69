#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "play/game/select/TeeOffChoices.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class GameTypeSelector;

// One setting of a game. A click selects the next value; each value has a dot.
class TeeOffOption final : public TemplateParts {
 public:
  TeeOffChoices::OptionType Type() const;  // from the object's name, e.g. "Button_Wind"
  void Show(const std::string& text, TeeOffChoices::Place place, bool isLocked);

 private:
  Part<Label> optionLabel{this, "optionLabel"};
  Part<GameObject> optionLocked{this, "optionLocked"};
  Part<GameObject> arrowSprite{this, "arrowSprite"};
  Part<GameObject> optionIcons{this, "optionIcons"};
  Part<Widget> optionIcon{this, "optionIcon"};
  std::vector<Ref<Widget>> dots;
};

// The last screen before a game: ranked or practice, the settings, and the difficulty. On a putting green the only
// setting is the green speed.
class TeeOffPanel final : public BasePanel {
 public:
  void Init(const std::shared_ptr<PlayCourse>& edited, const GameTypeSelector* selector);  // null: a putting green
  Ref<ClickListener> CreateClickListener() const;
  void UpdatePlayCourseValues() const { choices->CopyInto(*course); }

 private:
  void Destroyed() override;
  void SetupTabs();
  void ChooseMode(GameMode mode);
  void OnSetupClick(GameObject* option);
  void Refresh();
  void SetDifficulty();

  Part<Button> backButton{this, "backButton"};
  Part<Button> teeOffButton{this, "teeOffButton"};
  Part<Button> myClubsButton{this, "myClubsButton"};
  Part<Label> gameType{this, "gameType"};
  Part<Label> selectedGameType{this, "selectedGameType"};
  Part<Label> editMessage{this, "editMessage"};
  Part<Label> courseDifficultyLabel{this, "courseDifficultyLabel"};
  Part<GUIStreamedTexture> coursePhoto{this, "coursePhoto"};
  Part<Toggle> rankedButton{this, "rankedButton"};
  Part<Toggle> practiceButton{this, "practiceButton"};
  PartList<TeeOffOption> options{this, "options"};
  PartList<GameObject> courseRatings{this, "courseRatings"};

  std::shared_ptr<PlayCourse> course;
  std::optional<TeeOffChoices> choices;
};

Ref<TeeOffPanel> CreateTeeOffPanel();
