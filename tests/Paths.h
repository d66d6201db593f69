#pragma once
#include <filesystem>

// Where this checkout and what was built of it lie. Only one file is compiled with them, so that checkouts can share
// the results of all others.
extern const std::filesystem::path sourceFolder, buildFolder;
