// Hints in ordinary rounds, for a player who has left the trainings early.
#include "engine/input/Input.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/UiInput.h"
#include "play/RoundTest.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/choice/SwingTypeCommand.h"
#include "play/world/camera/GameCamera.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/FTELogic.h"

namespace {
struct TrainingTips : RoundTest {
  void PlayOntoGreen(const std::string& order) {
    StartClient("Casey", "first9");
    StartRound({.holes = "hole_3"});
    server.OrderShot(order);
    Swing();
  }
  void DragAimer(const Vector2& by) {
    const Ref<AimPanel> aimer(Await<AimPanel>());
    if (HasFailure()) return;
    const Camera* camera = GameCamera::Instance()->gameObject->Find<Camera>();
    Vector2 from;
    RunUntil([&] {  // until the view from behind the hole is shown
      from = Vector2(camera->WorldToScreen(aimer->gameObject->transform.TransformPoint({0, 40, 0})));
      return UiInput::At(from) == aimer->gameObject;
    });
    for (const auto& [phase, pixel] :
         {std::pair(Touch::Phase::Began, from), std::pair(Touch::Phase::Moved, from + by),
          std::pair(Touch::Phase::Moved, from + by * 2.0F), std::pair(Touch::Phase::Ended, from + by * 2.0F)}) {
      Input::InjectTouch(0, phase, pixel);
      world.Step(0.001);
    }
  }
};

TEST_F(TrainingTips, PuttingTipsAppearInOrderAndOnlyOnce) {
  PlayOntoGreen("feet=30");
  AwaitBallAtRest();
  RunUntil([&] { return Seen("leftReverseCamTip"); });
  Photograph("tip-1-camera");
  Click("Button_Camera");
  RunUntil([&] { return Seen("moveAimerLabel"); });
  EXPECT_FALSE(Seen("leftReverseCamTip"));
  Pass(1);
  Photograph("tip-2-aim");
  DragAimer({20, 0});
  RunUntil([&] { return Seen("putterTooltip"); });
  Photograph("tip-3-power");
  EXPECT_FALSE(FTELogic::IsDone(FTELogic::Module::PuttTips));

  // The buttons work while the tip is shown, and afterwards.
  const Button& swingType = *Find<SetupShotPanel>()->swingTypeButton;
  Click("ButtonSwingType");
  const Ref<SwingTypeCommand> chooser(Await<SwingTypeCommand>());
  chooser->Exit();
  RunUntil([&] { return swingType.IsEnabled(); });
  PlayShot("feet=9", 0.5F);
  EXPECT_TRUE(FTELogic::IsDone(FTELogic::Module::PuttTips));
  EXPECT_FALSE(Seen("leftReverseCamTip"));
}

TEST_F(TrainingTips, PuttingTipsReturnUntilThePlayerFollowsThem) {
  PlayOntoGreen("feet=30");
  AwaitBallAtRest();
  RunUntil([&] { return Seen("leftReverseCamTip"); });
  server.OrderShot("feet=9");
  Swing(0.5F);
  EXPECT_FALSE(Seen("leftReverseCamTip"));
  AwaitBallAtRest();
  EXPECT_FALSE(FTELogic::IsDone(FTELogic::Module::PuttTips));
  RunUntil([&] { return Seen("leftReverseCamTip"); });
}

TEST_F(TrainingTips, TheFirstGimmeIsPointedOut) {
  PlayOntoGreen("feet=1");
  Await<FTECoverPanel>();
  Pass(1);
  Photograph("tip-gimme");
  Click("ButtonTryPutt");
  AwaitShotSetup();
  server.OrderShot("feet=1");
  Swing(0.2F);
  RunUntil([&] { return Seen("ButtonGimme"); });
  EXPECT_FALSE(FTELogic::IsDone(FTELogic::Module::Gimme));
  Click("ButtonGimme");
  RunUntil([&] { return FTELogic::IsDone(FTELogic::Module::Gimme); });
  EXPECT_FALSE(Find<FTECoverPanel>());
}
}  // namespace
