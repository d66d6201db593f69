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
  std::string name;         // for its author
  bool debug = false;       // it tells more
  bool breakpoint = false;  // from here on step by step

  virtual void Fields(XmlFields& f);
  // How it reads in a listing. What is typed or stored stays as it was written: it may be a password.
  virtual std::string Text(const ScriptVariables& vars) const = 0;
  virtual Routine Run(Ref<AutoScriptRunner> runner) = 0;

  static Ref<ScriptCommand> Make(std::string_view element);  // absent when there is no such command
};

// A step with others in it.
class MetaCommand : public ScriptCommand {
 public:
  std::vector<Ref<ScriptCommand>> cmds;
  void Fields(XmlFields& f) override;

 protected:
  Routine RunAll(Ref<AutoScriptRunner> runner);
};

// With all that lies in it, each level two blanks further in.
std::string ListingOf(const ScriptCommand& command, const ScriptVariables& vars, const std::string& indent = {});

// A named list of steps, which others call.
class Script final : public MetaCommand {
 public:
  std::string id;
  void Fields(XmlFields& f) override;
  std::string Text(const ScriptVariables&) const override { return "Script"; }
  Routine Run(Ref<AutoScriptRunner> runner) override { return RunAll(std::move(runner)); }
};
