#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// An option in the tournament form: its label and the value that is sent.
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
