#pragma once
#include "engine/draw/Material.h"
#include "engine/ui/motion/Tween.h"

// Animates a number or a colour of the material of its object's mesh or picture. The object gets its own copy of the
// material, unless `useSharedMaterial` is set.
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
