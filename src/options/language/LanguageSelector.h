/*
 * Shows a language's name and flag and keeps a copy of its definition, so callers can ask which
 * language the entry stands for.
 */
#pragma once
#include "core/strings/LanguageConfig.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// A language in a list, with its flag.
class LanguageSelector final : public TemplateParts {
 public:
  void Init(const LanguageConfig::LanguageAssetDef& language);
  // Changes only the shown text; `LanguageDef` still has the name from `Init`.
  void SetLanguageName(const std::string& name) { languageName->SetText(name); }
  const LanguageConfig::LanguageAssetDef& LanguageDef() const { return languageDef; }

 private:
  Part<Label> languageName{this, "languageName"};
  Part<TextureWidget> flag{this, "flag"};
  LanguageConfig::LanguageAssetDef languageDef;
};
