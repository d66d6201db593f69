/*
 * Stores script variables and expands references to them in texts. A reference is a name in
 * brackets, and brackets can be nested, with the inner ones resolved first. ExpandVar walks
 * through a text, ExpandBrackets resolves one group, and ValidateKey looks it up and expands the
 * stored value in turn, so the three call each other until nothing is left to replace or a
 * variable turns out to contain itself.
 */
#include "debug/scripts/ScriptVariables.h"

#include "engine/data/Conversion.h"
#include "engine/data/DateTime.h"
#include "engine/data/Text.h"
#include "engine/data/XmlFields.h"
#include "engine/object/Log.h"

namespace {
constexpr std::size_t none = std::string::npos;

// Finds the bracket that closes a group opened before `start`.
std::size_t FindClosing(std::string_view text, std::size_t start) {
  int depth = 0;
  for (std::size_t at = start; at < text.size(); ++at) {
    if (text[at] == '[') ++depth;
    // Inner pairs cancel out, so only the bracket that takes the depth below 0 closes the group.
    if (text[at] == ']' && --depth < 0) return at;
  }
  return none;
}

struct Group {
  std::size_t start, end;  // positions of its brackets
  // A bracket that is never closed gives no group, and the text from there on stays as it is.
  explicit operator bool() const { return start != none && end != none; }
  std::string In(const std::string& text) const { return text.substr(start, end + 1 - start); }
};
Group FindGroup(std::string_view text, std::size_t from) {
  const std::size_t start = text.find('[', from);
  return {start, start == none ? none : FindClosing(text, start + 1)};
}

// The expansion of one text
struct Expansion {
  const std::map<std::string, std::string>& vars;
  // Works as a stack: a variable may occur twice in a text, but not within its own value.
  std::vector<std::string> beingRead;  // variables being expanded
  std::string endless;                 // a variable that refers to itself; stops the expansion

  std::string ExpandVar(std::string text) {
    for (Group group = FindGroup(text, 0); group && endless.empty();) {
      const std::string reference = group.In(text), value = ExpandBrackets(reference);
      if (value != reference) text = ReplaceAll(text, reference, value);
      // Goes on behind the inserted value, which ValidateKey has already expanded.
      group = FindGroup(text, std::min(group.start + value.size(), text.size()));
    }
    return ValidateKey(text);
  }

  std::string ExpandBrackets(std::string group) {
    if (const Group inner = FindGroup(group, 1)) {
      const std::string reference = inner.In(group), value = ExpandBrackets(reference);
      // The brackets are put back because they are part of the key: with i = 0, "[clubs[i]]"
      // becomes "[clubs[0]]" and is then looked up. In ExpandVar they go, so "hole[i]" becomes
      // "hole0".
      if (value != reference) group = ReplaceAll(group, reference, "[" + value + "]");
    }
    return ValidateKey(group);
  }

  std::string ValidateKey(const std::string& key) {
    if (!endless.empty()) return key;
    if (const auto variable = vars.find(key); variable != vars.end()) {
      if (std::ranges::find(beingRead, key) != beingRead.end()) return endless = key;
      beingRead.push_back(key);
      std::string value = ExpandVar(variable->second);
      beingRead.pop_back();
      return value;
    }
    // With i = 7, "[PAD2[i]]" arrives as "[PAD2[7]]" and gives "07". Two or more characters stay
    // unchanged.
    if (key.starts_with("[PAD2[")) {
      if (const Group number = FindGroup(key, 1)) {
        const std::string digits = key.substr(number.start + 1, number.end - number.start - 1);
        return digits.size() < 2 ? std::string(2 - digits.size(), '0') + digits : digits;
      }
    }
    if (key.starts_with("[DATETIME]")) return ToText(DateTime::Now(), "yyMMddHHmmss");
    return key;
  }
};
}  // namespace

void SetVar::Fields(XmlFields& f) {
  f.Attribute("key", rawKey);
  // Kept optional so that Set can tell a missing value from an empty one.
  f.Attribute("value", [this](std::string value) { rawValue = std::move(value); });
  f.Attribute("expandValue", expandValue);
}

void ScriptVariables::RunSetVar(const SetVar& to) { Set(to, "setvar", false); }
void ScriptVariables::RunSetDefault(const SetVar& to) { Set(to, "setDefault", true); }
void ScriptVariables::Set(const SetVar& to, const std::string& command, bool onlyIfMissing) {
  const std::string key = FindVarValue(to.rawKey);
  if (key.empty()) return Log(LogLevel::Error, command + " command does not have a valid key set.");
  if (!to.rawValue) return Log(LogLevel::Error, command + " command doesn not have a valid value attribute");
  if (onlyIfMissing && IsExistingVarValue(key)) return;
  // An expanded value is fixed now. Otherwise a stored "[i]" is expanded at each read and follows
  // later changes of i.
  SetVarValue(key, to.expandValue ? FindVarValue(*to.rawValue) : *to.rawValue);
}

bool ScriptVariables::IsVarValue(const std::string& key, std::string_view value) const {
  const auto variable = vars.find("[" + key + "]");
  // Compares the value as stored, without expanding it.
  return variable != vars.end() && variable->second == value;
}

std::string ScriptVariables::GetVarValue(const std::string& raw) const {
  Expansion expansion{vars, {}, {}};
  std::string value = expansion.ExpandVar(raw);
  if (expansion.endless.empty()) return value;
  if (onFault) onFault("The variable " + expansion.endless + " refers to itself.");
  // After a circular reference the caller gets its text back unexpanded, not a half-replaced one.
  return raw;
}
std::string ScriptVariables::FindVarValue(const std::string& raw) const {
  std::string value = GetVarValue(raw);
  // An empty result also gives back the raw text, so a reference to an empty variable reads as the
  // reference itself. GetVarValue keeps it empty.
  return value.empty() ? raw : value;
}
double ScriptVariables::ParseVarValue(const std::string& raw, double missing) const {
  return FromText<double>(GetVarValue(raw)).value_or(missing);
}
