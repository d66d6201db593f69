#pragma once
#include <string_view>

#include "game/GameServer.h"

namespace localserver {

enum class Endpoint { GenericRouter, ProductRouter, GameServer };

enum class Needs { Session, Admission, Nothing };

inline constexpr const char* kEmpty = "<response/>";

// One line of the table in Operations.cpp.
struct Operation {
  std::string_view name;
  Endpoint endpoint = Endpoint::GameServer;
  std::string_view parameters;  // as CheckNames reads them
  void (*answer)(GameCall& call, pugi::xml_node response) = nullptr;
  const char* reply = kEmpty;  // the reply before `answer` changes it
  Needs needs = Needs::Session;
  bool isSecure = false;
};

const Operation* FindOperation(std::string_view name);

}  // namespace localserver
