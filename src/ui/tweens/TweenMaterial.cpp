/*
 * Animates one property of a material, as a number or as a colour. Current and Step both get the
 * material from FindMaterial, which looks it up on first use and keeps it. CopyTo names the
 * settings that a copy takes over; the material found here isn't among them.
 */
#include "ui/tweens/TweenMaterial.h"

#include "engine/draw/MeshRenderer.h"
#include "engine/ui/TextureWidget.h"

Material* MaterialTween::FindMaterial() {
  // Without this early return each step would make another copy of the material.
  if (material) return material;
  auto* mesh = gameObject->Find<MeshRenderer>();
  auto* texture = gameObject->Find<TextureWidget>();
  // A mesh takes precedence over a picture, and only its first material is animated.
  if (mesh && !mesh->materials.empty()) {
    Ref<Material>& drawn = mesh->materials.front();
    if (!useSharedMaterial) drawn = drawn->Copy();
    material = drawn;
  } else if (texture && texture->Material()) {
    if (!useSharedMaterial) texture->SetMaterial(texture->Material()->Copy());
    // Read back from the widget after the change, so that the kept material is the one the widget
    // now holds.
    material = Ref<Material>(texture->Material());
  }
  return material;
}

TweenMaterial* TweenMaterial::Begin(GameObject* object, float duration, float value) {
  return BeginTo<TweenMaterial>(object, duration, value);
}
float TweenMaterial::Current() {
  const Material* shown = FindMaterial();
  return shown ? shown->Float(materialProperty) : 0;
}
Ref<Tween> TweenMaterial::CopyTo(GameObject* object) const {
  return Copy(*this, object, &TweenMaterial::materialProperty, &TweenMaterial::useSharedMaterial, &TweenMaterial::from,
              &TweenMaterial::to);
}
void TweenMaterial::Step(float eased, bool /*finished*/) {
  // The mix isn't clamped: from 0 to 1, an eased value of 1.2 sets 1.2.
  if (Material* shown = FindMaterial()) shown->SetFloat(materialProperty, glm::mix(from, to, eased));
}

TweenMaterialColor* TweenMaterialColor::Begin(GameObject* object, float duration, const Color& color) {
  return BeginTo<TweenMaterialColor>(object, duration, color);
}
Color TweenMaterialColor::Current() {
  const Material* shown = FindMaterial();
  return shown ? shown->ColorOf(materialProperty) : colors::White;
}
Ref<Tween> TweenMaterialColor::CopyTo(GameObject* object) const {
  return Copy(*this, object, &TweenMaterialColor::materialProperty, &TweenMaterialColor::useSharedMaterial,
              &TweenMaterialColor::from, &TweenMaterialColor::to);
}
void TweenMaterialColor::Step(float eased, bool /*finished*/) {
  if (Material* shown = FindMaterial()) shown->SetColor(materialProperty, Mix(from, to, eased));
}
