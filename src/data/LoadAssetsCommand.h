#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"
#include "data/MobileAssetDef.h"

class BundleLoader;
class Material;
class MeshRenderer;
class Texture;

// Fetches the assets that definitions name, and makes objects of them. What was taken from it lives on; asking it for
// more needs the command alive.
//   const auto assets = LoadAssetsCommand::Create(this);
//   assets->Add(def);
//   co_await assets->RunAndWait();
//   const auto box = assets->Instantiate(def, parent);
class LoadAssetsCommand final : public TypedBaseCommand<LoadAssetsCommand> {
 public:
  Importance importance = Importance::Needed;
  bool showProgress = false;               // for a player who waits with nothing else to see
  Event<void(float progress)> onProgress;  // 0 to 1; nothing is told when all is there already

  void Add(const AssetRef& asset) { assetRefs.push_back(asset); }
  void Add(const MobileAssetDef& def);
  void Add(const MaterialDef& def);
  void Add(const SimpleAssetDef& def);

  // Absent when there is none. A kind of asset that never is what is asked for is an error.
  Ref<Texture> GetTexture(const AssetRef& asset);
  Ref<Material> GetMaterial(const AssetRef& asset);
  // A new object with the model, whose materials are those of all others with it.
  Ref<GameObject> GetObject(const AssetRef& asset, GameObject* parent);
  BundleLoader* GetBundleLoader(const AssetRef& bundle);
  std::shared_ptr<BundleLoader> ShareBundle(const AssetRef& bundle);  // for who needs it longer than the command

  // The model with all that belongs to it, or nothing when a piece of it is missing.
  Ref<GameObject> Instantiate(const MobileAssetDef& def, GameObject* parent);
  Ref<GameObject> Instantiate(const SimpleAssetDef& def, GameObject* parent);
  void ApplyMaterialDefs(const MobileAssetDef& def, const std::vector<MeshRenderer*>& renderers);

 private:
  using BundlePtr = std::shared_ptr<BundleLoader>;

  Routine RunInternal() override;
  bool IsDownloaded(const AssetRef& bundle);
  BundleLoader* FindPackaged(const std::string& path);

  std::vector<AssetRef> assetRefs;
  std::map<std::string, BundlePtr> assetBundles, resourceBundles;  // also those that there aren't
  std::map<std::string, Ref<Texture>> textures;                    // of the web, in the same way
};
