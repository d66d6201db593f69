/*
 * Hides the figure, has it reloaded, and then fades it in again with the right camera and shading.
 * Begin() must come first, because reloading reads the panel and the player that it stores.
 * ReloadAvatar() subscribes to the manager's event; OnAvatarLoaded() ends the subscription once
 * loading is done and raises onDressed. Camera and shading both follow from the player's view and
 * the category shown in the grid.
 */
#include "avatar/wardrobe/ApparelFigure.h"

#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/wardrobe/ApparelInventoryGrid.h"
#include "avatar/wardrobe/ApparelInventoryPanel.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"

void ApparelFigure::Begin(ApparelInventoryPanel* shownIn, const std::shared_ptr<Player>& wearer) {
  inventoryPanel = shownIn;
  player = wearer;
}

void ApparelFigure::ReloadAvatar() {
  AvatarManager* manager = *AvatarManager::instance;
  // Without a manager no event would follow, so the closing steps run directly; otherwise camera
  // and card would keep their old state.
  if (!manager) return OnAvatarLoaded(false);
  AvatarManager::HideMenuAvatar();
  inventoryPanel->ShowLoader(true);
  SubscribeToAvatarUpdates();
  manager->ReloadAvatar(*player);
}

void ApparelFigure::SubscribeToAvatarUpdates() {
  // The exchange returns the old flag, so a second reload during the first adds no second handler.
  if (std::exchange(subscribedToAvatarUpdates, true)) return;
  ErrorTrackingManager::LeaveBreadcrumb("ApparelInventoryCommand -> Subscribe To Events");
  AvatarManager::OnAvatarLoaded->Add(this, &ApparelFigure::OnAvatarLoaded);
}

void ApparelFigure::UnsubscribeFromAvatarUpdates() {
  if (!std::exchange(subscribedToAvatarUpdates, false)) return;
  ErrorTrackingManager::LeaveBreadcrumb("ApparelInventoryCommand -> Unsubscribe To Events");
  AvatarManager::OnAvatarLoaded->Remove(this, &ApparelFigure::OnAvatarLoaded);
}

void ApparelFigure::OnAvatarLoaded(bool isLoading) {
  inventoryPanel->LockPanel(isLoading);
  // A call with true locks the panel and keeps the subscription; the later call with false unlocks
  // it and does the rest.
  if (isLoading) return;
  UnsubscribeFromAvatarUpdates();
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeInImmediate();
  inventoryPanel->preview->TransitionCamera(CameraForView());
  onDressed.Raise();
  ShadeAvatar();
  inventoryPanel->ShowLoader(false);
}

// In the stats view, the figure wears gear that other players don't see, so it is shaded.
bool ApparelFigure::UseShadedAvatar() const {
  return player->viewState == Player::ApparelViewState::Stats && PlayerLogic::HasAppearanceGearUnlocked();
}

AvatarCamera::CameraPosition ApparelFigure::CameraForView() const {
  // Shading outranks the category: with Hat shown, the result is Shaded here and Face otherwise.
  if (UseShadedAvatar()) return AvatarCamera::CameraPosition::Shaded;
  const ApparelCategory* category = inventoryPanel->grid->ShownCategory();
  return category ? category->camera : AvatarCamera::CameraPosition::Apparel;
}

void ApparelFigure::ShadeAvatar() {
  if (!PlayerLogic::HasAppearanceGearUnlocked()) return;
  ApparelPreview& preview = *inventoryPanel->preview;
  if (UseShadedAvatar()) {
    preview.ShadeAvatar(inventoryPanel->grid->ShownCategory());
  } else {
    preview.UnShadeAvatar();
  }
}

// Only once: when the wardrobe is destroyed, the next screen may already show the figure.
void ApparelFigure::RestoreAvatar() {
  if (std::exchange(isAvatarRestored, true)) return;
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeOutImmediate();
  ApparelPreview::RemoveOverlay();
  AvatarManager::SetForHomeMenu();
}
