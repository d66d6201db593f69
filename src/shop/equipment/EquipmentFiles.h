#pragma once
#include "data/DefinitionFile.h"

// A file of clubs, balls, bags, power-ups or gear. Before a reload, `removeOld` removes the kinds that only this file
// has.
DefinitionFile EquipmentFile(std::string path, std::string attemptText, void (*removeOld)() = [] {});

// Call before reloading all definitions. Sets and option sets are spread over several files, none of which can remove
// the old ones.
void RemoveStoreDefinitions();
