#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"
#include "data/MobileAssetDef.h"

class BundleLoader;
class Material;
class MeshRenderer;
class Texture;

// Downloads assets that definitions refer to, and creates objects from them. These may outlive the command.
//   const auto assets = LoadAssetsCommand::Create(this);
//   assets->Add(def);
//   co_await assets->RunAndWait();
//   const auto box = assets->Instantiate(def, parent);
class LoadAssetsCommand final : public TypedBaseCommand<LoadAssetsCommand> {
 public:
  Importance importance = Importance::Needed;
  bool showProgress = false;               // set if the player has nothing else to look at
  Event<void(float progress)> onProgress;  // 0 to 1; not raised if everything is already loaded

  void Add(const AssetRef& asset) { assetRefs.push_back(asset); }
  void Add(const MobileAssetDef& def);
  void Add(const MaterialDef& def);
  void Add(const SimpleAssetDef& def);

  // Null if missing. Throws if an asset of this kind can never give the requested type.
  Ref<Texture> GetTexture(const AssetRef& asset);
  Ref<Material> GetMaterial(const AssetRef& asset);
  // Creates an object that shares its materials with all others of the same model.
  Ref<GameObject> GetObject(const AssetRef& asset, GameObject* parent);
  BundleLoader* GetBundleLoader(const AssetRef& bundle);
  std::shared_ptr<BundleLoader> ShareBundle(const AssetRef& bundle);  // for use after the command has ended

  // Creates the complete model, or returns null if any part is missing.
  Ref<GameObject> Instantiate(const MobileAssetDef& def, GameObject* parent);
  Ref<GameObject> Instantiate(const SimpleAssetDef& def, GameObject* parent);
  void ApplyMaterialDefs(const MobileAssetDef& def, const std::vector<MeshRenderer*>& renderers);

 private:
  using BundlePtr = std::shared_ptr<BundleLoader>;

  Routine RunInternal() override;
  bool IsDownloaded(const AssetRef& bundle);
  BundleLoader* FindPackaged(const std::string& path);

  std::vector<AssetRef> assetRefs;
  std::map<std::string, BundlePtr> assetBundles, resourceBundles;  // null for missing bundles
  std::map<std::string, Ref<Texture>> textures;                    // web images; null if missing
};
