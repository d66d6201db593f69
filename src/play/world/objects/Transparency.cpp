/*
 * Swaps the materials of all meshes below an object for transparent copies and back. Two maps link
 * each material with its copy, so renderers that share a material share the copy, and `SetAlpha`
 * reaches them all. Copies are kept for the next switch until the component is destroyed. `Init`
 * has to come before the first switch, since a copy takes its shader when it is made.
 */
#include "play/world/objects/Transparency.h"

#include "core/logging/DebugUtils.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/object/GameObject.h"
#include "engine/scene/Materials.h"
#include "services/ErrorTrackingManager.h"

void Transparency::Init(bool needsZWrite, const std::string& transparentShaderName, ShadowMode mode) {
  shadowMode = mode;
  alpha = defaultAlpha;
  if (Material::HasShader(transparentShaderName)) {
    transparentShader = transparentShaderName;
  } else {
    DebugUtils::LogError("Unable to find shader with name: " + transparentShaderName);
  }
  if (!needsZWrite) return;
  ErrorTrackingManager::LeaveBreadcrumb("Reources.Load(Materials/ZWrite)");
  zwriteMaterial = Materials::Load("Materials/ZWrite");
  if (!zwriteMaterial) DebugUtils::LogError("Unable to load ZWrite material.");
}

void Transparency::SetTransparent(bool on) {
  if (std::exchange(isTransparent, on) == on) return;
  for (MeshRenderer* renderer : gameObject->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    if (on) {
      MakeTransparent(*renderer);
    } else {
      MakeOpaque(*renderer);
    }
  }
  // Copies left from an earlier switch may still have another alpha, so the default is set on all
  // of them.
  if (on) SetAlpha(defaultAlpha);
}

void Transparency::SetAlpha(float to) {
  alpha = to;
  for (const auto& [opaque, copy] : opaqueToTransparent) copy->SetFloat(alphaShaderProperty, alpha);
}

bool Transparency::HasCopies(const MeshRenderer& renderer) const {
  return std::ranges::any_of(renderer.materials,
                             [this](const Ref<Material>& material) { return transparentToOpaque.contains(material); });
}

// Renderers without materials are left alone, as are those that already have copies, which would
// otherwise be copied again. With a depth pass, materials A and B become copy of A, copy of B,
// ZWrite, ZWrite.
void Transparency::MakeTransparent(MeshRenderer& renderer) {
  const bool hasMaterials = std::ranges::any_of(renderer.materials, [](const auto& material) { return !!material; });
  if (!hasMaterials || HasCopies(renderer)) return;
  const std::size_t count = renderer.materials.size();
  for (Ref<Material>& material : renderer.materials) material = TransparentCopyOf(material);
  // Further materials draw the parts of the mesh again, so each part gets its depth pass.
  if (zwriteMaterial) renderer.materials.insert(renderer.materials.end(), count, zwriteMaterial);
  SetShadows(renderer, false);
}

// Renderers that were added while the object was transparent have no copies and keep their
// materials.
void Transparency::MakeOpaque(MeshRenderer& renderer) {
  if (!HasCopies(renderer)) return;
  std::vector<Ref<Material>> own;
  for (const Material* material : renderer.materials) {
    // Drops the depth passes. An empty slot must stay, even if there is no ZWrite material to
    // compare with, because a material's position decides which part of the mesh it draws.
    if (material && material == zwriteMaterial) continue;
    const auto found = transparentToOpaque.find(material);
    own.push_back(found == transparentToOpaque.end() ? nullptr : found->second);
  }
  renderer.materials = std::move(own);
  SetShadows(renderer, true);
}

Ref<Material> Transparency::TransparentCopyOf(const Ref<Material>& material) {
  if (!material) return nullptr;
  // This is a reference into the map, so assigning to `copy` below also stores it.
  Ref<Material>& copy = opaqueToTransparent[material];
  if (copy) return copy;
  copy = material->Copy();
  copy->name = "Transparent " + material->name;
  copy->SetShader(transparentShader);
  copy->SetFloat(alphaShaderProperty, alpha);
  transparentToOpaque[copy] = material;
  return copy;
}

void Transparency::SetShadows(MeshRenderer& renderer, bool on) const {
  // `Update` sets both flags whatever they were before; `DontUpdate` leaves them as they are.
  if (shadowMode == ShadowMode::Update) renderer.castsShadows = renderer.receivesShadows = on;
}

void Transparency::Destroyed() {
  // Has to run before the rest: `MakeOpaque` finds the own materials through the maps, and
  // recognises depth passes by `zwriteMaterial`.
  SetTransparent(false);
  if (zwriteMaterial)
    ErrorTrackingManager::LeaveBreadcrumb("Transparency.DestroyMaterials -- Resources.UnloadAsset();");
  zwriteMaterial = nullptr;
  transparentToOpaque.clear();
  opaqueToTransparent.clear();
}
