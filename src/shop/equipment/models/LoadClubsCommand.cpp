/*
 * Loads club models in two phases: `Add` registers the bundles a club needs, and once they are
 * loaded, `GetClubAsset` joins a shaft and a head from them. Both phases take the bundle names
 * from `HeadNames` and `ShaftNames`, so a lookup asks for just what was registered. Within these
 * lists, specific bundles may refine the materials and textures of a more general model. Clubs
 * with explicit assets bypass the lists and use their own head and shaft.
 */
#include "shop/equipment/models/LoadClubsCommand.h"

#include "core/logging/DebugUtils.h"
#include "data/BundleLoader.h"
#include "engine/data/Text.h"
#include "engine/draw/MeshRenderer.h"
#include "shop/equipment/EngineClubAssetDef.h"
#include "shop/equipment/models/ClubAssetConfig.h"

namespace {
constexpr const char *headFolder = "Clubs/Heads/", *shaftFolder = "Clubs/Shafts/";

std::vector<std::string> HeadNames(const ClubDef& club) {
  const auto* mapping = ClubAssetConfig::Instance().FindHeadById(club.headClassId);
  // An id without a mapping serves as the name of its only bundle.
  return mapping ? mapping->assetNames : std::vector{club.headClassId};
}
std::vector<std::string> ShaftNames(const ClubDef& club) {
  const auto* mapping = ClubAssetConfig::Instance().FindShaftById(club.maleShaftClassId);
  return mapping ? mapping->assetNames : std::vector{club.maleShaftClassId};
}
// The result appears in the names of models and textures and selects the override of a shaft. "SW"
// gives "Wedge", "P" gives "Putter", and other classes stay as they are.
std::string CategoryOf(const ClubDef& club) {
  for (const char* wedge : {"AW", "LW", "PW", "SW"}) {
    if (club.clubClass == wedge) return "Wedge";
  }
  return club.clubClass == "P" ? "Putter" : club.clubClass;
}

// The bundles of a class, the most specific first.
class Cascade {
 public:
  Cascade(LoadAssetsCommand& assets, const std::string& folder, std::vector<std::string> bundleNames)
      : names(std::move(bundleNames)) {
    // A missing loader is kept as null, so that each bundle has the same index as its name.
    for (const std::string& name : names) bundles.push_back(assets.GetBundleLoader(BundleRef(folder + name)));
  }
  std::size_t Count() const { return bundles.size(); }

  // Returns the first asset that `load` finds in the bundles before `end`, and sets `end` to the index of its bundle.
  template <class Load>
  std::invoke_result_t<Load, BundleLoader&, const std::string&> Find(std::size_t& end, const Load& load) const {
    // With `end` at 3, the bundles 0, 1 and 2 are tried. A find in bundle 1 sets `end` to 1, so a
    // following search with the same variable sees only bundle 0. If nothing is found, `end`
    // doesn't change.
    for (std::size_t i = 0; i < end; ++i) {
      if (!bundles[i]) continue;
      if (auto found = load(*bundles[i], names[i])) {
        end = i;
        return found;
      }
    }
    return nullptr;
  }
  Ref<GameObject> FindModel(std::size_t& end, const std::vector<std::string>& candidates) const {
    // The order of the candidates outweighs that of the bundles: a "Wedge" in the most general
    // bundle is preferred to an "Iron" in the most specific one.
    for (const std::string& candidate : candidates) {
      const auto model =
          Find(end, [&](BundleLoader& bundle, const std::string&) { return bundle.Instantiate(candidate, nullptr); });
      if (model) return model;
    }
    return nullptr;
  }
  // Takes `end` by value, so the caller's limit isn't narrowed.
  Ref<Material> FindMaterial(std::size_t end, const std::string& name) const {
    return Find(end, [&](BundleLoader& bundle, const std::string&) { return bundle.LoadMaterial(name); });
  }

 private:
  std::vector<std::string> names;
  std::vector<BundleLoader*> bundles;
};
}  // namespace

void LoadClubsCommand::Add(const ClubDef& club) {
  if (IsExplicit(club)) {
    assets->Add(club.engineClubAssetDef->shaft);
    assets->Add(club.engineClubAssetDef->head);
    return;
  }
  for (const std::string& name : HeadNames(club)) assets->Add(BundleRef(headFolder + name));
  for (const std::string& name : ShaftNames(club)) assets->Add(BundleRef(shaftFolder + name));
}

Ref<GameObject> LoadClubsCommand::GetHeadAsset(const ClubDef& club) {
  if (IsExplicit(club)) return assets->Instantiate(club.engineClubAssetDef->head, nullptr);
  const Cascade bundles(*assets, headFolder, HeadNames(club));
  const std::string category = CategoryOf(club), look = "_" + ToLower(category);

  std::size_t end = bundles.Count();
  // Wedges may fall back on the iron model; other categories have only their own.
  const auto head =
      bundles.FindModel(end, category == "Wedge" ? std::vector<std::string>{category, "Iron"} : std::vector{category});
  if (!head) {
    DebugUtils::LogError("Could not find head prefab for class id: " + club.headClassId);
    return nullptr;
  }
  // Looks only in bundles more specific than the model's. If the model came from bundle 2, bundles
  // 0 and 1 are tried; if it came from bundle 0, none is, and the model keeps its own material.
  // For a bundle named "Abc" and a wedge, the material is "abc_wedgeDiffuse".
  const auto material = bundles.Find(end, [&](BundleLoader& bundle, const std::string& name) {
    return bundle.LoadMaterial(ToLower(name) + look + "Diffuse");
  });
  const auto findTexture = [&](const char* kind) {
    // Each texture starts from a copy of the limit, so finding the diffuse one doesn't narrow the
    // search for the normals. Both must come from bundles more specific than the material, or than
    // the model if no material was found.
    std::size_t before = end;
    return bundles.Find(before, [&](BundleLoader& bundle, const std::string& name) {
      return bundle.LoadTexture(ToLower(name) + look + kind);
    });
  };
  const auto diffuse = findTexture("Diffuse"), normals = findTexture("Normals");

  auto* renderer = head->Find<MeshRenderer>();
  if (!renderer || renderer->materials.empty()) return head;
  // A reference to the renderer's slot, so the assignments below change what the model shows.
  Ref<Material>& shown = renderer->materials.front();
  if (material) shown = material;
  // Textures are set on a copy, because the material itself may be shared with other models. This
  // must follow the choice of the material, or the copy would be made of the wrong one.
  if (diffuse || normals) shown = shown->Copy();
  if (diffuse) shown->SetTexture("_MainTex", diffuse);
  if (normals) shown->SetTexture("_BumpMap", normals);
  return head;
}

static void Place(GameObject& object, const ClubAssetConfig::Shaft& as) {
  // Only the values present in the configuration are applied, and the fourth component of position
  // and scale is dropped.
  if (as.position) object.transform.SetLocalPosition(Vector3(*as.position));
  if (as.rotation) object.transform.SetLocalEulerAngles(*as.rotation);
  if (as.scale) object.transform.SetLocalScale(Vector3(*as.scale));
}

Ref<GameObject> LoadClubsCommand::GetShaftAsset(const ClubDef& club) {
  if (IsExplicit(club)) return assets->Instantiate(club.engineClubAssetDef->shaft, nullptr);
  const Cascade bundles(*assets, shaftFolder, ShaftNames(club));
  const std::string category = CategoryOf(club);
  // The override belongs to the head, so the same shaft can look different under another head.
  const auto* head = ClubAssetConfig::Instance().FindHeadById(club.headClassId);
  const auto* special = head ? head->FindClubOverride(category) : nullptr;

  std::vector<std::string> candidates{category + "Shaft", "Shaft"};
  // The override's mesh is tried first. A putter then has the candidates of its mesh,
  // "PutterShaft" and "Shaft", in this order.
  if (special && !special->shaft.mesh.empty()) candidates.insert(candidates.begin(), special->shaft.mesh);
  std::size_t end = bundles.Count();
  const auto shaft = bundles.FindModel(end, candidates);
  if (!shaft) {
    DebugUtils::LogError("Could not find shaft prefab for class id: " + club.maleShaftClassId);
    return nullptr;
  }
  // A separate limit for the grip, so that its material doesn't narrow the search for the rod's.
  std::size_t gripEnd = end;
  const auto grip =
      bundles.Find(gripEnd, [](BundleLoader& bundle, const std::string&) { return bundle.LoadMaterial("Grip"); });
  // Continues from the limit left by the grip material, so a texture is taken only from a more
  // specific bundle.
  const auto gripTexture = bundles.Find(gripEnd, [](BundleLoader& bundle, const std::string& name) {
    return bundle.LoadTexture("shaft_" + ToLower(name));
  });
  const auto rod = bundles.FindMaterial(end, "Shaft");

  for (MeshRenderer* renderer : shaft->FindAllInChildren<MeshRenderer>()) {
    for (Ref<Material>& slot : renderer->materials) {
      if (slot->name == "Grip") {
        if (grip) slot = grip;
        if (gripTexture) {
          // Copied after the grip material is in place, so the texture goes on the final material
          // without changing the one that was loaded.
          slot = slot->Copy();
          slot->SetTexture("_MainTex", gripTexture);
        }
      } else if (slot->name == "Shaft" && rod) {
        slot = rod;
      }
    }
  }
  if (special) Place(*shaft, special->shaft);
  return shaft;
}

Ref<ClubAsset> LoadClubsCommand::GetClubAsset(const ClubPtr& club) {
  // Both halves are requested before either is tested, so a club that lacks both gets both errors
  // logged.
  const auto shaft = GetShaftAsset(*club), head = GetHeadAsset(*club);
  if (!shaft) DebugUtils::LogError("Unable to load shaft asset for club: " + club->id);
  if (!head) DebugUtils::LogError("Unable to load head asset for club: " + club->id);
  if (shaft && head) return ClubAsset::Create(club, shaft, head);
  // A half without its counterpart is of no use, and nobody else holds it, so it is destroyed
  // here.
  if (shaft) shaft->Destroy();
  if (head) head->Destroy();
  return nullptr;
}
