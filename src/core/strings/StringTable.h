#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Event.h"

struct StringTableConfig;

// Every text that a player reads, by its key. The downloaded table counts first, then the packaged one of the current
// language; a missing key shows as itself. Texts may refer to others, ${key}, and to values that the caller supplies,
// #{name}.
namespace StringTable {
using Context = std::map<std::string, std::string, std::less<>>;

std::string GetString(std::string_view key);          // as written
std::string GetExpandedString(std::string_view key);  // with its references
std::string GetExpandedString(std::string_view key, const Context& context);
std::string Expand(std::string text);  // for texts that are not from the table
std::string Expand(std::string text, const Context& context);

// Puts the parameters in the place of {0}, {1}…; expands nothing.
std::string GetFormattedString(std::string_view key, const std::vector<std::string>& parameters);
template <class... Texts>
std::string GetFormattedString(std::string_view key, const Texts&... parameters) {
  return GetFormattedString(key, std::vector<std::string>{std::string(parameters)...});
}

bool HasStringKey(std::string_view key);  // asks the packaged table alone

// Raises the event below. The new table is built first: when a file is missing, the old language stays.
void SetLanguageByCode(const std::string& code);
void RefreshStrings();
const std::string& LanguageCode();
bool AreStringsLoaded();
bool HasExternalStrings();                           // a change of language drops them
void LoadExternal(const StringTableConfig& config);  // the downloaded table of the current language
Event<void()>& OnStringTableUpdated();
}  // namespace StringTable
