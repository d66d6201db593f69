#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// A choice of the tournament form: what it shows and what it sends.
struct LevelOption {
  std::string value, text;
  std::int32_t level = 0;
  bool isBracket = false;
  std::string type;
  void Fields(XmlFields& f);
};

struct CustomClubSetData {
  bool freeTournamentEnabled = false;
  DateTime freeTournamentUtcStart, freeTournamentUtcEnd;
  void Fields(XmlFields& f);
};
