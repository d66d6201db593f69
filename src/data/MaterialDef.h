/*
 * Holds what a definition changes in a material: the base to copy, the shader, and lists of typed
 * property values.
 */
#pragma once
#include "data/AssetRef.h"
#include "data/NameRule.h"
#include "engine/draw/Color.h"
#include "engine/object/Transform.h"

// Changes to the materials of a model, selected by name
struct MaterialDef : NameRule {
  NESTED_ENUM(BaseMaterial, Old, New)

  struct Property {
    NESTED_ENUM(Source, Literal, Old, New)  // value from this definition, the old or the new material

    std::string name;
    // Literal uses the value stored in the derived property. Old and New ignore that value and
    // read the property of the same name from the chosen material.
    Source source = Source::Literal;
    void Fields(XmlFields& f);
  };
  struct FloatProperty : Property {
    float value = 0;
    void Fields(XmlFields& f);
  };
  struct VectorProperty : Property {
    Vector4 vector{0};
    void Fields(XmlFields& f);
  };
  struct ColorProperty : Property {
    Color color = colors::None;
    void Fields(XmlFields& f);
  };
  struct TextureProperty : Property {
    AssetRef asset;
    void Fields(XmlFields& f);
  };

  AssetRef shader, material;
  // New takes effect only if the rewriter is given a new material; otherwise it copies the old
  // one.
  BaseMaterial baseMaterial = BaseMaterial::Old;
  std::vector<FloatProperty> floatPropertyList;
  std::vector<VectorProperty> vectorPropertyList;
  std::vector<TextureProperty> texturePropertyList;
  std::vector<ColorProperty> colorPropertyList;
  void Fields(XmlFields& f);
};
