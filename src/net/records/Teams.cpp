#include "net/records/Teams.h"

#include <algorithm>

void ReadValues(XmlFields& f, const char* name, std::vector<std::string>& values) {
  struct Entry {
    std::string value;
    void Fields(XmlFields& f) { f.Attribute("attValue", value); }
  };
  std::vector<Entry> entries;
  f.List(name, "e", entries);
  for (Entry& entry : entries) values.push_back(std::move(entry.value));
}

bool Teams::IsOnGoldTeam(const std::string& userId) const {
  return std::find(goldTeam.begin(), goldTeam.end(), userId) != goldTeam.end();
}

void Teams::Fields(XmlFields& f) {
  ReadValues(f, "GreenTeam", greenTeam);
  ReadValues(f, "GoldTeam", goldTeam);
}
