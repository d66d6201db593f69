/*
 * Makes a picture of each wearable by itself, for use as an icon. Download fetches the definitions
 * and starts LoadWearables, which loads the wanted items, binds them to a male or a female rig and
 * poses the rigs. RenderAll then shows one item at a time, hides unwanted meshes, and has
 * Photograph light it, aim a camera and write a PNG. wearablesToUse and wearableObjects carry the
 * items between these steps. With rendersAndQuits set, the whole run ends by quitting the
 * application.
 */
#include "avatar/tools/AvatarWearableController.h"

#include "avatar/AvatarLogic.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/model/AvatarAnimationController.h"
#include "avatar/tools/AvatarTools.h"
#include "core/logging/DebugUtils.h"
#include "data/LoadAssetsCommand.h"
#include "engine/animation/SkinnedMesh.h"
#include "engine/data/Text.h"
#include "engine/device/Application.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/RenderTarget.h"
#include "engine/ui/templates/Attributes.h"

namespace {
// False for an empty list, but an empty part is found in every text and makes the result true.
bool ContainsAnyOf(const std::string& text, const std::vector<std::string>& parts) {
  return std::ranges::any_of(parts, [&](const std::string& part) { return text.find(part) != std::string::npos; });
}

// Ids come from a server, and become the names of files.
bool StaysInItsFolder(const std::string& name) {
  // The length 3 is given because the last character is a null, at which the string would
  // otherwise end.
  return name.find_first_of(std::string("/\\\0", 3)) == std::string::npos;
}

// Averages the centers and the upper corners of the meshes' bounds, and takes the distance between
// the two as a radius. Radius 1 and a field of view of 60 degrees give 1 / sin(30°) = 2, plus the
// near plane. The camera moves back that far from the center, multiplied by frameCameraFactor.
// Without meshes it stays where it is.
void AimAtWearable(Camera& camera, const GameObject& object, const AvatarWearableController::WearableCamera& entry) {
  const auto renderers = object.FindAllInChildren<MeshRenderer>();
  if (renderers.empty()) return;
  // Skinned meshes have to be in their current pose before their bounds are read.
  SkinnedMesh::PoseAll();
  Vector3 center(0), corner(0);
  for (const MeshRenderer* renderer : renderers) {
    center += renderer->WorldExtent().Center() / float(renderers.size());
    corner += renderer->WorldExtent().max / float(renderers.size());
  }
  Transform& eye = camera.gameObject->transform;
  if (entry.centerInBoundingBox) eye.LookAt(center);
  if (!entry.frameCamera) return;
  const float distance =
      camera.nearPlane + glm::distance(corner, center) / std::sin(glm::radians(camera.fieldOfView / 2));
  // Follows LookAt, since Forward depends on it. Without centerInBoundingBox the camera keeps its
  // own direction and only moves.
  eye.SetPosition(center - *entry.frameCameraFactor * distance * eye.Forward());
}
}  // namespace

void AvatarWearableController::Created() {
  // The suffix is appended as text, so it needs its own separator: "/work" and "/Icons" give
  // "/work/Icons", but "Icons" would give "/workIcons".
  pathname = std::filesystem::current_path().string() + *pathSuffix;
  renderTextureLarge = New<RenderTarget>(imageWidth, imageHeight);
  // The cameras draw only when Photograph calls Render, not with each frame.
  for (Camera* camera : gameObject->FindAllInChildren<Camera>()) camera->SetEnabled(false);
  Log(LogLevel::Info, "Load config");
  AvatarTools::StartServices();
}

// ---- Loading
Routine AvatarWearableController::Download() {
  Log(LogLevel::Info, "Load assets");
  if (rendersAndQuits) co_await AvatarTools::ExpectServer();
  co_await AvatarTools::Download(AvatarTools::AvatarFiles());
  // Started but not awaited, so Download ends while the wearables are still loading;
  // isReadyToRender tells when they are done.
  StartRoutine(LoadWearables());
}

bool AvatarWearableController::ShouldRender(WearableSlot slot) {
  using enum WearableSlot;
  return slot != Skin && slot != Head && slot != Hair && slot != HairColor;
}
// An unknown id gives Skin, a slot that ShouldRender refuses.
WearableSlot AvatarWearableController::FindSlotForItem(std::string_view id) {
  const auto all = AvatarLogic::GetAllWearables();
  const auto found = std::ranges::find(all, id, &WearableDef::id);
  return found == all.end() ? WearableSlot::Skin : found->slot;
}
// Decided by the path of the bundle alone, in any case of letters. Everything else counts as male.
bool AvatarWearableController::ItemBelongsToFemaleAsset(const WearableDef& wearable) {
  return wearable.asset.IsBundle() && ContainsIgnoringCase(wearable.asset.path, "female");
}
// The filter holds parts of ids separated by commas, so "hat" also lets "hat_01" through. An empty
// filter lets all ids through.
bool AvatarWearableController::IsInFilterList(const std::string& id) const {
  return (*itemIdFilter).empty() || ContainsAnyOf(id, Split(*itemIdFilter, ","));
}
bool AvatarWearableController::IsWanted(const WearableDef& wearable) const {
  // Only items that aren't defaults count as taken, so a default id can occur once for each
  // gender. The test reads wearablesToUse while LoadWearables is still filling it.
  const bool isTaken = std::ranges::any_of(
      wearablesToUse, [&](const WearableDef& other) { return !other.isDefault && other.id == wearable.id; });
  return ShouldRender(wearable.slot) && !isTaken && !(ignoreDefaultItems && wearable.isDefault) &&
         IsInFilterList(wearable.id);
}

// Can be run again: the lists are cleared and the old objects destroyed before others are made.
// The order matters, as the rigs must exist before Fit binds items to them, and the items must be
// bound before the pose is played.
Routine AvatarWearableController::LoadWearables() {
  Log(LogLevel::Info, "Load wearables");
  const auto assets = Own(LoadAssetsCommand::Create(nullptr));
  const auto male = AvatarLogic::FindAvatarAssetDef(AvatarLogic::MaleAvatarAssetId());
  const auto female = AvatarLogic::FindAvatarAssetDef(AvatarLogic::FemaleAvatarAssetId());
  if (male) assets->Add(male->skeleton);
  if (female) assets->Add(female->skeleton);
  wearablesToUse.clear();
  for (const WearableDef& wearable : AvatarLogic::GetAllWearables()) {
    if (!IsWanted(wearable)) continue;
    Log(LogLevel::Info, "Adding: " + wearable.id);
    wearablesToUse.push_back(wearable);
    assets->Add(wearable);
  }
  co_await assets->RunAndWait();

  for (const auto& old : container->Children()) old->Destroy();
  avatarSkeletonAsset = MakeRig(*assets, male.get());
  avatarSkeletonAssetFemale = MakeRig(*assets, female.get());
  CreateWearableObjects(*assets);
  // The command is kept until the rigs and the items have been made from it.
  assets->Destroy();
  for (const auto& [name, item] : wearableObjects) Fit(item);
  if (avatarSkeletonAsset) avatarSkeletonAsset->InitGloveHands();
  using State = AvatarAnimationController::State;
  for (const auto& rig : {avatarSkeletonAsset, avatarSkeletonAssetFemale}) {
    if (rig) rig->avatarController->Play(FindEnum<State>(*pose).value_or(State::None), 0);
  }
  isReadyToRender = true;
  Log(LogLevel::Info, "Ready to render!");
  if (!rendersAndQuits) co_return;
  RenderAll();
  Application::Quit();
}

// Returns null after logging an error if the definition or its skeleton is missing; the callers go
// on without that rig.
Ref<AvatarSkeletonAsset> AvatarWearableController::MakeRig(LoadAssetsCommand& assets, const AvatarAssetDef* def) {
  const auto body = def ? assets.GetObject(def->skeleton, container) : nullptr;
  if (!body) DebugUtils::LogError("Unable to load a rig for the wearables");
  return body ? body->Add<AvatarSkeletonAsset>() : nullptr;
}

void AvatarWearableController::CreateWearableObjects(LoadAssetsCommand& assets) {
  wearableObjects.clear();
  for (const WearableDef& wearable : wearablesToUse) {
    // Default items can share an id between the genders, so "shirt" becomes "shirt_f" or
    // "shirt_m". Other items keep their id as the name.
    const std::string name = wearable.id + (!wearable.isDefault                  ? ""
                                            : ItemBelongsToFemaleAsset(wearable) ? "_f"
                                                                                 : "_m");
    if (!StaysInItsFolder(name)) {
      DebugUtils::LogWarning("This id can't be the name of a picture: " + wearable.id);
      continue;
    }
    // The first item with a name wins; later ones, and those that can't be instantiated, are
    // skipped.
    const auto object = wearableObjects.contains(name) ? nullptr : assets.Instantiate(wearable, container);
    if (!object) continue;
    object->name = name;
    wearableObjects[name] = {wearable, object};
  }
}

// Binds the item's meshes to the rig, and then moves them back to their own object, so that each item can be shown
// alone.
void AvatarWearableController::Fit(const Item& item) {
  const bool isFemale = ItemBelongsToFemaleAsset(item.def);
  AvatarSkeletonAsset* rig = isFemale ? avatarSkeletonAssetFemale : avatarSkeletonAsset;
  maleSetup->SetActive(!isFemale);
  femaleSetup->SetActive(isFemale);
  for (MeshRenderer* renderer : item.object->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    if (rig) rig->SetWearable(item.def.slot, renderer);
    // If the mesh sits on the item's own object, that object goes to the container, since it can't
    // be its own parent. KeepWorld keeps the mesh in place while its parent changes.
    renderer->gameObject->SetParent(renderer->gameObject == item.object ? container : item.object,
                                    GameObject::Placing::KeepWorld);
  }
  // Hidden until RenderAll shows it for its picture.
  item.object->SetActive(false);
}

// ---- Photographing
const AvatarWearableController::WearableCamera* AvatarWearableController::GetCameraProperty(WearableSlot slot) const {
  for (const WearableCamera* entry : cameras) {
    if (entry->gameObject->name == NameOf(slot)) return entry;
  }
  return nullptr;
}
GameObject* AvatarWearableController::FindGameObjectSetup(const std::string& id) const {
  for (const ObjectSetup* setup : itemSpecificLightSetups) {
    // Compares whole words, so the id "hat_1" doesn't match a setup for "hat_10". The first
    // matching setup is used.
    if (std::ranges::count(SplitWords(*setup->ids), id)) return setup->gameObject;
  }
  return nullptr;
}

// All lighting is switched off first, so that each picture is lit only by what Photograph turns on
// for it.
void AvatarWearableController::RenderAll() {
  for (const auto& setup : itemSpecificLightSetups) setup->gameObject->SetActive(false);
  for (const auto& entry : cameras) {
    if (entry->lightingSetup) entry->lightingSetup->SetActive(false);
  }
  for (const auto& [name, item] : wearableObjects) {
    const WearableCamera* entry = GetCameraProperty(item.def.slot);
    if (!entry) {
      DebugUtils::LogWarning("No camera for the slot " + NameOf(item.def.slot) + " of " + name);
      continue;
    }
    // Only this item is visible during its picture; it is hidden again before the next one is
    // shown.
    item.object->SetActive(true);
    FilterMeshes(item, *entry);
    Photograph(item, *entry, name);
    item.object->SetActive(false);
  }
}

void AvatarWearableController::FilterMeshes(const Item& item, const WearableCamera& entry) const {
  for (const MeshRenderer* renderer : item.object->FindAllInChildren<MeshRenderer>()) {
    const Material* material = renderer->materials.empty() ? nullptr : renderer->materials.front();
    // Only the first material is tested, and its name is compared as written: "skin_male" matches,
    // "Skin" doesn't.
    const bool isSkin = ignoreMeshesWithSkinMaterial && material && ContainsAnyOf(material->name, {"skin"});
    // The mesh name is put in lower case but the words to ignore are not, so these have to be
    // written in lower case.
    if (isSkin || ContainsAnyOf(ToLower(renderer->gameObject->name), SplitWords(*entry.subMeshesToIgnore))) {
      renderer->gameObject->SetActive(false);
    }
  }
}

// Lights the item, aims the camera for its gender and renders into the one shared target, which
// the next item overwrites. The picture is therefore written before this method returns.
void AvatarWearableController::Photograph(const Item& item, const WearableCamera& entry, const std::string& name) {
  // Switches the slot's lighting and the item's own setup together, so the same ones that go on
  // also go off.
  const auto light = [&](bool on) {
    if (entry.lightingSetup) entry.lightingSetup->SetActive(on);
    if (GameObject* own = FindGameObjectSetup(item.def.id)) own->SetActive(on);
  };
  light(true);
  Camera& camera = ItemBelongsToFemaleAsset(item.def) ? *entry.femaleCamera : *entry.maleCamera;
  const Vector3 position = camera.gameObject->transform.Position();
  AimAtWearable(camera, *item.object, entry);
  camera.target = renderTextureLarge;
  camera.Render();
  AvatarTools::WritePicture(pathname / (name + ".png"), renderTextureLarge->Read());
  light(false);
  // Framing moves the camera, so its position is restored for the next item. The rotation isn't
  // saved: an entry either aims anew for each item or leaves it alone.
  camera.gameObject->transform.SetPosition(position);
}
