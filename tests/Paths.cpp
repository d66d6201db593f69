#include "Paths.h"

const std::filesystem::path sourceFolder = SOURCE_DIR, buildFolder = BINARY_DIR;
