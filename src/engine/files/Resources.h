#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Waits.h"

// Packaged files, by their path under `resources/` without extension, such as "Config/environment" (case-sensitive). A
// missing file gives an empty result, and its path is logged once.
namespace Resources {
enum class Kind { Any, Text, Picture, Sound, Font, Atlas, Template, Material, Model, Bundle };

std::optional<std::filesystem::path> FindPath(std::string_view path, Kind kind = Kind::Any);
std::optional<std::string> FindText(std::string_view path);
std::optional<std::string> FindBytes(std::string_view path, Kind kind = Kind::Any);
// The resources directly in a folder, sorted, each as its path without extension.
std::vector<std::string> List(std::string_view folder, Kind kind = Kind::Any);
bool IsOfKind(std::string_view ending, Kind kind);  // ".png" is a picture

// Adds a folder that is searched before all others, for tests and `--resources`.
void AddFolder(std::filesystem::path folder);
std::vector<std::filesystem::path> Folders();  // in the order in which they are searched

// Unused resources release themselves, at the latest by the frame that this waits for.
NextFrame ReleaseUnused();
}  // namespace Resources
