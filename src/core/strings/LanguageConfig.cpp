#include "core/strings/LanguageConfig.h"

#include "engine/data/XmlFields.h"
#include "engine/files/Resources.h"
#include "engine/object/ProcessWide.h"

void LanguageConfig::LanguageAssetDef::Fields(XmlFields& f) {
  f.Attribute("languageId", languageId);
  f.Attribute("shortName", shortName);
  f.Attribute("displayName", displayName);
  f.Attribute("hasExternalFile", hasExternalFile);
}
void LanguageConfig::Fields(XmlFields& f) { f.List("languages", "language", languages); }

const LanguageConfig& LanguageConfig::Instance() {
  static ProcessWide<std::optional<LanguageConfig>> instance;
  if (!*instance) {
    const auto file = Resources::FindText("Config/languageConfig");
    if (!file) throw std::runtime_error("The client is not complete: Config/languageConfig");
    *instance = ParseXml<LanguageConfig>(*file);
  }
  return **instance;
}
