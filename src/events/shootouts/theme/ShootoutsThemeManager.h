#pragma once
#include <optional>

#include "engine/object/Object.h"
#include "events/shootouts/theme/ShootoutTheme.h"

// The look of the shootout in which the player is, for as long as some flow or game uses it. There is one at a time:
// who comes with another one isn't taken in, and sees that which is there.
namespace ShootoutsThemeManager {
void LoadFromFile(const Object* owner, const std::string& theme, const ShootoutTheme::Colors& colorTable);
bool IsLoaded(const Object* owner);
void Unload(const Object* owner);

std::optional<std::string> GetCurrentTheme();
std::optional<Color> GetDynamicColor(std::string_view key);
std::string GetSingleAssetUrl(const std::string& assetName);  // empty without a theme
// Of a picture that any shootout has
std::string GetAssetUrl(const std::string& theme, const std::string& assetName);
}  // namespace ShootoutsThemeManager
