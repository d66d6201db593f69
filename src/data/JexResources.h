#pragma once
#include <optional>
#include <string>

#include "engine/files/Resources.h"

// Packaged resources. Leaves breadcrumbs for crash reports when memory is short: while a scene is built and when caches
// are emptied.
namespace JexResources {
std::optional<std::string> Load(const std::string& path, Resources::Kind kind = Resources::Kind::Any);

// `message` names the caller.
NextFrame WaitForUnloadUnusedAssets(const std::string& message);
inline void UnloadUnusedAssets(const std::string& message) { WaitForUnloadUnusedAssets(message); }
}  // namespace JexResources
