#include "engine/device/Device.h"

#include <SDL2/SDL.h>
#include <cstdlib>
#include <ifaddrs.h>
#include <net/if.h>
#include <unistd.h>

#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"

namespace Device {
namespace {
struct State {
  std::string model = "Linux Desktop", clipboard;
  std::vector<std::string> opened;
  std::optional<bool> isNetworkReachable;
};
ProcessWide<State> state;

bool HasDisplay() {
  const char* driver = SDL_GetCurrentVideoDriver();
  return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}
bool IsWebAddress(std::string_view address) {
  std::string start(address.substr(0, 8));
  for (char& c : start) c = char(std::tolower(static_cast<unsigned char>(c)));
  const bool plain = std::all_of(address.begin(), address.end(), [](char c) { return c > ' ' || c < 0; });
  return plain && (start.starts_with("http://") || start == "https://");
}
}  // namespace

std::string OperatingSystem() { return "Android OS 13 / API-33"; }
std::string Version() { return "1.0.1"; }
std::uint64_t Memory() { return std::uint64_t(sysconf(_SC_PHYS_PAGES)) * std::uint64_t(sysconf(_SC_PAGE_SIZE)); }
std::string Model() { return state->model; }
std::string Name() {
  char host[256] = {};
  gethostname(host, sizeof host - 1);
  return host;
}
void SetModel(std::string model) { state->model = std::move(model); }
std::string Language() {
  for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
    const char* value = std::getenv(name);
    if (!value || !*value) continue;
    std::string language(value);
    language.erase(std::min(language.find_first_of(".@"), language.size()));
    if (language == "C" || language == "POSIX") break;
    std::replace(language.begin(), language.end(), '_', '-');
    return language;
  }
  return "en";
}

bool IsNetworkReachable() {
  if (state->isNetworkReachable) return *state->isNetworkReachable;
  ifaddrs* all = nullptr;
  if (getifaddrs(&all) != 0) return true;
  bool isUp = false;
  for (const ifaddrs* one = all; one; one = one->ifa_next) {
    isUp |= one->ifa_addr && (one->ifa_flags & IFF_RUNNING) && !(one->ifa_flags & IFF_LOOPBACK);
  }
  freeifaddrs(all);
  return isUp;
}
void SetNetworkReachable(std::optional<bool> reachable) { state->isNetworkReachable = reachable; }

bool OpenUrl(std::string_view address) {
  if (!IsWebAddress(address)) {
    Log(LogLevel::Warning, "Only web addresses are opened.");
    return false;
  }
  state->opened.emplace_back(address);
  if (HasDisplay()) SDL_OpenURL(state->opened.back().c_str());  // starts the desktop's opener, without a shell
  return true;
}
const std::vector<std::string>& OpenedUrls() { return state->opened; }

std::string Clipboard() {
  if (!HasDisplay()) return state->clipboard;
  char* text = SDL_GetClipboardText();
  std::string copy = text ? text : "";
  SDL_free(text);
  return copy;
}
void SetClipboard(std::string text) {
  if (HasDisplay()) SDL_SetClipboardText(text.c_str());
  state->clipboard = std::move(text);
}
void Share(std::string_view text, std::string_view, std::string_view, std::string_view) {
  SetClipboard(std::string(text));
}
}  // namespace Device
