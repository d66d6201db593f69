#pragma once
#include "engine/draw/Curve.h"
#include "engine/draw/Mesh.h"
#include "engine/ui/templates/TemplateParts.h"

class Cloth;

// Makes a flag hang and wave according to the acceleration of its cloth. A flag's model extends along +x from its pole.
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
  Value<float> calmPull{this, "calmPull", 10};  // sideways acceleration without wind; gravity is 32
  Value<float> fullPull{this, "fullPull", 160};
  Ref<Cloth> cloth;
  std::vector<Sheet> sheets;
  float phase = 0;
};
