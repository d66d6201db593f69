/*
 * Lower-cases text byte by byte and splits it at a separator.
 */
#include "Text.h"

#include <cctype>
#include <sstream>

std::string LowerCase(std::string text) {
  // Without the cast, a negative char would be undefined behaviour in tolower.
  for (char& c : text) c = static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
  return text;
}

std::vector<std::string> Split(const std::string& text, char separator) {
  std::vector<std::string> pieces;
  std::stringstream stream(text);
  for (std::string piece; std::getline(stream, piece, separator);) {
    // "a,,b" gives "a" and "b".
    if (!piece.empty()) pieces.push_back(piece);
  }
  return pieces;
}
