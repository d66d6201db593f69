#pragma once
#include "http/Http.h"

namespace localserver {

class Automation;
class Faults;
class Journal;
class World;

// Answers the requests by which tests read and change the server's state.
class Controls {
 public:
  Controls(World& world, Faults& faults, Journal& journal, Automation& automation)
      : world(world), faults(faults), journal(journal), automation(automation) {}
  static bool Serves(const std::string& path) { return path.starts_with("/control/"); }
  Reply Answer(const Request& request);

 private:
  World& world;
  Faults& faults;
  Journal& journal;
  Automation& automation;
};

}  // namespace localserver
