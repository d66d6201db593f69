#pragma once
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

class XmlFields;

// Allows lookups by string_view.
struct TextHash : std::hash<std::string_view> {
  using is_transparent = void;
};
using TextMap = std::unordered_map<std::string, std::string, TextHash, std::equal_to<>>;

// One string file: packaged ones make up a language's table, and the media server offers one more for some languages.
struct StringTableConfig {
  static constexpr const char* XmlName = "stringTableConfig";
  static constexpr const char* mainStringTableFileName = "strings";

  struct StringItem {
    std::string id, text;
    void Fields(XmlFields& f);
  };
  std::string baseLanguageCode;  // fills the keys that this language lacks
  std::vector<StringItem> additionalFiles, strings;
  void Fields(XmlFields& f);

  static StringTableConfig Load(const std::string& languageCode, const std::string& fileName);
  // The first text of a key counts: main file, additional files, then the same files of the base language.
  static TextMap GetStringDictionary(const std::string& languageCode);
  // The last text of a key counts.
  static TextMap GetExternalStringDictionary(const StringTableConfig& config);
  static std::string ExpandBackslashes(std::string text);  // \n and \t
};
