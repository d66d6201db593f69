#include "Paths.h"

// Initialized first, since other files' globals are built from these paths.
[[gnu::init_priority(200)]] const std::filesystem::path sourceFolder = SOURCE_DIR;
[[gnu::init_priority(200)]] const std::filesystem::path buildFolder = BINARY_DIR;
