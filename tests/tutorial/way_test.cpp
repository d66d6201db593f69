// Plays a new player's first steps, from the "New player" button to a home screen without restrictions. The player
// can't read, and presses what a tour leaves free, or else any button that leads on.
#include "app/start/Bootstrap.h"
#include "engine/input/Input.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/UiInput.h"
#include "progression/levels/LevelUpPanel.h"
#include "progression/rewards/GenericBadgedModalPanel.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/packs/MultiPackOpeningPanel.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "tutorial/TrainingTest.h"
#include "tutorial/covers/FTECoverPanel.h"

struct FirstSteps : Training {
  FirstSteps() { server.Post(server.Http() + "/control/bots?mood=loses", ""); }
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }

  static Vector2 PixelOf(const GameObject* object) {
    const auto corners = object->Find<Widget>()->WorldCorners();
    return Vector2(UiCamera::FindForLayer(object->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5F));
  }
  GameObject* Pressable(const std::string& name) {
    for (const Widget* widget : world.Root()->FindAllInChildren<Widget>()) {
      GameObject* const object = widget->gameObject;
      if (object->name != name || object->IsMarked() || widget->AlphaOnScreen() <= 0) continue;
      if (UiInput::At(PixelOf(object)) == object) return object;
    }
    return nullptr;
  }
  // Returns null if the player has to wait.
  const GameObject* NextPress() {
    for (const char* way : {"AnyClickButton", "ButtonConfirm", "Button_Continue", "ButtonContinue", "ButtonContinue2",
                            "continueButton", "ButtonGeneric", "TapArea", "ButtonCancel", "Button_No", "ButtonNo",
                            "Button_SponsorActivate", "ButtonActivateNow"}) {
      if (const GameObject* button = Pressable(way)) return button;
    }
    if (const auto* cover = Find<FTECoverPanel>()) {
      if (const GameObject* rent = Pressable("ButtonRent")) return rent;  // the tour leaves the whole card free
      const GameObject* frame = cover->gameObject->FindByName("cutOut");
      return frame && frame->IsActiveInTree() && UiInput::At(PixelOf(frame)) ? frame : nullptr;
    }
    const GameObject* play = Pressable("ButtonPlay");
    return play ? play : Pressable("ButtonBack");
  }
  bool IsFree() {
    return FTELogic::IsMandatoryFteComplete() && !Find<FTECoverPanel>() && Find<TopHomeMenuPanel>() &&
           Pressable("ButtonPlay");
  }

  // Plays on until the home screen is free, or `hasCome` returns true.
  void GoOn(const std::function<bool()>& hasCome = [] { return false; }) {
    const double latest = Clock::Time() + 7200;  // game time, which runs ahead while other players need real seconds
    while (!HasFailure() && !hasCome() && !IsFree()) {
      if (Clock::Time() > latest) {
        Photograph("way-stuck");
        FAIL() << "the player should not get stuck";
      }
      Pass(0.7);
      if (hasCome()) return;
      if (IsMeterReady()) {
        PlayShot(Game().ActivePlayerHoleSession().shotResults.empty() ? "feet=12" : "end=cup");
      } else if (const GameObject* next = NextPress()) {
        const Vector2 pixel = PixelOf(next);
        if (takesPictures) Photograph("way-" + std::to_string(100 + picture++));
        Finger(Touch::Phase::Began, pixel);
        world.Step();
        Finger(Touch::Phase::Ended, pixel);
        for (int frame = 0; frame < 3; ++frame) world.Step();
      }
    }
  }

  bool takesPictures = false;  // of everything that is pressed
  int picture = 0;
};

TEST_F(FirstSteps, LeadFromSignUpToTheUnrestrictedHomeScreen) {
  takesPictures = true;
  BuildFirstScene();
  Click("newPlayerButton");
  Type("nameInput", "Marigold");
  Click("nextButton");
  PlayThrough();
  GoOn([&] { return FTELogic::IsReadyForSecondBotGame() && IsMeterReady(); });
  server.Fault("operation=SetFteCheckpoint&kind=drop");  // The call goes out again.
  GoOn([&] { return Find<MultiPackOpeningPanel>() && Reads("1,000"); });
  EXPECT_TRUE(Find<MultiPackOpeningPanel>()) << "the second match should bring coins";
  GoOn();
  EXPECT_EQ(Me().fteCurrentStep, "THIRD_MATCH");
  EXPECT_TRUE(FTELogic::HasSeenRentalFte());
  const auto* shirt = GearLogic::CurrentGearProgress("VelmoraShirt");
  ASSERT_TRUE(shirt);
  EXPECT_EQ(shirt->gearLevel, 2);
  EXPECT_EQ(Me().playerEquippedGear.shirtCode, "VelmoraShirt");
}

// The client ends at the worst moments. The player must not get stuck, and must keep all rewards.
TEST_F(FirstSteps, GoOnAfterEveryInterruption) {
  using Step = FTELogic::Mandatory;
  struct Moment {
    const char* name;
    std::function<bool()> hasCome;
  };
  const Moment moments[] = {
      {"the goals are explained", [&] { return Find<GenericBadgedModalPanel>() != nullptr; }},
      {"the first goal is collected", [] { return FTELogic::IsDone(Step::Goals); }},
      {"the first day is collected", [] { return FTELogic::IsDone(Step::DailyRewards); }},
      {"in the first match", [&] { return IsMeterReady(); }},
      {"after the first match", [] { return FTELogic::HasCompletedFirstBotGame(); }},
      {"a club is offered", [&] { return Find<LevelUpPanel>() && Pressable("ButtonRent"); }},
      {"the club is rented", [] { return FTELogic::HasSeenRentalFte(); }},
      {"a sponsor is chosen", [] { return SponsorLogic::IsSponsorshipActive(); }},
      {"in the second match", [&] { return IsMeterReady(); }},
      {"the pack is there", [] { return FTELogic::IsDone(Step::SecondMatch); }},
      {"the apparel is worn", [] { return Me().playerEquippedGear.shirtCode == "VelmoraShirt"; }},
      {"the apparel is upgraded", [] { return FTELogic::IsDone(Step::Apparel); }},
      {"in the third match", [&] { return IsMeterReady(); }},
  };
  StartClient("Toby", "trained3");
  GoHome();
  for (const Moment& moment : moments) {
    SCOPED_TRACE(moment.name);
    GoOn(moment.hasCome);
    ASSERT_FALSE(HasFailure());
    ASSERT_FALSE(FTELogic::IsMandatoryFteComplete());
    const std::string step = Me().fteCurrentStep;
    const auto coins = Me().coins;
    KillClientAndStartAgain();
    RunUntil([] { return PlayerLogic::CurrentPlayer() != nullptr; });
    ASSERT_FALSE(HasFailure());
    EXPECT_EQ(Me().fteCurrentStep, step);
    EXPECT_GE(Me().coins, coins);
  }
  GoOn();
  EXPECT_EQ(Me().fteCurrentStep, "THIRD_MATCH");
  const auto* shirt = GearLogic::CurrentGearProgress("VelmoraShirt");
  ASSERT_TRUE(shirt);
  EXPECT_EQ(shirt->gearLevel, 2);
}
