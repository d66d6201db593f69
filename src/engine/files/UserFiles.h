#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// Small files in the user's data folder, readable by their owner alone and replaced in one step: a crash leaves the
// old content or the new. A name never leads out of the folder.
namespace UserFiles {
const std::filesystem::path& Folder();
void SetFolder(std::filesystem::path folder);

std::optional<std::string> Read(std::string_view name);
bool Write(std::string_view name, std::string_view content);  // false, and a log line, when it can't be written
// For a file that grows as the client runs. The content is written at once, so that a crash doesn't lose it.
bool Append(std::string_view name, std::string_view content);
void Remove(std::string_view name);
bool Exists(std::string_view name);
std::optional<std::filesystem::path> PathOf(std::string_view name);  // empty if the name leads out of the folder
}  // namespace UserFiles
