#include "core/strings/StringTable.h"

#include "engine/object/ProcessWide.h"

namespace {
using Texts = std::map<std::string, std::string, std::less<>>;
struct Tables {
  std::string languageCode;
  Texts strings;
  Event<void()> onUpdated;
};
ProcessWide<Tables> tables;
}  // namespace

namespace StringTable {
std::string GetString(std::string_view key) {
  const auto text = tables->strings.find(key);
  return std::string(text == tables->strings.end() ? key : std::string_view(text->second));
}
std::string GetExpandedString(std::string_view key) { return Expand(GetString(key)); }
std::string GetExpandedString(std::string_view key, const Context& context) { return Expand(GetString(key), context); }
std::string Expand(std::string text) { return text; }
std::string Expand(std::string text, const Context&) { return text; }
std::string GetFormattedString(std::string_view key, const std::vector<std::string>&) { return GetString(key); }
bool HasStringKey(std::string_view key) { return tables->strings.contains(key); }

void SetLanguageByCode(const std::string& code) {
  tables->languageCode = code;
  RefreshStrings();
}
void RefreshStrings() { tables->onUpdated.Raise(); }
const std::string& LanguageCode() { return tables->languageCode; }
bool AreStringsLoaded() { return !tables->strings.empty(); }
void LoadExternal(const StringTableConfig&) {}
Event<void()>& OnStringTableUpdated() { return tables->onUpdated; }
}  // namespace StringTable
