/*
 * Runs one input through the parsers for numbers, dates, identifiers, JSON, Base64 and zlib, and
 * also uses it as a format pattern. Some results are written and parsed again for comparison; the
 * remaining calls just have to return without a crash.
 */
#include <cstdlib>

#include "engine/data/DateTime.h"
#include "engine/data/Decimal.h"
#include "engine/data/Digest.h"
#include "engine/data/Format.h"
#include "engine/data/Guid.h"
#include "engine/data/Json.h"
#include "engine/data/Text.h"
#include "engine/data/Zlib.h"

// A value that was parsed and written must be parsed as the same value.
template <class T>
static void GoBothWays(std::string_view text) {
  const auto value = FromText<T>(text);
  if (value && FromText<T>(ToText(*value)) != value) std::abort();
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const std::string_view text(data, size);
  GoBothWays<std::int64_t>(text);
  GoBothWays<std::uint8_t>(text);
  GoBothWays<TimeSpan>(text);
  GoBothWays<Decimal>(text);
  GoBothWays<Guid>(text);
  FromText<float>(text);
  FromText<double>(text);
  // Seven fraction digits are written so that a date with a fraction of a second can compare equal
  // too.
  if (const auto date = FromText<DateTime>(text)) {
    if (FromText<DateTime>(ToText(*date, "yyyy-MM-ddTHH:mm:ss.fffffff")) != *date) std::abort();
  }
  // Text that is no number counts as 0, and a number that is no packed date gives the default
  // date.
  const DateTime stored = DateTime::FromPacked(FromText<std::int64_t>(text).value_or(0)).value_or(DateTime());

  const std::string format(text.substr(0, 100));
  ToText(-1234567.891, format);
  ToText(42, format);
  ToText(stored, format);
  Format(text, {1, "two", 3.5});
  ReadJsonObject(text);
  // Only lengths are compared: "QUI=" decodes to two bytes, which encode to four characters again.
  if (const auto bytes = Base64Decode(text); bytes && Base64Encode(*bytes).size() != size) std::abort();
  if (CharacterCount(ToUpper(text)) < CharacterCount(ToLower(text))) std::abort();  // ß becomes SS
  IsBefore(text.substr(0, size / 2), text.substr(size / 2));
  try {
    Inflate(text, 1 << 20);
  } catch (const InflateException&) {
  }
  return 0;
}
