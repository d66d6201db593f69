#include "avatar/menu/AvatarManager.h"

#include "avatar/AvatarLogic.h"
#include "avatar/LoadAvatarCommand.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarMenuController.h"
#include "core/logging/DebugUtils.h"
#include "data/JexResources.h"
#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"
#include "engine/object/Scenes.h"
#include "engine/scene/WorldTemplate.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/models/LoadClubsCommand.h"
#include "state/player/PlayerLogic.h"

static constexpr const char* defaultClubId = "Jex_08_01_Driver10.5";

static bool WasDestroyed(const BaseCommand* command) {
  return !command || command->GetState() == BaseCommand::State::Destroyed;
}
static bool IsUnderWay(const Ref<Run>& run) { return run && !run->HasEnded(); }

AvatarManager* AvatarManager::Create(bool loadClub) {
  if (*instance && !(*instance)->gameObject->IsMarked()) return *instance;
  const auto object = GameObject::Create("AvatarManager");
  Scenes::KeepForever(object);
  *instance = object->Add<AvatarManager>();
  (*instance)->loadClub = loadClub;
  return *instance;
}

bool AvatarManager::IsLoading() const { return IsUnderWay(loading); }
bool AvatarManager::IsInitializing() { return *instance && (*instance)->IsLoading(); }
bool AvatarManager::IsInitialized() { return !IsInitializing() && *avatarController; }
bool AvatarLogic::IsMenuAvatarReadyForEdits() {
  const AvatarMenuController* figure = *AvatarManager::avatarController;
  return *AvatarManager::instance && figure && figure->IsInitialized();
}

// ---- Loading
Routine AvatarManager::LoadAvatar(std::shared_ptr<const Player> player, Ref<BaseCommand> owner, bool buildAvatars) {
  if (!player) co_return;
  co_await LoadAvatar(std::make_shared<PlayerAvatarAsset>(PlayerAvatarAsset::For(*player)), owner, buildAvatars);
}
Routine AvatarManager::LoadAvatar(std::shared_ptr<const PlayerAvatarAsset> asset, Ref<BaseCommand> owner,
                                  bool buildAvatars) {
  StartLoading(std::move(asset), owner, buildAvatars);
  co_await Until([this] { return !IsLoading(); });
}

static bool IsHat(const WearableDef& worn) { return worn.slot == WearableSlot::Hat && !worn.hasNoAsset; }

void AvatarManager::ReloadAvatar(const Player& player) {
  OnAvatarLoaded->Raise(true);
  const auto asset = std::make_shared<PlayerAvatarAsset>(PlayerAvatarAsset::For(player));
  if (!isHatShown) std::erase_if(asset->wearableItems, IsHat);
  StartLoading(asset, ownerCommand, true);
}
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
void AvatarManager::UpdateAvatarModel() {
  if (!*instance || !(*instance)->loadAvatarCommand) return;
  if (*avatarController) (*avatarController)->ShowWearables(false);
  (*instance)->UpdateLocalPlayerModel();
}

void AvatarManager::StartLoading(std::shared_ptr<const PlayerAvatarAsset> asset, BaseCommand* owner,
                                 bool buildAvatars) {
  if (loadAvatarCommand || *avatarController) DestroyAvatar();
  playerAsset = std::move(asset);
  ownerCommand = owner;
  loading = StartRoutine(Initialize(buildAvatars));
}

Routine AvatarManager::Initialize(bool buildAvatars) {
  loadAvatarCommand = LoadAvatarCommand::Create(ownerCommand, {playerAsset}, false, buildAvatars);
  co_await loadAvatarCommand->RunAndWait();
  if (!WasDestroyed(loadAvatarCommand)) {
    avatarSkeletonAsset = loadAvatarCommand->FindSkeletonAsset(playerAsset);
    co_await LoadClub();
  }
  if (WasDestroyed(loadAvatarCommand)) {  // with its owner: nobody waits for this figure any more
    DestroyAvatar();
    co_return;
  }
  SetUpMenuAvatar();
  loading = nullptr;
  OnAvatarLoaded->Raise(false);
}

void AvatarManager::SetUpMenuAvatar() {
  const std::string path = avatarPrefabOverride.empty() ? "RenderObjects/AvatarMenu" : avatarPrefabOverride;
  const auto figure = WorldTemplate::Open<AvatarMenuController>(path, gameObject);
  if (!figure) {
    if (avatarSkeletonAsset) avatarSkeletonAsset->gameObject->Destroy();
    return DebugUtils::LogError("AvatarManager: Unable to load " + path);
  }
  figure->gameObject->name = "Avatar";
  *avatarController = figure;
  figure->SetAvatarSkeleton(avatarSkeletonAsset);
  if (loadClub) {
    clubAsset = clubDef ? loadClubCommand->GetClubAsset(clubDef) : nullptr;
    figure->Init(clubDef.get(), clubAsset);
  }
  figure->SetAvatarLayer(AvatarLogic::avatarLayer);
  constexpr int blendOne = 1;
  if (avatarSkeletonAsset)
    AvatarLogic::SetRenderBlendMode(*avatarSkeletonAsset, "_SrcBlend", blendOne, {WearableSlot::Hair});
}

void AvatarManager::Destroy() {
  if (*instance) (*instance)->DestroyAvatar();
}
void AvatarManager::DestroyAvatar() {
  for (const auto& run : {std::exchange(loading, {}), std::exchange(replacingClub, {})}) {
    if (run) run->Stop();
  }
  if (AvatarSkeletonAsset* rig = std::exchange(avatarSkeletonAsset, {})) rig->gameObject->Destroy();
  if (const auto command = std::exchange(loadAvatarCommand, {})) {
    if (AvatarSkeletonAsset* untaken = command->FindSkeletonAsset(playerAsset)) untaken->gameObject->Destroy();
    command->Destroy();
  }
  if (AvatarMenuController* figure = std::exchange(*avatarController, {})) {
    figure->gameObject->SetActive(false);  // the next one may be drawn in this very frame
    figure->gameObject->Destroy();
  }
  if (const auto command = std::exchange(loadClubCommand, {})) command->Destroy();
  clubAsset = nullptr;
  isClubShown = false;
  JexResources::UnloadUnusedAssets("AvatarManager.Destroy");
}

// ---- The club
std::shared_ptr<const ClubDef> AvatarManager::ChooseClub(const Player* player) {
  std::shared_ptr<const ClubDef> choice;
  for (const ClubItem& item : player ? std::span(player->clubItems) : std::span<const ClubItem>()) {
    const auto def = item.isEquipped ? EquipmentDefRepository::Find<ClubDef>(item.id) : nullptr;
    if (!def || def->clubClass == "P" || def->clubClass == "Putter") continue;
    choice = def;
    if (def->clubClass == "Driver") break;
  }
  return choice ? choice : EquipmentDefRepository::Find<ClubDef>(defaultClubId);
}

Routine AvatarManager::LoadClub() {
  if (!loadClub) co_return;
  if (loadClubCommand) loadClubCommand->Destroy();
  loadClubCommand = LoadClubsCommand::Create(ownerCommand);
  clubDef = ChooseClub(PlayerLogic::CurrentPlayer().get());
  if (!clubDef) {
    DebugUtils::LogError("AvatarManager: Unable to find default club item to display");
    co_return;
  }
  loadClubCommand->Add(*clubDef);
  co_await loadClubCommand->RunAndWait();
}

void AvatarManager::ReloadClub() {
  const auto choice = ChooseClub(PlayerLogic::CurrentPlayer().get());
  if (!loadClub || !IsInitialized() || !choice || (clubDef && clubDef->id == choice->id)) return;
  if (replacingClub) replacingClub->Stop();
  replacingClub = StartRoutine(ReplaceClub());
}

Routine AvatarManager::ReplaceClub() {
  if (ClubAsset* old = std::exchange(clubAsset, {})) {
    old->gameObject->SetActive(false);
    old->gameObject->Destroy();
  }
  co_await LoadClub();
  if (WasDestroyed(loadClubCommand) || !*avatarController) co_return;
  clubAsset = loadClubCommand->GetClubAsset(clubDef);
  (*avatarController)->SetClub(clubDef.get(), clubAsset);
  (*avatarController)->SetAvatarLayer(AvatarLogic::avatarLayer);
  ShowClub(isClubShown);
  renderOnResume = true;
  // A screen that shows the figure already won't be resumed.
  const AvatarDisplayCommand* display = *AvatarDisplayCommand::instance;
  if (display && display->IsShowing()) ShouldRenderOnResume();
}

void AvatarManager::ShowClub(bool show) {
  isClubShown = show;
  if (clubAsset) clubAsset->gameObject->SetActive(show);
}

// ---- Its picture
void AvatarManager::SetForHomeMenu() {
  if (!*instance || !*avatarController) return;
  (*instance)->ShowClub(true);
  (*avatarController)->SetForHomeMenu();
}
void AvatarManager::RenderAvatar() {
  if (*avatarController) (*avatarController)->RefreshMainCamera();
}
void AvatarManager::ShouldRenderOnResume() {
  if (std::exchange(renderOnResume, false)) RenderAvatar();
}
void AvatarManager::EnableCameraRendering(bool enable) {
  if (*avatarController) (*avatarController)->EnableCameras(enable);
}
void AvatarManager::HideMenuAvatar() {
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->HideDisplay();
}
void AvatarManager::ShowMenuAvatar() {
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->ShowDisplay();
}

// ---- Decorations
static void RemoveFirstMaterialNamed(MeshRenderer& renderer, std::string_view name) {
  const auto found = std::ranges::find_if(renderer.materials, [&](const Material* material) {
    return material && material->name.find(name) != std::string::npos;
  });
  if (found != renderer.materials.end()) renderer.materials.erase(found);
}
static bool HasTextureNamed(const MeshRenderer& renderer, const std::vector<std::string>& parts) {
  return std::ranges::any_of(renderer.materials, [&](const Material* material) {
    const Texture* texture = material ? material->TextureOf("_MainTex") : nullptr;
    return texture && std::ranges::any_of(parts, [&](auto& part) { return texture->name.find(part) != part.npos; });
  });
}

void AvatarManager::SetMaterial(WearableSlot slot, const Decoration& decoration) {
  if (avatarSkeletonAsset) SetMaterial(avatarSkeletonAsset->GetWearable(slot), decoration);
}
void AvatarManager::SetMaterial(const std::vector<MeshRenderer*>& renderers, const Decoration& decoration) {
  if (renderers.empty() || !decoration.material) return;
  decoration.material->name = decoration.name;
  for (MeshRenderer* renderer : renderers) {
    if (!renderer) continue;
    if (decoration.removeDuplicates) RemoveFirstMaterialNamed(*renderer, decoration.name);
    const bool isFiltered = decoration.filteredMaterial && HasTextureNamed(*renderer, decoration.filterTextures);
    renderer->materials.push_back(isFiltered ? decoration.filteredMaterial : decoration.material);
  }
}
void AvatarManager::RemoveMaterial(std::string_view name) {
  if (!avatarSkeletonAsset) return;
  for (auto* renderer : avatarSkeletonAsset->gameObject->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    RemoveFirstMaterialNamed(*renderer, name);
  }
}
std::vector<MeshRenderer*> AvatarManager::GetHandRenderers(bool isLeftHand) const {
  return avatarSkeletonAsset ? avatarSkeletonAsset->GetAllHands(isLeftHand) : std::vector<MeshRenderer*>();
}
