/*
 * Holds typed values in memory and stores them as lines of text. The first access loads the file;
 * setting and removing only mark the values as changed, and saving rewrites the whole file. Both
 * namespaces at the end wrap one such file each: `Settings` leaves saving to its callers, while
 * `ReviewSettings` saves in each setter.
 */
#include "engine/files/Settings.h"

#include <charconv>

#include "engine/files/UserFiles.h"
#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"

// One value a line, `kind key=value`, and a last line that shows that nothing is missing.
static constexpr std::string_view lastLine = "end";
// A position here is also the index of the type in `Value`, for writing and for reading. If only
// one of them is reordered, values are stored under the wrong kind.
static constexpr std::string_view kinds[] = {"bool", "int", "long", "float", "text"};  // in the variant's order

// Afterwards the text has no newline and no equals sign, so a value stays on its line and the
// first "=" in a line ends the key. For example, a=b becomes a\eb.
static std::string Escape(std::string_view text) {
  std::string escaped;
  for (const char c : text) {
    if (c == '\n') {
      escaped += "\\n";
    } else if (c == '=') {
      escaped += "\\e";
    } else {
      // A backslash is added here and once more below, which doubles it.
      if (c == '\\') escaped += c;
      escaped += c;
    }
  }
  return escaped;
}
// Takes escapes in pairs from the left, so a doubled backslash before an n gives a backslash and
// an n, not a newline. A single backslash at the end stays.
static std::string Unescape(std::string_view text) {
  std::string plain;
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text[i] != '\\' || i + 1 == text.size()) {
      plain += text[i];
    } else {
      const char c = text[++i];
      plain += c == 'n' ? '\n' : c == 'e' ? '=' : c;
    }
  }
  return plain;
}

static void Print(std::string& to, bool value) { to += value ? '1' : '0'; }
static void Print(std::string& to, const std::string& value) { to += Escape(value); }
template <class Number>
static void Print(std::string& to, Number value) {
  char digits[32];
  // Without a given format, a float gets the shortest digits that read back as the same value.
  to.append(digits, std::to_chars(digits, std::end(digits), value).ptr);
}
static bool Parse(std::string_view text, bool& value) {
  value = text == "1";
  return value || text == "0";
}
static bool Parse(std::string_view text, std::string& value) {
  value = Unescape(text);
  return true;
}
template <class Number>
static bool Parse(std::string_view text, Number& value) {
  // The number must fill the whole text and fit its type: "12x" fails, and so does 3000000000 as
  // an int.
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end == text.data() + text.size();
}

// Tries the kinds one after the other, by recursion at compile time. `emplace` first switches the
// variant to the type, which then selects the matching `Parse`.
template <std::size_t kind = 0, class Value>
static bool ParseKind(std::string_view name, std::string_view text, Value& value) {
  if constexpr (kind == std::variant_size_v<Value>) {
    return false;
  } else {
    return name == kinds[kind] ? Parse(text, value.template emplace<kind>()) : ParseKind<kind + 1>(name, text, value);
  }
}

bool SettingsFile::Read(std::string_view content) {
  const auto readLine = [this](std::string_view line) {
    const auto blank = line.find(' '), equals = line.find('=');
    Value value;
    // Without a blank, `blank` is npos and thus greater than the position of any "=". In "int
    // volume=7" the blank is at 3 and the sign at 10, so the key has 10 - 3 - 1 = 6 characters.
    // Later blanks belong to the key.
    if (blank > equals || equals == line.npos) return false;
    if (!ParseKind(line.substr(0, blank), line.substr(equals + 1), value)) return false;
    values.insert_or_assign(Unescape(line.substr(blank + 1, equals - blank - 1)), std::move(value));
    return true;
  };
  bool isSound = true, hasEnded = false;
  for (auto end = content.find('\n'); end != content.npos; end = content.find('\n')) {
    const std::string_view line = content.substr(0, end);
    content.remove_prefix(end + 1);
    // A line after the end mark makes the file count as damaged, but it is still read, like the
    // lines after a faulty one.
    isSound = isSound && !hasEnded;
    if (line == lastLine) {
      hasEnded = true;
    } else if (!readLine(line)) {
      isSound = false;
    }
  }
  // What remains after the last newline is a line that was cut off.
  return isSound && hasEnded && content.empty();
}

// Players without a password can sign in only with the values in this file, so a damaged line must not cost the others.
void SettingsFile::Load() {
  // Set before reading, so the file is read at most once, even if that fails.
  if (std::exchange(loaded, true)) return;
  const auto content = UserFiles::Read(fileName);
  if (!content || Read(*content)) return;
  Log(LogLevel::Error, "The settings in \"" + fileName + "\" are damaged: what can be read is kept.");
  // The copy must come before `Save`, which replaces the damaged file with the values that could
  // be read.
  UserFiles::Write(fileName + ".damaged", *content);
  changed = true;
  Save();
}

bool SettingsFile::Has(std::string_view key) {
  Load();
  return values.contains(key);
}
void SettingsFile::Remove(std::string_view key) {
  Load();
  if (const auto entry = values.find(key); entry != values.end()) {
    values.erase(entry);
    changed = true;
  }
}
void SettingsFile::Clear() {
  // Counts as loaded, so that a later access doesn't bring back the old values from the file.
  loaded = changed = true;
  values.clear();
}
bool SettingsFile::Save() {
  if (!changed) return true;
  std::string content;
  for (const auto& [key, value] : values) {
    content.append(kinds[value.index()]).append(" ").append(Escape(key)).append("=");
    std::visit([&](const auto& one) { Print(content, one); }, value);
    content += '\n';
  }
  content.append(lastLine).append("\n");
  // After a failed write the values still count as changed, and the next call tries again.
  changed = !UserFiles::Write(fileName, content);
  return !changed;
}

namespace Settings {
static ProcessWide<SettingsFile> file{[] { return SettingsFile("settings"); }};

std::int32_t Int(std::string_view key, std::int32_t missing) { return file->Get(key, missing); }
float Float(std::string_view key, float missing) { return file->Get(key, missing); }
std::string Text(std::string_view key, std::string missing) { return file->Get(key, std::move(missing)); }
void SetInt(std::string_view key, std::int32_t value) { file->Set(key, value); }
void SetFloat(std::string_view key, float value) { file->Set(key, value); }
void SetText(std::string_view key, std::string value) { file->Set(key, std::move(value)); }
bool Has(std::string_view key) { return file->Has(key); }
void Remove(std::string_view key) { file->Remove(key); }
// The file keeps its old values until the next `Save`.
void RemoveAll() { file->Clear(); }
bool Save() { return file->Save(); }
}  // namespace Settings

namespace ReviewSettings {
static ProcessWide<SettingsFile> file{[] { return SettingsFile("RTA"); }};

std::int64_t Long(std::string_view key, std::int64_t missing) { return file->Get(key, missing); }
bool Bool(std::string_view key, bool missing) { return file->Get(key, missing); }
// A failed save isn't reported here. The value stays in memory, and the next save writes it as
// well.
void SetLong(std::string_view key, std::int64_t value) {
  file->Set(key, value);
  file->Save();
}
void SetBool(std::string_view key, bool value) {
  file->Set(key, value);
  file->Save();
}
bool Has(std::string_view key) { return file->Has(key); }
}  // namespace ReviewSettings
