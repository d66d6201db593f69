#include "Paths.h"

// Before the paths that tests make of them.
[[gnu::init_priority(200)]] const std::filesystem::path sourceFolder = SOURCE_DIR;
[[gnu::init_priority(200)]] const std::filesystem::path buildFolder = BINARY_DIR;
