#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DateTime.h"

// Typed access to the settings on this device. A value that can't be parsed counts as missing. For plain integers,
// floats and strings, `Settings` itself is enough.
namespace PlayerPrefsHelper {
bool GetBool(std::string_view key, bool missing = false);  // stored as 1 or 0
void SetBool(std::string_view key, bool value);
std::int32_t GetInt(std::string_view key, std::int32_t missing = 0);
void SetInt(std::string_view key, std::int32_t value);
bool HasValue(std::string_view key);  // an integer above 0
std::int64_t GetLong(std::string_view key, std::int64_t missing = 0);
void SetLong(std::string_view key, std::int64_t value);

std::optional<DateTime> GetDateTime(std::string_view key);
DateTime GetDateTime(std::string_view key, const DateTime& missing);
void SetDateTime(std::string_view key, const DateTime& value);
DateTime GetUnsafeDateTime(std::string_view key, const DateTime& missing);  // written as plain date text

std::vector<DateTime> GetDateTimeArray(std::string_view key);
void SetDateTimeArray(std::string_view key, const std::vector<DateTime>& values);
std::vector<std::string> GetStringList(std::string_view key);                      // without empty items
void SetStringList(std::string_view key, const std::vector<std::string>& values);  // items must not contain commas

// Text forms of these values
std::string EncodeLong(std::int64_t value);
std::optional<std::int64_t> DecodeLong(std::string_view text);
std::string EncodeLongHex(std::int64_t value);  // without leading zeros
std::optional<std::int64_t> DecodeLongHex(std::string_view text);
std::string EncodeDateTime(const DateTime& value);
std::optional<DateTime> DecodeDateTime(std::string_view text);
std::string EncodeDateTimeArray(const std::vector<DateTime>& values);
std::vector<DateTime> DecodeDateTimeArray(std::string_view text);  // skips items that aren't dates
std::string EncodeStringList(const std::vector<std::string>& values);
std::vector<std::string> DecodeStringList(std::string_view text);
}  // namespace PlayerPrefsHelper
