/*
 * Adds a named material on top of those that a mesh already has, and finds it again by that name
 * to take it off. Materials and textures are matched by parts of their names, and null entries are
 * skipped.
 */
#include "avatar/menu/AvatarDecoration.h"

#include "avatar/AvatarSkeletonAsset.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"

// A partial match is enough: "Glow" also finds "Glow (Instance)". One call removes one material at
// most, so a material added twice needs two calls.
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

void AvatarDecoration::SetMaterial(const AvatarSkeletonAsset* figure, WearableSlot slot) const {
  if (figure) SetMaterial(figure->GetWearable(slot));
}
void AvatarDecoration::SetMaterial(const std::vector<MeshRenderer*>& renderers) const {
  if (renderers.empty() || !material) return;
  // The shared material takes on the name here, since RemoveMaterial has nothing else to recognize
  // it by.
  material->name = name;
  for (MeshRenderer* renderer : renderers) {
    if (!renderer) continue;
    // Removing before adding leaves one highlight instead of two when a mesh is decorated again.
    if (removeDuplicates) RemoveFirstMaterialNamed(*renderer, name);
    // The filter looks at the textures of the mesh's other materials too, so one matching texture
    // decides for the whole mesh.
    const bool isFiltered = filteredMaterial && HasTextureNamed(*renderer, filterTextures);
    renderer->materials.push_back(isFiltered ? filteredMaterial : material);
  }
}
// Searches the whole figure and not one slot, so the caller needn't remember where the material
// was added.
void AvatarDecoration::RemoveMaterial(const AvatarSkeletonAsset* figure, std::string_view name) {
  if (!figure) return;
  for (auto* renderer : figure->gameObject->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    RemoveFirstMaterialNamed(*renderer, name);
  }
}
