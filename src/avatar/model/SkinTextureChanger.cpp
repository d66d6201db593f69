/*
 * Walks through the materials of a figure and exchanges each main texture whose name matches an
 * entry, tinting only the materials it changes.
 */
#include "avatar/model/SkinTextureChanger.h"

#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/object/GameObject.h"

void SkinTextureChanger::UpdateSkinColor(const GameObject& avatar) const {
  for (const MeshRenderer* renderer : avatar.FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    for (Material* material : renderer->materials) {
      for (const auto& [texture, baseTextureName] : textureSwap) {
        // Looked up anew for each entry, because an earlier entry may have just exchanged it.
        const Texture* shown = material ? material->TextureOf("_MainTex") : nullptr;
        if (!shown || !texture || shown->name != baseTextureName) continue;
        material->SetTexture("_MainTex", texture);
        material->SetColor("_Color", colorTint);
        texture->name = baseTextureName;  // so that it can be exchanged again
      }
    }
  }
}
