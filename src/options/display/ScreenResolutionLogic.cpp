#include "options/display/ScreenResolutionLogic.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/device/Display.h"
#include "engine/files/Settings.h"
#include "engine/object/Waits.h"

namespace ScreenResolutionLogic {
static constexpr const char *widthKey = PlayerPrefsKey::CustomScreenWidth,
                            *heightKey = PlayerPrefsKey::CustomScreenHeight;
static constexpr const char *fullscreenKey = PlayerPrefsKey::CustomFullscreen,
                            *fixedKey = PlayerPrefsKey::EngineDisplayFix;

static Display::Size SizeOf(const Resolution& resolution) { return {resolution.width, resolution.height}; }
static Display::Size KeptSize() { return {Settings::Int(widthKey), Settings::Int(heightKey)}; }
static bool FitsInto(const Display::Size& size, const Display::Size& room) {
  return size.width <= room.width && size.height <= room.height;
}

std::vector<Resolution> AllFumResolutions() {
  auto all = EnvironmentConfig::Instance().deviceResolutions.resolutions;
  const Display::Size now = Display::Current();  // A window can be dragged to any size.
  if (std::ranges::find(all, now, SizeOf) == all.end()) all.push_back({now.width, now.height, "", true});
  return all;
}
int NumberOfResolutions() { return int(AllFumResolutions().size()); }
std::optional<Resolution> GetResolutionByIndex(int index) {
  const auto all = AllFumResolutions();
  return index >= 0 && index < int(all.size()) ? std::optional(all[std::size_t(index)]) : std::nullopt;
}
int GetResolutionIndexFromScreenSize() {
  const auto all = AllFumResolutions();
  return int(std::ranges::find(all, Display::Current(), SizeOf) - all.begin());
}
bool IsAllowedScreenResolution(const Resolution& resolution, bool fullscreen) {
  if (resolution.alwaysInclude) return true;
  if (!fullscreen) return FitsInto(SizeOf(resolution), Display::Desktop());
  const auto modes = Display::Modes();
  return std::ranges::find(modes, SizeOf(resolution)) != modes.end();
}

Routine SetResolution(int width, int height, bool fullscreen) {
  if (Display::IsFullScreen() && !fullscreen) {
    DebugUtils::Log("Converting back to windowed mode before resizing window");
    const bool keepsSize = Display::Size{width, height} == Display::Current();
    Display::Set({width, height}, false);
    co_await Seconds(1);
    if (keepsSize) co_return;  // the window has its former size again
  }
  Display::Set({width, height}, fullscreen);
  co_await Seconds(1);
}
void SaveResolution(int width, int height, bool fullscreen) {
  Settings::SetInt(widthKey, width);
  Settings::SetInt(heightKey, height);
  PlayerPrefsHelper::SetBool(fullscreenKey, fullscreen);
  Settings::Save();
}
void RestoreResolution() {
  const Display::Size kept = KeptSize();
  if (kept.width <= 0 || kept.height <= 0 || !FitsInto(kept, Display::Desktop())) return;
  Display::Set(kept, PlayerPrefsHelper::GetBool(fullscreenKey));
}

bool ShouldPromptForResolution() {
  const bool isKept = Settings::Has(widthKey) && Settings::Has(heightKey) && Settings::Has(fullscreenKey);
  if (!isKept || PlayerPrefsHelper::GetBool(fullscreenKey) != Display::IsFullScreen()) return true;
  static constexpr Display::Size small{1024, 768};
  if (!FitsInto(Display::Current(), small) || FitsInto(KeptSize(), small) || Settings::Int(fixedKey) > 0) return false;
  // An older version kept a size that this screen never showed.
  Settings::Remove(fullscreenKey);
  Settings::SetInt(fixedKey, 1);
  Settings::Save();
  return true;
}
}  // namespace ScreenResolutionLogic
