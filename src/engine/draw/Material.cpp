#include "engine/draw/Material.h"

Ref<Material> Material::Copy() const {
  auto copy = New<Material>(shader);
  copy->values = values;
  return copy;
}

template <class T, class Values>
static const T* FindValue(const Values& values, const std::string& name) {
  const auto found = values.find(name);
  return found == values.end() ? nullptr : std::get_if<T>(&found->second);
}

float Material::Float(const std::string& name) const {
  const float* value = FindValue<float>(values, name);
  return value ? *value : 0;
}
Vector4 Material::Vector(const std::string& name) const {
  const Vector4* value = FindValue<Vector4>(values, name);
  return value ? *value : Vector4(0);
}
Color Material::ColorOf(const std::string& name) const {
  const Vector4 value = Vector(name);
  return {value.x, value.y, value.z, value.w};
}
Texture* Material::TextureOf(const std::string& name) const {
  const Ref<Texture>* value = FindValue<Ref<Texture>>(values, name);
  return value ? static_cast<Texture*>(*value) : nullptr;
}
