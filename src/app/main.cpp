/*
 * Turns the command line into one kind of run: the game, a developer tool, a panel preview, or a
 * folder of panel pictures. `main` applies the settings that the rest reads, creates the graphics
 * and then the world, fills the world with a scene and passes both to `Play`, which loops until
 * the game quits or a frame limit is reached. Panel pictures are saved without entering that loop.
 * Failures travel as exceptions to the handlers of `main`, which turn them into exit status 2 for
 * wrong options and 1 for the rest.
 */
#include <cstdio>
#include <fstream>
#include <unistd.h>

#include "app/Options.h"
#include "app/start/Bootstrap.h"
#include "core/app/ApplicationLogic.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "debug/PanelSheets.h"
#include "debug/tools/DebugTools.h"
#include "engine/device/Application.h"
#include "engine/device/Device.h"
#include "engine/device/FreedMemory.h"
#include "engine/draw/Graphics.h"
#include "engine/files/FolderLock.h"
#include "engine/files/PackagedRecord.h"
#include "engine/files/UserFiles.h"
#include "engine/input/WindowEvents.h"
#include "engine/object/Clock.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "engine/outside/DevicePrograms.h"
#include "engine/ui/templates/PanelPreview.h"
#include "engine/web/WebTransfer.h"
#include "options/display/ScreenResolutionLogic.h"
#include "ui/PanelFactory.h"
#include "ui/device/DeviceConfig.h"

// Must run before the folder is locked and the graphics are created, as both depend on these
// settings. An empty path or device name leaves the default in place.
static void Prepare(const Options& options) {
  ReturnFreedMemory();
  for (const auto& folder : options.resources) Resources::AddFolder(folder);
  if (!options.data.empty()) UserFiles::SetFolder(options.data);
  if (!options.authority.empty()) WebTransfer::Trust(options.authority);
  if (!options.device.empty()) Device::SetModel(options.device);
  Device::SetDesktop(options.isDesktop);
  Application::SetLaunchAddress(options.launchAddress);
}

// Returns at the first definition that includes the model. Otherwise it throws with all known
// names, quoted and separated, so names A and B are listed as "A", "B". The device list must be
// loaded before the call.
static void CheckDevice(const std::string& model) {
  std::string known;
  for (const DeviceDef& device : (*DeviceConfig::instance)->deviceDefs) {
    if (device.IncludesDeviceModel(model)) return;
    for (const std::string& name : device.deviceModels) known += (known.empty() ? "\"" : ", \"") + name + '"';
  }
  throw OptionError("there is no device " + model + ", only " + known);
}

// Runs the game at its target frame rate. The time left in each frame is used for web transfers.
static void Play(World& world, Graphics& graphics, int frames, std::string device) {
  double last = Clock::RealTime(), next = last;
  // Only drawn frames count towards the limit, so `frame` is raised in the body and a paused game
  // doesn't use the limit up.
  for (int frame = 0; !Application::IsQuitting() && (frames == 0 || frame < frames);) {
    HandleWindowEvents();
    if (!Application::IsPaused()) {
      const double now = Clock::RealTime();
      graphics.BeginFrame();
      // The exchange stores the new time and yields the old one, so the world gets the time since
      // its previous step.
      world.Step(now - std::exchange(last, now));
      graphics.EndFrame();
      ++frame;
    }
    // The list of devices comes with the game's data.
    if (!device.empty() && DeviceConfig::Initialized()) CheckDevice(std::exchange(device, {}));
    // At 60 frames per second, a frame that took 10 ms leaves about 6.7 ms of rest. After one that
    // took 50 ms, the current time is later than the plan and replaces it, so lost frames aren't
    // made up for in a burst.
    next = std::max(next + 1.0 / Clock::TargetFrameRate(), Clock::RealTime());
    // The rest is measured again after each call, because the work may return before its time is
    // up.
    for (double rest; (rest = next - Clock::RealTime()) > 0;) WebTransfer::Work(rest);
  }
  Application::NotifyQuitting();
}

static void Save(const Picture& picture, const std::filesystem::path& path) {
  const auto bytes = picture.EncodePng(Picture::Alpha::Drop);
  std::ofstream file(path, std::ios::binary);
  file.write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size()));
  // A failed open or write leaves the stream in a failed state, so this one check after the flush
  // covers opening, writing and flushing.
  if (!file.flush()) throw std::runtime_error("can't write " + path.string());
}

// Panel previews read the device list from the sample data, which is only found in the project's folder.
static void ReadDeviceConfig(const std::string& device) {
  std::ifstream file("sample/tablet/deviceConfig.xml");
  // Without the file, a preview still works as long as no device was named.
  if (!file && !device.empty()) throw OptionError("panels know devices only in the project's folder");
  if (!file) return;
  const std::string text(std::istreambuf_iterator<char>(file), {});
  *DeviceConfig::instance = std::make_shared<const DeviceConfig>(ParseXml<DeviceConfig>(text));
  if (!device.empty()) CheckDevice(device);
}

static void SavePanelSheets(World& world, Graphics& graphics, const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  int number = 0;
  for (const Picture& sheet : DrawPanelSheets(world, graphics)) {
    const std::string name = std::to_string(++number);
    // The comparison serves as the number of zeros: sheet 7 becomes 07.png and sheet 12 stays
    // 12.png, which keeps up to 99 files sorted by name.
    Save(sheet, folder / (std::string(number < 10, '0') + name + ".png"));
  }
}

// Restarts the program with software rendering, since a loaded driver can't be changed. Returns if that was already on.
static void DrawWithoutCard(char** arguments) {
  static constexpr const char* variable = "LIBGL_ALWAYS_SOFTWARE";
  // The variable is also the mark of a restart: the new process inherits it, so a second failure
  // returns here instead of restarting forever.
  if (std::getenv(variable)) return;
  Log(LogLevel::Warning, "The graphics card has no OpenGL 3.3, so the processor draws.");
  setenv(variable, "1", true);
  // Replaces this process with the same arguments and returns only if that fails. The caller then
  // reports the original error.
  execvp(arguments[0], arguments);
}

// The handlers belong to the whole function, so the world and the graphics are already destroyed
// when one runs. `OptionError` has to be caught before `std::exception`, its base.
int main(int count, char** arguments) try {
  const Options options = ReadOptions({arguments + 1, arguments + count});
  if (options.help) {
    std::fputs(optionsHelp, stdout);
    if constexpr (ApplicationLogic::isDebugClient) {
      std::printf("\nThis build has more tools:%s\n", DebugTools::ListOfTools().c_str());
    }
    return 0;
  }
  Prepare(options);
  const bool isGame = options.tool.empty() && options.panel.empty() && options.sheets.empty();
  if (isGame) Resources::CheckXml();
  // The lock is taken after `Prepare`, so that it applies to the folder given with --data.
  if (isGame && !LockFolder(UserFiles::Folder())) {  // two clients of the same player would disconnect each other
    throw std::runtime_error("The game is already open. To play with another player, add --data FOLDER");
  }
  Graphics graphics({.title = "Zuzu", .width = options.width, .height = options.height, .headless = options.headless});
  if (options.isDesktop && !options.hasSize) ScreenResolutionLogic::RestoreResolution();
  // Declared after the graphics and therefore destroyed before them.
  World world;
  if (options.sensorPort) DevicePrograms::UseSwingSensor(options.sensorPort);
  if (options.monitorPort) DevicePrograms::UseLaunchMonitor(options.monitorPort);
  // A tool takes precedence over panels, and further down the sheets take precedence over a single
  // panel.
  if (!options.tool.empty()) {
    BuildToolScene(options.tool);
  } else if (isGame) {
    BuildFirstScene();
  } else {
    if (LocalizationLogic::GetLanguageByCode(options.language) == LanguageId::None) {
      throw OptionError("there is no language " + options.language);
    }
    StringTable::SetLanguageByCode(options.language);
    ReadDeviceConfig(options.device);
    world.Root()->Add<PanelFactory>();
    if (!options.sheets.empty()) {
      SavePanelSheets(world, graphics, options.sheets);
      return world.Errors() ? 1 : 0;
    }
    PreviewPanel(options.panel);
  }
  Play(world, graphics, options.frames, options.device);
  // Reads the picture only after the loop, so it shows the state after the last frame.
  if (!options.screenshot.empty()) Save(graphics.Read(), options.screenshot);
  // A run that ended normally still reports failure if the world counted errors on the way.
  return world.Errors() ? 1 : 0;
} catch (const OptionError& error) {
  std::fprintf(stderr, "zuzu: %s (see --help)\n", error.what());
  return 2;
} catch (const Graphics::UnsupportedGraphics& error) {
  DrawWithoutCard(arguments);
  std::fprintf(stderr, "zuzu: %s\n", error.what());
  return 1;
} catch (const std::exception& error) {
  std::fprintf(stderr, "zuzu: %s\n", error.what());
  return 1;
}
