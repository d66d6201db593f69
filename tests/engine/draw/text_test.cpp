#include <gtest/gtest.h>

#include "engine/data/Utf8.h"
#include "engine/draw/Font.h"
#include "engine/draw/TextLayout.h"

namespace {
using Fit = TextRoom::Fit;
std::string Shown(std::string_view text, const TextRoom& room, const TextStyle& style = {}) {
  return TextLayout(text, style, room).Shown();
}
}  // namespace

TEST(Utf8, ReplacesWhatIsBroken) {
  EXPECT_EQ(FromUtf8("a\xc3\xa9\xe2\x82\xac\xf0\x9f\x8f\x8c"), U"a\u00e9\u20ac\U0001f3cc");
  for (const std::string_view broken : {"\xff", "\xc3", "\xc0\x80", "\xed\xa0\x80", "\xf4\x90\x80\x80", "\xe2\x82"}) {
    const std::u32string read = FromUtf8(std::string(broken) + "!");
    EXPECT_EQ(read.front(), 0xfffd) << broken;
    EXPECT_EQ(read.back(), '!') << broken;
  }
  const std::u32string all = U"\u007f\u0080\u07ff\u0800\uffff\U00010000\U0010ffff";
  EXPECT_EQ(FromUtf8(ToUtf8(all)), all);
}

TEST(TextLayout, WrapsAndCuts) {
  const float word = TextLayout("mmmm", {}).Size().x;
  struct Case {
    std::string_view text;
    TextRoom room;
    std::string shown;
  };
  for (const Case& one : {
           Case{"mmmm mmmm mmmm", {}, "mmmm mmmm mmmm"},
           Case{"mmmm mmmm mmmm", {.width = word}, "mmmm\nmmmm\nmmmm"},
           Case{"mmmm mmmm\n\nmmmm", {.width = word * 3}, "mmmm mmmm\n\nmmmm"},
           Case{"mmmmmmmm", {.width = word}, "mmmm\nmmmm"},  // a word that is too long breaks where it must
           Case{"mmmm mmmm mmmm", {.width = word * 1.6f, .lines = 2, .fit = Fit::Cut}, "mmmm\nmmmm m\u2026"},
           Case{"mmmm\nmmmm", {.lines = 1, .fit = Fit::Cut}, "mmmm\u2026"},
           Case{"mmmm", {.width = word, .lines = 1, .fit = Fit::Cut}, "mmmm"},
           Case{"\u6f22\u5b57\u6f22\u5b57", {.width = 45}, "\u6f22\u5b57\n\u6f22\u5b57"},
           Case{"mmm -4 mm-mm", {.width = word}, "mmm\n-4\nmm-\nmm"},
           Case{"", {.width = 10}, ""},
       }) {
    EXPECT_EQ(Shown(one.text, one.room), one.shown) << one.text;
  }
}

TEST(TextLayout, ShrinksDownToItsLeastSize) {
  const float width = TextLayout("Weekly tournament", {.size = 20}).Size().x;
  const TextLayout fitting("Weekly tournament", {.size = 22}, {.width = width, .lines = 1, .fit = Fit::Shrink});
  EXPECT_EQ(fitting.Style().size, 20);
  EXPECT_FALSE(fitting.IsCut());
  const TextLayout cut("Weekly tournament", {.size = 22}, {.width = width / 2, .lines = 1, .fit = Fit::Shrink});
  EXPECT_EQ(cut.Style().size, 18);
  EXPECT_TRUE(cut.IsCut());
  EXPECT_LE(cut.Size().x, width / 2);
}

TEST(TextLayout, ColourMarksApplyToTheTextAfterThem) {
  const TextLayout text("a[FF0000]b[0000ff80]c[zzzzzz][", {.color = colors::White.WithAlpha(0.5f), .marks = true});
  EXPECT_EQ(text.Shown(), "ab[0000ff80]c[zzzzzz][");
  EXPECT_EQ(text.Glyphs()[0].color, colors::White.WithAlpha(0.5f));
  EXPECT_EQ(text.Glyphs()[1].color, Color::FromRgb(0xff0000, 0.5f));
  EXPECT_EQ(TextLayout("[FF0000]b", {}).Shown(), "[FF0000]b");
}

TEST(TextLayout, MapsCaretPositionsToCharacters) {
  const TextLayout text("one two", {}, {.width = TextLayout("one two", {}).Size().x - 1});
  ASSERT_EQ(text.Shown(), "one\ntwo");
  for (int at : {0, 1, 2, 4, 5, 6}) {
    EXPECT_EQ(text.CharacterAt(text.CaretAt(at) + Vector2(0.1f, -1)), at);
  }
  EXPECT_EQ(text.CharacterAt({1000, -1000}), 7);
  EXPECT_GT(text.CaretAt(7).x, text.CaretAt(6).x);
}

TEST(TextLayout, SupportsNonLatinScripts) {
  for (const std::string_view name :
       {"Привет", "محمد", "שלום", "नमस्ते", "สวัสดี", "漢字かな", "한국", "😀", "\u0116\u017e\u010d\xff"}) {
    const TextLayout text(name, {});
    for (const TextLayout::Glyph& glyph : text.Glyphs()) EXPECT_NE(glyph.index, 0) << name;
  }
  // Hebrew runs from right to left, so the leftmost glyph is the last letter.
  const TextLayout hebrew("\u05d0\u05d1", {});
  EXPECT_GT(hebrew.Glyphs().front().character, hebrew.Glyphs().back().character);
}

TEST(Font, ReportsMissingFontsAndIcons) {
  EXPECT_THROW(Font::Named("Comic"), std::invalid_argument);
  EXPECT_EQ(FindFontFile("opentype/none/None.otf"), "");
  EXPECT_EQ(Font::Icon("arrow-left"), "\uf04d");
  EXPECT_EQ(Font::Icon("no-such-icon"), "");
}
