/*
 * Steps that look at the user interface: tests that run their nested steps if a panel, collider or
 * widget is as expected, and one step that copies a label into a variable. TestCommand decides by
 * `Holds` whether to run the steps; VerifyCommand builds on it and leaves only the reading and
 * comparing of the content to its subclasses. The widgets come from the runner's UIObjectCache,
 * and names and wanted values are expanded at each check. A test checks once and doesn't wait, so
 * waiting for a screen takes a Timeout around it.
 */
#include "debug/scripts/AutoScriptRunner.h"
#include "debug/scripts/ScriptCommands.h"
#include "debug/scripts/ScriptVariables.h"
#include "debug/scripts/UIObjectCache.h"
#include "engine/data/Format.h"
#include "engine/data/Regex.h"
#include "engine/draw/Texture.h"
#include "engine/object/Log.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"

namespace ScriptCommands {
// Handed to the cache's lookups below as their frame count.
static constexpr int steady = UIObjectCache::steadyFrames;

// Runs its steps if something is on the screen, or with found="false" if it isn't.
class TestCommand : public MetaCommand {
 protected:
  bool found = true;
  // Must already take `found` into account, as Run doesn't look at it again.
  virtual bool Holds(AutoScriptRunner& runner) const = 0;

  void Fields(XmlFields& f) override {
    MetaCommand::Fields(f);
    f.Attribute("found", found);
  }

 private:
  Routine Run(Ref<AutoScriptRunner> runner) final {
    if (Holds(*runner)) co_await RunAll(runner);
  }
};

class FindPanel final : public TestCommand {
  std::string panel, collider;
  bool nameMatch = false;

  void Fields(XmlFields& f) override {
    TestCommand::Fields(f);
    f.Attribute("panel", panel);
    f.Attribute("collider", collider);
    f.Attribute("nameMatch", nameMatch);
  }
  std::string Text(const ScriptVariables& vars) const override {
    return Format("FindPanel '{0}' {1} collider {2} found = {3} nameMatch = {4}",
                  {name, vars.FindVarValue(panel), vars.FindVarValue(collider), found, nameMatch});
  }
  bool Holds(AutoScriptRunner& runner) const override {
    UIObjectCache& screen = runner.Screen();
    // The steady frame count applies only if the panel should be there. A test for its absence
    // passes 0.
    const bool isOpen = screen.FindUIPanel(runner.Vars().FindVarValue(panel), found ? steady : 0);
    const std::string button = runner.Vars().FindVarValue(collider);
    // Without a collider name the open panel is enough. With found="false" the test holds if
    // either part is missing: an open panel without the named collider gives false == false, and
    // the steps run.
    const bool isThere = isOpen && (button.empty() || screen.FindUICollider(button, nameMatch));
    return isThere == found;
  }
};

class FindCollider final : public TestCommand {
  std::string collider;
  bool nameMatch = false;

  void Fields(XmlFields& f) override {
    TestCommand::Fields(f);
    f.Attribute("collider", collider);
    f.Attribute("nameMatch", nameMatch);
  }
  std::string Text(const ScriptVariables& vars) const override {
    return Format("FindCollider {0} found = {1} nameMatch = {2}", {vars.FindVarValue(collider), found, nameMatch});
  }
  bool Holds(AutoScriptRunner& runner) const override {
    if (runner.Screen().FindUICollider(runner.Vars().FindVarValue(collider), nameMatch) != found) return false;
    Log(LogLevel::Info, Text(runner.Vars()) + " - Success: collider found");
    return true;
  }
};

// Checks the content of a widget.
class VerifyCommand : public TestCommand {
 protected:
  // The widget's name and the content wanted in it, both unexpanded.
  std::string object, value;
  bool match = true;

  // Subclasses call this in place of TestCommand::Fields, because each has its own attribute names
  // for the same two fields.
  void ReadFields(XmlFields& f, const char* objectName, const char* valueName) {
    TestCommand::Fields(f);
    f.Attribute(objectName, object);
    f.Attribute(valueName, value);
    f.Attribute("match", match);
  }
  // Gives nullopt if the widget isn't there, which differs from a widget with empty content.
  virtual std::optional<std::string> Shown(UIObjectCache& screen, const std::string& name) const = 0;
  virtual bool IsMatch(const std::string& shown, const std::string& wanted) const { return shown == wanted; }

 private:
  bool Holds(AutoScriptRunner& runner) const final {
    const auto shown = Shown(runner.Screen(), runner.Vars().FindVarValue(object));
    const std::string wanted = runner.Vars().FindVarValue(value);
    // If either side says "not there", the content no longer matters: the test holds only if the
    // widget is missing and found="false" asked for that. A missing widget fails a found="true"
    // test even with match="false".
    if (!shown || !found) return !shown && !found;
    // No wanted value means that the widget's presence is enough, whatever `match` says. Otherwise
    // match="false" turns the comparison round: "Par" shown and "Birdie" wanted gives false ==
    // false, so the test holds.
    return wanted.empty() || IsMatch(*shown, wanted) == match;
  }
};

class VerifyLabel final : public VerifyCommand {
  bool regex = false;

  void Fields(XmlFields& f) override {
    ReadFields(f, "label", "value");
    f.Attribute("regex", regex);
  }
  std::string Text(const ScriptVariables& vars) const override {
    return Format("VerifyLabel {0} value {1} found = {2} match = {3} regex = {4}",
                  {vars.FindVarValue(object), vars.FindVarValue(value), found, match, regex});
  }
  std::optional<std::string> Shown(UIObjectCache& screen, const std::string& name) const override {
    const Label* label = screen.GetLabel(name, steady);
    return label ? std::optional(label->Text()) : std::nullopt;
  }
  bool IsMatch(const std::string& shown, const std::string& wanted) const override {
    // A pattern is looked for in the shown text, while plain text must be equal as a whole.
    return regex ? Regex(wanted).IsIn(shown) : shown == wanted;
  }
};

class VerifySprite final : public VerifyCommand {
  void Fields(XmlFields& f) override { ReadFields(f, "sprite", "spriteName"); }
  std::string Text(const ScriptVariables& vars) const override {
    return Format("VerifySprint {0} spriteName {1} found = {2}",
                  {vars.FindVarValue(object), vars.FindVarValue(value), found});
  }
  std::optional<std::string> Shown(UIObjectCache& screen, const std::string& name) const override {
    const Sprite* sprite = screen.GetSprite(name, steady);
    return sprite ? std::optional(sprite->Name()) : std::nullopt;
  }
};

class VerifyTexture final : public VerifyCommand {
  void Fields(XmlFields& f) override { ReadFields(f, "texture", "textureName"); }
  std::string Text(const ScriptVariables& vars) const override {
    return Format("VerifyTexture {0} textureName {1} found = {2}",
                  {vars.FindVarValue(object), vars.FindVarValue(value), found});
  }
  std::optional<std::string> Shown(UIObjectCache& screen, const std::string& name) const override {
    const TextureWidget* widget = screen.GetTexture(name, steady);
    if (!widget) return {};
    // A widget without a texture counts as found with an empty name, so it passes a test without a
    // wanted name but equals no other.
    return widget->Texture() ? widget->Texture()->name : "";
  }
};

class GetLabelText final : public ScriptCommand {
  std::string label, key;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("label", label);
    f.Attribute("key", key);
  }
  std::string Text(const ScriptVariables& vars) const override {
    return Format("GetLabelText {0} -> {1}", {vars.FindVarValue(label), vars.FindVarValue(key)});
  }
  // Reads the label once, without waiting for it. Both faults only give warnings, and the script
  // goes on.
  Routine Run(Ref<AutoScriptRunner> runner) override {
    ScriptVariables& vars = runner->Vars();
    const Label* shown = runner->Screen().GetLabel(vars.FindVarValue(label), steady);
    if (!shown) runner->LogWarning(Text(vars) + " = Empty String : label not found");
    if (shown && shown->Text().empty()) {
      runner->LogWarning(Text(vars) + " = Empty String : label found but text was null");
    }
    // Written even if the label is missing, so that the variable doesn't keep the text of an
    // earlier read.
    vars.SetVarValue(vars.FindVarValue(key), shown ? shown->Text() : "");
    co_return;
  }
};

// The keys are the XML element names, matched exactly by ScriptCommand::Make.
const StepTable& ScreenCommands() {
  static const StepTable table = {
      {"findPanel", MakeCommand<FindPanel>},         {"findCollider", MakeCommand<FindCollider>},
      {"verifyLabel", MakeCommand<VerifyLabel>},     {"verifySprite", MakeCommand<VerifySprite>},
      {"verifyTexture", MakeCommand<VerifyTexture>}, {"getLabelText", MakeCommand<GetLabelText>}};
  return table;
}
}  // namespace ScriptCommands
