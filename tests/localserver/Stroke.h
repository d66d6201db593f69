#pragma once
#include <pugixml.hpp>
#include <string>

struct Point {
  double x = 0, y = 0, z = 0;
};
Point ReadPoint(const std::string& text);
Point Place(const pugi::xml_document& hole, const char* id);  // a tee or a pin in a hole's definition

struct Stroke {
  Point from, aim;
  std::string club = "JEX_08_01_7I", swing = "Full";
  double power = 80;
  bool isMulligan = false;
  std::string kind = "Normal";
  std::string region = "Center";  // of the meter, where it was tapped
  std::string hole = {};          // of the round, from 1; empty: the one that is played
  double ballSpeed = 0;           // miles per hour, where a device has measured the swing

  std::string Parameters(const std::string& gameId) const;  // as they travel, enciphered
};
