#pragma once
#include "core/strings/LanguageConfig.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// The signed-in player's language, one of a list. Nothing in the game uses it yet.
class OptionLanguageSelector final : public TemplateParts {
 public:
  void Init(int index, const std::vector<LanguageId>& languages);
  void NextLanguage();  // after the last comes the first
  const LanguageConfig::LanguageAssetDef& CurrentLanguage() const { return currentLanguage; }

 private:
  void UpdateLanguage();

  Part<Label> languageCode{this, "languageCode"};
  Part<Label> languageName{this, "languageName"};
  std::vector<LanguageId> languageOptions;
  int currentLanguageIndex = 0;
  LanguageConfig::LanguageAssetDef currentLanguage;
};

// Gives the selector on its object all languages, and switches to the next one.
class LanguageOption final : public TemplateParts {
 public:
  void Init();
  void SetNextOption() { selector->NextLanguage(); }

 private:
  Ref<OptionLanguageSelector> selector;
};
