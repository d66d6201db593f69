/*
 * Parses short XML definitions and checks what MobileAssetDef makes of them: which material it
 * picks for a name, and how references, vectors and colours are read.
 */
#include <gtest/gtest.h>

#include "data/MobileAssetDef.h"
#include "engine/data/XmlFields.h"

// The content is wrapped in a single root element, so the tests can list several sections side by
// side.
static MobileAssetDef Read(const std::string& content) {
  return ParseXml<MobileAssetDef>("<def>" + content + "</def>");
}

TEST(MobileAssetDef, FindsMaterialsByTheirMatchRules) {
  const auto def = Read(
      "<materials><material name='Body' baseMaterial='New'/><material name='__default'/>"
      "<material name='hair' matchRule='Substring' ignoreCase='true'/>"
      "<material name='^cap' matchRule='Regex' ignoreCase='true'/><material name='(' matchRule='Regex'/></materials>");
  // Without a match rule the name must be equal, including its case, so "body" falls back to
  // "__default" while "Hair_01" contains "hair" regardless of case. The material named "(" is no
  // valid regular expression and must simply not match, without disturbing the other lookups.
  const std::pair<const char*, const char*> cases[] = {
      {"Body", "Body"},    {"body", "__default"}, {"Hair_01", "hair"},
      {"Cap_red", "^cap"}, {"Shoe", "__default"}, {"", "__default"},
  };
  for (const auto& [name, expected] : cases) EXPECT_EQ(def.FindMaterialDefByName(name)->name, expected) << name;
  // Conditions are looked up apart from materials, so a material's name finds none.
  EXPECT_EQ(def.FindConditionDefByName("Body"), nullptr);
}

TEST(MobileAssetDef, ReadsAssetReferencesAndMaterials) {
  const auto def = Read(
      "<asset><assetBundleRef path='a' name='b'/></asset>"
      "<additionalAssets><asset/><asset><webRef path='c.png'/></asset></additionalAssets>"
      "<materials><material name='m'><shader><shaderRef name='Lit'/></shader><vectorPropertyList><vectorProperty>"
      "<vector4 x='1' w='2'/></vectorProperty></vectorPropertyList><colorPropertyList><colorProperty>"
      "<color r='0.5' a='1'/></colorProperty></colorPropertyList></material></materials>");
  EXPECT_EQ(def.asset, AssetBundleRef("a", "b"));
  // The empty asset keeps its place in the list as an empty reference.
  EXPECT_EQ(def.additionalAssets, (std::vector{AssetRef(), WebRef("c.png")}));
  EXPECT_EQ(def.materialDefs[0].shader, ShaderRef("Lit"));
  // Components left out of the XML are read as 0.
  EXPECT_EQ(def.materialDefs[0].vectorPropertyList[0].vector, Vector4(1, 0, 0, 2));
  EXPECT_EQ(def.materialDefs[0].colorPropertyList[0].color, (Color{0.5f, 0, 0, 1}));
}
