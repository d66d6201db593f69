#pragma once
#include "avatar/AvatarCamera.h"
#include "avatar/editor/AvatarSelectorEntry.h"
#include "avatar/editor/FigureTurner.h"
#include "avatar/model/AvatarAnimationController.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The options of the avatar, a tab for each body part, beside the figure that shows them.
class AvatarAppearancePanel final : public BasePanel {
 public:
  using BodyPart = AvatarCustomizationConfig::BodyPart;
  using CameraPosition = AvatarCamera::CameraPosition;

  Part<Button> continueButton{this, "continueButton"};
  Part<DynamicToggle> toggleMain{this, "toggleMain"}, toggleSkin{this, "toggleSkin"}, toggleFace{this, "toggleFace"},
      toggleHair{this, "toggleHair"}, toggleHairColor{this, "toggleHairColor"};
  Part<Widget> fteReferenceSprite{this, "fteReferenceSprite"};

  void Init();
  Ref<ClickListener> CreateClickListener();  // the tiles of later pages are added to it
  void SetHeader(const std::string& text) { header->SetText(text); }
  Routine ShowCustomization();
  Routine HideCustomization();

  void PopulateMainGrid(const AvatarData& data);  // gender and hand
  void PopulateGrid(BodyPart part, const AvatarData& data);

  void UpdateAvatarState(CameraPosition position);
  void OnAvatarLoaded(bool isLoading);
  void LockInput() { SetInputLocked(true); }
  void UnlockInput() { SetInputLocked(false); }

 private:
  using State = AvatarAnimationController::State;

  void Update() override;
  void SetToggleIcons(bool isMale);
  void SetInputLocked(bool isLocked);

  void ClearGrid();
  void CreateSelector(Grid* grid, const AvatarData& data, const AvatarData::Choice& value, BodyPart part, int group);
  void ShowPage(Grid* grid);

  void ResetAvatarSettings();
  void StartStateChange();
  Routine RunStateChange();
  Routine RefreshAvatarTexture();
  void ShowPicture(bool show) { selectedCharacter->gameObject->SetActive(show); }

  Part<GameObject> content{this, "content"};
  Part<GameObject> avatarEntryPrefab{this, "avatarEntryPrefab"};
  Part<FigureTurner> turner{this, "turner"};
  Part<Grid> mainPanelGrid{this, "mainPanelGrid"}, selectionGrid{this, "selectionGrid"};
  Part<Label> header{this, "header"};
  Part<TextureWidget> selectedCharacter{this, "selectedCharacter"}, ground{this, "ground"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> optionsOnTweenGroup{this, "optionsOnTweenGroup", 35};
  Value<int> optionsOffTweenGroup{this, "optionsOffTweenGroup", -35};
  Value<int> loadingOnTweenGroup{this, "loadingOnTweenGroup", 40};
  Value<int> loadingOffTweenGroup{this, "loadingOffTweenGroup", -40};
  Value<Vector3> lightPosition{this, "lightPosition", {7, 6, 3}};

  std::vector<Ref<AvatarSelectorEntry>> activeEntries;
  CameraPosition currentCamPos = CameraPosition::Shaded;
  State currentState = State::None;
  Ref<ClickListener> clickListener = New<ClickListener>();
  Ref<Run> stateRoutine;
  bool lockedInput = false, customizationActive = false, isLoadingAvatar = false;
};

Ref<AvatarAppearancePanel> CreateAvatarAppearancePanel();
