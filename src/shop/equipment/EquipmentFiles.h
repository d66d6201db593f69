#pragma once
#include "data/DefinitionFile.h"

// A file of clubs, balls, bags, power-ups or gear. `removeOld` takes away the kinds that only this file holds.
DefinitionFile EquipmentFile(std::string path, std::string attemptText, void (*removeOld)() = [] {});

// What the shop sells in sets or in several versions is spread over files that only make sense together: this comes
// before they are loaded anew.
void RemoveStoreDefinitions();
