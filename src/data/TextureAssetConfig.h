/*
 * Describes an XML file of images with ids, which is used through one shared instance.
 */
#pragma once
#include "data/MobileAssetDef.h"

// Images that screens refer to by id, from "textureConfig.xml".
struct TextureAssetConfig {
  static constexpr const char* XmlName = "textureAssetConfig";

  struct SimpleTextureAssetDef {
    std::string id;
    SimpleAssetDef texture;
    void Fields(XmlFields& f);
  };
  // FindById hands out pointers to these elements, so they dangle once the vector grows or is
  // replaced.
  std::vector<SimpleTextureAssetDef> simpleTextureAssetDefs;
  void Fields(XmlFields& f);
  static TextureAssetConfig& Instance();

  const SimpleTextureAssetDef* FindById(std::string_view id) const;
};
