/*
 * Checks how XML is mapped onto plain structs. A struct lists its members in Fields, and ParseXml
 * walks that list, filling each member from the attribute or element of that name and leaving its
 * default where the XML has none. Failures arrive as an XmlParseException whose cause names the
 * path of the wrong value. Further tests cover namespaces, the log of names that no Fields call
 * asked for, the limits on depth and size, and the name tables of enumerations.
 */
#include <gmock/gmock.h>

#include "engine/data/UnknownXml.h"
#include "engine/data/XmlFields.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"

using testing::ElementsAre, testing::HasSubstr, testing::IsEmpty;

namespace {
// Numbering goes on after an explicit value, so Hail is 6; Storm is 16 and Wet is 1 | 16 = 17. The
// extra text below lets XML say light-snow for Snow.
ENUM(Weather, Sunny, Rain, Snow = 5, Hail, Storm = 1 << 4, Wet = Rain | Storm)
ENUM_TEXTS(Weather, {Weather::Snow, "light-snow"})

struct Hole {
  // Stays 3 when the attribute is missing, as in the second hole of the test.
  std::int32_t par = 3;
  float length = 0;
  std::optional<std::int32_t> record;
  void Fields(XmlFields& f) {
    f.Attribute("par", par);
    f.Attribute("length", length);
    f.Element("Record", record);
  }
};

// Base of a list with mixed types. Fields is virtual so that an object made as a Picture reads its
// own members too.
struct Asset {
  std::string name;
  virtual ~Asset() = default;
  virtual void Fields(XmlFields& f) { f.Attribute("name", name); }
  // Defined after Picture, because making one needs the complete type.
  static XmlKinds<Asset> Kinds();
};
struct Picture : Asset {
  std::int32_t width = 0;
  void Fields(XmlFields& f) override {
    // Without this call a Picture would lose its name.
    Asset::Fields(f);
    f.Attribute("width", width);
  }
};
XmlKinds<Asset> Asset::Kinds() { return {{"Picture", Make<Asset, Picture>}}; }

struct Course {
  // ParseXml expects this name at the root and refuses another, such as html.
  static constexpr const char* XmlName = "course";
  std::string name, note = "none";
  bool isOpen = false;
  Weather weather = Weather::Sunny;
  std::vector<Hole> holes;
  std::vector<std::string> tags;
  // In assets the element's own name selects the type; in typed the i:type attribute does.
  std::vector<std::shared_ptr<Asset>> assets, typed;
  std::shared_ptr<Hole> practice;
  void Fields(XmlFields& f) {
    f.Attribute("name", name);
    f.Attribute("open", isOpen);
    f.Attribute("weather", weather);
    f.Element("note", note);
    f.List("holes", "hole", holes);
    // Without a wrapper name the tags are direct children of the course and may stand between
    // other elements.
    f.List(nullptr, "tag", tags);
    f.Kinds("assets", assets, Asset::Kinds());
    f.List("typed", "asset", typed);
    f.Element("practice", practice);
  }
};

// Returns the cause of the failure, or "read" when there was none. The message from what() is
// always the same, so only the cause tells failures apart.
std::string CauseOf(const std::string& xml) {
  try {
    ParseXml<Course>(xml);
  } catch (const XmlParseException& error) {
    EXPECT_STREQ(error.what(), "unable to parse xml");
    return error.cause;
  }
  return "read";
}
}  // namespace

TEST(XmlFields, ReadsARecord) {
  // Unknown names are skipped together with their content, so the note inside other is not used.
  // Of two notes the first one counts.
  const auto course = ParseXml<Course>(R"(<?xml version="1.0"?>
    <course weather="light-snow" open="1" name="Zu &amp; Za" unknown="x">
      <other><note>not this</note></other>
      <tag>one</tag>
      <note> kept <![CDATA[<as>]]> it is<!-- without this --> </note>
      <holes><hole length=" 12.5 " par="5"/><hole><Record>7</Record></hole></holes>
      <tag/>
      <assets><Picture name="p" width="4"/><Sound name="s"/></assets>
      <typed xmlns:i="instance"><asset i:type="x:Picture" width="2"/><asset name="plain"/></typed>
      <note>second</note>
      <practice xmlns:i="instance" i:type="Hole" par="2"/>
    </course>)");
  EXPECT_EQ(course.name, "Zu & Za");
  EXPECT_TRUE(course.isOpen);
  EXPECT_EQ(course.weather, Weather::Snow);
  // The CDATA text is joined to the text around it, the comment drops out, and the outer spaces
  // stay.
  EXPECT_EQ(course.note, " kept <as> it is ");
  ASSERT_EQ(course.holes.size(), 2);
  EXPECT_EQ(course.holes[0].par, 5);
  EXPECT_EQ(course.holes[0].length, 12.5f);
  EXPECT_EQ(course.holes[1].par, 3);
  EXPECT_EQ(course.holes[1].record, 7);
  EXPECT_THAT(course.tags, ElementsAre("one", ""));
  // Sound is missing from the table of kinds, so it is left out without an error.
  ASSERT_EQ(course.assets.size(), 1);
  EXPECT_EQ(dynamic_cast<Picture&>(*course.assets[0]).width, 4);
  ASSERT_EQ(course.typed.size(), 2);
  // The prefix in x:Picture is ignored; only the part after the colon is looked up.
  EXPECT_EQ(dynamic_cast<Picture&>(*course.typed[0]).width, 2);
  EXPECT_EQ(course.typed[1]->name, "plain");
  ASSERT_TRUE(course.practice);
  EXPECT_EQ(course.practice->par, 2);
}

TEST(XmlFields, ErrorsNameTheirLocation) {
  EXPECT_FALSE(ParseXml<Course>("<course/>").practice);
  // A type given by i:type must be known, unlike an unknown element name among the assets.
  EXPECT_THAT(CauseOf("<course><typed xmlns:i='x'><asset i:type='Other'/></typed></course>"),
              HasSubstr("unknown type"));
  // The number in the path counts from 1.
  EXPECT_THAT(CauseOf("<course><holes><hole/><hole par='x'/></holes></course>"),
              HasSubstr("wrong par at /course/holes/hole[2]"));
  EXPECT_THAT(CauseOf("<course open='TRUE'/>"), HasSubstr("wrong open at /course"));
  EXPECT_THAT(CauseOf("<course weather='rain'/>"), HasSubstr("wrong weather at /course"));
  EXPECT_THAT(CauseOf("<course><holes></course>"), HasSubstr("at byte"));
  EXPECT_THAT(CauseOf("<html/>"), HasSubstr("html"));
  EXPECT_THAT(CauseOf("<course name='&other;'/>"), HasSubstr("entity"));
  // References are not looked for in comments and CDATA, and numeric ones such as &#65; are
  // allowed.
  EXPECT_EQ(CauseOf("<course><!-- & --><note><![CDATA[&other;]]>&#65;</note></course>"), "read");
}

TEST(XmlFields, ReadsBareValues) {
  EXPECT_TRUE(ParseXml<bool>("<boolean>1</boolean>", "boolean"));
  EXPECT_EQ(ParseXml<std::string>("<string xmlns='x'>a&#x20AC;</string>", "string"), "a€");
  EXPECT_THAT(ParseXml<std::vector<std::string>>("<ArrayOfString><string>a</string><string/></ArrayOfString>"),
              ElementsAre("a", ""));
  // An element marked nil gives an empty optional, while an empty one is no valid number.
  EXPECT_EQ(ParseXml<std::optional<std::int32_t>>("<int xmlns:i='x' i:nil='true'/>"), std::nullopt);
  EXPECT_THROW(ParseXml<std::int32_t>("<int/>"), XmlParseException);
}

TEST(XmlFields, WalksElementsWithNamespaces) {
  // The default namespace passes down to the unprefixed a, while s:a belongs to soap although it
  // has the same parent.
  const XmlDocument document(R"(<s:Envelope xmlns:s="soap"><s:Body><Reply xmlns="router"><a label="x_x0020_y"/>
                                <s:a/></Reply></s:Body></s:Envelope>)");
  XmlFields reply = XmlFields(document).Find("Reply", "router");
  ASSERT_TRUE(reply);
  EXPECT_FALSE(XmlFields(document).Find("Reply", "soap"));
  std::vector<std::string> spaces;
  for (const XmlFields child : reply.Children()) spaces.push_back(child.Namespace());
  EXPECT_THAT(spaces, ElementsAre("router", "soap"));
  std::string label;
  // FromName decodes _x0020_ into the space that an XML name cannot hold.
  reply.FirstChild().Attribute("label", FromName{label});
  EXPECT_EQ(label, "x y");
}

TEST(XmlFields, LogsUnknownElementsAndAttributes) {
  World world;
  std::vector<std::string> lines;
  OnLogLine().Add(world.Root(), [&](const LogLine& line) { lines.push_back(line.text); });
  const std::string xml =
      "<course name='a' nane='b'><holes><hole par='3'/><hole><Recrod a='1'>7</Recrod></hole></holes></course>";
  ParseXml<Course>(xml);
  EXPECT_THAT(lines, IsEmpty());
  // Unknown names are logged only while such an object exists; the same text parsed before it left
  // no line.
  const UnknownXmlLog log;
  ParseXml<Course>(xml);
  // An unknown element is logged once as a whole, without separate lines for its attribute and
  // text.
  EXPECT_THAT(lines, ElementsAre("Unknown Element: nane at /course",
                                 "Unknown Element: <Recrod a=\"1\">7</Recrod> at /course/holes/hole[2]/Recrod"));
}

TEST(XmlFields, RejectsDeepLargeOrMalformedXml) {
  const auto nested = [](int depth) {
    std::string xml;
    for (int i = 0; i < depth; ++i) xml += "<a>";
    for (int i = 0; i < depth; ++i) xml += "</a>";
    return xml;
  };
  // 128 levels are the deepest allowed.
  EXPECT_NO_THROW(XmlDocument(nested(128)));
  EXPECT_THROW(XmlDocument(nested(129)), XmlParseException);
  // 64 << 20 is 67,108,864 spaces, and the tags take the text past that.
  EXPECT_THROW(XmlDocument("<a>" + std::string(64 << 20, ' ') + "</a>"), XmlParseException);
  // Entities declared by the document itself are refused, and so are references to character zero
  // and to half of a surrogate pair.
  for (const char* xml :
       {"", "text", "<a/>text", "<a/><b/>", "<a b='1' b='2'", "<!DOCTYPE a [<!ENTITY b 'c'>]><a>&b;</a>", "<a>&#0;</a>",
        "<a>&#xZ;</a>", "<a>&#xd800;</a>", "<a><!-- & -->&b;</a>"}) {
    EXPECT_THROW(XmlDocument{xml}, XmlParseException) << xml;
  }
}

TEST(Enumeration, KnowsItsMembers) {
  EXPECT_EQ(NameOf(Weather::Hail), "Hail");
  EXPECT_EQ(std::int32_t(Weather::Hail), TableOf<Weather>().Find("Hail")->value);
  EXPECT_EQ(FindEnum<Weather>("Wet"), Weather::Wet);
  EXPECT_EQ(FindEnum<Weather>("wet"), std::nullopt);
  EXPECT_EQ(FindEnumIgnoringCase<Weather>("wet"), Weather::Wet);
  // A value without a name is written as its number.
  EXPECT_EQ(NameOf(Weather(99)), "99");
  EXPECT_FALSE(IsDefined(Weather(99)));
  EXPECT_EQ(AllOf<Weather>().size(), 6);
}
