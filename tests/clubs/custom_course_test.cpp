#include "clubs/ClubFlowTest.h"
#include "engine/data/Conversion.h"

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
};
}  // namespace

TEST_F(CustomCourse, TakesItsHolesFromOthers) {
  OpenClubPage();
  Click("ButtonCreateCourse");
  AwaitText("No course of your own yet");
  Look("no-courses");
  Click("ButtonCreateCourse");
  RunUntil([&] { return Seen("CourseNameInput"); });
  EXPECT_FALSE(Seen("ButtonContinue")->Find<Button>()->IsEnabled()) << "it has no name yet";
  Type("CourseNameInput", "Two shores");
  Look("course-details");
  Click("ButtonContinue");
  RunUntil([&] { return Seen("DontShowAgain"); });
  Look("course-help");
  Click("DontShowAgain");
  PressBack();
  Look("no-source");

  ChooseSource("ButtonCourse00");
  whileDragging = [&] { Photograph("club-hole-in-hand"); };
  for (int i = 0; i < 5; ++i) Drag(Source(i), Target(i));
  Drag(Source(0), Target(6));  // it leaves the first place
  Drag(Target(6), Target(0), 0.6);
  Drag(Source(3), Target(1));  // taken: nothing happens
  ChooseSource("ButtonCourse01");
  for (int i = 0; i < 3; ++i) Drag(Source(i), Target(5 + i));
  EXPECT_FALSE(Seen("ButtonContinue")->Find<Button>()->IsEnabled()) << "a place is left";
  Drag(Source(3), Target(8));
  Look("course-complete");

  PressBack();  // to the details, and all is there when the player returns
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

  Click("ButtonRemoveCourses");
  Click("ButtonDelete");
  Look("courses-to-remove");
  Click("ButtonRemoveCourses");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Look("remove-course");
  Click("ButtonConfirm");
  AwaitText("No course of your own yet");
}
