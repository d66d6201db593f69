#include "engine/device/Device.h"

#include <SDL2/SDL.h>
#include <cstdlib>
#include <fstream>
#include <unistd.h>

#include "engine/device/OutsideServices.h"
#include "engine/files/Resources.h"
#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"

namespace Device {
namespace {
struct State {
  std::string model = "Linux Desktop", clipboard;
  std::vector<std::string> opened;
  std::map<std::string, Permission, std::less<>> permissions;
  bool isDesktop = false;
};
ProcessWide<State> state;

bool IsWebAddress(std::string_view address) {
  std::string start(address.substr(0, 8));
  for (char& c : start) c = char(std::tolower(static_cast<unsigned char>(c)));
  const bool plain = std::all_of(address.begin(), address.end(), [](char c) { return c > ' ' || c < 0; });
  return plain && (start.starts_with("http://") || start == "https://");
}
}  // namespace

bool HasDisplay() {
  const char* driver = SDL_GetCurrentVideoDriver();
  return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}
std::string OperatingSystem() { return "Android OS 13 / API-33"; }
std::string Version() {
  static constexpr std::string_view code = ".1";
  const std::string name = Resources::FindText("VersionNumber").value_or("0");
  return name.substr(0, name.find_last_not_of(" \r\n") + 1).append(code);
}
std::uint64_t Memory() { return std::uint64_t(sysconf(_SC_PHYS_PAGES)) * std::uint64_t(sysconf(_SC_PAGE_SIZE)); }
std::string Model() { return state->model; }
std::string Name() { return state->model; }
void SetModel(std::string model) { state->model = std::move(model); }
bool IsDesktop() { return state->isDesktop; }
void SetDesktop(bool desktop) { state->isDesktop = desktop; }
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

Permission AskPermission(std::string_view name) {
  const auto answer = state->permissions.find(name);
  return answer == state->permissions.end() ? Permission::Granted : answer->second;
}
void SetPermission(std::string_view name, Permission answer) {
  state->permissions.insert_or_assign(std::string(name), answer);
}

bool OpenUrl(std::string_view address) {
  if (!IsWebAddress(address)) {
    Log(LogLevel::Warning, "Only web addresses are opened.");
    return false;
  }
  state->opened.emplace_back(address);
  if (HasDisplay()) SDL_OpenURL(state->opened.back().c_str());  // runs the desktop's URL handler, without a shell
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
void Share(std::string_view text, std::string_view subject, std::string_view picture, std::string_view target) {
  OutsideServices::Record(
      "share", text,
      {{"subject", std::string(subject)}, {"picture", std::string(picture)}, {"target", std::string(target)}});
  // The clipboard has no place for a subject, which may hold the link.
  SetClipboard(subject.empty() ? std::string(text) : std::string(text) + "\n" + std::string(subject));
}
}  // namespace Device
