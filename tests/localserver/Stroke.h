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
  std::string region = "Center";  // part of the meter that was tapped
  std::string hole = {};          // number in the round, from 1; empty: the current hole
  double ballSpeed = 0;           // miles per hour, if a device has measured the swing

  std::string Parameters(const std::string& gameId) const;  // encrypted, as in a request
};
