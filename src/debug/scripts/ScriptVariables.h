#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>

class XmlFields;

// Sets a variable. Used in scripts, at the top of script files, and in replies of the automation server.
struct SetVar {
  std::string rawKey;
  std::optional<std::string> rawValue;  // required, but may be empty
  bool expandValue = true;              // false: references in the value are expanded each time it is read
  void Fields(XmlFields& f);
};

// The variables of a script. A reference such as "[user]" is replaced by the variable's current value. References can
// be nested: "[clubs[i]]". "[PAD2[i]]" pads a number to two digits, "[DATETIME]" is the current time.
class ScriptVariables {
 public:
  std::function<void(const std::string&)> onFault;

  void RunSetVar(const SetVar& to);
  void RunSetDefault(const SetVar& to);  // unless the variable exists
  void SetVarValue(const std::string& key, const std::string& value) { vars["[" + key + "]"] = value; }
  bool IsExistingVarValue(const std::string& key) const { return vars.contains("[" + key + "]"); }
  bool IsVarValue(const std::string& key, std::string_view value) const;  // compares the unexpanded text
  void Clear() { vars.clear(); }

  std::string GetVarValue(const std::string& raw) const;
  std::string FindVarValue(const std::string& raw) const;  // returns `raw` if the result is empty
  double ParseVarValue(const std::string& raw, double missing) const;

 private:
  void Set(const SetVar& to, const std::string& command, bool onlyIfMissing);

  std::map<std::string, std::string> vars;  // keys include the brackets
};
