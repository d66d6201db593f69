#include "options/PlayerPrefsHelper.h"

#include "engine/data/XmlFields.h"
#include "engine/files/Settings.h"

namespace PlayerPrefsHelper {
bool GetBool(std::string_view key, bool missing) { return Settings::Int(key, missing) == 1; }
void SetBool(std::string_view key, bool value) { Settings::SetInt(key, value); }
std::int32_t GetInt(std::string_view key, std::int32_t missing) { return Settings::Int(key, missing); }
void SetInt(std::string_view key, std::int32_t value) { Settings::SetInt(key, value); }
bool HasValue(std::string_view key) { return Settings::Int(key) > 0; }

std::int64_t GetLong(std::string_view key, std::int64_t missing) {
  std::int64_t value = 0;
  return ReadText(Settings::Text(key), value) ? value : missing;
}
void SetLong(std::string_view key, std::int64_t value) { Settings::SetText(key, std::to_string(value)); }

std::vector<std::string> GetStringList(std::string_view key) {
  const std::string text = Settings::Text(key);
  std::vector<std::string> items;
  for (std::size_t from = 0; from < text.size();) {
    const std::size_t comma = std::min(text.find(',', from), text.size());
    if (comma > from) items.push_back(text.substr(from, comma - from));
    from = comma + 1;
  }
  return items;
}
void SetStringList(std::string_view key, const std::vector<std::string>& values) {
  std::string text;
  for (const std::string& value : values) text += (&value == values.data() ? "" : ",") + value;
  Settings::SetText(key, text);
}
}  // namespace PlayerPrefsHelper
