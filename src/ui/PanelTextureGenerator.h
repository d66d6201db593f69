#pragma once
#include <vector>

#include "engine/object/GameObject.h"

class RenderTarget;
class UiRoot;

// Takes pictures of one piece of a screen, for lists whose cards would each be costly to lay out. Its owner fills
// `ObjectInstance()` with what a card shows, and asks for its picture.
class PanelTextureGenerator final : public Component {
 public:
  static Ref<PanelTextureGenerator> Create(const GameObject* contentTemplate, int capacity, int texWidth,
                                           int texHeight);

  GameObject* ObjectInstance() const { return objectInstance; }
  Ref<RenderTarget> GenerateTexture();
  Ref<RenderTarget> GetTexture();                        // to be given back; more are made when all are in use
  void RefreshTexture(const Ref<RenderTarget>& target);  // shows the content as it is now
  void RecycleTexture(const Ref<RenderTarget>& texture);
  void Destroy();  // with all pictures, also those in use

 private:
  UiRoot* root = nullptr;
  int textureWidth = 0, textureHeight = 0;
  Ref<GameObject> objectInstance;
  std::vector<Ref<RenderTarget>> freeTextureList, usedTextureList;
};
