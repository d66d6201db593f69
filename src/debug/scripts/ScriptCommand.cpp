/*
 * Turns XML elements into a tree of steps and lists such a tree as text. Make picks the class by
 * element name, and the step's own Fields then reads its attributes; for a container, that also
 * makes and reads the children, to any depth.
 */
#include "debug/scripts/ScriptCommand.h"

#include "debug/scripts/AutoScriptRunner.h"
#include "debug/scripts/ScriptCommands.h"
#include "engine/object/Log.h"

Ref<ScriptCommand> ScriptCommand::Make(std::string_view element) {
  using namespace ScriptCommands;
  // The first table with the name wins, so a name used in two groups would hide the later one.
  for (const StepTable* table : {&FlowCommands(), &ScreenCommands(), &TouchCommands(), &MachineCommands()}) {
    if (const auto command = table->find(element); command != table->end()) return command->second();
  }
  return nullptr;
}

void ScriptCommand::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("debug", debug);
  f.Attribute("breakpoint", breakpoint);
}

void MetaCommand::Fields(XmlFields& f) {
  ScriptCommand::Fields(f);
  for (XmlFields child : f.Children()) {
    if (const auto command = Make(child.Name())) {
      command->Fields(child);
      cmds.push_back(command);
    } else {
      // An unknown element is left out together with its children, and the rest still loads.
      Log(LogLevel::Warning, "Unknown Element: " + std::string(child.Name()) + " in " + f.Name());
    }
  }
}
Routine MetaCommand::RunAll(Ref<AutoScriptRunner> runner) { return runner->RunCommands(Ref<MetaCommand>(this)); }

void Script::Fields(XmlFields& f) {
  f.Attribute("id", id);
  MetaCommand::Fields(f);
}

std::string ListingOf(const ScriptCommand& command, const ScriptVariables& vars, const std::string& indent) {
  std::string listing = indent + command.Text(vars) + "\n";
  // Only containers have children to list.
  if (const auto* container = dynamic_cast<const MetaCommand*>(&command)) {
    for (const auto& child : container->cmds) listing += ListingOf(*child, vars, indent + "  ");
  }
  return listing;
}
