/*
 * Keeps one theme for the whole process, with its colours and its owners. LoadFromFile fills the
 * empty slot and adds owners, the lookups read from it, and Unload empties it when the last owner
 * leaves.
 */
#include "events/shootouts/theme/ShootoutsThemeManager.h"

#include <set>

#include "data/MediaProvider.h"
#include "engine/files/Bundle.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/FormFields.h"

namespace ShootoutsThemeManager {
namespace {
struct Loaded {
  std::string theme;  // empty: none
  ShootoutTheme::Colors colorTable;
  // A set, so an owner that loads twice counts once and needs only one Unload. The pointers are
  // only compared here.
  std::set<const Object*> owners;
};
ProcessWide<Loaded> current;
}  // namespace

void LoadFromFile(const Object* owner, const std::string& theme, const ShootoutTheme::Colors& colorTable) {
  // The first theme stays: while "a" is loaded, a call with "b" changes neither colours nor
  // owners. Another call with "a" adds its owner but keeps the first colours.
  if (current->theme.empty()) {
    current->theme = theme;
    current->colorTable = colorTable;
  }
  if (current->theme == theme) current->owners.insert(owner);
}
bool IsLoaded(const Object* owner) { return current->owners.contains(owner); }
void Unload(const Object* owner) {
  // erase returns 0 for an unknown owner, so a second Unload can't clear the theme.
  if (current->owners.erase(owner) && current->owners.empty()) *current = {};
}

std::optional<std::string> GetCurrentTheme() {
  return current->theme.empty() ? std::nullopt : std::optional(current->theme);
}
std::optional<Color> GetDynamicColor(std::string_view key) {
  const auto found = current->colorTable.find(key);
  return found == current->colorTable.end() ? std::nullopt : std::optional(found->second);
}
std::string GetSingleAssetUrl(const std::string& assetName) {
  return current->theme.empty() ? "" : GetAssetUrl(current->theme, assetName);
}
std::string GetAssetUrl(const std::string& theme, const std::string& assetName) {
  return MediaProvider::GetTabletMediaBundleUrl(UrlPath("Shootouts/{}/{}", theme, assetName) +
                                                std::string(Bundle::ending));
}
}  // namespace ShootoutsThemeManager
