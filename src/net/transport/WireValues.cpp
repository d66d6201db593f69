/*
 * Writes a float as request text with at most seven significant digits and a capital exponent
 * sign: 0.5 stays "0.5", while 12345678 becomes "1.234568E+07". Values that aren't finite become
 * words.
 */
#include "net/transport/WireValues.h"

#include <charconv>
#include <cmath>

std::string WireText(float value) {
  if (std::isnan(value)) return "NaN";
  if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
  if (value == 0) return "0";  // also the negative one
  char text[32];
  const auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::general, 7).ptr;
  std::string result(text, end);
  if (const auto exponent = result.find('e'); exponent != result.npos) result[exponent] = 'E';
  return result;
}
