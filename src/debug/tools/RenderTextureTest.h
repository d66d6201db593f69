#pragma once
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"

class PanelTextureGenerator;
class RenderTarget;

// Shows part of a panel rendered to a texture, which is renewed while a key or finger is down.
class RenderTextureTest final : public BasePanel {
 private:
  void Started() override;
  void Update() override;
  Routine Begin();
  void ShowNew();

  Part<GameObject> panelTemplate{this, "panelTemplate"};
  Part<TextureWidget> texture{this, "texture"};

  Ref<PanelTextureGenerator> textureGenerator;
  Ref<RenderTarget> shown;
  bool started = false;
};
Ref<RenderTextureTest> CreateRenderTextureTest();
