#include "localserver/Stroke.h"

#include <numeric>
#include <sstream>

static std::string Encipher(std::string text, const std::string& key) {
  unsigned char state[256];
  std::iota(std::begin(state), std::end(state), 0);
  for (unsigned i = 0, j = 0; i < 256; ++i) {
    j = (j + state[i] + static_cast<unsigned char>(key[i % key.size()])) & 255;
    std::swap(state[i], state[j]);
  }
  std::ostringstream hex;
  unsigned i = 0, j = 0;
  for (const char c : text) {
    i = (i + 1) & 255;
    j = (j + state[i]) & 255;
    std::swap(state[i], state[j]);
    const int byte = static_cast<unsigned char>(c) ^ state[(state[i] + state[j]) & 255];
    hex << "0123456789abcdef"[byte >> 4] << "0123456789abcdef"[byte & 15];
  }
  return hex.str();
}

Point ReadPoint(const std::string& text) {
  Point point;
  char comma;
  std::istringstream(text) >> point.x >> comma >> point.y >> comma >> point.z;
  return point;
}

Point Place(const pugi::xml_document& hole, const char* id) {
  const auto node = hole.child("hole").child("renderObjectPositions").find_child_by_attribute("posId", id);
  return {node.attribute("xPos").as_double(), node.attribute("yPos").as_double(), node.attribute("zPos").as_double()};
}

std::string Stroke::Parameters(const std::string& gameId) const {
  std::ostringstream text;
  text << from.x << '&' << from.y << '&' << from.z << '&' << aim.x << '&' << aim.y << '&' << aim.z << '&' << club << '&'
       << power << "&1&" << region << '&' << swing << "&0&0&0&LARK-1&0&Easy&&0&1&" << hole << '&' << isMulligan << "&0&"
       << kind << '&' << ballSpeed << "&18&0&0&0";
  return "\"p\":\"" + Encipher(text.str(), gameId) + "\",\"GameId\":\"" + gameId + "\"";
}
