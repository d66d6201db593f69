#pragma once
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

class Camera;
class RenderTarget;
class TextureWidget;

// Shows a still picture in place of the world while the swing meter runs, so that slow devices keep its pace. It does
// nothing unless the quality settings ask for it.
class WorldRenderTexture final : public Component {
 public:
  static inline ProcessWide<Weak<WorldRenderTexture>> instance;

  static void Activate();
  static void Deactivate();

  void Created() override;
  void Started() override;
  void Destroyed() override;

 private:
  Routine KeepFrozen();
  bool FitsScreen() const;
  void Freeze();

  Weak<Camera> gameCam;
  Ref<RenderTarget> rtex;
  Ref<TextureWidget> uitex;
  bool active = false;
};
