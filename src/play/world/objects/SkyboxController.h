#pragma once
#include "engine/draw/Material.h"
#include "engine/ui/templates/TemplateParts.h"

// The sky of the scene, and what shiny things mirror of it.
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
