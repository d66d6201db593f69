/*
 * Builds the map from key to text for one language out of packaged files. GetStringDictionary
 * loads the main file, the additional files that it names and then the same names for the base
 * language; AddMissing never overwrites, so the order of these loads decides which text wins.
 * GetExternalStringDictionary maps a single file that is already loaded.
 */
#include "core/strings/StringTableConfig.h"

#include "engine/files/PackagedRecord.h"

void StringTableConfig::StringItem::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Text(text);
}
void StringTableConfig::Fields(XmlFields& f) {
  f.Attribute("baseLanguageCode", baseLanguageCode);
  // An additional file has the shape of a string item: its text is the file name that Load takes,
  // and its id goes unused here.
  f.List("files", "file", additionalFiles);
  f.List("strings", "string", strings);
}

StringTableConfig StringTableConfig::Load(const std::string& languageCode, const std::string& fileName) {
  // "en" and "strings" lead to "Config/StringTables/en/strings".
  const std::string name = languageCode + "/" + fileName;
  auto table = Resources::FindRecord<StringTableConfig>("Config/StringTables/" + name);
  if (!table) throw std::runtime_error("No string table text asset for " + name);
  return *std::move(table);
}

static void AddMissing(TextMap& table, StringTableConfig file) {
  for (auto& [id, text] : file.strings) {
    // try_emplace leaves a key that is already there untouched.
    table.try_emplace(std::move(id), StringTableConfig::ExpandBackslashes(std::move(text)));
  }
}
TextMap StringTableConfig::GetStringDictionary(const std::string& languageCode) {
  TextMap table;
  StringTableConfig main = Load(languageCode, mainStringTableFileName);
  std::vector<std::string> fileNames;
  for (StringItem& file : main.additionalFiles) fileNames.push_back(std::move(file.text));
  // Copied, like the file names taken out above, before main is moved away.
  const std::string base = main.baseLanguageCode;

  AddMissing(table, std::move(main));
  for (const std::string& name : fileNames) AddMissing(table, Load(languageCode, name));
  if (base.empty()) return table;
  AddMissing(table, Load(base, mainStringTableFileName));
  // The names come from the first language's main file. The base file's own list and base language
  // are not followed, and a name that the base lacks ends in the exception from Load.
  for (const std::string& name : fileNames) AddMissing(table, Load(base, name));
  return table;
}
TextMap StringTableConfig::GetExternalStringDictionary(const StringTableConfig& config) {
  TextMap table;
  for (const auto& [id, text] : config.strings) table.insert_or_assign(id, ExpandBackslashes(text));
  return table;
}

std::string StringTableConfig::ExpandBackslashes(std::string text) {
  for (const auto& [pair, character] : {std::pair("\\n", "\n"), std::pair("\\t", "\t")}) {
    // The step past the new character keeps the search from looking at it again.
    for (auto at = text.find(pair); at != text.npos; at = text.find(pair, at)) text.replace(at++, 2, character);
  }
  return text;
}
