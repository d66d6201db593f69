/*
 * Builds a changed material in a fixed order: copy the base, replace the shader, then set colors,
 * floats, textures and vectors on the copy. The old and new materials are only read, so other
 * users of them see no change. Each value passes through one helper, which also turns on the
 * shader keyword that the property needs.
 */
#include "data/MaterialRewriter.h"

#include <set>

#include "engine/data/Text.h"
#include "engine/draw/Texture.h"

// The shader keyword that this property requires, or an empty string.
static std::string KeywordFor(const std::string& property) {
  // These keywords are the property name in capitals: "_MetallicGlossMap" gives
  // "_METALLICGLOSSMAP". The other keywords can't be derived this way.
  if (property == "_MetallicGlossMap" || property == "_SpecGlossMap") return ToUpper(property);
  if (property == "_BumpMap") return "_NORMALMAP";
  if (property == "_EmissionMap" || property == "_EmissionColor") return "_EMISSION";
  return {};
}

Ref<Material> MaterialRewriter::Rewrite(const Material& old, const MaterialDef& def,
                                        const Material* newMaterial) const {
  using Source = MaterialDef::Property::Source;
  // Stands in for a missing new material, so a property with source New reads from an empty
  // material and not through a null pointer.
  const Material none;
  const Material& fresh = newMaterial ? *newMaterial : none;
  const bool isFresh = def.baseMaterial == MaterialDef::BaseMaterial::New && newMaterial;
  const Ref<Material> result = (isFresh ? fresh : old).Copy();
  if (def.shader.kind == AssetRef::Kind::Shader) result->SetShader(def.shader.name);

  // Takes two functions, so only the chosen source is evaluated: a texture with source Old never
  // calls `findTexture`. The keyword is turned on whichever source is used.
  const auto choose = [&](const MaterialDef::Property& property, auto&& literal, auto&& read) {
    if (const std::string keyword = KeywordFor(property.name); !keyword.empty()) result->SetKeyword(keyword, true);
    return property.source == Source::Literal ? literal() : read(property.source == Source::Old ? old : fresh);
  };
  for (const auto& property : def.colorPropertyList) {
    result->SetColor(property.name, choose(
                                        property, [&] { return property.color; },
                                        [&](const Material& from) { return from.ColorOf(property.name); }));
  }
  for (const auto& property : def.floatPropertyList) {
    result->SetFloat(property.name, choose(
                                        property, [&] { return property.value; },
                                        [&](const Material& from) { return from.Float(property.name); }));
  }
  for (const auto& property : def.texturePropertyList) {
    result->SetTexture(property.name,
                       choose(
                           property, [&] { return findTexture(property.asset); },
                           [&](const Material& from) { return Ref<Texture>(from.TextureOf(property.name)); }));
  }
  for (const auto& property : def.vectorPropertyList) {
    result->SetVector(property.name, choose(
                                         property, [&] { return property.vector; },
                                         [&](const Material& from) { return from.Vector(property.name); }));
  }
  return result;
}
