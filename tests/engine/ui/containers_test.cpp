#include "UiTest.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/scrolling/WrapContent.h"

namespace {
class Containers : public UiTest {
 protected:
  // The upper left corners of the active children, relative to their parent's.
  std::vector<Vector2> Corners(GameObject* parent) const {
    const Rect around = Widget::BoundsOf(parent, root->gameObject);
    std::vector<Vector2> corners;
    for (const auto& child : parent->Children()) {
      if (!child->IsActive()) continue;
      const Rect place = Widget::BoundsOf(child, root->gameObject);
      corners.push_back(glm::round(Vector2(place.min.x - around.min.x, around.max.y - place.max.y)));
    }
    return corners;
  }
};
using Places = std::vector<Vector2>;
}  // namespace

TEST_F(Containers, AGridHasCellsOfOneSize) {
  const auto panel = Open(R"(<panel>
      <grid name="Grid" cell="100 50" columns="2" order="name">
        <box name="02" width="fill" height="fill"/><box name="01" width="100" height="50"/><box name="03" width="100" height="50"/>
      </grid>
    </panel>)");
  GameObject* const object = panel->FindByName("Grid");
  EXPECT_EQ(Corners(object), (Places{{100, 0}, {0, 0}, {0, 50}}));

  auto* const grid = object->Find<Grid>();
  grid->direction = Grid::Direction::Down;
  object->FindByName("01")->transform.SetLocalPosition({500, 500, 0});
  object->FindByName("03")->SetActive(false);
  grid->Reposition();  // at once, and "01" returns to its cell
  EXPECT_EQ(Corners(object), (Places{{0, 50}, {0, 0}}));
}

TEST_F(Containers, GridCellsFillTheWidthOfALine) {
  const auto panel = Open(R"(<panel>
      <grid name="Grid" cell="100 50" gap="10 5" each="fill" width="350">
        <box height="fill"/><box height="fill"/><box height="fill"/><box height="fill"/>
      </grid>
    </panel>)");
  GameObject* const object = panel->FindByName("Grid");
  EXPECT_EQ(Corners(object), (Places{{0, 0}, {120, 0}, {240, 0}, {0, 55}}));
  EXPECT_EQ(object->Children()[0]->Find<Widget>()->Width(), 110);
  object->Find<Widget>()->MakePlacing().width.value = 1000;  // cells are as wide as in a full line
  object->Find<Grid>()->Reposition();
  EXPECT_EQ(object->Children()[3]->Find<Widget>()->Width(), 102);
}

TEST_F(Containers, AGridMadeByCodeBeginsAtItsObject) {
  const auto panel = Open("<panel/>");
  const auto object = GameObject::Create("Grid", panel);
  const auto grid = object->Add<Grid>();
  grid->cellWidth = 60;
  for (int i = 0; i < 3; ++i) GameObject::Create("Row", object);
  grid->Reposition();
  EXPECT_EQ(object->Children()[2]->transform.LocalPosition().x, 150);
  EXPECT_EQ(object->Children()[2]->transform.LocalPosition().y, -100);
}

TEST_F(Containers, ATableHasCellsAsLargeAsTheirContent) {
  const auto panel = Open(R"(<panel>
      <table name="Table" columns="2" gap="10 5">
        <box width="30" height="20"/><box width="70" height="40"/><box width="50" height="10"/><box width="20" height="10" at="right bottom"/>
      </table>
    </panel>)");
  EXPECT_EQ(Corners(panel->FindByName("Table")), (Places{{0, 0}, {60, 0}, {0, 45}, {110, 45}}));
}

TEST_F(Containers, EndlessListReusesRowsWhileScrolling) {
  const auto panel = Open(R"(<panel><scroll name="List" width="200" height="200">
      <group name="Rows" width="200" height="200"><box name="c" width="200" height="100"/><box name="a" width="200" height="100"/><box name="b" width="200" height="100"/><box name="d" width="200" height="100"/></group>
    </scroll></panel>)");
  GameObject* const rows = panel->FindByName("Rows");
  const auto wrap = rows->Add<WrapContent>();
  wrap->SortAlphabetically();
  EXPECT_EQ(rows->Children()[0]->name, "a");
  std::vector<int> moved;
  wrap->onRowMoved.Add(world.Root(), [&](GameObject*, int index) { moved.push_back(index); });
  auto* const scroll = panel->FindByName("List")->Find<ScrollView>();
  scroll->restrictWithinPanel = false;
  scroll->MoveRelative({0, 400, 0});
  world.Step();
  EXPECT_FALSE(moved.empty());
  for (const auto& row : rows->Children()) {
    EXPECT_LE(std::abs(Widget::BoundsOf(row, root->gameObject).Center().y), 200) << row->name;
  }
}

TEST_F(Containers, ABarShowsHowFarAListIsScrolled) {
  const auto panel = Open(R"(<panel><list name="List" width="300" height="200" scroll.name="View">
      <box width="200" height="400"/></list></panel>)");
  const auto thumb = [&] {
    for (int i = 0; i < 4; ++i) world.Step(0.1);
    const Rect place = PlaceOf(panel, "Thumb"), bar = PlaceOf(panel, "ScrollBar");
    return Vector2(bar.max.y - place.max.y, place.min.y - bar.min.y) / bar.Height();  // free parts above and below
  };
  EXPECT_NEAR(thumb().y, 0.5, 0.02);
  EXPECT_EQ(WidgetOf(panel, "ScrollBar").Alpha(), 1);
  panel->FindByName("View")->Find<ScrollView>()->SetDragAmount(0, 1);
  EXPECT_NEAR(thumb().x, 0.5, 0.02);
}

TEST_F(Containers, ListResetWhileHiddenIsPlacedWhenShown) {
  const auto panel = Open(R"(<panel><group name="Page" width="300" height="200" active="no">
      <scroll name="List" left="0" right="0" top="0" bottom="0"><box name="Row" width="300" height="400"/></scroll>
    </group></panel>)");
  panel->FindByName("List")->Find<ScrollView>()->ResetPosition();
  panel->FindByName("Page")->SetActive(true);
  world.Step();
  EXPECT_EQ(WidgetOf(panel, "List").Width(), 300);
  EXPECT_NEAR(PlaceOf(panel, "Row").max.y, 100, 0.01);
}

TEST_F(Containers, AListThatIsFilledLaterBeginsWithItsFirstRow) {
  const auto panel = Open(R"(<panel><scroll name="List" width="300" height="200">
      <box name="Row" width="300" height="400" active="no"/></scroll></panel>)");
  for (int i = 0; i < 10; ++i) world.Step(0.1);
  panel->FindByName("Row")->SetActive(true);
  world.Step(0.01);
  EXPECT_NEAR(PlaceOf(panel, "Row").max.y, 100, 0.01);
}
