/*
 * Tests components that move, scale or break up widgets after a panel is built. Most tests open a
 * small panel written as XML, attach one component with On, change the screen or a size, and step
 * the world so that the component reacts. The values elements carry the component's settings, and
 * the expected numbers show how these are read. The container and the debug command are tested on
 * objects made by hand.
 */
#include "core/commands/CommandHook.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiPanel.h"
#include "options/display/ScreenResolutionScalers.h"
#include "ui/WidgetContainer.h"
#include "ui/WidgetTest.h"
#include "ui/device/DeviceGrid.h"
#include "ui/device/DeviceLayout.h"
#include "ui/device/DevicePlacing.h"
#include "ui/device/ScreenSize.h"
#include "ui/widgets/TextLineBreak.h"

namespace {
class GameLayout : public WidgetTest {
 protected:
  GameLayout() { world.Root()->Add<ScreenSize>(); }
  static void Place(GameObject* object, const Vector3& at) { object->transform.SetLocalPosition(at); }
};
}  // namespace

// Width divided by height is compared with the limits 1.5 and 2. Below 1.5 there are 3 columns
// (1200 x 1000 is 1.2), from there to below 2 there are 4 (1000 x 600 is 1.67), and from 2 on the
// columnLimit of 6 holds. A ratio equal to a limit counts as above it: 1500 x 1000 gives 4.
TEST_F(GameLayout, ColumnsFollowTheShapeOfThePanel) {
  const auto panel = Open(R"(<panel><grid name="Tiles" cell="100 100" columns="1">
      <values columnLimit="6" aspectRatioOverrides="2:4 1.5:3" cellWidth="90" cellHeight="80"/></grid></panel>)");
  auto* tiles = panel->FindByName("Tiles");
  const auto shape = tiles->FindInParents<UiPanel>();
  On<DeviceGrid>(panel, "Tiles");
  // Grows in each round, from 701 to 705, because setting the same size again would be no change.
  int height = 700;
  for (const auto& [region, columns] : std::vector<std::pair<Vector2, int>>{
           {{1000, 600}, 4}, {{1200, 1000}, 3}, {{1250, 500}, 6}, {{1500, 1000}, 4}, {{1000, 500}, 6}}) {
    shape->SetClipRegion({0, 0, region});
    Screen::SetSize(1334, ++height);  // triggers the layout
    Step();
    EXPECT_EQ(tiles->Find<Grid>()->cellsPerLine, columns) << region.x << " x " << region.y;
  }
  EXPECT_EQ(tiles->Find<Grid>()->cellWidth, 90);
  EXPECT_THAT(faults, testing::IsEmpty());
}

TEST_F(GameLayout, LongChatLinesBreakAfter77Characters) {
  const std::string e = "\xC3\xA9";  // one character of two bytes
  std::string text;
  for (int i = 0; i < 200; ++i) text += e;
  const auto panel = Open(R"(<panel><caption field="chatTextLabel" name="Line"/></panel>)");
  auto* label = panel->FindByName("Line")->Find<Label>();
  label->SetText(text);
  const float wide = label->ContentSize(0).x;
  ASSERT_GT(wide, 880);
  On<TextLineBreak>(panel, panel->name.c_str());
  Step();
  const std::string& broken = label->Text();
  // The position is in bytes, so 77 characters of two bytes put the first break at 154. Counting
  // bytes instead would break the line after 38 characters.
  EXPECT_EQ(broken.find('\n'), 77 * e.size());
  // Only line breaks were added and nothing was lost: two breaks in 400 bytes would make 402.
  EXPECT_EQ(std::ranges::count(broken, '\n') + std::ptrdiff_t(text.size()), std::ptrdiff_t(broken.size()));
  EXPECT_LT(label->ContentSize(0).x, wide / 2);
}

TEST_F(GameLayout, ObjectsAreScaledByTheShapeOfTheScreen) {
  const auto panel = Open(R"(<panel><group name="Wide"><values scaleRatios="1.9:1.1:1 1.4:0.8:0.8"/></group></panel>)");
  On<GridScale>(panel, "Wide");
  for (const auto& [width, height, scale] : {std::tuple(1920, 1080, 1.1F), {1024, 768, 0.8F}, {2520, 1080, 1.0F}}) {
    Screen::SetSize(width, height);
    Step(1);
    EXPECT_EQ(panel->FindByName("Wide")->transform.LocalScale().x, scale) << width;
  }
}

// An entry holds width, height, scale and an offset in x and y. All three entries for 800 x 480
// apply: their offsets add up to 0+5+1 = 6 and 10+0+1 = 11, the later scale 0.9 replaces 0.8, and
// a scale of 0 leaves it alone. The entry for 1334 x 750 is ignored.
TEST_F(GameLayout, ObjectsAreAdjustedForCertainScreenSizes) {
  const auto panel = Open(R"(<panel><group name="Logo">
      <values scaleRatios="800:480:0.8:0:10 1334:750:0.5:9:9 800:480:0.9:5:0 800:480:0:1:1"/></group></panel>)");
  const auto& logo = panel->FindByName("Logo")->transform;
  Screen::SetSize(800, 480);
  Step(1);
  const Vector3 before = logo.LocalPosition();
  On<MobileScreenResolutionScaler>(panel, "Logo");
  Step();
  EXPECT_EQ(logo.LocalScale(), Vector3(0.9F, 0.9F, 1));
  EXPECT_EQ(logo.LocalPosition() - before, Vector3(6, 11, 0));
}

TEST_F(GameLayout, AContainerLinesUpWithItsNotch) {
  const auto make = [](const char* name, GameObject* parent, const Vector3& at) {
    const auto object = GameObject::Create(name, parent);
    object->Add<Widget>();
    Place(object, at);
    return object;
  };
  const auto header = make("Header", root->gameObject, {0, 0, 0});
  const auto footer = make("Footer", root->gameObject, {0, 0, 0});
  const auto row = make("Row", root->gameObject, {0, 0, 0});
  const auto notch = make("Notch", row, {100, 20, 0});
  const auto bar = make("Bar", row, {89, -5, 0});
  const auto container = row->AddPrepared<WidgetContainer>([&](WidgetContainer& made) {
    made.parent = Ref<Widget>(header->Find<Widget>());
    made.notch = Ref<Widget>(notch->Find<Widget>());
    made.childrenDepth = 3;
  });
  container->Initialize();
  // The bar takes only its height from the notch, 20 instead of -5, and keeps its own x.
  EXPECT_EQ(bar->transform.LocalPosition(), Vector3(89, 20, 0));

  container->UpdateContainer();
  // The second call shows that the depth is set and not added: z stays 3 and does not become 6.
  container->UpdateContainer();
  EXPECT_EQ(bar->transform.LocalPosition(), Vector3(89, 20, 3));
  EXPECT_EQ(header->name, "Header_parent");
  container->parent = Ref<Widget>(footer->Find<Widget>());
  // A new parent takes two updates: the first gives the old one its name back, the second marks
  // the new one.
  container->UpdateContainer();
  EXPECT_EQ(header->name, "Header");
  container->UpdateContainer();
  EXPECT_EQ(footer->name, "Footer_parent");

  for (const float scale : {2.0F, 1.0F}) {  // same size on the screen
    // The bar makes up for the scale of its row: 1/2 at first, then 1 again, so the value is
    // worked out anew each time.
    row->transform.SetLocalScale({scale, 1, 1});
    container->UpdateContainer();
    EXPECT_EQ(bar->transform.LocalScale().x, 1 / scale);
  }
  container->fitToNotch = true;
  container->UpdateContainer();
  EXPECT_EQ(bar->transform.LocalScale().x, 10);  // 10.5, rounded to even
}

TEST_F(GameLayout, TheDebugCommandScalesPanels) {
  const auto object = GameObject::Create("Panel", root->gameObject);
  object->Add<PanelScaler>();
  for (const auto& [line, scale] :
       {std::pair("panel scale", 1.0F), {"panel scale big", 1.0F}, {"Panel SCALE 1.5", 1.5F}, {"ui scale 2", 1.5F}}) {
    CommandHook::Dispatch(line);
    EXPECT_EQ(object->transform.LocalScale(), Vector3(scale)) << line;
  }
}
