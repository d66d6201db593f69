#pragma once
#include <string>

class XmlFields;

// What somebody plays with in a game that is going on.
struct PlayerEquippedBall {
  std::string userId, ballId;
  void Fields(XmlFields& f);
};
