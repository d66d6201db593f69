/*
 * Builds small panels from XML strings and checks the objects, sizes, colours and faults that come
 * out. Open makes the panel, AddBound attaches a class to it and fills its Part, PartList and
 * Value members from elements whose field attribute bears their name, and Instantiate copies a
 * part marked as a template. Mistakes in the XML don't stop a panel from opening: they gather in
 * the faults list, which the tests read afterwards.
 */
#include "UiTest.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/Theme.h"

namespace {
// Created notes whether nameLabel was bound by then, so a test can tell whether binding comes
// before Created.
struct Row : TemplateParts {
  Part<Label> nameLabel{this, "nameLabel"};
  bool boundWhenCreated = false;
  void Created() override { boundWhenCreated = bool(nameLabel); }
};
// The string given to each member is the name looked up in the XML, and the number given to a
// Value is its default. An element that is missing for absent is no fault, because that part is
// Optional.
struct Screen_ : TemplateParts {
  Part<GameObject> group{this, "group"};
  Part<Button> okButton{this, "okButton"};
  Part<Label> okLabel{this, "okLabel"};
  Part<Label> absent{this, "absent", Optional};
  PartList<Label> lines{this, "lines"};
  Part<Row> rowPrefab{this, "rowPrefab"};
  Value<float> speed{this, "speed", 1.5f};
  Value<int> count{this, "count", 3};
};
class Templates : public UiTest {};
}  // namespace

TEST_F(Templates, BindPartsToTheFieldsOfAClass) {
  // The column's field attribute holds two names, group and list. Screen_ has no member called
  // list, and that must not count as a fault.
  const auto panel = Open(R"(<panel>
      <values speed="0.5"/>
      <column field="group list">
        <caption field="lines">one</caption><caption field="lines">two</caption>
        <listRow template="yes" field="rowPrefab" name="Row" title="Juno" title.field="nameLabel"/>
      </column>
      <primary field="okButton" text.field="okLabel">Play</primary>
    </panel>)");
  const Ref<Screen_> screen(AddBound<Screen_>(panel));
  EXPECT_TRUE(faults.empty()) << faults.front();
  EXPECT_TRUE(screen->okLabel);
  EXPECT_FALSE(screen->absent);
  // Both captions name the same field, so they are collected in one PartList.
  EXPECT_EQ(screen->lines.size(), 2u);
  // The values element overrides the default of 1.5 for speed but doesn't mention count, which
  // therefore keeps its 3.
  EXPECT_EQ(screen->speed, 0.5f);
  EXPECT_EQ(screen->count, 3);

  // The template row isn't a child of the group.
  EXPECT_EQ(screen->group->Children().size(), 2u);
  // The copy gets its own bound parts: setting its label must leave the label of the template row
  // empty. That label is also empty because the sample title Juno isn't shown here.
  const auto row = Instantiate(screen->rowPrefab, screen->group);
  EXPECT_TRUE(row->boundWhenCreated);
  EXPECT_EQ(row->gameObject->name, "Row");
  row->nameLabel->SetText("Marlow");
  EXPECT_EQ(screen->rowPrefab->nameLabel->Text(), "");
  EXPECT_TRUE(row->gameObject->IsActiveInTree());
}

TEST_F(Templates, ShowSamplesInPreviewsOnly) {
  // Opens the panel anew on each call, so a changed sample setting takes effect, and joins the
  // label texts in the order of the children.
  const auto texts = [this] {
    const auto panel = Open(R"(<panel><caption field="filled">a</caption><caption field="own" sample="no">b</caption>
        <caption field="translated" key="Other">c</caption><caption>d</caption></panel>)");
    std::string seen;
    for (const auto& child : panel->Children()) seen += child->Find<Label>()->Text();
    return seen;
  };
  // Only the first caption loses its text: it has a field and nothing that marks the text as real.
  // The others keep theirs because of sample="no", a key, or the lack of a field.
  EXPECT_EQ(texts(), "bcd");
  Template::ShowSampleRows(true);
  EXPECT_EQ(texts(), "abcd");
}

TEST_F(Templates, CopiedRowFillsTheWidthOfItsList) {
  const auto panel = Open(R"(<panel>
      <column name="List" width="400"><row template="yes" name="Row"><box width="20" height="20"/></row></column>
    </panel>)");
  // The box in the row is only 20 wide, so a width of 400 can come only from the list. It is read
  // after a step of the world.
  const auto row = Instantiate(panel->FindByName("Row"), panel->FindByName("List"));
  world.Step();
  EXPECT_EQ(row->Find<Widget>()->Width(), 400);
}

TEST_F(Templates, AMissingPartIsReportedAndThePanelGoesOn) {
  // The field okLabel exists but sits on a group, which is a fault of another kind than the
  // missing okButton.
  const auto panel = Open(R"(<panel><group field="okLabel"/></panel>)");
  const Ref<Screen_> screen(AddBound<Screen_>(panel));
  EXPECT_EQ(faults.size(), 7u);
  EXPECT_THAT(faults, testing::Contains(testing::HasSubstr("xml:1: the field \"okLabel\" is no Label")));
  EXPECT_THAT(faults, testing::Contains(testing::HasSubstr("the field \"okButton\" is missing")));
  // These calls have no expectation of their own. They must simply not crash, although neither
  // part found a fitting element.
  screen->okLabel->SetText("still there");
  screen->okButton->SetEnabled(false);
}

TEST_F(Templates, FaultsAreReportedWithFileAndLine) {
  const struct {
    const char *xml, *fault;
  } cases[] = {
      {"<panel>\n<boxx/>\n</panel>", "xml:2: there is no <boxx>"},
      {"<panel>\n\n<h1 widht=\"3\">x</h1></panel>", "xml:3: <h1> knows no attribute \"widht\""},
      {"<panel><box look=\"golden\"/></panel>", "<box> can't have look=\"golden\""},
      {"<panel><icon icon=\"no-such\"/></panel>", "<icon> can't have icon=\"no-such\""},
      {"<panel><body color=\"pink\"/></panel>", "<body> can't have color=\"pink\""},
      {"<panel><primary icn.width=\"3\"/></panel>", "knows no attribute \"icn.width\""},
      {"<panel><row><box left=\"3\"/></row></panel>", "\"left\" has no meaning in a row"},
      {"<panel>\n<h1>x</h1>\n<group>\n</panel>", "broken XML"},
      {"<panel><use file=\"Nowhere\"/></panel>", "there is no template \"Nowhere\""},
      {"<panel><h1 width=\"wide\">x</h1></panel>", "<h1> can't have width=\"wide\""},
  };
  for (const auto& [xml, fault] : cases) {
    // Starts each case with an empty list, so that a match can't come from an earlier case.
    faults.clear();
    Open(xml);
    EXPECT_THAT(faults, testing::Contains(testing::HasSubstr(fault))) << xml;
  }
  // A missing template is only a fault when a use element names it, but an exception when it is
  // the panel itself.
  EXPECT_THROW(OpenPanel("NotThere", PanelRoot::BaseWidth), std::runtime_error);
}

TEST_F(Templates, SizesDependOnTheRootAndColoursOnTheSurface) {
  const std::string xml =
      R"(<panel><group look="sheet"><box name="Box" width="200" height="100"/><h1 name="Text">x</h1></group></panel>)";
  const auto wide = Open(xml);
  EXPECT_EQ(WidgetOf(wide, "Box").Width(), 200);
  EXPECT_EQ(WidgetOf(wide, "Text").Color(), *Color::Parse("0B2A36"));
  // Test1 must stand for the XML opened above, since Box and Text are looked up in it. The last
  // argument scales the content: 200 becomes 154, a factor of about 0.77.
  const auto narrow = Template::Open("Test1", root->gameObject, 1024 / Template::designWidth);
  world.Step();
  EXPECT_EQ(WidgetOf(narrow, "Box").Width(), 154);
  EXPECT_EQ(narrow->FindByName("Text")->Find<Label>()->FontSize(), 26);
}

TEST_F(Templates, LongTextWrapsInColumnsAndShrinksInRows) {
  // The text in the column may grow downwards, so it takes two lines. In the row the icon keeps
  // its 50 of the 200, which leaves at most 150 for a text that has to stay on one line.
  const auto panel = Open(R"(<panel>
      <column width="300" top="0"><body name="Wraps">Swing type changes how high the ball flies.</body></column>
      <row width="200" bottom="0"><body name="Shrinks">A rather long name</body><box name="Icon" width="50" height="20"/></row>
    </panel>)");
  auto* const wraps = panel->FindByName("Wraps")->Find<Label>();
  EXPECT_EQ(wraps->LineCount(), 2);
  EXPECT_GE(wraps->Height(), 60);
  EXPECT_FALSE(wraps->IsCut());
  EXPECT_EQ(WidgetOf(panel, "Icon").Width(), 50);
  EXPECT_LE(WidgetOf(panel, "Shrinks").Width(), 150);
  EXPECT_EQ(panel->FindByName("Shrinks")->Find<Label>()->LineCount(), 1);
}

TEST_F(Templates, TextColoursSuitTheSurfaceBehindTheText) {
  // The nearest surface decides: in the last case the totals row lies on a sheet, yet the text
  // takes the colour for a dark surface. The first element must spell out std::pair, because
  // nested braces alone give the compiler no type to deduce.
  for (
      const auto& [xml, isLight] :
      {std::pair(R"(<confirm title="Sure?"><body name="Inside">Think again.</body></confirm>)", true),
       {R"(<panel><tableRow look="sheet"><body name="Inside">36</body></tableRow></panel>)", true},
       {R"(<panel><group look="sheet"><tableRow look="totals"><body name="Inside">72</body></tableRow></group></panel>)",
        false}}) {
    EXPECT_EQ(WidgetOf(Open(xml), "Inside").Color(), Theme::Now().FindColor("text", isLight)) << xml;
  }
}
