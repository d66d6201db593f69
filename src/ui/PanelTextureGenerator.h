#pragma once
#include <vector>

#include "engine/object/GameObject.h"

class RenderTarget;
class UiRoot;

// Renders the cards of a list to textures, if laying out each card would be too slow. The owner fills
// `ObjectInstance()` with the content of a card, and calls `GenerateTexture`.
class PanelTextureGenerator final : public Component {
 public:
  static Ref<PanelTextureGenerator> Create(const GameObject* contentTemplate, int capacity, int texWidth,
                                           int texHeight);

  GameObject* ObjectInstance() const { return objectInstance; }
  Ref<RenderTarget> GenerateTexture();
  Ref<RenderTarget> GetTexture();                        // return it with RecycleTexture(); creates more if needed
  void RefreshTexture(const Ref<RenderTarget>& target);  // renders the current content
  void RecycleTexture(const Ref<RenderTarget>& texture);
  void Destroy();  // also releases all textures, even those in use

 private:
  UiRoot* root = nullptr;
  int textureWidth = 0, textureHeight = 0;
  Ref<GameObject> objectInstance;
  std::vector<Ref<RenderTarget>> freeTextureList, usedTextureList;
};
