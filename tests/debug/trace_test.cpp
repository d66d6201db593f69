#include <gmock/gmock.h>

#include "engine/data/XmlFields.h"
#include "engine/data/XmlTrace.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"

namespace {
struct TracedHole {
  static constexpr const char* XmlName = "hole";
  int par = 0;
  std::string name;
  void Fields(XmlFields& f) {
    f.Attribute("par", par);
    f.Attribute("tee", par);
    f.Element("Name", name);
  }
};

TEST(DebugXmlReader, LogsEveryReadWithItsResult) {
  World world;
  std::vector<std::string> log;
  OnLogLine().Add(world.Root(), [&](const LogLine& line) { log.push_back(line.text); });
  const std::string text = "<hole par=\"4\"><Name>Lark</Name></hole>";
  {
    const DebugXmlReader trace;
    ParseXml<TracedHole>(text);
  }
  EXPECT_THAT(log, testing::ElementsAre("GetAttribute(par) -> 4", "GetAttribute(tee) -> ",
                                        "IsStartElement(Name) -> True", "ReadSubtree", "ReadString() -> Lark"));
  log.clear();
  ParseXml<TracedHole>(text);
  EXPECT_THAT(log, testing::IsEmpty());
}
}  // namespace
