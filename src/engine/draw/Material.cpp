#include "engine/draw/Material.h"

#include "engine/draw/ShaderSource.h"
#include "engine/draw/Texture.h"
#include "engine/object/ProcessWide.h"

Ref<Material> Material::Copy() const {
  auto copy = New<Material>(shader);
  copy->name = name;
  copy->queue = queue;
  copy->values = values;
  return copy;
}

Material& Material::Shared() {
  static ProcessWide<Ref<Material>> shared;
  if (!*shared) *shared = New<Material>();
  return **shared;
}

bool Material::HasShader(std::string_view name) { return ShaderSource::Find(name); }
int Material::Queue() const {
  if (queue) return *queue;
  const ShaderSource* source = ShaderSource::Find(shader);
  return source ? source->queue : ShaderSource::Plain().queue;
}

const Material::Value* Material::Find(std::string_view property) const {
  const auto found = values.find(property);
  return found == values.end() ? nullptr : &found->second;
}
template <class T>
static const T* FindAs(const Material& material, const std::string& property) {
  const Material::Value* value = material.Find(property);
  return value ? std::get_if<T>(value) : nullptr;
}
float Material::Float(const std::string& property) const {
  const float* value = FindAs<float>(*this, property);
  return value ? *value : 0;
}
Vector4 Material::Vector(const std::string& property) const {
  const Vector4* value = FindAs<Vector4>(*this, property);
  return value ? *value : Vector4(0);
}
Color Material::ColorOf(const std::string& property) const {
  const Vector4 value = Vector(property);
  return {value.x, value.y, value.z, value.w};
}
Texture* Material::TextureOf(const std::string& property) const {
  const Ref<Texture>* value = FindAs<Ref<Texture>>(*this, property);
  return value ? static_cast<Texture*>(*value) : nullptr;
}
