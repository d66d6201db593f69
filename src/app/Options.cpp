#include "app/Options.h"

#include <algorithm>
#include <charconv>
#include <functional>
#include <map>

#include "avatar/tools/AvatarTools.h"
#include "core/app/ApplicationLogic.h"
#include "debug/tools/DebugTools.h"

const char* const optionsHelp = R"(zuzu [options] [address]

  --headless             run without a window
  --frames N             quit after N frames
  --screenshot FILE.png  save the last frame; quits after 90 frames unless --frames is given
  --size WxH             size of the window or picture; default 1334x750
  --panel NAME           show one panel with sample texts
  --sheets FOLDER        save pictures of all panels with sample texts, sixteen per picture, and quit
  --language CODE        language for --panel and --sheets: en (default), de, es or fr
  --tool NAME            start a tool instead of the game: AvatarViewer, or WearableIcons, OptionPictures and
                         CardPictures, which save pictures to ./WebAssets
  --resources DIR        search this folder before the packaged resources; the last one given comes first
  --data DIR             keep the player's settings and pictures here; default ~/.local/share/zuzu
  --authority FILE       also trust this certificate authority, for a server on this machine
  --device NAME          lay out the screens for this handset model
  --sensor-port N        port of a simulated swing sensor; --monitor-port: of a simulated launch monitor
  --build KIND           "mobile" (default), or "desktop" for the desktop version of screens that have one
  --help                 show this help

The address is a link to open in the game, for example zuzu://Friends.
)";

static int Number(std::string_view name, std::string_view text) {
  int number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size() || number < 1) {
    throw OptionError(std::string(name) + " takes a number from 1, not \"" + std::string(text) + "\"");
  }
  return number;
}

Options ReadOptions(const std::vector<std::string>& arguments) {
  Options options;
  const std::map<std::string_view, std::function<void()>> flags{
      {"--help", [&] { options.help = true; }},
      {"--headless", [&] { options.headless = true; }},
  };
  const std::map<std::string_view, std::function<void(const std::string&)>> valued{
      {"--frames", [&](const std::string& value) { options.frames = Number("--frames", value); }},
      {"--screenshot", [&](const std::string& value) { options.screenshot = value; }},
      {"--size",
       [&](const std::string& value) {
         const auto x = value.find('x');
         if (x == value.npos) throw OptionError("--size takes WxH, as in 1334x750");
         options.width = Number("--size", std::string_view(value).substr(0, x));
         options.height = Number("--size", std::string_view(value).substr(x + 1));
         if (std::max(options.width, options.height) > 8192) throw OptionError("--size goes up to 8192x8192");
         options.hasSize = true;
       }},
      {"--panel", [&](const std::string& value) { options.panel = value; }},
      {"--sheets",
       [&](const std::string& value) {
         options.sheets = value;
         options.headless = true;
       }},
      {"--language", [&](const std::string& value) { options.language = value; }},
      {"--tool",
       [&](const std::string& value) {
         bool isKnown = std::ranges::count(AvatarTools::sceneNames, value) > 0;
         if constexpr (ApplicationLogic::isDebugClient) isKnown |= DebugTools::IsTool(value);
         if (!isKnown) throw OptionError("there is no tool " + value);
         options.tool = value;
       }},
      {"--resources", [&](const std::string& value) { options.resources.emplace_back(value); }},
      {"--data", [&](const std::string& value) { options.data = std::filesystem::absolute(value); }},
      {"--authority", [&](const std::string& value) { options.authority = value; }},
      {"--device", [&](const std::string& value) { options.device = value; }},
      {"--sensor-port", [&](const std::string& value) { options.sensorPort = Number("--sensor-port", value); }},
      {"--monitor-port", [&](const std::string& value) { options.monitorPort = Number("--monitor-port", value); }},
      {"--build",
       [&](const std::string& value) {
         if (value != "mobile" && value != "desktop") throw OptionError("--build is \"mobile\" or \"desktop\"");
         options.isDesktop = value == "desktop";
       }},
  };
  for (std::size_t i = 0; i < arguments.size(); ++i) {
    const std::string& argument = arguments[i];
    if (const auto flag = flags.find(argument); flag != flags.end()) {
      flag->second();
    } else if (const auto option = valued.find(argument); option != valued.end()) {
      if (++i == arguments.size()) throw OptionError(argument + " needs a value");
      option->second(arguments[i]);
    } else if (argument.starts_with("-")) {
      throw OptionError("unknown option " + argument);
    } else if (!options.launchAddress.empty()) {
      throw OptionError("only one address can be opened, and not also \"" + argument + "\"");
    } else {
      options.launchAddress = argument;
    }
  }
  if (!options.screenshot.empty() && options.frames == 0) options.frames = 90;
  for (const auto& folder : options.resources) {
    if (!std::filesystem::is_directory(folder)) throw OptionError("there is no folder " + folder.string());
  }
  return options;
}
