#pragma once
#include "debug/scripts/ScriptCommand.h"
#include "debug/scripts/ScriptVariables.h"

// Several values of one name: "clubs[0]", "clubs[1]".
struct VarList {
  std::string name;
  std::vector<std::string> vars;
  void Fields(XmlFields& f);
};

// A script file with its variables and imports
struct ScriptList {
  static constexpr const char* XmlName = "automater";
  std::vector<Ref<Script>> scripts;
  std::vector<VarList> varLists;
  std::vector<SetVar> setvars, setDefaults;
  std::vector<std::string> imports;
  void Fields(XmlFields& f);

  Ref<Script> Find(std::string_view id) const;
  bool Contains(const Script& script) const { return Find(script.id); }
};
