#pragma once
#include <string>
#include <vector>

#include "core/strings/LanguageId.h"

class XmlFields;

// The languages that the client offers, in the order of its lists.
struct LanguageConfig {
  static constexpr const char* XmlName = "languageConfig";

  struct LanguageAssetDef {
    LanguageId languageId = LanguageId::None;
    std::string shortName;  // the language's code, and the folder of its texts
    std::string displayName;
    bool hasExternalFile = false;  // the media server has more texts
    void Fields(XmlFields& f);
  };
  std::vector<LanguageAssetDef> languages;
  void Fields(XmlFields& f);

  static const LanguageConfig& Instance();  // read at the first call
};
