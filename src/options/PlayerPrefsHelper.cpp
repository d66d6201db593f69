/*
 * Reads and writes typed values in the settings file, which holds numbers and text. Booleans are
 * stored as numbers; long integers, dates and lists are stored as text and converted on each
 * access. Text that can't be converted counts as a missing value, so readers get their default or
 * an empty result.
 */
#include "options/PlayerPrefsHelper.h"

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"

namespace PlayerPrefsHelper {
// Only a stored 1 is true; 0, 2 or -1 read as false. `missing` passes through the same comparison
// as 1 or 0.
bool GetBool(std::string_view key, bool missing) { return Settings::Int(key, missing) == 1; }
void SetBool(std::string_view key, bool value) { Settings::SetInt(key, value); }
std::int32_t GetInt(std::string_view key, std::int32_t missing) { return Settings::Int(key, missing); }
void SetInt(std::string_view key, std::int32_t value) { Settings::SetInt(key, value); }
// A stored 0 or negative number counts as no value, so this doesn't tell whether the key exists.
bool HasValue(std::string_view key) { return Settings::Int(key) > 0; }

std::int64_t GetLong(std::string_view key, std::int64_t missing) {
  return FromText<std::int64_t>(Settings::Text(key)).value_or(missing);
}
void SetLong(std::string_view key, std::int64_t value) { Settings::SetText(key, std::to_string(value)); }

static std::optional<DateTime> Decode(const std::string& text) {
  DateTime value;
  return ReadStoredText(text, value) ? std::optional(value) : std::nullopt;
}
std::optional<DateTime> GetDateTime(std::string_view key) { return Decode(Settings::Text(key)); }
DateTime GetDateTime(std::string_view key, const DateTime& missing) { return GetDateTime(key).value_or(missing); }
void SetDateTime(std::string_view key, const DateTime& value) { Settings::SetText(key, ToStoredText(value)); }
// Parses with FromText, where GetDateTime uses ReadStoredText, the counterpart of the format that
// SetDateTime writes.
DateTime GetUnsafeDateTime(std::string_view key, const DateTime& missing) {
  return FromText<DateTime>(Settings::Text(key)).value_or(missing);
}

// Skips items that can't be read, so the result can be shorter than the stored list and positions
// can shift.
std::vector<DateTime> GetDateTimeArray(std::string_view key) {
  std::vector<DateTime> values;
  for (const std::string& item : GetStringList(key)) {
    if (const auto value = Decode(item)) values.push_back(*value);
  }
  return values;
}
void SetDateTimeArray(std::string_view key, const std::vector<DateTime>& values) {
  std::vector<std::string> items;
  for (const DateTime& value : values) items.push_back(ToStoredText(value));
  SetStringList(key, items);
}

// Empty items are dropped: {"a", "", "b"} is stored as "a,,b" and comes back as {"a", "b"}. An
// absent key gives an empty list.
std::vector<std::string> GetStringList(std::string_view key) {
  std::vector<std::string> items = Split(Settings::Text(key), ",");
  std::erase(items, "");
  return items;
}
// Values aren't escaped, so they must not contain a comma: "a,b" would come back as two items.
void SetStringList(std::string_view key, const std::vector<std::string>& values) {
  Settings::SetText(key, Join(values, ","));
}
}  // namespace PlayerPrefsHelper
