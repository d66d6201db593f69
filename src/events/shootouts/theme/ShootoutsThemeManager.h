#pragma once
#include <optional>

#include "engine/object/Object.h"
#include "events/shootouts/theme/ShootoutTheme.h"

// The theme of the current shootout, loaded as long as a flow or game owns it. Only one theme is loaded at a time:
// owners that come with another theme aren't added, and see the loaded one.
namespace ShootoutsThemeManager {
void LoadFromFile(const Object* owner, const std::string& theme, const ShootoutTheme::Colors& colorTable);
bool IsLoaded(const Object* owner);
void Unload(const Object* owner);

std::optional<std::string> GetCurrentTheme();
std::optional<Color> GetDynamicColor(std::string_view key);
std::string GetSingleAssetUrl(const std::string& assetName);  // empty without a theme
// For an asset of any theme, loaded or not
std::string GetAssetUrl(const std::string& theme, const std::string& assetName);
}  // namespace ShootoutsThemeManager
