#include "engine/ui/UiTest.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/PanelTextureGenerator.h"
#include "ui/widgets/DropdownSelector.h"
#include "ui/widgets/DynamicToggle.h"
#include "ui/widgets/ScrollGridView.h"
#include "ui/widgets/UISlideShow.h"

namespace {
class GameWidgets : public UiTest {
 protected:
  template <class T>
  T& On(const Ref<GameObject>& panel, const char* name) {
    return *PartOf<T>(panel->FindByName(name));
  }
  void Step(int frames = 3) {
    while (frames-- > 0) world.Step(0.1);
  }
};
}  // namespace

TEST_F(GameWidgets, AToggleShowsWhatBelongsToItsState) {
  const auto panel = Open(R"(<panel><toggle name="Tab"><box field="enableMiscObjects" name="Mark"/>
      <group field="blipSection" name="Badge"><caption field="blipCount"/></group></toggle></panel>)");
  auto& toggle = On<DynamicToggle>(panel, "Tab");
  const auto shows = [&](const char* name) { return panel->FindByName(name)->IsActiveInTree(); };
  EXPECT_FALSE(shows("Mark"));
  UiInput::Click(panel->FindByName("Tab"));
  EXPECT_TRUE(shows("Mark"));
  toggle.SetBlipCount(3);
  EXPECT_TRUE(shows("Badge"));
  toggle.HideBlip();
  toggle.SetBlipCount(4);
  EXPECT_FALSE(shows("Badge"));
  toggle.Disable();
  EXPECT_FALSE(shows("Mark"));
  EXPECT_TRUE(toggle.toggle->Value());  // only the look
}

TEST_F(GameWidgets, LongListsHaveRowsOnlyNearTheView) {
  const auto panel = Open(R"(<panel><scroll name="List" width="400" height="200"><values gridItemsCount="10"/>
      <grid template="yes" field="gridPrefab" cell="400 50" columns="1"/>
      <box template="yes" field="itemPrefab" width="400" height="40"/></scroll></panel>)");
  auto& list = On<ScrollGridView>(panel, "List");
  std::set<int> rows;
  list.Init([&](GameObject*, int index) { rows.insert(index); }, [&](GameObject*, int index) { rows.erase(index); });
  const auto range = [&] { return rows.empty() ? std::pair(-1, -1) : std::pair(*rows.begin(), *rows.rbegin()); };
  list.Show(95);
  EXPECT_EQ(range(), std::pair(0, 19));
  auto& scroll = On<ScrollView>(panel, "List");
  EXPECT_EQ(scroll.Bounds().Height(), 95 * 50);
  scroll.SetDragAmount(0, 1);
  Step();
  EXPECT_EQ(range(), std::pair(80, 94));
  EXPECT_TRUE(scroll.IsInView(list.GetGridGameObject(93)));
  EXPECT_FALSE(list.GetGridGameObject(0));
  list.DestroyAllGrids();
  list.Show(95, 50);
  Step();
  EXPECT_TRUE(scroll.IsInView(list.GetGridGameObject(50)));
  list.DestroyAllGrids();
  EXPECT_TRUE(rows.empty());
}

TEST_F(GameWidgets, SlidesComeToTheMiddleAndTheDotsFollow) {
  const auto panel = Open(R"(<panel><group name="Show" width="600" height="300">
      <scroll field="slideScrollView" direction="across" width="600" height="300"><grid field="slideGrid" cell="600 300" columns="9"/></scroll>
      <group template="yes" field="slideContainer" width="600" height="300"/>
      <box template="yes" field="slides"/><box template="yes" field="slides"/><box template="yes" field="slides"/>
      <row field="dotsParent" bottom="0"/><toggle template="yes" field="dotPrefab" group="7" width="20" height="20"/>
      <button field="previousButton"/><button field="nextButton"/></group></panel>)");
  auto& show = On<UISlideShow>(panel, "Show");
  int centered = -1;
  show.onCenter.Add(&show, [&](int slide) { centered = slide; });
  Step(10);
  EXPECT_FALSE(On<Button>(panel, "previousButton").IsEnabled());
  UiInput::Click(panel->FindByName("nextButton"));
  Step(10);
  EXPECT_EQ(centered, 1);
  const auto& dots = panel->FindByName("dotsParent")->Children();
  EXPECT_TRUE(dots[1]->Find<Toggle>()->Value());
  UiInput::Click(dots[2]);
  Step(10);
  EXPECT_EQ(centered, 2);
  EXPECT_FALSE(On<Button>(panel, "nextButton").IsEnabled());
  show.NavigateBy(1);
  EXPECT_EQ(centered, 2);
}

TEST_F(GameWidgets, AChoiceIsReported) {
  const auto panel = Open(R"(<panel><popup name="Choice"/></panel>)");
  auto& choice = On<DropdownSelector>(panel, "Choice");
  std::vector<std::string> told;
  choice.onSelection.Add(&choice, [&](const std::string& text) { told.push_back(text); });
  choice.Init({"Red", "Green"});
  choice.SetSelection("Green");
  choice.SetSelection("Green");
  choice.Init({"Green", "Blue"});
  EXPECT_EQ(told, (std::vector<std::string>{"Red", "Green", "Green"}));
}

TEST_F(GameWidgets, PicturesOfCardsAreUsedAgain) {
  const auto panel = Open(R"(<panel><box template="yes" name="Card" width="64" height="64"/></panel>)");
  const auto generator = PanelTextureGenerator::Create(panel->FindByName("Card"), 2, 64, 64);
  const auto first = generator->GetTexture(), second = generator->GetTexture(), third = generator->GetTexture();
  EXPECT_TRUE(first != second && second != third);
  generator->RecycleTexture(second);
  generator->RecycleTexture(first);
  EXPECT_TRUE(generator->GetTexture() == second);
  generator->Destroy();
}
