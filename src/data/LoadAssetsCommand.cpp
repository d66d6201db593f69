/*
 * Collects references to assets, downloads those that aren't packaged, and builds textures,
 * materials and objects from them. The Add overloads flatten definitions into one list, which
 * RunInternal drains into a single loader; its callbacks fill the maps of web images and
 * downloaded bundles. The getters read these maps, so a downloaded asset gives null until the
 * command has run. Packaged bundles are opened at the first request and need no run. Both
 * Instantiate overloads and ApplyMaterialDefs are built on the getters.
 */
#include "data/LoadAssetsCommand.h"

#include "core/logging/DebugUtils.h"
#include "data/BundleLoader.h"
#include "data/JexResources.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MaterialRewriter.h"
#include "data/MediaProvider.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/object/ProcessWide.h"
#include "engine/scene/WorldTemplate.h"
#include "net/transport/WWWWrapper.h"

using Kind = AssetRef::Kind;

// Downloaded bundles by URL; they stay open until the client ends.
static ProcessWide<std::map<std::string, std::shared_ptr<const Bundle>>> openBundles;

void LoadAssetsCommand::Add(const MobileAssetDef& def) {
  Add(def.asset);
  for (const AssetRef& asset : def.additionalAssets) Add(asset);
  for (const MaterialDef& material : def.materialDefs) Add(material);
}
void LoadAssetsCommand::Add(const MaterialDef& def) {
  Add(def.shader);
  Add(def.material);
  for (const auto& property : def.texturePropertyList) Add(property.asset);
}
void LoadAssetsCommand::Add(const SimpleAssetDef& def) {
  Add(def.prefab);
  Add(def.material);
  Add(def.texture);
}

Routine LoadAssetsCommand::RunInternal() {
  const auto loader = LoadServerAssetsCommand::Create(this);
  loader->showProgress = showProgress;
  loader->onProgress.Add(this, [this](float progress) { onProgress.Raise(progress); });
  // The exchange empties the list, so a second run handles just what was added since the first.
  for (const AssetRef& asset : std::exchange(assetRefs, {})) {
    const std::string path = asset.path;
    // try_emplace leaves a null entry and tells whether the path is new. Ten references to one
    // image therefore lead to one download, and the entry stays null if the picture can't be
    // decoded.
    if (asset.kind == Kind::Web && textures.try_emplace(path).second) {
      // A file that isn't an image counts as missing; the player isn't asked to retry.
      const auto take = [this, path](const WWWWrapper& reply) {
        if (Picture picture = Picture::Decode(reply.Bytes()); !picture.IsEmpty()) {
          textures[path] = New<Texture>(std::move(picture), Texture::Access::Readable);
        }
        return std::nullopt;
      };
      loader->AddTask({.url = MediaProvider::GetTabletMediaUrl(path), .callback = take, .importance = importance});
    } else if (IsDownloaded(asset) && assetBundles.try_emplace(path).second) {
      const std::string url = MediaProvider::GetTabletMediaBundleUrl(path + std::string(Bundle::ending));
      const auto take = [this, path](const std::shared_ptr<const Bundle>& bundle) {
        assetBundles[path] = std::make_shared<BundleLoader>(bundle);
      };
      // A bundle that an earlier command has opened is taken over at once, without a transfer.
      // Each command still wraps it in a BundleLoader of its own.
      if (const auto open = openBundles->find(url); open != openBundles->end()) {
        take(open->second);
      } else {
        loader->AddAssetBundle(
            url,
            [take, url](Bundle bundle) {
              // The URL is captured by value because this runs long after the loop has moved on.
              // The bundle goes into the process-wide map first, so that it stays open when this
              // command and its loaders are gone.
              take((*openBundles)[url] = std::make_shared<const Bundle>(std::move(bundle)));
            },
            importance);
      }
    }
  }
  co_await Call(loader);
}

BundleLoader* LoadAssetsCommand::FindPackaged(const std::string& path) {
  // A new path gets a null entry before the search, so a bundle that isn't packaged is searched
  // for once and then remembered as missing.
  const auto [entry, isNew] = resourceBundles.try_emplace(path);
  if (auto bundle = isNew ? Bundle::FindPackaged(path) : std::nullopt) {
    entry->second = std::make_shared<BundleLoader>(std::make_shared<const Bundle>(std::move(*bundle)));
  }
  return entry->second.get();
}
bool LoadAssetsCommand::IsDownloaded(const AssetRef& bundle) {
  // For Kind::Bundle the packaged copy wins, and a download is needed only without one. The
  // question itself opens the packaged bundle and keeps it in resourceBundles.
  return bundle.kind == Kind::AssetBundle || (bundle.kind == Kind::Bundle && !FindPackaged(bundle.path));
}
BundleLoader* LoadAssetsCommand::GetBundleLoader(const AssetRef& bundle) {
  if (!bundle.IsBundle()) return nullptr;
  if (!IsDownloaded(bundle)) return FindPackaged(bundle.path);
  const auto found = assetBundles.find(bundle.path);
  return found == assetBundles.end() ? nullptr : found->second.get();
}

std::shared_ptr<BundleLoader> LoadAssetsCommand::ShareBundle(const AssetRef& bundle) {
  // This check also protects the maps: once it has passed, the entry exists and isn't null, so
  // operator[] below can't insert an empty one.
  if (!GetBundleLoader(bundle)) return nullptr;
  return (IsDownloaded(bundle) ? assetBundles : resourceBundles)[bundle.path];
}

// Separates a wrong definition from a missing file: a kind that can't give the type throws, while
// a file that isn't there makes the getters return null.
static void Expect(bool isSupported, const char* type) {
  if (!isSupported) throw std::invalid_argument(std::string("Unsupported asset type: ") + type);
}

Ref<Texture> LoadAssetsCommand::GetTexture(const AssetRef& asset) {
  Expect(asset.kind != Kind::Shader, "Texture");
  if (BundleLoader* bundle = GetBundleLoader(asset)) return bundle->LoadTexture(asset.name);
  if (asset.kind == Kind::Web) {
    const auto found = textures.find(asset.path);
    return found == textures.end() ? nullptr : found->second;
  }
  if (asset.kind != Kind::Resource) return nullptr;
  // Packaged pictures are decoded anew at each call, so two calls give two textures. Web images
  // come from the map and are shared between callers.
  Picture picture = Picture::Decode(JexResources::Load(asset.path, Resources::Kind::Picture).value_or(""));
  return picture.IsEmpty() ? nullptr : New<Texture>(std::move(picture));
}

// A packaged material or model is a bundle that includes its textures.
Ref<Material> LoadAssetsCommand::GetMaterial(const AssetRef& asset) {
  Expect(asset.kind != Kind::Shader && asset.kind != Kind::Web, "Material");
  BundleLoader* bundle = asset.kind == Kind::Resource ? FindPackaged(asset.path) : GetBundleLoader(asset);
  return bundle ? bundle->LoadMaterial(asset.name) : nullptr;
}
Ref<GameObject> LoadAssetsCommand::GetObject(const AssetRef& asset, GameObject* parent) {
  Expect(asset.kind != Kind::Shader && asset.kind != Kind::Web, "GameObject");
  if (asset.kind == Kind::Resource) {  // a packaged resource is either a world template or a bundle
    // The template is tried first; the search for a bundle of the same path follows only if there
    // is none.
    if (Ref<GameObject> object = WorldTemplate::Open(asset.path, parent)) return object;
  }
  BundleLoader* bundle = asset.kind == Kind::Resource ? FindPackaged(asset.path) : GetBundleLoader(asset);
  return bundle ? bundle->Instantiate(asset.name, parent) : nullptr;
}

Ref<GameObject> LoadAssetsCommand::Instantiate(const MobileAssetDef& def, GameObject* parent) {
  const Ref<GameObject> main = GetObject(def.asset, parent);
  if (!main) return nullptr;
  for (const AssetRef& asset : def.additionalAssets) {
    // Additional parts are created below the main object. If one is missing, the main object is
    // destroyed, so that no incomplete model stays under the parent.
    if (!GetObject(asset, main)) {
      main->Destroy();
      return nullptr;
    }
  }
  // Comes after the additional parts are attached, so that their renderers are found and rewritten
  // too.
  ApplyMaterialDefs(def, main->FindAllInChildren<MeshRenderer>(GameObject::Search::All));
  return main;
}

Ref<GameObject> LoadAssetsCommand::Instantiate(const SimpleAssetDef& def, GameObject* parent) {
  const Ref<GameObject> object = GetObject(def.prefab, parent);
  if (!object) return nullptr;
  const Ref<Material> material = GetMaterial(def.material);
  const Ref<Texture> texture = GetTexture(def.texture);
  // GetObject gives materials that other objects of the model share, so they are copied before a
  // texture is set. Slots with materials A, A and B get two copies, and both A slots keep sharing
  // one. If the definition names a material that loads, it is the original for all three, and one
  // copy is made.
  std::map<Material*, Ref<Material>> own;  // copies, by original
  for (MeshRenderer* renderer : object->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    for (Ref<Material>& slot : renderer->materials) {
      // An empty slot stays empty, even if the definition has a material of its own.
      if (!slot) continue;
      Material* const original = material ? material : slot;
      Ref<Material>& copy = own[original];
      if (!copy) copy = original->Copy();
      if (texture) copy->SetTexture("_MainTex", texture);
      slot = copy;
    }
  }
  return object;
}

void LoadAssetsCommand::ApplyMaterialDefs(const MobileAssetDef& def, const std::vector<MeshRenderer*>& renderers) {
  const MaterialRewriter rewriter([this](const AssetRef& asset) { return GetTexture(asset); });
  std::map<Material*, Ref<Material>> rewritten;
  for (MeshRenderer* renderer : renderers) {
    for (Ref<Material>& slot : renderer->materials) {
      if (!slot) {
        DebugUtils::LogWarning("Asset is missing a material on the mesh: " + renderer->gameObject->name);
        continue;
      }
      const MaterialDef* materialDef = def.FindMaterialDefByName(slot->name);
      if (!materialDef) continue;
      // Keyed by the material found in the slot, so slots that shared a material share the
      // rewritten one, and the rewriting is done once for them.
      Ref<Material>& made = rewritten[slot];
      if (!made) made = rewriter.Rewrite(*slot, *materialDef, GetMaterial(materialDef->material));
      slot = made;
    }
  }
}
