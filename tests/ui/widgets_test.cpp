/*
 * Builds the game's own widgets from short markup and uses them as a player would, by clicks,
 * drags and frames. Open creates the panel and On fetches a component by the name of its object;
 * the field attributes in the markup connect objects to the members of the widget. Callbacks write
 * into local variables, which the tests then compare. Changes of layout and scrolling need a Step
 * before they can be checked. Much of the code concerns long lists, which build rows near the view
 * and load their data in pages.
 */
#include "engine/draw/RenderTarget.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/PanelLogic.h"
#include "ui/PanelTextureGenerator.h"
#include "ui/WidgetTest.h"
#include "ui/widgets/DropdownSelector.h"
#include "ui/widgets/DynamicToggle.h"
#include "ui/widgets/RankingList.h"
#include "ui/widgets/ScrollGridView.h"
#include "ui/widgets/UISlideShow.h"

namespace {
class GameWidgets : public WidgetTest {};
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
  // A new count doesn't bring back a badge that was hidden on purpose.
  toggle.SetBlipCount(4);
  EXPECT_FALSE(shows("Badge"));
  toggle.Disable();
  EXPECT_FALSE(shows("Mark"));
  EXPECT_TRUE(toggle.toggle->Value());  // only the look has changed
}

TEST_F(GameWidgets, ALockedTabLooksLocked) {
  const auto panel = Open(R"(<panel><tabs><tab name="On" group="1" on="yes">On</tab><tab name="Off" group="1">Off</tab>
      </tabs></panel>)");
  const auto look = [&](const char* name) { return panel->FindByName(name)->Find<ControlFace>()->Shown(); };
  auto &on = On<DynamicToggle>(panel, "On"), &off = On<DynamicToggle>(panel, "Off");
  for (DynamicToggle* tab : {&on, &off}) tab->DisallowClick();
  EXPECT_EQ(look("On"), ControlLook::On);  // still marks the current page
  EXPECT_EQ(look("Off"), ControlLook::Disabled);
  for (DynamicToggle* tab : {&on, &off}) tab->AllowClick();
  EXPECT_EQ(look("Off"), ControlLook::Normal);
  // The click works again because AllowClick came first.
  UiInput::Click(panel->FindByName("Off"));
  EXPECT_EQ(look("Off"), ControlLook::On);
}

TEST_F(GameWidgets, LongListsHaveRowsOnlyNearTheView) {
  const auto panel = Open(R"(<panel><scroll name="List" width="400" height="200"><values gridItemsCount="10"/>
      <grid template="yes" field="gridPrefab" cell="400 50" columns="1"/>
      <box template="yes" field="itemPrefab" width="400" height="40"/></scroll></panel>)");
  auto& list = On<ScrollGridView>(panel, "List");
  std::set<int> rows;
  // The two callbacks keep the set equal to the rows that exist at the moment: one adds a row when
  // it is filled, the other takes it out when it is removed.
  list.Init([&](GameObject*, int index) { rows.insert(index); }, [&](GameObject*, int index) { rows.erase(index); });
  const auto range = [&] { return rows.empty() ? std::pair(-1, -1) : std::pair(*rows.begin(), *rows.rbegin()); };
  list.Show(95);
  // The view shows 4 rows of 50, and rows are made in blocks of 10. The first two blocks give the
  // rows 0 to 19.
  EXPECT_EQ(range(), std::pair(0, 19));
  auto& scroll = On<ScrollView>(panel, "List");
  // The bounds cover all 95 rows, though 20 of them exist, so the scroll range is right from the
  // start.
  EXPECT_EQ(scroll.Bounds().Height(), 95 * 50);
  scroll.SetDragAmount(0, 1);
  Step();
  // At the end the blocks 80-89 and 90-94 remain, the last one being shorter.
  EXPECT_EQ(range(), std::pair(80, 94));
  EXPECT_TRUE(scroll.IsInView(list.GetGridGameObject(93)));
  // A row that isn't built has no object.
  EXPECT_FALSE(list.GetGridGameObject(0));
  list.DestroyAllGrids();
  // The second argument is the row to start at.
  list.Show(95, 50);
  Step();
  EXPECT_TRUE(scroll.IsInView(list.GetGridGameObject(50)));
  list.DestroyAllGrids();
  EXPECT_TRUE(rows.empty());
}

TEST_F(GameWidgets, LongListsKeepTheirPositionWhileTheWindowResizes) {
  const auto panel = Open(R"(<panel><column width="fill" height="fill"><longList cell="0 50" scroll.field="rows">
      <box template="yes" field="itemPrefab" width="fill" height="40"/></longList></column></panel>)");
  auto& list = On<ScrollGridView>(panel, "rows");
  list.Show(95, 60);
  Step();
  // The first row in view is the measure: it has to stay the same while the height shrinks in
  // steps of 4.
  const int first = list.InView().first;
  for (int height : {748, 744, 740}) {
    Screen::SetSize(1334, height);
    Step();
    EXPECT_EQ(list.InView().first, first);
  }
}

// Pages are requested one at a time, for the rows in view. The player's own row stays at the edge while it is out of
// view.
TEST_F(GameWidgets, RankingsLoadOnlyVisiblePages) {
  const auto panel = Open(R"(<panel><group width="400" height="240"><ranking name="Board" cell="0 40">
      <group template="yes" field="itemPrefab" width="fill" height="40"><button field="standingParent button" width="fill" height="40">
        <body field="placeLabel"/><body field="nameLabel"/></button><body field="lineParent lineLabel"/></group>
      </ranking></group></panel>)");
  auto& board = On<RankingList>(panel, "Board");
  std::vector<int> asked;
  board.onPageNeeded.Add(&board, [&](int page) { asked.push_back(page); });
  // Fills one page with rows numbered through the whole ranking: page 2 holds 40 to 59, and with
  // them the player's own row 47.
  const auto load = [&](int page, int size) {
    std::vector<Standing> standings;
    for (int i = page * 20; i < page * 20 + size; ++i) {
      standings.push_back({.id = ToText(i), .place = ToText(i + 1), .name = "Player " + ToText(i), .isOwn = i == 47});
    }
    board.SetPage(page, std::move(standings));
    Step();
  };
  const auto reads = [&](const char* text) {
    // Rows and pinned copies may exist while hidden, so a text counts only if its label is active.
    return std::ranges::any_of(panel->FindAllInChildren<Label>(), [&](const Label* label) {
      return label->Text() == text && label->gameObject->IsActiveInTree();
    });
  };
  auto& scroll = *panel->FindInChildren<ScrollView>();

  // 100 standings in pages of 20, with a line before standing 3. The line takes a row of its own,
  // so standings from 3 on stand one row lower than their index.
  board.ShowPages(100, 20, {{3, "The cut"}});
  Step();
  EXPECT_EQ(asked, std::vector{0});
  EXPECT_TRUE(reads("3") && reads("The cut")) << "places should be shown before the names have loaded";
  load(0, 20);
  EXPECT_TRUE(reads("Player 2"));
  EXPECT_EQ(asked, std::vector{0}) << "no further page should load while the view is full";
  board.SetOwn({.place = "48", .name = "Me", .isOwn = true}, 47);
  Step();
  // Row 47 is far below the six rows in view, so its copy is pinned to the lower edge.
  EXPECT_TRUE(board.gameObject->FindByName("pinnedBelow")->IsActive() && reads("Me"));

  scroll.SetDragAmount(0, 1);
  Step();
  // The pages that were passed on the way from 0 to 4 aren't requested.
  EXPECT_EQ(asked, (std::vector{0, 4}));
  EXPECT_TRUE(board.gameObject->FindByName("pinnedAbove")->IsActive());
  board.GiveUpPage();
  Step();
  EXPECT_EQ(asked, (std::vector{0, 4})) << "a failed page should not be requested again without scrolling";
  // Page 4 had to be given up first, since a page still on its way would hold back the request for
  // page 2.
  board.ScrollToOwn();
  Step();
  EXPECT_EQ(asked, (std::vector{0, 4, 2}));
  load(2, 20);
  EXPECT_TRUE(reads("Player 47"));
  // The loaded standing has taken the place of the provisional own row, and no pinned copy is
  // left.
  EXPECT_FALSE(reads("Me"));
  std::string selected;
  board.onSelect.Add(&board, [&](const Standing& standing) { selected = standing.id; });
  // Row 48 holds standing 47, because of the line above it.
  UiInput::Click(On<ScrollGridView>(panel, "rows").GetGridGameObject(48)->FindInChildren<Button>()->gameObject);
  EXPECT_EQ(selected, "47");

  scroll.SetDragAmount(0, 1);
  Step();
  // After scrolling away and back, the page that failed is requested again.
  EXPECT_EQ(asked.back(), 4);
  load(4, 15);
  // The page ends at 80 + 15 = 95 standings, and the line makes 96 rows.
  EXPECT_EQ(scroll.Bounds().Height(), 96 * 40) << "a shorter last page should shorten the list";

  // An own row outside of the list is added, and replaces no other row.
  const auto nameAt = [&](int item) {
    return On<ScrollGridView>(panel, "rows").GetGridGameObject(item)->FindInChildren<Label>()->Text();
  };
  board.Show({{.place = "51"}, {.place = "52"}}, {{1, "The cut"}});
  board.SetOwn({.place = "48"}, -7);
  Step();
  // The own row comes first, then 51, the line and 52. The position of the line counts the given
  // standings, so the added row doesn't move it to a different neighbour.
  EXPECT_EQ(nameAt(0) + nameAt(1) + nameAt(3), "485152");
  EXPECT_FALSE(board.gameObject->FindByName("pinnedAbove")->IsActive());
  board.Show({{.place = "1"}, {.place = "2"}});
  // An index equal to the size puts the own row behind the last one.
  board.SetOwn({.place = "48"}, 2);
  Step();
  EXPECT_EQ(nameAt(0) + nameAt(2), "148");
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
  // Ten frames let the movement come to rest before the buttons and dots are checked.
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
  // There is no slide after the third, so the call changes nothing.
  show.NavigateBy(1);
  EXPECT_EQ(centered, 2);
}

// As when the courses are reloaded while the list scrolls to the previous choice.
TEST_F(GameWidgets, ScrollingToADestroyedItemCausesNoErrors) {
  const auto panel = Open(R"(<panel><scroll width="200" height="100" direction="across"><row name="List">
      <box name="A" width="200" height="100"/><box name="B" width="200" height="100"/></row></scroll></panel>)");
  // First the target of the scrolling is destroyed, then the whole list. In the second round A is
  // the last child, as B is already gone.
  for (const char* gone : {"B", "List"}) {
    const Ref<GameObject> list(panel->FindByName("List"));
    // The routine runs on the panel, which survives, so it goes on after its target has been
    // destroyed and has to notice that itself.
    panel->Find<UiPanel>()->StartRoutine(PanelLogic::CenterOn(list, list->Children().back()));
    panel->FindByName(gone)->DestroyNow();
    Step();
    EXPECT_EQ(world.Errors(), 0) << gone;
  }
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
  // Four calls give three reports. The first Init already reports its first entry, and one of the
  // later calls, which all leave Green selected, stays silent.
  EXPECT_EQ(told, (std::vector<std::string>{"Red", "Green", "Green"}));
}

TEST_F(GameWidgets, PicturesOfCardsAreUsedAgain) {
  const auto panel = Open(R"(<panel><box template="yes" name="Card" width="64" height="64"/></panel>)");
  const auto generator = PanelTextureGenerator::Create(panel->FindByName("Card"), 2, 64, 64);
  const auto first = generator->GetTexture(), second = generator->GetTexture(), third = generator->GetTexture();
  EXPECT_TRUE(first != second && second != third);
  generator->RecycleTexture(second);
  generator->RecycleTexture(first);
  // Textures come back in the order in which they were recycled: second was returned before first,
  // so it is handed out first.
  EXPECT_TRUE(generator->GetTexture() == second);
  generator->Destroy();
}
