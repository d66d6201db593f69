#include <gmock/gmock.h>

#include "clubs/ClubFlowTest.h"
#include "clubs/courses/CC_CourseCreateHomePanel.h"
#include "clubs/courses/holes/HoleTiles.h"
#include "engine/data/Conversion.h"
#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/UiInput.h"

namespace {
struct CustomCourse : ClubFlowTest {
  static std::string Source(int index) { return "Source " + ToText(index, "D3"); }
  static std::string Target(int index) { return "Target " + ToText(index, "D3"); }
  void ChooseSource(const std::string& tile) {
    Click("ButtonRealCourse");
    Click(tile);
    RunUntil([&] { return Seen(Source(0)); });
  }
  void BeginCourse(const std::string& name) {
    Click("ButtonCreateCourse");
    Type("CourseNameInput", name);
    Click("ButtonContinue");
  }
  std::vector<std::size_t> FilledPlaces() {
    std::vector<std::size_t> filled;
    for (const auto* place : world.Root()->FindAllInChildren<CC_EmptyHoleSlot>()) {
      if (!place->IsEmpty()) filled.push_back(place->index);
    }
    return filled;
  }
};
}  // namespace

TEST_F(CustomCourse, IsBuiltFromHolesOfOtherCourses) {
  OpenClubPage();
  Click("ButtonCreateCourse");
  AwaitText("No course of your own yet");
  Look("no-courses");
  Click("ButtonCreateCourse");
  RunUntil([&] { return Seen("CourseNameInput"); });
  EXPECT_FALSE(Seen("ButtonContinue")->Find<Button>()->IsEnabled()) << "a course without a name should not continue";
  Type("CourseNameInput", "Two shores");
  Look("course-details");
  Click("ButtonContinue");
  RunUntil([&] { return Seen("DontShowAgain"); });
  Look("course-help");
  Click("DontShowAgain");
  PressBack();
  Look("no-source");

  ChooseSource("ButtonCourse00");
  whileDragging = [&] {
    EXPECT_TRUE(world.Root()->FindByName(Source(0))->Find<DragItem>()->IsDragging())
        << "the grip should allow dragging in every direction";
  };
  Drag("Grip", Source(3));  // mostly downwards, which is only possible by the grip
  whileDragging = [&] { Photograph("club-hole-in-hand"); };
  for (int i = 0; i < 5; ++i) Drag(Source(i), Target(i));
  Drag(Source(0), Target(5));
  EXPECT_THAT(FilledPlaces(), testing::ElementsAre(1, 2, 3, 4, 5)) << "the moved hole should leave its former place";
  whileDragging = [&] { Photograph("club-place-in-hand"); };
  Drag(Target(5), Target(0), 0.6);
  EXPECT_THAT(FilledPlaces(), testing::ElementsAre(0, 1, 2, 3, 4));
  Drag(Source(3), Target(1));  // the place is taken: nothing happens
  ChooseSource("ButtonCourse01");
  for (int i = 0; i < 3; ++i) Drag(Source(i), Target(5 + i));
  EXPECT_FALSE(Seen("ButtonContinue")->Find<Button>()->IsEnabled())
      << "a course with an empty place should not be complete";
  Drag(Source(3), Target(8));
  Look("course-complete");
  Click("ButtonHardCurrency");
  Click("ButtonSeeGoals");  // the goals would replace the course's page, so a dialog asks
  Click("ButtonCancel");

  PressBack();  // Back to the details. The holes must still be there afterwards.
  EXPECT_EQ(Seen("CourseNameInput")->Find<TextInput>()->Value(), "Two shores");
  Click("ButtonContinue");
  server.Fault("kind=apiError&operation=/countryclub/courses/virtual/create&value=CountryClub_AccessDenied");
  Click("ButtonContinue");
  AwaitDialog();
  Look("course-refused");
  CloseDialog();
  Click("ButtonContinue");
  RunUntil([&] { return Seen("ButtonRealCourse"); });
  Click("ButtonContinue");
  AwaitText("Two shores");
  Look("courses");

  Click("ButtonEdit");
  Type("CourseNameInput", "Three shores");
  PressBack();
  Look("leave-course");
  Click("ButtonCancel");
  Click("ButtonContinue");
  Click("ButtonRemoveHole");
  EXPECT_FALSE(Seen("ButtonContinue")->Find<Button>()->IsEnabled());
  ChooseSource("ButtonCourse01");
  Drag(Source(4), Target(0));
  Click("ButtonContinue");
  AwaitText("Three shores");

  Click("ButtonRemoveCourses");
  Click("ButtonDelete");
  Look("courses-to-remove");
  Click("ButtonRemoveCourses");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Look("remove-course");
  Click("ButtonConfirm");
  AwaitText("No course of your own yet");
  PressBack();
  RunUntil([&] { return Seen("ButtonCreateClubTournament"); });
  Look("club-page-again");
}

TEST_F(CustomCourse, IsMadeOnceWhateverGetsLost) {
  OpenClubPage();
  Click("ButtonCreateCourse");
  AwaitText("No course of your own yet");
  BeginCourse("Two shores");
  Click("ButtonConfirm");
  ChooseSource("ButtonCourse00");
  for (int i = 0; i < 5; ++i) Drag(Source(i), Target(i));
  ChooseSource("ButtonCourse01");
  for (int i = 0; i < 4; ++i) Drag(Source(i), Target(5 + i));
  const std::string courses = "/countryclub/courses/virtual";
  server.Fault("kind=drop&operation=" + courses + "/create");
  server.Fault("kind=status&value=500&operation=" + courses);
  Click("ButtonContinue");
  CloseDialog();       // the reply is lost
  Click("Button2_2");  // the list of courses can't be loaded, either
  Click("ButtonContinue");
  Click("ButtonConfirm");
  Click("ButtonContinue");
  AwaitText("Two shores");
  EXPECT_EQ(CountOf("Two shores"), 1);
  EXPECT_EQ(CallsOf(courses + "/create"), 1);
}

// A course that can't be deleted stays, and the others are still deleted.
TEST_F(CustomCourse, StaysWhenTheServerRefusesToDeleteIt) {
  RawClient director(server);
  director.SignIn("Alex", "larkclub5");
  director.token = director.Store("/auth/token", "id=").body;
  const auto build = [&](const std::string& name) {
    const std::string holes = "LARK-2,GULL-1,LARK-3,GULL-4,LARK-18,GULL-2,LARK-9,GULL-9,LARK-5";
    const std::string course =
        director.Store("/countryclub/courses/virtual/create", "name=" + name + "&holes=" + holes).body;
    const auto begin = course.find("<Code>") + 6;
    return course.substr(begin, course.find("</Code>") - begin);
  };
  const std::string first = build("First shore");
  build("Second shore");
  OpenClubPage();
  Click("ButtonCreateCourse");
  AwaitText("Second shore");

  server.Fault("kind=status&value=500&times=0&operation=/countryclub/courses/real");
  Click("ButtonCreateCourse");
  CloseDialog();
  server.Post(server.Http() + "/control/clear", "");
  EXPECT_TRUE(Reads("First shore"));
  server.Fault("kind=apiError&value=CountryClub_AccessDenied&operation=/countryclub/courses/virtual/" + first +
               "/delete");
  Click("ButtonRemoveCourses");
  for (auto* entry : world.Root()->FindAllInChildren<CC_CourseEntry>()) UiInput::Click(entry->deleteButton->gameObject);
  Pass(1);
  Click("ButtonRemoveCourses");
  Click("ButtonConfirm");
  CloseDialog();
  RunUntil([&] { return !Reads("Second shore"); });
  EXPECT_TRUE(Reads("First shore"));
}

TEST_F(CustomCourse, ListScrollsWhileAHoleIsDragged) {
  OpenClubPage();
  Click("ButtonCreateCourse");
  RunUntil([&] { return Reads("No course of your own yet"); });
  Click("ButtonCreateCourse");
  Type("CourseNameInput", "Eighteen larks");
  Click("EighteenHoles");
  Click("ButtonContinue");
  Click("ButtonConfirm");
  ChooseSource("ButtonCourse00");
  auto* places = Seen(Target(0))->FindInParents<ScrollView>();
  whileDragging = [&] {
    Input::InjectTouch(0, Touch::Phase::Moved, {700, 40});  // the lower edge of the list
    RunUntil([&] { return places->DragAmount().y > 0.99F; });
  };
  Drag(Source(0), Target(1));
  EXPECT_THAT(FilledPlaces(), testing::ElementsAre(testing::Gt(5U)))
      << "the hole should land on a place further down the list";

  whileDragging = [] { Application::SetFocused(false); };  // as when a call comes in
  Drag(Source(1), Target(14));
  Application::SetFocused(true);
  EXPECT_EQ(FilledPlaces().size(), 1U);
}
