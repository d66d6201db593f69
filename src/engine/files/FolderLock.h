#pragma once
#include <filesystem>

// One program at a time works with a folder. Waits some seconds for one that is just ending; false: another goes on.
// The lock ends with the program, however it ends.
bool LockFolder(const std::filesystem::path& folder);
