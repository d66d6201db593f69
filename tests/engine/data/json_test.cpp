/*
 * Checks that an object is read into an ordered list of names and texts, and that strings are
 * written as ASCII-only JSON.
 */
#include "engine/data/Json.h"

#include <gmock/gmock.h>

using testing::ElementsAre, testing::Pair;

TEST(Json, ReadsObjectMembersInOrder) {
  const auto members = ReadJsonObject(R"( {"z":"é\n","a":12,"b":-1.50,"c":true,"d":null,"e":{"x":[1,2]}} )");
  ASSERT_TRUE(members);
  // Strings are decoded, numbers lose trailing zeros, null becomes empty and nested values stay
  // JSON.
  EXPECT_THAT(*members, ElementsAre(Pair("z", "é\n"), Pair("a", "12"), Pair("b", "-1.5"), Pair("c", "true"),
                                    Pair("d", ""), Pair("e", "{\"x\":[1,2]}")));
  for (const std::string& text : {std::string(), std::string("[1]"), std::string("\"a\""), std::string("{\"a\":}"),
                                  std::string("{} x"), "{\"a\":" + std::string(100'000, '[')}) {
    EXPECT_FALSE(ReadJsonObject(text)) << text.substr(0, 20);
  }
  // 200 nested arrays exceed the depth limit, even though they are closed properly.
  std::string nested = "1";
  for (int i = 0; i < 200; ++i) nested = "[" + nested + "]";
  EXPECT_FALSE(ReadJsonObject("{\"a\":" + nested + "}"));
}

TEST(Json, EscapesStrings) {
  EXPECT_EQ(ToJsonString("a\"\\\n\x01é😀"), R"("a\"\\\n\u0001\u00e9\ud83d\ude00")");
  EXPECT_EQ(ToJsonString("]]>"), "\"]]>\"");
  // The flag escapes > so that the text cannot end a CDATA section.
  EXPECT_EQ(ToJsonString("]]>", true), R"("]]\u003e")");
  EXPECT_EQ(ToJsonString("\xff"), R"("\ufffd")");
}
