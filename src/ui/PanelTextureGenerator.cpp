#include "ui/PanelTextureGenerator.h"

#include "engine/draw/RenderTarget.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/Template.h"

// Each generator has its own layer, so that no other camera draws its content.
static constexpr int firstLayer = 100;

Ref<PanelTextureGenerator> PanelTextureGenerator::Create(const GameObject* contentTemplate, int capacity, int texWidth,
                                                         int texHeight) {
  int layer = firstLayer;
  while (UiCamera::FindForLayer(layer)) ++layer;
  UiRoot* const root = UiRoot::Create("PanelTextureGeneratorRoot_" + contentTemplate->name,
                                      UiRoot::Scaling::FixedHeight, texHeight, layer);
  root->Camera()->SetEnabled(false);
  const auto generator = root->gameObject->Add<PanelTextureGenerator>();
  generator->root = root;
  generator->textureWidth = texWidth;
  generator->textureHeight = texHeight;
  const auto panel = GameObject::Create("Panel", root->gameObject);
  panel->layer = layer;
  panel->Add<Widget>()->SetSize(texWidth, texHeight);
  panel->Add<UiPanel>();
  generator->objectInstance = Template::Copy(contentTemplate, panel);
  for (int i = 0; i < capacity; ++i) generator->freeTextureList.push_back(New<RenderTarget>(texWidth, texHeight));
  return generator;
}

Ref<RenderTarget> PanelTextureGenerator::GenerateTexture() {
  const auto target = GetTexture();
  RefreshTexture(target);
  return target;
}
Ref<RenderTarget> PanelTextureGenerator::GetTexture() {
  Ref<RenderTarget> texture;
  if (freeTextureList.empty()) {
    texture = New<RenderTarget>(textureWidth, textureHeight);
  } else {
    texture = freeTextureList.front();
    freeTextureList.erase(freeTextureList.begin());
  }
  usedTextureList.push_back(texture);
  return texture;
}
void PanelTextureGenerator::RefreshTexture(const Ref<RenderTarget>& target) {
  UiPanel* panel = UiPanel::Of(objectInstance);
  panel->MarkChanged();
  panel->Refresh();
  root->Camera()->Render(*target);
}
void PanelTextureGenerator::RecycleTexture(const Ref<RenderTarget>& texture) {
  std::erase(usedTextureList, texture);
  freeTextureList.push_back(texture);
}
void PanelTextureGenerator::Destroy() {
  for (const auto* list : {&freeTextureList, &usedTextureList}) {
    for (const auto& texture : *list) texture->Release();
  }
  freeTextureList.clear();
  usedTextureList.clear();
  gameObject->Destroy();
}
