#pragma once
#include <pugixml.hpp>
#include <string>

#include "common/Rules.h"
#include "control/Faults.h"
#include "control/Journal.h"
#include "world/World.h"

namespace localserver {

// The call router: forms in, a SOAP envelope around one result record out.
class CallRouter {
 public:
  CallRouter(World& world, Faults& faults);

  static bool Serves(const std::string& path);
  Reply Answer(const Request& request, CallRecord& record);  // throws Violation

 private:
  World& world;
  Faults& faults;
};

}  // namespace localserver
