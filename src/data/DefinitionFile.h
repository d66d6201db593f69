#pragma once
#include <string>

#include "data/LoadServerAssetsCommand.h"

// A downloaded definition file and its callback
struct DefinitionFile {
  enum class Store { Media, Tablet };

  std::string path;
  Store store;
  std::string attemptText;
  LoadServerAssetsCommand::Judge take;
};

DefinitionFile ExternalStrings(const std::string& language);
