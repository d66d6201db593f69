#pragma once
#include <filesystem>

// The folders of this checkout and its build. Only Paths.cpp is compiled with them, so that checkouts can share the
// compiler's cache.
extern const std::filesystem::path sourceFolder, buildFolder;
