/*
 * Fills a language entry from its definition; if the flag's picture isn't found, the widget keeps
 * its present one.
 */
#include "options/language/LanguageSelector.h"

#include "engine/files/Resources.h"

void LanguageSelector::Init(const LanguageConfig::LanguageAssetDef& language) {
  languageDef = language;
  SetLanguageName(language.displayName);
  const std::string picture = "Textures/HD/sc_flag_" + language.shortName + "_hd";
  if (Resources::FindPath(picture, Resources::Kind::Picture)) flag->SetPicture(picture);
}
