/*
 * Prepares a default figure behind a progress display, then hands over to the naming command and
 * passes on its outcome. InitAvatar has to finish before the navigation and naming panels appear.
 * Destroyed undoes the changes to the screen, and copes with a command that ends before all of
 * them were made.
 */
#include "avatar/naming/AvatarSelectionCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "avatar/AvatarLogic.h"
#include "avatar/PlayerAvatarAsset.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuClub.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/naming/AvatarNameCommand.h"
#include "data/FilesAwaited.h"
#include "data/MultiLoader.h"
#include "engine/object/World.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/title/TitlePanel.h"
#include "state/options/OptionsLogic.h"

Ref<AvatarSelectionCommand> AvatarSelectionCommand::CreateUsingFacebook(BaseCommand* parent,
                                                                        const std::string& chosenName) {
  const auto command = Create(parent);
  command->isFacebook = true;
  command->chosenName = chosenName;
  return command;
}

void AvatarSelectionCommand::Destroyed() {
  HideProgress();
  // The logo was hidden for the figure; `titlePanel` is empty if the command ended early or no
  // title was found.
  if (titlePanel) titlePanel->ShowLogo(true);
  AvatarManager::Destroy();
  if (*AvatarManager::instance) (*AvatarManager::instance)->gameObject->Destroy();
}

// Loads the male figure with its default wearables, puts the club away and fades the display in.
Routine AvatarSelectionCommand::InitAvatar() {
  OptionsLogic::ResetAvatarOptions();
  const Ref<AvatarManager> manager(AvatarManager::Create(true));
  const auto def = AvatarLogic::FindAvatarAssetDef(AvatarLogic::MaleAvatarAssetId());
  // Without a definition there is no figure, but RunInternal still goes on to the naming.
  if (!def) co_return;
  const auto asset = std::make_shared<PlayerAvatarAsset>(def, AvatarLogic::GetWearableList(*def, nullptr));
  const FilesAwaited awaited;
  // The steps below work on the loaded figure, so they have to wait for this.
  co_await manager->LoadAvatar(asset, Ref<BaseCommand>(this), true);
  co_await EndOfFrame();
  manager->club->ShowClub(false);
  if (*AvatarManager::avatarController)
    (*AvatarManager::avatarController)->PlayState(AvatarMenuController::State::f_pose01);
  const auto display = AvatarDisplayCommand::Create(this);
  display->SetDisplayScreen(AvatarDisplayCommand::DisplayScreen::NewMenu, true);
  display->FadeIn();
}

void AvatarSelectionCommand::HideProgress() {
  // The member is emptied before the object is destroyed. RunInternal and Destroyed both call
  // this, and the second call then finds nothing to do.
  if (progress) std::exchange(progress, nullptr)->Destroy();
}

Routine AvatarSelectionCommand::RunInternal() {
  if (HeaderCommand::Instance()) HeaderEntry::Show(this, HeaderCommand::TemplateNone());
  progress = MultiLoader::Create(this);
  progress->Show(0.3);
  co_await InitAvatar();
  HideProgress();
  titlePanel = Ref<TitlePanel>(World::Now().Root()->FindInChildren<TitlePanel>());
  if (titlePanel) titlePanel->ShowLogo(false);
  // Owned here, because the naming command only borrows it and listens to its clicks.
  const auto navPanel = Own(CreateLoginNavPanel());
  navPanel->ActivateFooter();
  const auto naming = co_await Call(isFacebook ? AvatarNameCommand::CreateUsingFacebook(this, chosenName, navPanel)
                                               : AvatarNameCommand::Create(this, chosenName, navPanel));
  // In all other cases `result` stays at Back.
  if (naming->result == AvatarNameCommand::CommandResult::Created) result = CommandResult::Created;
}
