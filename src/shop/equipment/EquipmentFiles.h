#pragma once
#include "data/DefinitionFiles.h"

// Clubs, balls, bags, power-ups and gear. What the shop sells in sets or in several versions is spread over files that
// only make sense together.
std::vector<DefinitionFile> EquipmentFiles();
void RemoveStoreDefinitions();  // before those files are loaded anew
