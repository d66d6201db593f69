#pragma once
#include <functional>

#include "data/MobileAssetDef.h"
#include "engine/draw/Material.h"

// Creates modified copies of materials from definitions.
class MaterialRewriter {
 public:
  using TextureFinder = std::function<Ref<Texture>(const AssetRef& asset)>;
  explicit MaterialRewriter(TextureFinder findTexture) : findTexture(std::move(findTexture)) {}

  // `newMaterial` is the one named by the definition, or null.
  Ref<Material> Rewrite(const Material& old, const MaterialDef& def, const Material* newMaterial) const;

 private:
  const TextureFinder findTexture;
};
