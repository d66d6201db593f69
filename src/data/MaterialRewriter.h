#pragma once
#include <functional>

#include "data/MobileAssetDef.h"
#include "engine/draw/Material.h"

// Makes new materials of old ones, as definitions say.
class MaterialRewriter {
 public:
  using TextureFinder = std::function<Ref<Texture>(const AssetRef& asset)>;
  explicit MaterialRewriter(TextureFinder findTexture) : findTexture(std::move(findTexture)) {}

  // `newMaterial` is the one that the definition names, or none.
  Ref<Material> Rewrite(const Material& old, const MaterialDef& def, const Material* newMaterial) const;

 private:
  const TextureFinder findTexture;
};
