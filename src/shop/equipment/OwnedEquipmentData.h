#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// The clubs, balls and bags that players own, as the game server lists them.
struct ClubItemData {
  std::string clubId;
  bool isInBag = false;  // equipped
  bool isRented = false;
  bool isExpired = false;  // the rental has run out
  DateTime utcRentalExpired;
  void Fields(XmlFields& f);
};

struct BallItemData {
  std::string userId, ballId, starterBallId;
  std::int32_t count = 0;  // -1: unlimited
  std::int32_t degradation = 0, revision = 0;
  bool isEquipped = false;
  void Fields(XmlFields& f);
};

struct BagItemData {
  struct Set {
    std::int32_t bagSetNumber = 0;
    std::string clubIds;  // all ids in one string
    std::string ballId;
    bool isEquipped = false;
    void Fields(XmlFields& f);
  };

  std::string userId, bagId;
  bool isEquipped = false;
  std::vector<Set> sets;

  void Fields(XmlFields& f);
};

// A trail or glow for the ball, and how often it can be used.
struct BallEffect {
  std::string userId;  // the owner, in the data of a game
  std::string code, subCode;
  std::int32_t count = 0;
  bool isEquipped = false;
  void Fields(XmlFields& f);
};
