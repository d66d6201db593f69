/*
 * Reads a script file into separate lists by kind, so the order between elements of different
 * kinds is not kept.
 */
#include "debug/scripts/ScriptList.h"

void VarList::Fields(XmlFields& f) {
  f.Attribute("name", name);
  // The entry is added before its value is read, so each var keeps its position.
  for (XmlFields var : f.Children("var")) var.Attribute("value", vars.emplace_back());
}

void ScriptList::Fields(XmlFields& f) {
  for (XmlFields script : f.Children("script")) scripts.emplace_back(New<Script>())->Fields(script);
  f.List(nullptr, "varlist", varLists);
  f.List(nullptr, "setvar", setvars);
  f.List(nullptr, "setDefault", setDefaults);
  for (XmlFields import : f.Children("import")) import.Attribute("filename", imports.emplace_back());
}

// Gives the first script with this id, or null.
Ref<Script> ScriptList::Find(std::string_view id) const {
  const auto found = std::ranges::find(scripts, id, [](const auto& script) -> std::string_view { return script->id; });
  return found == scripts.end() ? nullptr : *found;
}
