#pragma once
#include <vector>

#include "data/DefinitionFile.h"

// In the order in which they are read: the configuration first, which others need. A feature adds its files here.
std::vector<DefinitionFile> DefinitionFiles();
