#include <gmock/gmock.h>

#include "account/SignInScreens.h"
#include "app/start/Bootstrap.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "chance/Fingers.h"
#include "core/strings/StringTable.h"
#include "engine/input/PressKey.h"
#include "engine/ui/controls/TextInput.h"

using NamingAFigure = SignInScreens;

TEST_F(NamingAFigure, FigureIsShownAndSuggestedNameNeedsConfirmation) {
  BuildFirstScene();
  Click("newPlayerButton");
  RunUntil([&] { return Seen("nameInput"); });
  ASSERT_FALSE(HasFailure());
  for (int frame = 0; frame < 10; ++frame) world.Step(0.05);
  EXPECT_TRUE(AvatarManager::IsInitialized() && (*AvatarDisplayCommand::instance)->IsShowing());
  const auto leftOf = [&](const char* name) {
    return Seen("nameInput")->FindByName(name)->Find<Widget>()->WorldCorners()[0].x;
  };
  EXPECT_NEAR(leftOf("Text"), leftOf("Hint"), 0.002);

  Type("nameInput", "Robin");
  Click("nextButton");
  RunUntil([&] { return Seen("errorMark"); });
  EXPECT_THAT(TextOf("alertMessage"), testing::HasSubstr("This name is taken"));
  PressKey(KeyCode::Return);  // ignored: the suggested name has only just appeared
  const Vector2 confirm = Fingers::PixelOf(*Seen("nextButton"));
  for (int taps = 0; taps < 3; ++taps) {
    Input::InjectTouch(0, Touch::Phase::Began, confirm);
    world.Step();
    Input::InjectTouch(0, Touch::Phase::Ended, confirm);
    for (int frame = 0; frame < 6; ++frame) world.Step(0.05);
  }
  EXPECT_TRUE(TextInput::Selected()) << "a tap that is ignored should leave the text field selected";
  EXPECT_TRUE(Seen("errorMark")) << "quick taps should not accept a name that has just been suggested";
  Type("nameInput", "Robinia");
  world.Step();
  EXPECT_FALSE(Seen("errorMark")) << "the error should disappear when the name changes";
  EXPECT_EQ(TextOf("alertMessage"), StringTable::GetExpandedString("SignUpRequest.Signup_UsernameInvalid"));
}
