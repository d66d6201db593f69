#pragma once
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"

class PanelTextureGenerator;
class RenderTarget;

// Shows a picture of a piece of a panel, and a new one in each frame in which a key or a finger is down.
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
