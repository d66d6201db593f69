/*
 * Pairs a user id with a ball id.
 */
#pragma once
#include <string>

/* A declaration is enough here, because Fields takes only a reference. */
class XmlFields;

struct PlayerEquippedBall {
  std::string userId, ballId;
  void Fields(XmlFields& f);
};
