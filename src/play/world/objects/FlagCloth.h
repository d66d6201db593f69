#pragma once
#include "engine/draw/Curve.h"
#include "engine/draw/Mesh.h"
#include "engine/ui/templates/TemplateParts.h"

class Cloth;

// Lets a flag hang and wave as the pull on its cloth says. A flag is modelled along +x from its pole.
class FlagCloth final : public TemplateParts {
 public:
  void SetFlag(const GameObject& flag);

  void Created() override;
  void LateUpdate() override;

 private:
  struct Sheet {
    Weak<Mesh> mesh;
    std::vector<Vector3> atRest;
  };

  Value<float> fullWind{this, "fullWind", 25};  // miles an hour
  Value<float> calmPull{this, "calmPull", 10};  // sideways, where the flag's own weight pulls with 32
  Value<float> fullPull{this, "fullPull", 160};
  Ref<Cloth> cloth;
  std::vector<Sheet> sheets;
  float phase = 0;
};
