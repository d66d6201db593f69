/*
 * Parses arbitrary bytes into a record that has many kinds of members, and drops the result. An
 * XmlParseException counts as a normal rejection; a different exception leaves the function and
 * ends the run like a crash.
 */
#include "engine/data/DateTime.h"
#include "engine/data/SerializableDictionary.h"

namespace {
ENUM(Weather, Sunny, Rain)

// One member of every sort.
struct Anything {
  std::string text;
  std::int32_t number = 0;
  std::optional<float> fraction;
  std::optional<bool> flag;
  Weather weather = Weather::Sunny;
  DateTime date;
  // This list and the child below hold the record's own type, so the input can nest records within
  // records.
  std::vector<Anything> list;
  std::shared_ptr<Anything> child;
  SerializableDictionary<std::string, std::int32_t> map;
  std::vector<std::pair<std::string, std::string>> all;

  void Fields(XmlFields& f) {
    f.Attributes(all);
    f.Attribute("text", text);
    f.Attribute("number", number);
    f.Attribute("flag", flag);
    f.Attribute("weather", weather);
    f.Element("fraction", fraction);
    f.Element("date", date);
    f.Element("child", child);
    f.Element("map", map);
    f.List("list", "item", list);
  }
};
}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  try {
    ParseXml<Anything>(std::string(data, size));
  } catch (const XmlParseException&) {
  }
  return 0;
}
