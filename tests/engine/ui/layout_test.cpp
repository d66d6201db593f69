/*
 * Checks where the layout puts widgets described in markup, and how long texts get cut. Panels are
 * already laid out once opened, and places are in units from the screen centre with y upwards.
 * After a widget or the screen changes, world.Step() has to run before the new layout can be read.
 */
#include "UiTest.h"
#include "engine/draw/Texture.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"

namespace {
class Layout_ : public UiTest {};

// Edges go left, bottom, right, top. The tolerance of one unit lets fractional shares be written
// as whole numbers.
void ExpectRect(const Rect& rect, float left, float bottom, float right, float top) {
  EXPECT_NEAR(rect.min.x, left, 1);
  EXPECT_NEAR(rect.min.y, bottom, 1);
  EXPECT_NEAR(rect.max.x, right, 1);
  EXPECT_NEAR(rect.max.y, top, 1);
}
}  // namespace

TEST_F(Layout_, PlacesByEdgesAndSharesWhatIsLeftInRows) {
  const auto panel = Open(R"(<panel>
      <group name="Screen" left="24" right="24" top="108" bottom="24"/>
      <row name="Row" left="100" width="600" top="0" height="80" gap="10" padding="0 20">
        <box name="First" width="100" height="40"/>
        <box name="Second" width="fill" height="fill"/>
        <box name="Third" width="fill 2" height="40" at="top"/>
        <box name="Hidden" width="500" height="40" active="no"/>
      </row>
      <box name="Corner" at="top right" width="50" height="50" pivot="top left"/>
    </panel>)");
  ExpectRect(PlaceOf(panel, "Screen"), -643, -351, 643, 267);
  ExpectRect(PlaceOf(panel, "First"), -547, 315, -447, 355);
  // The row's 600 less its side padding leaves 560. Without the fixed 100 and two gaps of 10, 440
  // remain for three shares: about 147 here and 293 for Third. Hidden takes neither width nor a
  // gap.
  ExpectRect(PlaceOf(panel, "Second"), -437, 295, -290, 375);
  ExpectRect(PlaceOf(panel, "Third"), -280, 335, 13, 375);
  ExpectRect(PlaceOf(panel, "Corner"), 617, 325, 667, 375);
  EXPECT_TRUE(faults.empty()) << faults.front();
}

TEST_F(Layout_, NumbersAreTheLastToGiveWayInAFullRow) {
  const auto panel = Open(R"(<panel><row name="Row" width="620" height="52" gap="10">
      <row><h2 name="Name" yields="3">Maximiliane_12345</h2><caption name="Tier">Halbprofi</caption></row>
      <row><h3 name="Call" yields="1">Ziele bringen Belohnungen</h3><strong name="Time">19 d 23 h</strong></row>
      <button lay="row"><h3 name="Coins">1,234,567</h3></button>
    </row></panel>)");
  const auto label = [&](const char* name) -> Label& { return dynamic_cast<Label&>(WidgetOf(panel, name)); };
  // Gives one character per label, its initial if the text is cut and a dash if not.
  const auto cut = [&] {
    std::string names;
    for (const char* name : {"Call", "Tier", "Name", "Time", "Coins"}) names += label(name).IsCut() ? name[0] : '-';
    return names;
  };
  EXPECT_EQ(cut(), "C----");
  WidgetOf(panel, "Row").SetWidth(440);
  world.Step();
  EXPECT_EQ(cut(), "CT---");
  WidgetOf(panel, "Row").SetWidth(320);
  world.Step();
  // Call with yields 1 gave way first, then Tier, which sets none, and Name with yields 3 last.
  EXPECT_EQ(cut(), "CTN--");
}

TEST_F(Layout_, AdaptsToContentAndScreenSize) {
  const auto panel = Open(R"(<panel>
      <column name="Column" at="top left" gap="10">
        <box name="A" width="100" height="30"/>
        <box name="B" width="80" height="20"/>
      </column>
    </panel>)");
  EXPECT_EQ(WidgetOf(panel, "Column").Height(), 60);
  WidgetOf(panel, "A").SetHeight(50);
  panel->FindByName("B")->SetActive(false);
  world.Step();
  // B's gap goes away with it, so 30 + 10 + 20 becomes just A's new 50.
  EXPECT_EQ(WidgetOf(panel, "Column").Height(), 50);
  ExpectRect(PlaceOf(panel, "A"), -667, 325, -567, 375);

  Screen::SetSize(1334, 1000);
  world.Step();
  ExpectRect(PlaceOf(panel, "A"), -667, 450, -567, 500);
}

TEST_F(Layout_, FillingPictureTakesTheAvailableSpace) {
  const auto panel = Open(R"(<panel><row width="300" height="50"><texture name="Picture" width="fill" height="fill"/>
      <box width="100" height="50"/></row></panel>)");
  panel->FindByName("Picture")->Find<TextureWidget>()->SetTexture(New<Texture>(Picture(1000, 500)));
  world.Step();
  // The fixed box leaves 300 - 100, and the 2:1 texture does not impose its own proportions.
  EXPECT_EQ(WidgetOf(panel, "Picture").Width(), 200);
  EXPECT_EQ(WidgetOf(panel, "Picture").Height(), 50);
}
