// How the wardrobe keeps the figure dressed, framed and lit.
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/wardrobe/ApparelInventoryCommand.h"
#include "avatar/wardrobe/ApparelInventoryPanel.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerRules.h"

void ApparelInventoryCommand::ReloadAvatar() {
  AvatarManager* manager = *AvatarManager::instance;
  // With no manager there is nothing to wait for, so the closing steps are taken straight away and
  // the panel is unlocked.
  if (!manager) return OnAvatarLoaded(false);
  AvatarManager::HideMenuAvatar();
  inventoryPanel->ShowLoader(true);
  // Subscribes before the reload is requested, so that an event raised during that call isn't
  // missed.
  SubscribeToAvatarUpdates();
  manager->ReloadAvatar(*player);
}

void ApparelInventoryCommand::SubscribeToAvatarUpdates() {
  // Several reloads in a row share one subscription, because the flag is already set from the
  // second one on.
  if (std::exchange(subscribedToAvatarUpdates, true)) return;
  ErrorTrackingManager::LeaveBreadcrumb("ApparelInventoryCommand -> Subscribe To Events");
  AvatarManager::OnAvatarLoaded->Add(this, &ApparelInventoryCommand::OnAvatarLoaded);
}

void ApparelInventoryCommand::UnsubscribeFromAvatarUpdates() {
  // Does nothing without a subscription, so callers needn't know whether a reload is under way.
  if (!std::exchange(subscribedToAvatarUpdates, false)) return;
  ErrorTrackingManager::LeaveBreadcrumb("ApparelInventoryCommand -> Unsubscribe To Events");
  AvatarManager::OnAvatarLoaded->Remove(this, &ApparelInventoryCommand::OnAvatarLoaded);
}

// Handles both phases of a load: true locks the panel and returns, false unlocks it and completes
// the change. The loader goes last, after the camera, the card and the shading are set.
void ApparelInventoryCommand::OnAvatarLoaded(bool isLoading) {
  inventoryPanel->LockPanel(isLoading);
  if (isLoading) return;
  UnsubscribeFromAvatarUpdates();
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeInImmediate();
  inventoryPanel->preview->TransitionCamera(CameraForView());
  RefreshCurrentItemDisplay();
  ShadeAvatar();
  inventoryPanel->ShowLoader(false);
}

// The figure then wears what others don't see.
bool ApparelInventoryCommand::UseShadedAvatar() const {
  return player->viewState == View::Stats && PlayerLogic::HasAppearanceGearUnlocked();
}

AvatarCamera::CameraPosition ApparelInventoryCommand::CameraForView() const {
  if (UseShadedAvatar()) return AvatarCamera::CameraPosition::Shaded;
  const ApparelCategory* category = inventoryPanel->ShownCategory();
  // No category means the overview, which takes the Apparel camera; Feet, for example, gives Shoe.
  return category ? category->camera : AvatarCamera::CameraPosition::Apparel;
}

void ApparelInventoryCommand::ShadeAvatar() {
  // Until the Appearance gear is unlocked, UseShadedAvatar() is false in both views, so the
  // preview is left untouched.
  if (!PlayerLogic::HasAppearanceGearUnlocked()) return;
  ApparelPreview& preview = *inventoryPanel->preview;
  // The category passed on is null in the overview.
  UseShadedAvatar() ? preview.ShadeAvatar(inventoryPanel->ShownCategory()) : preview.UnShadeAvatar();
}

// Only once: by the time that this command is destroyed, the next screen may be showing the figure.
void ApparelInventoryCommand::RestoreAvatar() {
  if (std::exchange(isAvatarRestored, true)) return;
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeOutImmediate();
  ApparelPreview::RemoveOverlay();
  AvatarManager::SetForHomeMenu();
}
