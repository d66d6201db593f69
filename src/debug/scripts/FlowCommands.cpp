/*
 * Steps that steer a script: signals, timeouts, loops, variables and calls to other scripts. A
 * signal step only raises a flag in the runner's shared `run.signals`. Timeout and Loop look at
 * these flags after each pass through their steps, then either clear the one they answer to or
 * return with it still set for the container around them. Many attributes are kept as raw text and
 * expanded through ScriptVariables when the step runs, so their values can differ from one pass to
 * the next.
 */
#include "core/commands/CommandHook.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "debug/scripts/ScriptCommands.h"
#include "debug/scripts/ScriptVariables.h"
#include "engine/data/Format.h"
#include "engine/object/Log.h"

namespace ScriptCommands {
// Signals to the enclosing steps

template <bool AutoScriptRunner::Signals::* signal>
class SignalCommand : public ScriptCommand {
  Routine Run(Ref<AutoScriptRunner> runner) final {
    runner->run.signals.*signal = true;
    co_return;
  }
};
using Signals = AutoScriptRunner::Signals;
// Ends the nearest Timeout, which clears the flag. A Loop in between ends too, but leaves the flag
// set.
struct Continue final : SignalCommand<&Signals::isContinue> {
  std::string Text(const ScriptVariables&) const override { return "Continue"; }
};
// Does not end the pass: Timeout sees the flag at its next check and starts its clock again.
struct ResetTimeout final : SignalCommand<&Signals::isResetTimeout> {
  std::string Text(const ScriptVariables&) const override { return "ResetTimeout"; }
};
// Timeout and Loop both end on this flag without clearing it, so it passes outwards through nested
// ones.
struct Return final : SignalCommand<&Signals::isReturn> {
  std::string Text(const ScriptVariables&) const override { return "Return"; }
};
// Loop clears this flag and goes on with its next index. A Timeout inside that loop ends and
// leaves it set.
struct Next final : SignalCommand<&Signals::isNext> {
  std::string Text(const ScriptVariables&) const override { return "Next"; }
};
struct Break final : SignalCommand<&Signals::isBreak> {
  std::string Text(const ScriptVariables&) const override { return "Break"; }
};
struct Fail final : SignalCommand<&Signals::hasFailed> {
  std::string Text(const ScriptVariables&) const override { return "Fail " + name; }
};

// Timeouts and loops

// Repeats its steps in every frame until a `Continue` step runs or the time is up.
class Timeout final : public MetaCommand {
  // In real seconds. With 0 the time is up at the first check, so the steps don't run unless a
  // restart or reset is pending.
  double time = 0;
  bool fatal = true;

  void Fields(XmlFields& f) override {
    MetaCommand::Fields(f);
    f.Attribute("time", time);
    f.Attribute("fatal", fatal);
  }
  std::string Text(const ScriptVariables&) const override { return "Timeout " + name + " " + ToText(time); }

  Routine Run(Ref<AutoScriptRunner> runner) override {
    Signals& signals = runner->run.signals;
    for (double start = Clock::RealTime();;) {
      // A nested timeout that ended by `Continue` leaves isRestartTimeout behind, so progress
      // inside renews the time outside: with time="60" and an inner success after 50 seconds, the
      // outer one gets 60 more. The first timeout to get here takes the signal, and this pass
      // skips the time check.
      if (signals.isRestartTimeout || signals.isResetTimeout) {
        start = Clock::RealTime();
        signals.isRestartTimeout = signals.isResetTimeout = false;
      } else if (Clock::RealTime() - start >= time) {
        if (fatal) co_await runner->FailScript(Ref<ScriptCommand>(this));
        co_return;
      }
      // Time is checked only between passes. A pass that takes 12 seconds under time="10" still
      // finishes, and a `Continue` in it still counts as success.
      co_await RunAll(runner);
      if (signals.isContinue) {
        // Cleared here because an enclosing Loop would otherwise end on it as well.
        signals.isContinue = false;
        signals.isRestartTimeout = true;
        co_return;
      }
      if (signals.isReturn || signals.isNext || signals.isBreak) co_return;
      co_await NextFrame();
    }
  }
};

// Counts from `start` up to but not including `count`, which is a bound and not a number of
// passes: start="2" count="6" step="2" runs with 2 and 4.
class Loop final : public MetaCommand {
  std::string count, start = "0", step = "1", index;

  void Fields(XmlFields& f) override {
    MetaCommand::Fields(f);
    f.Attribute("count", count);
    f.Attribute("start", start);
    f.Attribute("step", step);
    f.Attribute("index", index);
  }
  std::string Text(const ScriptVariables& vars) const override {
    return "Loop from " + vars.FindVarValue(start) + " to " + vars.FindVarValue(count) + " by " +
           vars.FindVarValue(step);
  }

  // Text that is no integer gives a warning and the value of `missing`, so the script goes on.
  static std::int32_t Number(AutoScriptRunner& runner, const char* what, const std::string& raw, std::int32_t missing) {
    const std::string text = runner.Vars().FindVarValue(raw);
    const auto number = FromText<std::int32_t>(text);
    if (!number) runner.LogWarning(Format("Unable to parse loop {0} {1}as an integer", {what, text}));
    return number.value_or(missing);
  }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    // The bounds are read once, so steps that change these variables don't affect a running loop.
    // The 64-bit types keep `i += by` from overflowing when `count` is near the 32-bit maximum.
    const std::int64_t end = Number(*runner, "count", count, 0), by = Number(*runner, "step", step, 1);
    for (std::int64_t i = Number(*runner, "start", start, 0); i < end; i += by) {
      const std::string name = runner->Vars().FindVarValue(index);
      // Set before the steps so that they can read it. Steps that write the variable don't change
      // `i`, and after a loop over 0, 1 and 2 it still holds 2.
      if (!name.empty()) runner->Vars().SetVarValue(name, ToText(i));
      co_await RunAll(runner);
      Signals& signals = runner->run.signals;
      // Both flags stay set: `Continue` is meant for a Timeout further out, `Return` for all
      // levels of loops and timeouts.
      if (signals.isContinue || signals.isReturn) co_return;
      signals.isNext = false;
      // Read and cleared in one go, so that `Break` ends this loop but not the one around it.
      if (std::exchange(signals.isBreak, false)) co_return;
      co_await NextFrame();  // an endless loop must not freeze the client
    }
  }
};

class Delay final : public ScriptCommand {
  std::string time = "0";

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("time", time);
  }
  std::string Text(const ScriptVariables&) const override { return "Delay " + time; }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    const auto seconds = FromText<double>(runner->Vars().FindVarValue(time));
    if (!seconds) Log(LogLevel::Warning, "Unable to parse time attribute " + time);
    // The end is fixed before the frame wait, so that frame counts as part of the delay: after a
    // frame of 0.02 seconds, a delay of 0.5 has 0.48 left. Text that is no number counts as 0,
    // which still takes one frame.
    const double end = Clock::Time() + seconds.value_or(0);
    co_await NextFrame();
    co_await Seconds(end - Clock::Time());
  }
};

// Variables

template <void (ScriptVariables::*set)(const SetVar&)>
class SetCommand : public ScriptCommand {
 protected:
  // Holds the attributes as written. ScriptVariables expands them when the step runs.
  SetVar to;
  std::string Listed(const char* command) const { return command + to.rawKey + ":" + to.rawValue.value_or(""); }

 private:
  void Fields(XmlFields& f) final {
    ScriptCommand::Fields(f);
    to.Fields(f);
  }
  Routine Run(Ref<AutoScriptRunner> runner) final {
    (runner->Vars().*set)(to);
    co_return;
  }
};
struct SetVarCommand final : SetCommand<&ScriptVariables::RunSetVar> {
  std::string Text(const ScriptVariables&) const override { return Listed("SetVar "); }
};
struct SetDefault final : SetCommand<&ScriptVariables::RunSetDefault> {
  std::string Text(const ScriptVariables&) const override { return Listed("SetDefault "); }
};

class TestVar final : public MetaCommand {
 public:
  NESTED_ENUM(VarType, String, Int)
  NESTED_ENUM(OpEnum, Equals, NotEquals, Greater, Less, GreaterOrEqual, LessOrEqual)

 private:
  // Both are expanded alike, so a variable needs its brackets: "[hole]" compares its value, "hole"
  // the word itself.
  std::string key, value;
  VarType varType = VarType::String;
  OpEnum operation = OpEnum::Equals;

  void Fields(XmlFields& f) override {
    MetaCommand::Fields(f);
    f.Attribute("key", key);
    f.Attribute("varType", varType);
    f.Attribute("operation", operation);
    f.Attribute("value", value);
    f.HasAttribute("warning");  // accepted, for older scripts
  }
  std::string Text(const ScriptVariables&) const override {
    return Format("TestVar {0}:{1} {2} {3} ", {key, varType, operation, value});
  }

  // A test that can't be evaluated counts as not fulfilled, so its steps are skipped and the
  // script goes on.
  static bool Fault(const char* message) {
    Log(LogLevel::Info, message);
    return false;
  }
  bool HoldsForTexts(const std::string& left, const std::string& right) const {
    if (operation != OpEnum::Equals && operation != OpEnum::NotEquals) {
      return Fault("Attempt to use the wrong comparison mode on strings");
    }
    const bool wantsSame = operation == OpEnum::Equals;
    Log(LogLevel::Info, left + (wantsSame ? "==" : "!=") + right);
    // For NotEquals with "a" and "b", `left == right` and `wantsSame` are both false, so the test
    // holds.
    return (left == right) == wantsSame;
  }
  // Both sides must be 32-bit integers. Then "10" is greater than "9", an order that the text
  // comparison doesn't offer.
  bool HoldsForNumbers(const std::string& left, const std::string& right) const {
    const auto a = FromText<std::int32_t>(left), b = FromText<std::int32_t>(right);
    if (!a) return Fault("Unable to convert name to integer");
    if (!b) return Fault("Unable to convert value to integer");
    switch (operation) {
      case OpEnum::Equals: return *a == *b;
      case OpEnum::NotEquals: return *a != *b;
      case OpEnum::Greater: return *a > *b;
      case OpEnum::Less: return *a < *b;
      case OpEnum::GreaterOrEqual: return *a >= *b;
      case OpEnum::LessOrEqual: return *a <= *b;
    }
    return false;
  }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    const std::string left = runner->Vars().FindVarValue(key), right = runner->Vars().FindVarValue(value);
    if (!(varType == VarType::Int ? HoldsForNumbers(left, right) : HoldsForTexts(left, right))) co_return;
    Log(LogLevel::Info, "Calling subroutines");
    co_await RunAll(runner);
  }
};

// Other scripts and tools

class CallScript final : public ScriptCommand {
  std::string id;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("id", id);
  }
  std::string Text(const ScriptVariables& vars) const override { return "CallScript " + vars.FindVarValue(id); }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    co_await NextFrame();  // scripts that call each other must not freeze the client
    co_await runner->CallScriptByName(runner->Vars().FindVarValue(id));
  }
};

class Import final : public ScriptCommand {
  std::string filename;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("filename", filename);
  }
  std::string Text(const ScriptVariables& vars) const override { return "Import " + vars.FindVarValue(filename); }
  // Not a coroutine: the filename is expanded at the call, and the runner's own routine is handed
  // back for the caller to await.
  Routine Run(Ref<AutoScriptRunner> runner) override {
    return runner->ImportScriptAux(runner->Vars().FindVarValue(filename));
  }
};

class SlashCommand final : public ScriptCommand {
  std::string command;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("command", command);
  }
  std::string Text(const ScriptVariables&) const override { return "SlashCommand " + command; }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    CommandHook::Dispatch(runner->Vars().FindVarValue(command));
    co_await NextFrame();  // the command may have ended this run
  }
};

// ScriptCommand::Make finds steps only through these tables, so a new step needs an entry. The
// names are matched exactly, including case. The table is built at the first call and kept, and
// its keys may be views because they point to literals.
const StepTable& FlowCommands() {
  static const StepTable table = {{"continue", MakeCommand<Continue>},
                                  {"resetTimeout", MakeCommand<ResetTimeout>},
                                  {"return", MakeCommand<Return>},
                                  {"next", MakeCommand<Next>},
                                  {"break", MakeCommand<Break>},
                                  {"fail", MakeCommand<Fail>},
                                  {"timeout", MakeCommand<Timeout>},
                                  {"loop", MakeCommand<Loop>},
                                  {"delay", MakeCommand<Delay>},
                                  {"setvar", MakeCommand<SetVarCommand>},
                                  {"setDefault", MakeCommand<SetDefault>},
                                  {"testVar", MakeCommand<TestVar>},
                                  {"callScript", MakeCommand<CallScript>},
                                  {"import", MakeCommand<Import>},
                                  {"slashCommand", MakeCommand<SlashCommand>}};
  return table;
}
}  // namespace ScriptCommands
