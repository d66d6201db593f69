/*
 * Steps that write to the log, save screenshots and look into memory use. They expand their
 * attributes when they run and reach the server, the cache flush and the warnings through the
 * runner. The memory steps wait for their delay, flush the caches and only then take their
 * figures, so the order of their awaits matters.
 */
#include "core/util/JexUtilities.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "debug/scripts/AutomationServer.h"
#include "debug/scripts/ScriptCommands.h"
#include "debug/scripts/ScriptVariables.h"
#include "debug/watcher/DebugWatcher.h"
#include "debug/watcher/TrackGC.h"
#include "engine/data/DateTime.h"
#include "engine/draw/Graphics.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Log.h"

namespace ScriptCommands {
class LogMessage final : public ScriptCommand {
  std::string message;
  bool warning = false;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("message", message);
    f.Attribute("warning", warning);
  }
  std::string Text(const ScriptVariables& vars) const override { return "LogMessage " + vars.FindVarValue(message); }
  // The text is expanded once, so the local log and the server get the same words. The log line is
  // written even if the server has no script to report on.
  Routine Run(Ref<AutoScriptRunner> runner) override {
    const std::string text = runner->Vars().FindVarValue(message);
    Log(warning ? LogLevel::Warning : LogLevel::Info, text);
    return runner->Server().RecordScriptLog(text);
  }
};

// Saved among the player's files.
class ScreenShot final : public ScriptCommand {
  std::string filename;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("filename", filename);
  }
  std::string Text(const ScriptVariables& vars) const override { return "ScreenShot " + vars.FindVarValue(filename); }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    std::string file = runner->Vars().FindVarValue(filename);
    // Without a name the time of day serves as one, down to the second, so two unnamed pictures
    // within a second share a file name.
    if (file.empty()) file = ToText(DateTime::Now(), "hh-mm-ss-tt") + "image.png";
    // "hole1" becomes "hole1.png"; a name with ".png" anywhere in it stays as it is.
    if (file.find(".png") == file.npos) file += ".png";
    // The picture is read back only once the frame is finished, as before that it could be partly
    // drawn.
    co_await EndOfFrame();
    if (!Graphics::Exists()) co_return runner->LogWarning("Nothing is drawn: there is no picture " + file);
    const auto png = Graphics::Now().Read().EncodePng(Picture::Alpha::Drop);
    const bool isSaved = UserFiles::Write(file, {reinterpret_cast<const char*>(png.data()), png.size()});
    if (!isSaved) runner->LogWarning("There is no picture " + file);
  }
};

// Both following commands can start with a delay.
class MemoryCommand : public ScriptCommand {
 protected:
  // Kept as text because it can name a variable. If it is no number, the steps use 0.
  std::string delay = "0";
  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("delay", delay);
  }
};

class MemDump final : public MemoryCommand {
  std::string tag;

  void Fields(XmlFields& f) override {
    MemoryCommand::Fields(f);
    f.Attribute("tag", tag);
  }
  std::string Text(const ScriptVariables&) const override { return "MemDump"; }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    co_await Seconds(runner->Vars().ParseVarValue(delay, 0));
    if (!DebugWatcher::Instance()) {
      DebugWatcher::Create();
      // Gives the new watcher a frame before its first use.
      co_await NextFrame();
    }
    // Flushed first, so that the sample and the region dump describe the state after the flush.
    co_await runner->DoFlushCache();
    DebugWatcher::Instance()->DumpMemorySample("Tag: " + tag);
    JexUtilities::DumpVmRegions(tag);
  }
};

class FlushCache final : public MemoryCommand {
  std::string Text(const ScriptVariables&) const override { return "FlushCache"; }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    co_await Seconds(runner->Vars().ParseVarValue(delay, 0));
    co_await runner->DoFlushCache();
    // Counted after the flush, so the numbers show which instances are still there.
    TrackGC::DumpInstanceCounts();
    co_await NextFrame();
  }
};

const StepTable& MachineCommands() {
  static const StepTable table = {{"logMessage", MakeCommand<LogMessage>},
                                  {"screenshot", MakeCommand<ScreenShot>},
                                  {"memDump", MakeCommand<MemDump>},
                                  {"flushCache", MakeCommand<FlushCache>}};
  return table;
}
}  // namespace ScriptCommands
