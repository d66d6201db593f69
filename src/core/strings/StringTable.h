#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Event.h"

struct StringTableConfig;

// All texts for players, by key. The downloaded table takes precedence over the packaged one; a missing key is returned
// itself. Texts can refer to other texts, ${key}, and to values from the caller, #{name}.
namespace StringTable {
using Context = std::map<std::string, std::string, std::less<>>;

std::string GetString(std::string_view key);          // references unexpanded
std::string GetExpandedString(std::string_view key);  // references expanded
std::string GetExpandedString(std::string_view key, const Context& context);
std::string Expand(std::string text);  // for texts that are not from the table
std::string Expand(std::string text, const Context& context);

// Replaces {0}, {1}… with the parameters, but doesn't expand references.
std::string GetFormattedString(std::string_view key, const std::vector<std::string>& parameters);
template <class... Texts>
std::string GetFormattedString(std::string_view key, const Texts&... parameters) {
  return GetFormattedString(key, std::vector<std::string>{std::string(parameters)...});
}

bool HasStringKey(std::string_view key);  // checks only the packaged table

// Raises OnStringTableUpdated. Throws if a file is missing, and keeps the old texts.
void SetLanguageByCode(const std::string& code);
void RefreshStrings();
const std::string& LanguageCode();
bool AreStringsLoaded();
bool HasExternalStrings();                           // a change of language drops them
void LoadExternal(const StringTableConfig& config);  // the downloaded table of the current language
Event<void()>& OnStringTableUpdated();
}  // namespace StringTable
