#include "avatar/editor/AvatarAppearancePanel.h"

#include "avatar/AvatarLogicOptions.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuClub.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/menu/AvatarTurning.h"
#include "engine/draw/RenderTarget.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "state/options/OptionsLogic.h"
#include "ui/tweens/TweenSides.h"

PANEL(CreateAvatarAppearancePanel, AvatarAppearancePanel, "AvatarAppearancePanel", BaseWidth)

namespace {
constexpr int templateToggleGroup = 0, handToggleGroup = 101;

AvatarMenuController* MenuFigure() { return *AvatarManager::avatarController; }
bool IsPosedOrGone() { return !MenuFigure() || MenuFigure()->IsCurrentStateComplete(); }
}  // namespace

void AvatarAppearancePanel::Init() {
  OptionsLogic::OnAvatarGenderChange->Add(this, &AvatarAppearancePanel::SetToggleIcons);
  SetToggleIcons(OptionsLogic::GetAvatarMale());
  content->SetActive(false);
  if (AvatarManager* manager = *AvatarManager::instance) manager->UpdateLocalPlayerModel();
}

Ref<ClickListener> AvatarAppearancePanel::CreateClickListener() {
  clickListener->Attach(continueButton);
  for (const DynamicToggle* tab : {&*toggleMain, &*toggleSkin, &*toggleFace, &*toggleHair, &*toggleHairColor}) {
    clickListener->Attach(tab->toggle);
  }
  return clickListener;
}

void AvatarAppearancePanel::SetToggleIcons(bool isMale) {
  toggleMain->icon->SetName(isMale ? "AvatarSettingsBodyMale" : "AvatarSettingsBodyFemale");
  const std::pair<DynamicToggle*, BodyPart> tabs[] = {{toggleSkin, BodyPart::Skin},
                                                      {toggleFace, BodyPart::Face},
                                                      {toggleHair, BodyPart::Hair},
                                                      {toggleHairColor, BodyPart::HairColor}};
  for (const auto& [tab, part] : tabs) {
    const auto values = AvatarLogic::GetOptionValuesForBodyPart(part);
    if (!values.empty()) tab->icon->SetName(AvatarLogic::OptionsIconName(values.front()->spriteName, isMale));
  }
}

Routine AvatarAppearancePanel::ShowCustomization() {
  content->SetActive(true);
  // Only while loading: if the figure is ready already, nothing would unlock the input again.
  if (isLoadingAvatar) {
    TweenSides::Play(playTween, loadingOnTweenGroup);
    LockInput();
  }
  turner->ShowButtons(true);
  toggleMain->Set();
  co_await TweenSides::PlayAndWait(playTween, optionsOnTweenGroup);
  customizationActive = true;
}

Routine AvatarAppearancePanel::HideCustomization() {
  currentCamPos = CameraPosition::Shaded;
  currentState = State::None;
  if (stateRoutine) stateRoutine->Stop();
  turner->ShowButtons(false);
  ShowPicture(false);
  LockInput();
  co_await TweenSides::PlayAndWait(playTween, optionsOffTweenGroup);
  content->SetActive(false);
  customizationActive = false;
}

void AvatarAppearancePanel::SetInputLocked(bool isLocked) {
  lockedInput = isLocked;
  continueButton->SetEnabled(!isLocked);
  for (Collider* collider : gameObject->FindAllInChildren<Collider>(GameObject::Search::All)) {
    collider->SetEnabled(!isLocked || collider->gameObject == turner->dragObject);
  }
}

// ---- Pages
void AvatarAppearancePanel::PopulateMainGrid(const AvatarData& data) {
  ClearGrid();
  CreateSelector(mainPanelGrid, data, AvatarLogic::FemaleAvatarOption(), BodyPart::Gender, templateToggleGroup);
  CreateSelector(mainPanelGrid, data, AvatarLogic::MaleAvatarOption(), BodyPart::Gender, templateToggleGroup);
  CreateSelector(mainPanelGrid, data, AvatarLogic::LeftHandedOption(), BodyPart::Hand, handToggleGroup);
  CreateSelector(mainPanelGrid, data, AvatarLogic::RightHandedOption(), BodyPart::Hand, handToggleGroup);
  ShowPage(mainPanelGrid);
}

void AvatarAppearancePanel::PopulateGrid(BodyPart part, const AvatarData& data) {
  ClearGrid();
  for (const auto& value : AvatarLogic::GetOptionValuesForBodyPart(part)) {
    CreateSelector(selectionGrid, data, value, part, templateToggleGroup);
  }
  ShowPage(selectionGrid);
}

void AvatarAppearancePanel::CreateSelector(Grid* grid, const AvatarData& data, const AvatarData::Choice& value,
                                           BodyPart part, int group) {
  if (!value) return;
  const Ref<AvatarSelectorEntry> entry(PartOf<AvatarSelectorEntry>(Instantiate(avatarEntryPrefab, grid->gameObject)));
  entry->gameObject->name = "AvatarSelectorEntry_0" + std::to_string(activeEntries.size());
  if (group > 0) entry->toggle->toggle->group = group;
  entry->Init(data, value, part, OptionsLogic::GetAvatarMale());
  clickListener->Attach(entry->gameObject);
  activeEntries.push_back(entry);
}

void AvatarAppearancePanel::ShowPage(Grid* grid) {
  for (const Grid* page : {&*mainPanelGrid, &*selectionGrid}) page->gameObject->Parent()->SetActive(page == grid);
  const Ref<ScrollView> view(grid->gameObject->FindInParents<ScrollView>());
  StartRoutine(RepositionScrollViewAndShowTopOfView(Ref<Grid>(grid), view, false));
  if (lockedInput) LockInput();
}

void AvatarAppearancePanel::ClearGrid() {
  for (const auto& entry : std::exchange(activeEntries, {})) {
    clickListener->Detach(entry->gameObject);
    entry->gameObject->SetActive(false);
    entry->gameObject->Destroy();
  }
}

// ---- The figure
void AvatarAppearancePanel::OnAvatarLoaded(bool isLoading) {
  isLoadingAvatar = isLoading;
  ShowPicture(false);
  TweenSides::Play(playTween, isLoading ? loadingOnTweenGroup : loadingOffTweenGroup);
  SetInputLocked(isLoading);
  if (isLoading) return;
  ResetAvatarSettings();
  StartStateChange();
}

void AvatarAppearancePanel::ResetAvatarSettings() {
  AvatarMenuController* figure = MenuFigure();
  if (!figure) return;
  const bool isLeftHanded = OptionsLogic::GetAvatartHandednessLeft();
  figure->turning->ResetRotation();
  figure->turning->Rotate(-25);
  figure->UpdateHandedness(isLeftHanded);
  figure->skeletonRoot->transform.SetLocalRotation(Transform::FromEulerAngles({0, isLeftHanded ? 90 : 0, 0}));
  (*AvatarManager::instance)->club->ShowClub(false);
}

void AvatarAppearancePanel::UpdateAvatarState(CameraPosition position) {
  const State pose = position == CameraPosition::Face ? State::f_pose04 : State::f_pose02;
  if (pose == currentState && position == currentCamPos) return;
  currentState = pose;
  currentCamPos = position;
  StartStateChange();
}

void AvatarAppearancePanel::StartStateChange() {
  if (stateRoutine) stateRoutine->Stop();
  // `AvatarDisplayCommand` shows the figure after every load, but this panel has its own picture.
  AvatarManager::HideMenuAvatar();
  ShowPicture(false);
  stateRoutine = StartRoutine(RunStateChange());
}

Routine AvatarAppearancePanel::RunStateChange() {
  if (!MenuFigure()) co_return;
  MenuFigure()->camera->UpdateCamera(currentCamPos, 1, true);
  MenuFigure()->PlayState(currentState);
  co_await Until(IsPosedOrGone);
  co_await RefreshAvatarTexture();
}

Routine AvatarAppearancePanel::RefreshAvatarTexture() {
  if (MenuFigure()) MenuFigure()->camera->SetMainPountLightPosition(lightPosition);
  co_await EndOfFrame();
  if (!MenuFigure() || isLoadingAvatar) co_return;
  AvatarMenuCamera& camera = *MenuFigure()->camera;
  camera.UpdateCamera(currentCamPos, 1, false);  // again, since a bone that the camera follows may have moved
  for (TextureWidget* picture : {&*selectedCharacter, &*ground}) picture->SetTexture(camera.avatarCamera->target);
  ShowPicture(true);
}

void AvatarAppearancePanel::Update() {
  if (!MenuFigure() || isLoadingAvatar || !customizationActive || !selectedCharacter->gameObject->IsActive()) return;
  MenuFigure()->turning->Rotate(turner->TakeAngle(float(Clock::DeltaTime())));
  MenuFigure()->camera->UpdateCamera(currentCamPos, 1, false);
}
