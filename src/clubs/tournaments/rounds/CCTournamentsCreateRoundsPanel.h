/*
 * Binds the widgets of the wizard's rounds page and offers the calls that its owner drives it
 * with. The owner calls Init once, waits on CreateClickListener, and answers a click with one of
 * the update methods or with RoundOf. The panel keeps no copy of the round: it edits the
 * tournament it was given, and only in SaveRoundData.
 */
#pragma once
#include "clubs/CountryClubCourseSettings.h"
#include "clubs/tournaments/rounds/RoundSelectors.h"
#include "data/images/DynamicButton.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ScrollView;

// Shows the current round of the tournament, and saves the player's choices in it.
class CCTournamentsCreateRoundsPanel final : public BasePanel {
 public:
  void Init(CountryClubCreateTournamentData& shown, GameModeData& data, int clubLevel);
  // Replaces what the controls show with the current round's values, so unsaved choices have to be
  // saved before this.
  void ShowRound();
  // For a new course in the same round: refreshes the course, its selectors and the holes, but
  // leaves the play type and the duration as the player set them.
  void UpdateCourse();
  void UpdateCutLines();
  // Moves by step options and wraps around at both ends; the step must not go further back than
  // the number of options.
  void ChangeTimeLimit(int step);
  void SaveRoundData();

  // Covers the public buttons below and the round buttons.
  Ref<ClickListener> CreateClickListener() const;
  int RoundOf(const GameObject* clicked) const;  // 0: not a round button

  Part<Button> addRoundButton{this, "addRoundButton"};
  Part<Button> removeRoundButton{this, "removeRoundButton"};
  Part<Button> selectCourseButton{this, "selectCourseButton"};
  Part<Button> durationDownButton{this, "durationDownButton"};
  Part<Button> durationUpButton{this, "durationUpButton"};
  Part<Button> cutLinesButton{this, "cutLinesButton"};
  Part<Button> continueButton{this, "continueButton"};

 private:
  void Created() override;
  void Destroyed() override;
  void ShowRoundButtons();
  void SetCourseInfo();
  void SetPlayType();
  void SetTimeLimitInfo();
  void ShowPlaySetting();
  int CountTimeOptions() const;

  // The order matters: the button at index 0 stands for round 1. The list also limits how many
  // rounds can be shown.
  PartList<DynamicButton> roundButtons{this, "roundButtons"};
  Part<Label> addRoundLabel{this, "addRoundLabel"};
  Part<Label> removeRoundLabel{this, "removeRoundLabel"};

  Part<GUIStreamedTexture> coursePictureTexture{this, "coursePictureTexture"};
  Part<GUIStreamedTexture> courseLogoTexture{this, "courseLogoTexture"};
  Part<TextureWidget> courseFlagTexture{this, "courseFlagTexture"};
  Part<GameObject> customCourseIcon{this, "customCourseIcon"};
  Part<Label> courseNameLabel{this, "courseNameLabel"};
  Part<Label> courseLocationLabel{this, "courseLocationLabel"};

  Part<RoundSelectors> selectors{this, "selectors"};
  Part<Toggle> playTypeSelector{this, "playTypeSelector"};  // on: unlimited tries
  // Visible only for a bracket, where the play type can't be changed.
  Part<GameObject> playTypeLockParent{this, "playTypeLockParent"};
  Part<Label> durationLabel{this, "durationLabel"};
  // Gets the same text as cutLinesLabel in the summary; UpdateCutLines sets both.
  Part<Label> roundCutLinesLabel{this, "roundCutLinesLabel"};
  Part<ScrollView> scrollView{this, "scrollView"};

  // Summary
  Part<Label> roundTitle{this, "roundTitle"};
  Part<Label> holesLabel{this, "holesLabel"};
  Part<Label> timeToPlayLabel{this, "timeToPlayLabel"};
  Part<Label> playSettingLabel{this, "playSettingLabel"};
  Part<GameObject> cutLinesParent{this, "cutLinesParent"};
  Part<Label> cutLinesLabel{this, "cutLinesLabel"};

  // Each option is "24 1 KEY": hours, displayed number, text key. The last two options are only for brackets and for
  // the development environment.
  Value<std::string> timeOptionTexts{this, "timeOptions", "24 1 CC_CreateTournament.Day"};
  // Filled once in Created. It must hold at least one option, because SetTimeLimitInfo indexes it
  // without a check.
  std::vector<LevelOption> timeOptions;
  // Index into timeOptions, saved as the level of the round's duration.
  int currentOptionIndex = 0;

  // Borrowed from the caller of Init and null until then; the display and saving methods use both
  // pointers unchecked.
  CountryClubCreateTournamentData* tournament = nullptr;
  GameModeData* gameModeData = nullptr;
};

Ref<CCTournamentsCreateRoundsPanel> CreateCCTournamentsCreateRoundsPanel();
