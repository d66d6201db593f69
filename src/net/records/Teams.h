#pragma once
#include "engine/data/XmlFields.h"

// <name><e attValue="..."/></name>
void ReadValues(XmlFields& f, const char* name, std::vector<std::string>& values);

// The user ids of each team's players.
struct Teams {
  std::vector<std::string> greenTeam, goldTeam;

  bool IsOnGoldTeam(const std::string& userId) const;
  void Fields(XmlFields& f);
};
