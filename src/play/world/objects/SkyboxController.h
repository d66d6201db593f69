#pragma once
#include "engine/draw/Material.h"
#include "engine/ui/templates/TemplateParts.h"

// The scene's sky, and its reflection in shiny objects.
class SkyboxController final : public TemplateParts {
 public:
  void SetSkybox(Material* material);
  void ClearSkybox() { SetSkybox(nullptr); }
  void RefreshReflectionProbe();

  void Destroyed() override { ClearSkybox(); }

 private:
  Routine RenderProbe();

  Value<Ref<Material>> defaultSkybox{this, "defaultSkybox", nullptr};
};
