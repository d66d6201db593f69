#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Waits.h"

// What is packaged with the client, by its path under `resources/` without extension: "Config/environment". Letter
// case counts. What isn't there is no error: it answers nothing, and its path is logged once.
namespace Resources {
enum class Kind { Any, Text, Picture, Sound, Font, Atlas, Template, Material, Model, Bundle };

std::optional<std::filesystem::path> FindPath(std::string_view path, Kind kind = Kind::Any);
std::optional<std::string> FindText(std::string_view path);
std::optional<std::string> FindBytes(std::string_view path, Kind kind = Kind::Any);
// The resources directly in a folder, sorted, each as its path without extension.
std::vector<std::string> List(std::string_view folder, Kind kind = Kind::Any);
bool IsOfKind(std::string_view ending, Kind kind);  // ".png" is a picture

// Searched before the packaged ones; tests and `--resources` add theirs. The newest comes first.
void AddFolder(std::filesystem::path folder);
std::vector<std::filesystem::path> Folders();  // in the order in which they are searched

// What nothing uses any more lets itself go, at the latest with the frame that this awaits.
NextFrame ReleaseUnused();
}  // namespace Resources
