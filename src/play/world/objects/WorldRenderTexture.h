#pragma once
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

class Camera;
class RenderTarget;
class TextureWidget;

// Replaces the world with a still picture while the swing meter runs, so that the meter is smooth on slow devices. Does
// nothing unless the quality settings enable it.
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
