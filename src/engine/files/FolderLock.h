#pragma once
#include <filesystem>

// Locks a folder until this process ends, however it ends. Waits a few seconds if another process has the lock; returns
// false if that one keeps it.
bool LockFolder(const std::filesystem::path& folder);
