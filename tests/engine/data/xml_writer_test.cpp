/*
 * Checks that what XmlWriter produces can be read again by the same types. A struct pairs Fields
 * for reading with Write for writing, and Encode gives the compact form while EncodeFormatted adds
 * line breaks and tabs. SerializableDictionary is tested the same way, and also against entries
 * that break its fixed layout of item, key and value.
 */
#include <gmock/gmock.h>

#include "engine/data/SerializableDictionary.h"
#include "engine/data/XmlVector.h"
#include "engine/data/XmlWriter.h"

using testing::ElementsAre, testing::HasSubstr;

namespace {
ENUM(Stance, Open, Closed)

struct Shot {
  static constexpr const char* XmlName = "params";
  Vector3 aim{};
  std::string player;
  Stance stance = Stance::Open;
  bool isPutt = false;
  std::optional<std::int32_t> count;
  std::optional<DateTime> time;
  // Has to use the same names and the same choice of attribute or element as Write, or values
  // would be lost on the way back.
  void Fields(XmlFields& f) {
    XmlVector::ReadPosition3(f, aim);
    f.Attribute("player", player);
    f.Attribute("stance", stance);
    f.Attribute("isPutt", isPutt);
    f.Element("count", count);
    f.Element("time", time);
  }
  void Write(XmlWriter& w) const {
    XmlVector::WritePosition3(w, aim);
    w.Attribute("player", player);
    w.Attribute("stance", stance);
    w.Attribute("isPutt", isPutt);
    w.Element("count", count);
    w.Element("time", time);
  }
};

// Takes the type as a parameter, since the tests below need causes for both a struct and a
// dictionary.
template <class T>
std::string CauseOf(const std::string& xml) {
  try {
    ParseXml<T>(xml);
  } catch (const XmlParseException& error) {
    return error.cause;
  }
  return "read";
}
}  // namespace

TEST(XmlWriter, OutputCanBeReadBack) {
  // The name holds characters that need escaping. The line break has to become &#10; because XML
  // readers turn a raw one inside an attribute into a space.
  Shot shot{.aim = {1.5f, -2, 0}, .player = "<Zoë> & \"co\"\n", .stance = Stance::Closed, .isPutt = true};
  EXPECT_EQ(Encode(shot),
            "<params xPos=\"1.5\" yPos=\"-2\" zPos=\"0\" player=\"&lt;Zoë&gt; &amp; &quot;co&quot;&#10;\" "
            "stance=\"Closed\" isPutt=\"true\" />");
  // Until here the optional members were empty and wrote nothing, which allowed the short closing
  // form.
  shot.count = 3;
  shot.time = DateTime(2024, 5, 1, 18, 0, 0, DateTime::Kind::Utc);
  EXPECT_THAT(EncodeFormatted(shot),
              HasSubstr("isPutt=\"true\">\n\t<count>3</count>\n\t<time>2024-05-01T18:00:00Z</time>\n</params>"));
  const Shot read = ParseXml<Shot>(Encode(shot));
  EXPECT_EQ(read.player, shot.player);
  EXPECT_EQ(read.aim, shot.aim);
  EXPECT_EQ(read.time, shot.time);
  // A position needs all its parts: a missing yPos is an error and not zero.
  EXPECT_EQ(CauseOf<Shot>("<params xPos='1' zPos='2'/>"), "wrong yPos at /params");
}

TEST(SerializableDictionary, KeepsItsEntries) {
  SerializableDictionary<std::string, std::vector<std::string>> images;
  images["logoImages"] = {"a", "", "b"};
  images["headerImages"] = {};
  // The extra parentheses keep the macro from splitting the template arguments at their comma.
  // Empty texts and empty lists must survive as entries.
  EXPECT_EQ((ParseXml<SerializableDictionary<std::string, std::vector<std::string>>>(Encode(images))), images);

  using Permissions = SerializableDictionary<std::string, bool>;
  const auto item = [](std::string key, std::string value) {
    return "<item><key><string>" + key + "</string></key><value><boolean>" + value + "</boolean></value></item>";
  };
  const auto permissions =
      ParseXml<Permissions>("<dictionary>" + item("a", "1") + item("b", "false") + "</dictionary>");
  EXPECT_TRUE(permissions.at("a"));
  EXPECT_FALSE(permissions.at("b"));
  EXPECT_TRUE(ParseXml<Permissions>("<dictionary> </dictionary>").empty());
  // Refused are a repeated key, a boolean in capitals, a foreign element beside the items, an
  // empty item, and a value placed before its key.
  for (const std::string& content :
       {item("a", "1") + item("a", "1"), item("a", "TRUE"), item("a", "1") + "<other/>", std::string("<item/>"),
        std::string("<item><value><boolean>1</boolean></value><key><string>a</string></key></item>")}) {
    EXPECT_THAT(CauseOf<Permissions>("<dictionary>" + content + "</dictionary>"), HasSubstr("/dictionary/")) << content;
  }
}
