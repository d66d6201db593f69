#include "core/strings/StringTable.h"

#include "core/strings/StringTableConfig.h"
#include "engine/data/Format.h"
#include "engine/object/ProcessWide.h"

namespace {
// Limits for texts that refer to themselves: expansion stops after this many passes or at this length.
constexpr int mostPasses = 32;
constexpr std::size_t longestText = 100'000;

struct Tables {
  std::string languageCode;
  TextMap strings, stringsExternal;
  bool areStringsLoaded = false;
  Event<void()> onUpdated;
};
ProcessWide<Tables> tables;

// One pass over "${name}" or "#{name}". A name ends at the first closing brace of its line.
template <class Lookup>
bool ReplaceEach(std::string& text, std::string_view opening, const Lookup& lookup) {
  std::string result;
  std::size_t copied = 0;
  for (auto open = text.find(opening); open != text.npos && result.size() < longestText;
       open = text.find(opening, open)) {
    const auto name = open + opening.size();
    const auto close = text.find_first_of("}\n", name);
    if (close == text.npos) break;
    if (text[close] == '\n') {
      open = close;
      continue;
    }
    result.append(text, copied, open - copied);
    result += lookup(std::string_view(text).substr(name, close - name));
    copied = open = close + 1;
  }
  if (!copied) return false;
  result.append(text, copied);
  return std::exchange(text, std::move(result)) != text;
}
template <class Lookup>
std::string ReplaceAll(std::string text, std::string_view opening, const Lookup& lookup) {
  for (int pass = 0; pass < mostPasses && text.size() < longestText; ++pass) {
    if (!ReplaceEach(text, opening, lookup)) break;
  }
  return text;
}

void Load(const std::string& code) {
  TextMap strings = StringTableConfig::GetStringDictionary(code);
  if (code != tables->languageCode) tables->stringsExternal.clear();
  tables->strings = std::move(strings);
  tables->languageCode = code;
  tables->areStringsLoaded = true;
  tables->onUpdated.Raise();
}
}  // namespace

namespace StringTable {
std::string GetString(std::string_view key) {
  for (const TextMap* table : {&tables->stringsExternal, &tables->strings}) {
    if (const auto entry = table->find(key); entry != table->end()) return entry->second;
  }
  return std::string(key);
}
std::string GetExpandedString(std::string_view key) { return Expand(GetString(key)); }
std::string GetExpandedString(std::string_view key, const Context& context) { return Expand(GetString(key), context); }

std::string Expand(std::string text) { return ReplaceAll(std::move(text), "${", GetString); }
std::string Expand(std::string text, const Context& context) {
  return ReplaceAll(Expand(std::move(text)), "#{", [&](std::string_view name) {
    const auto value = context.find(name);
    return value == context.end() ? std::string(name) : value->second;
  });
}

std::string GetFormattedString(std::string_view key, const std::vector<std::string>& parameters) {
  return parameters.empty() ? GetString(key) : Format(GetString(key), parameters);
}

bool HasStringKey(std::string_view key) { return tables->strings.contains(key); }

void SetLanguageByCode(const std::string& code) { Load(code); }
void RefreshStrings() { Load(std::string(tables->languageCode)); }
const std::string& LanguageCode() { return tables->languageCode; }
bool AreStringsLoaded() { return tables->areStringsLoaded; }
bool HasExternalStrings() { return !tables->stringsExternal.empty(); }
void LoadExternal(const StringTableConfig& config) {
  tables->stringsExternal = StringTableConfig::GetExternalStringDictionary(config);
}
Event<void()>& OnStringTableUpdated() { return tables->onUpdated; }
}  // namespace StringTable
