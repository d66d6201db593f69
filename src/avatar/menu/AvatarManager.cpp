/*
 * Loads the player's figure, puts it into a menu scene object with a camera, and replaces it when
 * the look changes. Every load goes through StartLoading, which clears away the old figure and
 * then runs Initialize. One figure exists at a time, held in the static `avatarController`, and
 * `loading` tells whether a load is under way. OnAvatarLoaded is raised with true when a reload
 * begins and with false when a figure has been set up. The static methods do nothing while there
 * is no manager or figure to act on.
 */
#include "avatar/menu/AvatarManager.h"

#include "avatar/AvatarLogic.h"
#include "avatar/LoadAvatarCommand.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuClub.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/menu/AvatarTurning.h"
#include "core/logging/DebugUtils.h"
#include "data/JexResources.h"
#include "engine/object/Scenes.h"
#include "engine/scene/WorldTemplate.h"
#include "state/player/PlayerLogic.h"

static bool WasDestroyed(const BaseCommand* command) {
  return !command || command->GetState() == BaseCommand::State::Destroyed;
}
// The run is asked as well, since `loading` can still hold one that has ended.
static bool IsUnderWay(const Ref<Run>& run) { return run && !run->HasEnded(); }

// The manager outlives scene changes. `loadClub` counts only when a manager is created: an
// existing one keeps its setting.
AvatarManager* AvatarManager::Create(bool loadClub) {
  if (*instance && !(*instance)->gameObject->IsMarked()) return *instance;
  const auto object = GameObject::Create("AvatarManager");
  Scenes::KeepForever(object);
  *instance = object->Add<AvatarManager>();
  (*instance)->loadClub = loadClub;
  (*instance)->club = object->Add<AvatarMenuClub>();
  return *instance;
}

AvatarSkeletonAsset* AvatarManager::Figure() const { return avatarSkeletonAsset; }
bool AvatarManager::IsLoading() const { return IsUnderWay(loading); }
bool AvatarManager::IsInitializing() { return *instance && (*instance)->IsLoading(); }
// True only between loads and with a figure present, so it is false after a failed setup.
bool AvatarManager::IsInitialized() { return !IsInitializing() && *avatarController; }
bool AvatarLogic::IsMenuAvatarReadyForEdits() {
  const AvatarMenuController* figure = *AvatarManager::avatarController;
  return *AvatarManager::instance && figure && figure->turning->IsInitialized();
}

// ---- Loading
Routine AvatarManager::LoadAvatar(std::shared_ptr<const Player> player, Ref<BaseCommand> owner, bool buildAvatars) {
  if (!player) co_return;
  co_await LoadAvatar(std::make_shared<PlayerAvatarAsset>(PlayerAvatarAsset::For(*player)), owner, buildAvatars);
}
// Waits for whichever load is current. If another one replaces this load, the wait goes on until
// that one has ended.
Routine AvatarManager::LoadAvatar(std::shared_ptr<const PlayerAvatarAsset> asset, Ref<BaseCommand> owner,
                                  bool buildAvatars) {
  StartLoading(std::move(asset), owner, buildAvatars);
  co_await Until([this] { return !IsLoading(); });
}

static bool IsHat(const WearableDef& worn) { return worn.slot == WearableSlot::Hat && !worn.hasNoAsset; }

// Listeners hear of the reload before the old figure is destroyed, so the display can hide its
// picture first.
void AvatarManager::ReloadAvatar(const Player& player) {
  OnAvatarLoaded->Raise(true);
  const auto asset = std::make_shared<PlayerAvatarAsset>(PlayerAvatarAsset::For(player));
  // The hat is left out of this copy only, and the player's own data still has it.
  if (!isHatShown) std::erase_if(asset->wearableItems, IsHat);
  StartLoading(asset, ownerCommand, true);
}
// Reloads only if the setting changes and the player wears a hat with an asset. Otherwise the new
// setting simply applies to the next reload.
void AvatarManager::ShowHat(bool show) {
  AvatarManager* manager = *instance;
  if (!manager || std::exchange(manager->isHatShown, show) == show) return;
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player && std::ranges::any_of(PlayerAvatarAsset::For(*player).wearableItems, IsHat)) UpdateAvatarModel();
}
Routine AvatarManager::YieldReloadAvatar(std::shared_ptr<const Player> player) {
  ReloadAvatar(*player);
  co_await Until([this] { return !IsLoading(); });
}
void AvatarManager::UpdateLocalPlayerModel() {
  if (const auto& player = PlayerLogic::CurrentPlayer()) ReloadAvatar(*player);
}
// Before the first load there is no command and so no figure to update.
void AvatarManager::UpdateAvatarModel() {
  if (!*instance || !(*instance)->loadAvatarCommand) return;
  if (*avatarController) (*avatarController)->ShowWearables(false);
  (*instance)->UpdateLocalPlayerModel();
}

void AvatarManager::StartLoading(std::shared_ptr<const PlayerAvatarAsset> asset, BaseCommand* owner,
                                 bool buildAvatars) {
  // Must come before `playerAsset` is replaced: DestroyAvatar uses the old asset to find a figure
  // that the old command has loaded but not yet handed over.
  if (loadAvatarCommand || *avatarController) DestroyAvatar();
  playerAsset = std::move(asset);
  ownerCommand = owner;
  loading = StartRoutine(Initialize(buildAvatars));
}

// Loads the figure, then the club if wanted, and builds the menu avatar last. The command is
// checked after both waits, because its owner can be destroyed during either.
Routine AvatarManager::Initialize(bool buildAvatars) {
  loadAvatarCommand = LoadAvatarCommand::Create(ownerCommand, {playerAsset}, false, buildAvatars);
  co_await loadAvatarCommand->RunAndWait();
  if (!WasDestroyed(loadAvatarCommand)) {
    avatarSkeletonAsset = loadAvatarCommand->FindSkeletonAsset(playerAsset);
    if (loadClub) co_await club->LoadClub(Ref<BaseCommand>(ownerCommand));
  }
  if (WasDestroyed(loadAvatarCommand)) {  // its owner was destroyed, so the figure isn't needed
    DestroyAvatar();
    co_return;
  }
  SetUpMenuAvatar();
  // Cleared before the event, so that listeners already get true from IsInitialized.
  loading = nullptr;
  OnAvatarLoaded->Raise(false);
}

void AvatarManager::SetUpMenuAvatar() {
  const std::string path = avatarPrefabOverride.empty() ? "RenderObjects/AvatarMenu" : avatarPrefabOverride;
  const auto figure = WorldTemplate::Open<AvatarMenuController>(path, gameObject);
  // Without the template the loaded figure has no place to go and is destroyed. `avatarController`
  // stays null, yet Initialize still raises the event that ends the loading.
  if (!figure) {
    if (avatarSkeletonAsset) avatarSkeletonAsset->gameObject->Destroy();
    return DebugUtils::LogError("AvatarManager: Unable to load " + path);
  }
  figure->gameObject->name = "Avatar";
  *avatarController = figure;
  figure->SetAvatarSkeleton(avatarSkeletonAsset);
  if (loadClub) club->GiveTo(*figure);
  figure->SetAvatarLayer(AvatarLogic::avatarLayer);
  constexpr int blendOne = 1;
  if (avatarSkeletonAsset)
    AvatarLogic::SetRenderBlendMode(*avatarSkeletonAsset, "_SrcBlend", blendOne, {WearableSlot::Hair});
}

// During a load there is nothing to do, since Initialize loads the club itself.
void AvatarManager::ReloadClub() {
  if (loadClub && IsInitialized()) club->ReloadClub(Ref<BaseCommand>(ownerCommand));
}

void AvatarManager::Destroy() {
  if (*instance) (*instance)->DestroyAvatar();
}
// Each member is emptied before its object is destroyed, so a call that comes back here in the
// meantime finds nothing to destroy twice.
void AvatarManager::DestroyAvatar() {
  // Stopped first, so that a waiting load can't resume and set up a figure whose parts are
  // destroyed below.
  if (const auto run = std::exchange(loading, {})) run->Stop();
  if (AvatarSkeletonAsset* rig = std::exchange(avatarSkeletonAsset, {})) rig->gameObject->Destroy();
  if (const auto command = std::exchange(loadAvatarCommand, {})) {
    // If the load is cut short before Initialize takes the figure, only the command knows it, and
    // destroying the command alone isn't relied on to remove it.
    if (AvatarSkeletonAsset* untaken = command->FindSkeletonAsset(playerAsset)) untaken->gameObject->Destroy();
    command->Destroy();
  }
  if (AvatarMenuController* figure = std::exchange(*avatarController, {})) {
    figure->gameObject->SetActive(false);  // hidden at once, since the next figure may be drawn in this frame
    figure->gameObject->Destroy();
  }
  club->Drop();
  JexResources::UnloadUnusedAssets("AvatarManager.Destroy");
}

// ---- Picture
void AvatarManager::SetForHomeMenu() {
  if (!*instance || !*avatarController) return;
  (*instance)->club->ShowClub(true);
  (*avatarController)->SetForHomeMenu();
}
// For a figure that is already loaded: this refreshes its camera and loads nothing.
void AvatarManager::RenderAvatar() {
  if (*avatarController) (*avatarController)->RefreshMainCamera();
}
void AvatarManager::EnableCameraRendering(bool enable) {
  if (*avatarController) (*avatarController)->camera->EnableCameras(enable);
}
// Goes through the display's own instance, so the picture can be hidden even when no manager
// exists.
void AvatarManager::HideMenuAvatar() {
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->HideDisplay();
}
void AvatarManager::ShowMenuAvatar() {
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->ShowDisplay();
}
