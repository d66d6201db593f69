#pragma once
#include <vector>

#include "data/LoadServerAssetsCommand.h"

// A downloaded file of definitions, and who takes its record.
struct DefinitionFile {
  enum class Store { Media, Tablet };

  std::string path;
  Store store;
  std::string attemptText;
  LoadServerAssetsCommand::Judge take;
};

// What the rest of the client's data needs to be there.
std::vector<DefinitionFile> ConfigurationFiles();
DefinitionFile ExternalStrings(const std::string& language);
// All others, in the order of their download. A feature adds its files here.
std::vector<DefinitionFile> DefinitionFiles();
