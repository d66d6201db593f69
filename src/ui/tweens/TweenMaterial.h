#pragma once
#include "engine/draw/Material.h"
#include "engine/ui/motion/Tween.h"

// Moves a number or a colour of the material that its object is drawn with: that of its mesh, or of its picture. The
// object gets a copy of its own, unless the change is meant for all that share it.
class MaterialTween : public Tween {
 public:
  explicit MaterialTween(std::string property) : materialProperty(std::move(property)) {}
  std::string materialProperty;
  bool useSharedMaterial = false;

 protected:
  Material* FindMaterial();

 private:
  Ref<Material> material;
};

class TweenMaterial final : public MaterialTween {
 public:
  TweenMaterial() : MaterialTween("_Cutoff") {}
  float from = 1, to = 1;

  static TweenMaterial* Begin(GameObject* object, float duration, float value);
  float Current();
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override { from = Current(); }
  void SetEndToCurrent() override { to = Current(); }
};

class TweenMaterialColor final : public MaterialTween {
 public:
  TweenMaterialColor() : MaterialTween("_Color") {}
  Color from, to;

  static TweenMaterialColor* Begin(GameObject* object, float duration, const Color& color);
  Color Current();
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override { from = Current(); }
  void SetEndToCurrent() override { to = Current(); }
};
