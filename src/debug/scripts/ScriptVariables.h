#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>

class XmlFields;

// What gives a variable its text: in a script, in the list at a file's top, and in what the server sends along.
struct SetVar {
  std::string rawKey;
  std::optional<std::string> rawValue;  // absent is a fault, empty isn't
  bool expandValue = true;              // otherwise the references in it are followed whenever it is read
  void Fields(XmlFields& f);
};

// The named texts of a script. A reference such as "[user]" stands for what the variable holds when it is read, and so
// does one within another: "[clubs[i]]". "[PAD2[i]]" has at least two digits, "[DATETIME]" is the time.
class ScriptVariables {
 public:
  std::function<void(const std::string&)> onFault;

  void RunSetVar(const SetVar& to);
  void RunSetDefault(const SetVar& to);  // unless there is one
  void SetVarValue(const std::string& key, const std::string& value) { vars["[" + key + "]"] = value; }
  bool IsExistingVarValue(const std::string& key) const { return vars.contains("[" + key + "]"); }
  bool IsVarValue(const std::string& key, std::string_view value) const;  // as it is stored
  void Clear() { vars.clear(); }

  std::string GetVarValue(const std::string& raw) const;
  std::string FindVarValue(const std::string& raw) const;  // the text itself when that leaves nothing
  double ParseVarValue(const std::string& raw, double missing) const;

 private:
  void Set(const SetVar& to, const std::string& command, bool onlyIfMissing);

  std::map<std::string, std::string> vars;  // keys have their brackets
};
