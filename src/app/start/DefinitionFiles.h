#pragma once
#include <vector>

#include "data/DefinitionFile.h"

// What the rest of the client's data needs to be there.
std::vector<DefinitionFile> ConfigurationFiles();
// All others, in the order of their download. A feature adds its files here.
std::vector<DefinitionFile> DefinitionFiles();
