#include "avatar/editor/AvatarCustomizationCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "avatar/AvatarLogicOptions.h"
#include "avatar/editor/AvatarAppearancePanel.h"
#include "avatar/editor/AvatarSaveCommand.h"
#include "avatar/editor/SaveLookBehindCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "engine/object/WorldEnd.h"
#include "shop/gear/GearLogic.h"
#include "state/options/AvatarModelChange.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/UnsavedLook.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/FTEPointerCommand.h"
#include "ui/OwnPanel.h"

Ref<AvatarCustomizationCommand> AvatarCustomizationCommand::Create(BaseCommand* parent, StartUpView startUpView,
                                                                   bool allowBackKey) {
  const auto command = TypedBaseCommand::Create(parent);
  command->startUpView = startUpView;
  command->allowBackKey = allowBackKey;
  return command;
}
Ref<AvatarCustomizationCommand> AvatarCustomizationCommand::Create(BaseCommand* parent,
                                                                   const Ref<LoginNavPanel>& navPanel) {
  const auto command = Create(parent, StartUpView::Avatar, false);
  command->navPanel = navPanel;
  return command;
}

void AvatarCustomizationCommand::OnRun() {
  SaveLookBehindCommand::Stop();
  appearancePanel = OwnPanel(this, CreateAvatarAppearancePanel());
  appearancePanel->Init();
  appearancePanel->continueButton->gameObject->SetActive(RunsAlone());  // in the editor, leaving saves
  avatarData = defaultData = AvatarLogic::GetLocalAvatarData();
  StartRoutine(ClickLoop());
  if (startUpView != StartUpView::Avatar) return;
  CheckForFTE();
  StartRoutine(ShowPanel());
}

void AvatarCustomizationCommand::OnExit() {
  AvatarManager::OnAvatarLoaded->RemoveAll(this);
  appearancePanel->Destroy();
  if (fteCommand) fteCommand->Destroy();
  AvatarManager::ShowHat(true);
  AvatarManager::SetForHomeMenu();
}

// Saves the choices in the background if they weren't saved on exit, for instance because a link from outside closed
// the editor.
void AvatarCustomizationCommand::Destroyed() {
  if (!IsWorldEnding()) AvatarManager::ShowHat(true);
  SaveLookBehindCommand::Start();
}

Routine AvatarCustomizationCommand::ShowPanel() {
  if (isClosing) co_return;
  const std::string title = StringTable::GetString("FTENewUserAvatar.customize");
  appearancePanel->SetHeader(title);
  updateHeaderText(StringTable::GetString("Header.MyAvatar"), title);
  AvatarManager::OnAvatarLoaded->RemoveAll(this);
  AvatarManager::OnAvatarLoaded->Add(this, &AvatarCustomizationCommand::OnAvatarLoaded);
  appearancePanel->UpdateAvatarState(AvatarCamera::CameraPosition::Apparel);
  if (AvatarManager* manager = *AvatarManager::instance) manager->UpdateLocalPlayerModel();
  co_await appearancePanel->ShowCustomization();
}

Routine AvatarCustomizationCommand::HidePanel() {
  tweenApparelBadge(false);
  AvatarManager::OnAvatarLoaded->RemoveAll(this);
  AvatarManager::ShowHat(true);
  co_await appearancePanel->HideCustomization();
}

void AvatarCustomizationCommand::OnAvatarLoaded(bool isLoading) {
  if (!isLoading) tweenApparelBadge(true);
  appearancePanel->OnAvatarLoaded(isLoading);
  if (isClosing) appearancePanel->LockInput();
}

// ---- Choosing
Routine AvatarCustomizationCommand::ClickLoop() {
  clicks = appearancePanel->CreateClickListener();
  const auto waysBack = navPanel ? navPanel->CreateClickListener() : nullptr;
  clicks->Append(waysBack);
  for (;;) {
    if (!allowBackKey) co_await clicks;  // waits for a click, so that the back key doesn't count
    const auto clicked = co_await clicks->NextOrBack();
    if (!clicked) continue;  // a tile of a destroyed page
    if (clicked == ApplicationEventManager::AndroidBackKeyObject() || clicked->FindInParents<LoginNavPanel>()) break;
    if (clicked == appearancePanel->continueButton->gameObject) {
      co_await SaveCharacter();
      break;
    }
    HandleChoice(clicked);
  }
  Exit();
}

void AvatarCustomizationCommand::HandleChoice(const GameObject* clicked) {
  using BodyPart = AvatarCustomizationConfig::BodyPart;
  using Camera = AvatarCamera::CameraPosition;
  if (!clicked || isClosing) return;
  if (const auto* entry = clicked->Find<AvatarSelectorEntry>()) {
    if (entry->optionValue->id != selectedId) AssignOption(*entry);
    return;
  }
  AvatarAppearancePanel& panel = *appearancePanel;
  const std::tuple<DynamicToggle*, BodyPart, Camera> tabs[] = {
      {panel.toggleMain, BodyPart::Gender, Camera::Apparel},
      {panel.toggleSkin, BodyPart::Skin, Camera::Apparel},
      {panel.toggleFace, BodyPart::Face, Camera::Face},
      {panel.toggleHair, BodyPart::Hair, Camera::Face},
      {panel.toggleHairColor, BodyPart::HairColor, Camera::Face}};
  for (const auto& [tab, part, camera] : tabs) {
    if (tab->gameObject != clicked) continue;
    if (part == BodyPart::Gender) {
      panel.PopulateMainGrid(avatarData);
    } else {
      panel.PopulateGrid(part, avatarData);
    }
    AvatarManager::ShowHat(part != BodyPart::Hair && part != BodyPart::HairColor);
    panel.UpdateAvatarState(camera);
  }
}

void AvatarCustomizationCommand::AssignOption(const AvatarSelectorEntry& entry) {
  using BodyPart = AvatarCustomizationConfig::BodyPart;
  selectedId = entry.optionValue->id;
  avatarData.*AvatarData::MemberFor(entry.bodyPart) = entry.optionValue;
  if (entry.bodyPart == BodyPart::Gender) ChangeGender();
  if (entry.bodyPart == BodyPart::Hand) OptionsLogic::SetAvatarHandedness(AvatarLogic::IsLeftHanded(avatarData.hand));

  // While the figure is being rebuilt, it doesn't receive the event and is updated here.
  StoreInPlayerModel();
  const bool isHeard = *AvatarManager::avatarController;
  OptionsLogic::OnAvatarModelChange->Raise(*entry.optionValue, entry.bodyPart);
  if (!isHeard) AvatarManager::UpdateAvatarModel();
}

void AvatarCustomizationCommand::ChangeGender() {
  tweenApparelBadge(false);
  AvatarLogic::ValidateAvatarData(avatarData);
  const bool isMale = AvatarLogic::IsMaleAvatar(avatarData.gender);
  // The main menu also listens to the change, and may have switched the gear first.
  gearNeedsRefresh |= isMale != OptionsLogic::GetAvatarMale();
  OptionsLogic::SetAvatarMale(isMale);
  gearNeedsRefresh |= GearLogic::SwitchGearForGender(isMale);
}

void AvatarCustomizationCommand::StoreInPlayerModel() const {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return;
  player->playerModel.skinToneCode = AvatarData::IdOf(avatarData.skin);
  player->playerModel.faceCode = AvatarData::IdOf(avatarData.face);
  player->playerModel.hairStyleCode = AvatarData::IdOf(avatarData.hair);
  player->playerModel.hairColorCode = AvatarData::IdOf(avatarData.hairColor);
  if (!RunsAlone()) UnsavedLook::Note(UnsavedLook::Figure, *player);  // otherwise only the button saves
}

// ---- Saving
bool AvatarCustomizationCommand::HasAvatarChanged() const {
  using namespace AvatarLogic;
  const auto tests = {HasSkinChanged,   HasHairChanged, HasFaceChanged,
                      HasGenderChanged, HasHandChanged, HasHairColorChanged};
  return std::ranges::any_of(tests, [this](auto hasChanged) { return hasChanged(avatarData, defaultData); });
}

Routine AvatarCustomizationCommand::SaveCharacter() {
  while (!clicks->IsEmpty()) HandleChoice(clicks->Pop());  // The tiles show these choices already.
  isClosing = true;
  appearancePanel->LockInput();
  AvatarManager::ShowHat(true);  // also for the picture that may be taken next
  if (!RunsAlone() && !UnsavedLook::Has(UnsavedLook::Figure)) co_return;
  const auto save = co_await Call(AvatarSaveCommand::Create(this, avatarData));
  if (save->result == AvatarSaveCommand::CommandResult::Success) result = CommandResult::Complete;
}

// ---- The tutorial
void AvatarCustomizationCommand::CheckForFTE() {
  if (!FTELogic::IsReadyForAvatar()) return;
  fteCommand = FTEPointerCommand::Create(
      this, PointerTours::Avatar(appearancePanel->fteReferenceSprite->gameObject, [this] { OnFTEComplete(); }));
  fteCommand->Run();
}

void AvatarCustomizationCommand::OnFTEComplete() {
  if (!fteCommand) return;
  std::exchange(fteCommand, nullptr)->Destroy();
  StartRoutine(SetFteComplete());
}

Routine AvatarCustomizationCommand::SetFteComplete() {
  co_await Call(SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::Avatar));
  FteEventLogic::LogAvatarSelectionEnd();
}
