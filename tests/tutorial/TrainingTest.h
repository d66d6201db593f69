#pragma once
#include "core/strings/ZuzuStrings.h"
#include "engine/input/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/TopMenuPlayPanel.h"
#include "net/api/multiplayer/GetSavedGameRequest.h"
#include "play/RoundTest.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterInteractionPanel.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotResult.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/training/aim/FTEAimPanel.h"
#include "tutorial/training/coach/FTECaddieTipPanel.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/putting/FTEFlowPutterCommand.h"
#include "tutorial/training/putting/TrainingCompletePanel.h"
#include "tutorial/training/swing/FTEFirstShotPanel.h"
#include "tutorial/training/swing/FTEFlowShotCommand.h"

struct Training : RoundTest {
  void Replay() {  // from the play menu
    GoHome();
    Click("ButtonPlayMenu");
    const auto* menu = Await<TopMenuPlayPanel>();
    if (HasFailure()) return;
    GameObject* card = menu->GetTopMenuPlayEntry(TopMenuPlayEntryMode::SwingTraining)->gameObject;
    PointerEvents::Of(card)->onClick.Raise(card);
  }
  std::string CoachSays() {
    auto* coach = Find<FTEMarbrookPanel>();
    if (!coach) return "";
    for (const Label* label : coach->gameObject->FindAllInChildren<Label>()) {
      if (label->gameObject->name == "message" && label->AlphaOnScreen() > 0) return label->Text();
    }
    return "";
  }
  void AwaitCoach(const std::string& key) {
    SCOPED_TRACE(key);
    const std::string text = ZuzuStrings::TapOrClick(StringTable::GetExpandedString("FTEMarbrookEntry." + key));
    RunUntil([&] { return CoachSays() == text; });
    if (HasFailure()) ADD_FAILURE() << "the coach says: " << CoachSays();
  }

  // Pushes the slider up with a finger, and lets go. 1 is the end of the meter.
  void Pull(float power) {
    if (HasFailure()) return;
    const Ref<SwingMeterInteractionPanel> slider(Await<SwingMeterInteractionPanel>());
    const UiCamera* camera = UiCamera::FindForLayer(slider->gameObject->layer);
    const Vector2 grip(camera->WorldToScreen(slider->SwingMeterLowerLocation()));
    RunUntil([&] {
      const GameObject* hit = UiInput::At(grip);
      return hit && hit->name == "SwingSlider";
    });
    const float full = GameLogic::ActiveSession().swingMeterParameters->screenMeterWidthPercent * Screen::Height();
    const Vector2 end = grip + Vector2(0, UiInput::DragThreshold() + power * full);
    Finger(Touch::Phase::Began, grip);
    Finger(Touch::Phase::Moved, (grip + end) / 2.0F);
    Finger(Touch::Phase::Moved, end);
    Finger(Touch::Phase::Ended, end);
  }
  void Finger(Touch::Phase phase, const Vector2& pixel) {
    Input::InjectTouch(0, phase, pixel);
    world.Step(0.001);
  }
  void TapTooEarly() {  // but where taps already count
    if (HasFailure()) return;
    const Ref<SwingMeterPanel> meter(Find<SwingMeterPanel>());
    const Widget& bar = *meter->gameObject->FindByName("spriteSwing")->Find<Widget>();
    const UiCamera* camera = UiCamera::FindForLayer(meter->gameObject->layer);
    const Vector2 place = Vector2(meter->display->TooEarlySwingWorldSpace()) - Vector2(40, 0);
    while (meter->State() == SwingMeterPanel::SwingMeterState::SetAccuracy &&
           camera->WorldToScreen(bar.WorldCorners()[3]).x < place.x) {
      world.Step(0.005);
    }
    Photograph("training-1-tap");
    Finger(Touch::Phase::Began, place);
    Finger(Touch::Phase::Ended, place);
  }
  void TapAtOnce() {  // before the bar is in the half of the meter where taps count
    if (HasFailure()) return;
    const Vector2 place(Screen::Width() / 2, Screen::Height() / 2);
    Finger(Touch::Phase::Began, place);
    Finger(Touch::Phase::Ended, place);
  }
  void SwingInVain(float power) {  // the server refuses the shot
    server.Fault("operation=HitBallE&kind=errorCode&value=5");
    SwingWithSlider(power);
    CloseDialog();
  }
  void SwingWithSlider(float power) {
    Pull(power);
    if (!HasFailure()) TapInMiddle();
  }
  void DragAimOntoPin() {
    const Ref<FTEAimPanel> panel(Await<FTEAimPanel>());
    if (HasFailure()) return;
    const auto middle = [&](const char* name) {
      const GameObject* object = panel->gameObject->FindByName(name);
      return Vector2(UiCamera::FindForLayer(object->layer)->WorldToScreen(object->transform.Position()));
    };
    const Vector2 from = middle("AimMarker"), to = middle("haloParent");
    Finger(Touch::Phase::Began, from);
    Finger(Touch::Phase::Moved, from + Vector2(0, 40));
    Finger(Touch::Phase::Ended, from + Vector2(0, 40));
    EXPECT_FALSE(panel->Aimed()) << "aiming beside the pin should not count as aimed";
    Pass(0.2);
    Finger(Touch::Phase::Began, from);
    Finger(Touch::Phase::Moved, (from + to) / 2.0F);
    Finger(Touch::Phase::Moved, to);
    Finger(Touch::Phase::Ended, to);
    EXPECT_TRUE(panel->Aimed());
  }
  void LearnToSwing() {
    AwaitCoach("ExplainSwingButton");
    Photograph("training-1-swing");
    Pull(0.5);  // too weak
    AwaitCoach("ExplainSwingButton");
    Pull(0.9F);
    TapTooEarly();
    RunUntil([&] { return CoachSays() == ZuzuStrings::HitTooEarly(); });
    Photograph("training-1-early");
    AwaitCoach("ExplainSwingButton");
    Pull(0.9F);
    TapAtOnce();
    RunUntil([&] { return CoachSays() == ZuzuStrings::HitTooEarly(); });
    AwaitCoach("ExplainSwingButton");
    Pull(0.9F);  // and no tap
    AwaitCoach("AskForTap");
    Pass(0.5);
    Photograph("training-1-no-tap");
    EXPECT_FALSE(Reads(ZuzuStrings::TapAnywhere())) << "no tap should be asked for after the bar has run out";
    const std::string advice = CoachSays();
    Pass(3.5);
    EXPECT_EQ(CoachSays(), advice) << "the advice should stay long enough to be read";
    AwaitCoach("ExplainSwingButton");
    EXPECT_TRUE(Game().ActivePlayerHoleSession().shotResults.empty());
    EXPECT_FALSE(Seen("BuySlowBoostButton")) << "no boost should be sold during the training";
    SwingWithSlider(0.9F);
    AwaitCoach("ExplainAccuracy");
    EXPECT_EQ(Game().ActivePlayerHoleSession().shotResults.size(), 1u);
    Pass(2);
    Photograph("training-2-accuracy");
    Click("ButtonContinue");
    AwaitCoach("AskForSecondShot");
    SwingInVain(0.9F);
    AwaitCoach("AskForSecondShot");
    SwingWithSlider(0.9F);
    AwaitCoach("ExplainMap");
    Photograph("training-3-map");
    Click("ButtonContinue");
    AwaitCoach("ExplainZoom");
    Pass(0.5);
    Photograph("training-3-zoom");
    Click("ButtonCamera");
    AwaitCoach("ExplainAimer");
    Photograph("training-4-aim");
    DragAimOntoPin();
    AwaitCoach("ExplainDraggingAimer");
    Pass(2);
    Photograph("training-5-aimed");
    Click("ButtonContinue");
    AwaitCoach("ExplainZoomOut");
    Photograph("training-6-zoom-out");
    Click("ButtonZoomOut");
  }
  void LearnToPutt() {
    Click("ButtonBegin");
    AwaitCoach("ExplainReverseView");
    Photograph("training-8-reverse");
    EXPECT_FALSE(Seen("ButtonPuttPreviewRight"));
    Click("ButtonCamera");
    AwaitCoach("ExplainReadGreen");
    Photograph("training-9-green");
    Click("ButtonContinue");
    AwaitCoach("ExplainGreenDots");
    Photograph("training-9-dots");
    Click("ButtonContinue");
    AwaitCoach("ExplainToMoveAim");
    Pass(1);
    Photograph("training-10-putt-aim");
    DragAimOntoPin();
    AwaitCoach("ExplainGoodAim");
    Pass(2);
    Photograph("training-10-putt-aimed");
    Click("ButtonContinue");
    AwaitCoach("ExplainPuttPower");
    Photograph("training-11-putt-power");
    Pull(0.5F);
    TapAtOnce();
    RunUntil([&] { return CoachSays() == ZuzuStrings::HitTooEarly(); });
    AwaitCoach("ExplainPuttPower");
    Pull(0.5F);
    AwaitCoach("AskForTap");
    Photograph("training-11-putt-no-tap");
    EXPECT_FALSE(Reads(ZuzuStrings::TapToHitBall())) << "no tap should be asked for after the bar has run out";
    AwaitCoach("ExplainPuttPower");
    Pull(0.5F);
    TapTooEarly();
    AwaitText(ZuzuStrings::HitTooEarly());
    Pass(1);
    Photograph("training-11-putt-early");
    Click("ButtonContinue");
    AwaitCoach("ExplainPuttPower");
    SwingInVain(0.5F);
    AwaitCoach("ExplainPuttPower");
  }
  void PlayThrough() {  // from the first title to home
    Await<FTEFlowShotCommand>();
    EXPECT_FALSE(Find<TopMainMenuCommand>());
    RunUntil([&] { return Seen("ButtonBegin"); });
    Pass(0.5);
    Photograph("training-0-title");
    Click("ButtonBegin");
    LearnToSwing();
    RunUntil([&] { return CoachSays().find("30") != std::string::npos; });
    Photograph("training-7-alone");
    SwingInVain(0.9F);
    RunUntil([&] { return CoachSays().find("30") != std::string::npos; });
    server.OrderShot("feet=80");
    SwingWithSlider(0.9F);
    Await<FTECaddieTipPanel>();
    Pass(0.5);
    Photograph("training-7-tip");
    Click("ButtonContinue");
    RunUntil([&] { return CoachSays().find("30") != std::string::npos; });
    server.OrderShot("feet=12");
    SwingWithSlider(0.9F);
    Await<FTECaddieTipPanel>();
    Pass(0.5);
    Photograph("training-7-close");
    Click("ButtonContinue");

    Await<FTEFlowPutterCommand>();
    RunUntil([&] { return Seen("ButtonBegin"); });
    Pass(0.5);
    Photograph("training-8-title");
    LearnToPutt();
    server.OrderShot("feet=3");
    SwingWithSlider(0.5F);
    Await<TrainingCompletePanel>();
    Click("ButtonContinue");
    AwaitCoach("ExplainPuttPower");
    Pass(2);
    Photograph("training-11-putt-again");
    EXPECT_LT(RenderObjectController::Instance()->aimGrid->heightRange, 1)
        << "the grid's height range should be small enough to show slopes";
    Pull(0.5F);
    Photograph("training-11-putt-tap");
    TapInMiddle();
    Await<TrainingCompletePanel>();
    Pass(0.5);
    Photograph("training-12-complete");
    Click("ButtonContinue");
    Await<TopHomeMenuPanel>();
  }
};
