#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <variant>

// A file of named values in the user's data folder. Reading a value as another type returns the default.
class SettingsFile {
 public:
  explicit SettingsFile(std::string fileName) : fileName(std::move(fileName)) {}

  template <class T>
  T Get(std::string_view key, T missing) {
    Load();
    const auto entry = values.find(key);
    const T* value = entry == values.end() ? nullptr : std::get_if<T>(&entry->second);
    return value ? *value : missing;
  }
  template <class T>
  void Set(std::string_view key, T value) {
    Load();
    values.insert_or_assign(std::string(key), std::move(value));
    changed = true;
  }
  bool Has(std::string_view key);
  void Remove(std::string_view key);
  void Clear();
  bool Save();  // writes the file if something has changed; false if that fails

 private:
  using Value = std::variant<bool, std::int32_t, std::int64_t, float, std::string>;
  void Load();
  bool Read(std::string_view content);  // false if it is damaged

  std::string fileName;
  std::map<std::string, Value, std::less<>> values;
  bool loaded = false, changed = false;
};

// The settings of this device. Also saved when the client pauses or quits.
namespace Settings {
std::int32_t Int(std::string_view key, std::int32_t missing = 0);
float Float(std::string_view key, float missing = 0);
std::string Text(std::string_view key, std::string missing = {});
void SetInt(std::string_view key, std::int32_t value);
void SetFloat(std::string_view key, float value);
void SetText(std::string_view key, std::string value);
bool Has(std::string_view key);
void Remove(std::string_view key);
void RemoveAll();
bool Save();  // false: they could not be written
}  // namespace Settings

// Settings of the review prompt, in the file "RTA", which is written at each change.
namespace ReviewSettings {
std::int64_t Long(std::string_view key, std::int64_t missing = 0);
bool Bool(std::string_view key, bool missing = false);
void SetLong(std::string_view key, std::int64_t value);
void SetBool(std::string_view key, bool value);
bool Has(std::string_view key);
}  // namespace ReviewSettings
