#pragma once
#include <string>
#include <vector>

#include "engine/data/XmlFields.h"
#include "engine/object/Routine.h"

class AutoScriptRunner;
class ScriptVariables;

// One step of a script, read from its element. A step that can't do its work warns and ends.
class ScriptCommand : public Object {
 public:
  std::string name;         // a note for the author
  bool debug = false;       // logs more details
  bool breakpoint = false;  // starts single-step mode

  virtual void Fields(XmlFields& f);
  // The step's line in a listing. Typed or stored values stay unexpanded, as they may be passwords.
  virtual std::string Text(const ScriptVariables& vars) const = 0;
  virtual Routine Run(Ref<AutoScriptRunner> runner) = 0;

  static Ref<ScriptCommand> Make(std::string_view element);  // null if the command is unknown
};

// A step that contains other steps
class MetaCommand : public ScriptCommand {
 public:
  std::vector<Ref<ScriptCommand>> cmds;
  void Fields(XmlFields& f) override;

 protected:
  Routine RunAll(Ref<AutoScriptRunner> runner);
};

// Includes nested steps, indented by two blanks per level.
std::string ListingOf(const ScriptCommand& command, const ScriptVariables& vars, const std::string& indent = {});

// A named list of steps that other scripts can call
class Script final : public MetaCommand {
 public:
  std::string id;
  void Fields(XmlFields& f) override;
  std::string Text(const ScriptVariables&) const override { return "Script"; }
  Routine Run(Ref<AutoScriptRunner> runner) override { return RunAll(std::move(runner)); }
};
