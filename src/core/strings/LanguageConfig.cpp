#include "core/strings/LanguageConfig.h"

#include "engine/files/PackagedRecord.h"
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
  if (!*instance) *instance = Resources::GetRecord<LanguageConfig>("Config/languageConfig");
  return **instance;
}
