#include "core/settings/PlayerPrefsHelper.h"

#include <charconv>

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"

namespace PlayerPrefsHelper {
bool GetBool(std::string_view key, bool missing) { return Settings::Int(key, missing) == 1; }
void SetBool(std::string_view key, bool value) { Settings::SetInt(key, value); }
std::int32_t GetInt(std::string_view key, std::int32_t missing) { return Settings::Int(key, missing); }
void SetInt(std::string_view key, std::int32_t value) { Settings::SetInt(key, value); }
bool HasValue(std::string_view key) { return Settings::Int(key) > 0; }

std::int64_t GetLong(std::string_view key, std::int64_t missing) {
  return DecodeLong(Settings::Text(key)).value_or(missing);
}
void SetLong(std::string_view key, std::int64_t value) { Settings::SetText(key, EncodeLong(value)); }

std::optional<DateTime> GetDateTime(std::string_view key) { return DecodeDateTime(Settings::Text(key)); }
DateTime GetDateTime(std::string_view key, const DateTime& missing) { return GetDateTime(key).value_or(missing); }
void SetDateTime(std::string_view key, const DateTime& value) { Settings::SetText(key, EncodeDateTime(value)); }
DateTime GetUnsafeDateTime(std::string_view key, const DateTime& missing) {
  return FromText<DateTime>(Settings::Text(key)).value_or(missing);
}

std::vector<DateTime> GetDateTimeArray(std::string_view key) { return DecodeDateTimeArray(Settings::Text(key)); }
void SetDateTimeArray(std::string_view key, const std::vector<DateTime>& values) {
  Settings::SetText(key, EncodeDateTimeArray(values));
}
std::vector<std::string> GetStringList(std::string_view key) { return DecodeStringList(Settings::Text(key)); }
void SetStringList(std::string_view key, const std::vector<std::string>& values) {
  Settings::SetText(key, EncodeStringList(values));
}

std::string EncodeLong(std::int64_t value) { return ToText(value); }
std::optional<std::int64_t> DecodeLong(std::string_view text) { return FromText<std::int64_t>(text); }
std::string EncodeLongHex(std::int64_t value) { return ToText(value, "X"); }
std::optional<std::int64_t> DecodeLongHex(std::string_view text) {
  text = Trim(text);
  std::uint64_t value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
  const bool isWhole = error == std::errc() && end == text.data() + text.size();
  return isWhole ? std::optional(std::int64_t(value)) : std::nullopt;
}

std::string EncodeDateTime(const DateTime& value) { return EncodeLongHex(value.ToPacked()); }
std::optional<DateTime> DecodeDateTime(std::string_view text) {
  const auto packed = DecodeLongHex(text);
  return packed ? DateTime::FromPacked(*packed) : std::nullopt;
}
std::string EncodeDateTimeArray(const std::vector<DateTime>& values) {
  std::vector<std::string> items;
  for (const DateTime& value : values) items.push_back(EncodeDateTime(value));
  return EncodeStringList(items);
}
std::vector<DateTime> DecodeDateTimeArray(std::string_view text) {
  std::vector<DateTime> values;
  for (const std::string& item : DecodeStringList(text)) {
    if (const auto value = DecodeDateTime(item)) values.push_back(*value);
  }
  return values;
}

std::string EncodeStringList(const std::vector<std::string>& values) { return Join(values, ","); }
std::vector<std::string> DecodeStringList(std::string_view text) {
  std::vector<std::string> items = Split(text, ",");
  std::erase(items, "");
  return items;
}
}  // namespace PlayerPrefsHelper
