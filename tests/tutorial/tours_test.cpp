#include "menu/TopHomeMenuPanel.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "play/RoundTest.h"
#include "player/PlayerLogic.h"
#include "shop/StoreDeepLinks.h"
#include "social/SocialDeepLinks.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"

namespace {
struct Tours : RoundTest {
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }

  bool IsFree(const std::string& name) {  // nothing lies over its middle
    const GameObject* object = Seen(name);
    if (!object) return false;
    const auto corners = object->Find<Widget>()->WorldCorners();
    const Vector3 middle = UiCamera::FindForLayer(object->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5f);
    return UiInput::At({middle.x, middle.y}) == object;
  }
  void Look(const std::string& picture) {
    Pass(1);
    Photograph("tour-" + picture);
  }
  void Reach(FTELogic::Mandatory step) {
    Finish(SetFteCheckpointCommand::Create(nullptr, step, ""));
    ASSERT_TRUE(FTELogic::IsDone(step));
  }
  void Open(const DeepLinkPtr& link) { Await<TopMainMenuCommand>()->DispatchDeepLink(link); }
};
}  // namespace

TEST_F(Tours, ANewPlayerCollectsTheFirstRewards) {
  StartClient("Toby", "trained3");
  Await<FTECoverPanel>();
  RunUntil([&] { return IsFree("ButtonWeeklyRewards"); });
  Look("home");
  for (const char* other : {"ButtonPlay", "ButtonProfile", "ButtonDailyBonus"}) EXPECT_FALSE(IsFree(other)) << other;

  Click("ButtonWeeklyRewards");
  RunUntil([&] { return Seen("ButtonContinue"); });
  Look("goals-welcome");
  Click("ButtonContinue");
  RunUntil([&] { return IsFree("ButtonCollect"); });
  Look("goals-collect");
  EXPECT_FALSE(IsFree("ButtonBack"));
  Click("ButtonCollect");
  RunUntil([&] { return Seen("ButtonContinue"); });
  Look("goals-reward");
  Click("ButtonContinue");

  RunUntil([&] { return IsFree("ButtonDailyBonusSection"); });
  Look("goals-daily");
  Click("ButtonDailyBonusSection");
  RunUntil([&] { return Seen("ButtonContinue"); });
  Click("ButtonContinue");
  RunUntil([&] { return IsFree("ButtonDay"); });
  Look("daily");
  Click("ButtonDay");
  while (!HasFailure() && !FTELogic::IsDone(FTELogic::Mandatory::DailyRewards)) Pass(0.5);
  for (int i = 0; i < 2; ++i) Click("ButtonContinue");  // the reward, then the way to the goals
  RunUntil([&] { return Seen("ButtonBack") && IsFree("ButtonBack"); });
  Click("ButtonBack");
  Await<TopHomeMenuPanel>();
  RunUntil([&] { return IsFree("ButtonPlay"); });
  EXPECT_EQ(Me().fteCurrentStep, "DAILY_REWARDS");
}

TEST_F(Tours, EachScreenExplainsItselfOnce) {
  StartClient("Tessa", "tours3");
  GoHome();
  struct Screen {
    const char* name;
    DeepLinkPtr link;
    FTELogic::Module module;
  };
  const Screen screens[] = {
      {"friends", std::make_shared<FriendsDeepLink>(), FTELogic::Module::Friends},
      {"play-menu", std::make_shared<TopMenuPlayDeepLink>(), FTELogic::Module::GameModesMobile},
      {"store", std::make_shared<ZazUrazDeepLink>(), FTELogic::Module::ZazUraz},
  };
  for (const Screen& screen : screens) {
    SCOPED_TRACE(screen.name);
    // The server doesn't hear of the first visit, so there is a second one.
    server.Fault("operation=SetFteCheckpoint&kind=errorCode&value=1");
    for (const bool isHeard : {false, true}) {
      Open(screen.link);
      Await<FTECoverPanel>();
      if (isHeard) Look(screen.name);
      const int told = CallsOf("SetFteCheckpoint");
      Click("AnyClickButton");
      RunUntil([&] { return CallsOf("SetFteCheckpoint") > told; });
      if (!isHeard) CloseDialog();
      RunUntil([&] { return FTELogic::IsDone(screen.module) == isHeard && !Find<FTECoverPanel>(); });
      Click("ButtonBack");
      Await<TopHomeMenuPanel>();
    }
    Open(screen.link);
    Pass(2);
    EXPECT_FALSE(Find<FTECoverPanel>());
    Click("ButtonBack");
    Await<TopHomeMenuPanel>();
  }
  EXPECT_EQ(Me().fteCurrentStep, "THIRD_MATCH");
}
