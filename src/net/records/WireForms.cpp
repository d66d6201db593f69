#include "net/records/WireForms.h"

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"

bool ReadText(std::string_view text, UnixMilliseconds<DateTime>& date) {
  std::int64_t milliseconds = 0;
  if (!ReadText(text, milliseconds)) return false;
  date.value = DateTime::FromUnixMilliseconds(milliseconds);
  return true;
}
bool ReadText(std::string_view text, UnixMilliseconds<std::optional<DateTime>>& date) {
  date.value.reset();
  if (text.empty()) return true;
  UnixMilliseconds<DateTime> present{date.value.emplace()};
  return ReadText(text, present);
}

bool ReadText(std::string_view text, VectorText<Vector3>& vector) {
  const auto fields = Split(text, ",");
  return fields.size() == 3 && ReadText(fields[0], vector.value.x) && ReadText(fields[1], vector.value.y) &&
         ReadText(fields[2], vector.value.z);
}
bool ReadText(std::string_view text, VectorText<std::optional<Vector3>>& vector) {
  vector.value.reset();
  if (text.empty()) return true;
  VectorText<Vector3> present{vector.value.emplace()};
  return ReadText(text, present);
}

bool ReadText(std::string_view text, ServerFlag& flag) {
  flag.value = text == "True" || text == "true" || text == "1";
  return flag.value || text == "False" || text == "false" || text == "0";
}

bool ReadText(std::string_view text, NonZero& flag) {
  std::int64_t number = 0;
  const bool isRead = ReadText(text, number);
  if (isRead) flag.value = number != 0;
  return isRead;
}
