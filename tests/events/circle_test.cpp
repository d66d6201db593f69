/*
 * Plays the winners' circle from the link that opens it to the chest, the pack and the last shot,
 * with the server deciding where each ball ends up. Further tests cover a client that is killed
 * before the chest was opened and a match that was left behind. The last test needs no client: it
 * renders the chests in a world of its own and saves the pictures.
 */
#include <filesystem>
#include <fstream>
#include <gmock/gmock.h>

#include "Paths.h"
#include "data/BundleLoader.h"
#include "engine/device/Application.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "engine/files/Bundle.h"
#include "events/circle/WinnersCircleChestController.h"
#include "events/circle/WinnersCircleEventPanel.h"
#include "events/circle/WinnersCircleInfographicCommand.h"
#include "events/circle/WinnersCircleLogic.h"
#include "events/circle/WinnersCirclePrizePanel.h"
#include "events/circle/WinnersCircleRewardsPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/DeepLinkReceiver.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerGame.h"
#include "play/RoundTest.h"
#include "progression/rewards/GoalsAchievementsNotificationPanel.h"
#include "shop/gear/packs/MultiPackOpeningPanel.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

namespace {
struct Circle : RoundTest {
  // Opens the circle by a link that arrives before the menu knows that the circle is open.
  void Open(bool isLaunch) {
    const std::string address = "zuzu://WinnersCircle";
    // Has to be set before the client starts. In the other case the link is handed over once the
    // main menu is there.
    if (isLaunch) Application::SetLaunchAddress(address);
    StartClient("Alex", "larkclub5");
    // Returns without waiting for a window, so the test itself awaits the first panel.
    if (isLaunch) return;
    Await<TopMainMenuCommand>();
    DeepLinkReceiver::HandleDeepLinkActivation(address);
  }
  void Look(const std::string& name) {
    Pass(1);
    Photograph("circle-" + name);
  }
};
}  // namespace

TEST_F(Circle, OpensAChestForAShotIntoItsRing) {
  Open(true);
  Await<WinnersCircleInfographicPanel>();
  Look("introduction");
  Click("ButtonContinue");
  Await<WinnersCircleEventPanel>();
  Look("event");
  Click("Chest1");
  Await<WinnersCirclePrizePanel>();
  Look("prizes");
  Click("ButtonClose");
  Click("ButtonFAQ");
  Look("questions");
  Click("ButtonClose");

  // The first attempt fails on the server. Afterwards the same button must work again, so the
  // failure may not use up the free shot.
  server.Fault("operation=GameSetup&kind=status&value=500");
  Click("ButtonFreeShot");
  Await<ErrorDialogPanel>();
  Click("Button2_2");

  // Read before the shot, as the prize is checked by the difference.
  const auto coins = PlayerLogic::CurrentPlayer()->coins;
  // The result has to be ordered before the swing. Four feet from the hole is inside a ring and
  // wins a chest.
  server.OrderShot("feet=4");
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  Click("ButtonFreeShot");
  AwaitShotSetup();
  Look("tee");
  Swing();
  Pass(9);
  Photograph("circle-rings");
  Await<WinnersCircleRewardsPanel>();
  Look("chest");
  RunUntil([&] { return Seen("RewardItem_0") != nullptr; });
  Look("first-prize");
  EXPECT_FALSE(Find<GoalsAchievementsNotificationPanel>()) << "the goal notification should not cover the chest";
  Click("ButtonContinue");
  Await<MultiPackOpeningPanel>();
  EXPECT_FALSE(Find<WinnersCircleChestController>()) << "the chest should be gone when the pack is shown";
  Look("pack");
  Click("ButtonGeneric");
  // The first click opens the pack. The button then appears again, and the second click leads back
  // to the event.
  RunUntil([&] { return Seen("ButtonGeneric") != nullptr; });
  Look("pack-open");
  Click("ButtonGeneric");
  Await<WinnersCircleEventPanel>();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->coins, coins + 2500);
  EXPECT_TRUE(WinnersCircleLogic::TargetWon(*WinnersCircleLogic::CurrentWinnersCircleEvent(), 1));
  Look("won");

  // Fifteen feet outside the outermost ring, and then far from it.
  for (const auto& [order, name] : {std::pair("feet=60", "near-miss"), std::pair("feet=200", "miss")}) {
    // As 60 feet are fifteen outside the outermost ring, that ring ends at 45 feet. Both shots
    // miss, but at different distances, and each gets its own picture.
    server.OrderShot(order);
    // The free shot is gone by now, so another button starts the remaining ones.
    Click("ButtonTakeAShot");
    Swing();
    Await<WinnersCircleRewardsPanel>();
    Look(name);
    Click("ButtonMissedContinue");
    Await<WinnersCircleEventPanel>();
  }
  Pass(1);
  // One free shot and two more have been played, and none is left. The card in the menu must say
  // the same.
  EXPECT_FALSE(Seen("ButtonTakeAShot"));

  Click("ButtonBack");
  RunUntil([&] { return Seen("winnersCircleBillboardEntryPrefab") != nullptr; });
  Look("card");
  EXPECT_EQ(Seen("winnersCircleBillboardEntryPrefab")->FindByName("Fact")->FindInChildren<Label>()->Text(),
            "Shots left: 0");
}

TEST_F(Circle, AfterARestartTheInboxReportsTheOpenedChest) {
  Open(false);
  Click("ButtonContinue");
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  server.OrderShot("feet=4");
  Click("ButtonFreeShot");
  Swing();
  // The result must have reached the client before it is killed. The chest hasn't been opened on
  // screen by then.
  Await<WinnersCircleRewardsPanel>();
  KillClientAndStartAgain();
  // Waits for the button as well as the panel, because the next click needs it.
  RunUntil([&] { return Find<TopHomeMenuPanel>() && Seen("ButtonDailyBonus"); });
  Look("told");
  Click("ButtonDailyBonus");
  Click("ButtonInbox");
  // The player never saw the prize, so the message has to make up for it after the restart.
  AwaitText("Your shot in the winners’ circle has opened a chest.");
  Look("told-inbox");
}

TEST_F(Circle, CanBePlayedAfterAMatchWasInterrupted) {
  Open(false);
  Click("ButtonContinue");
  // The room stays if the match is given up after the session has expired.
  ClientSession::Instance().activeRavorerGame = std::make_shared<RavorerGame>();
  // The object of the old match is still set at this point and must not keep the shot from
  // starting.
  Click("ButtonFreeShot");
  AwaitShotSetup();
}

// Takes the pictures of the closed and open chests for `sample/pictures/circle`.
TEST(CircleChests, LookDifferentWhenClosedAndOpen) {
  Graphics graphics{{"", 64, 64, true}};
  World world;
  const auto folder = buildFolder / "pictures/chests";
  std::filesystem::create_directories(folder);
  // Each picture is compared with the one before it: an open chest with the same chest closed, and
  // a closed one with the open chest of the previous kind. The first is compared with an empty
  // picture.
  Picture former;
  for (const char* name : {"Pearl", "Crimson", "Marigold", "Magenta", "Emerald", "Azure"}) {
    const auto bundle = Bundle::FindPackaged(std::string("WinnersCircle/") + name);
    ASSERT_TRUE(bundle) << name;
    BundleLoader look(std::make_shared<const Bundle>(*bundle));
    const auto chest = WinnersCircleChestController::Create();
    chest->SetShader(look.FindTexture("Basecolor"), look.FindTexture("Normal"), look.FindTexture("Metallic"));
    chest->StopParticles();
    const auto target = New<RenderTarget>(1024, 512);
    chest->chestCamera->target = target;
    for (const char* state : {"", "-open"}) {
      // Set in the second round only, so the first picture shows the chest closed.
      if (*state) chest->SetTrigger("Open", "");
      // Forty steps of 0.05 make two seconds.
      for (int frame = 0; frame < 40; ++frame) world.Step(0.05);  // until the last spark has faded
      chest->chestCamera->Render();
      // Cuts the middle square out of the wide target: 1024 less 256 on either side leaves 512.
      const Picture picture = target->Read().Cut(256, 0, 512, 512);
      EXPECT_FALSE(picture == former) << name << state;
      former = picture;
      const auto png = picture.EncodePng();
      std::ofstream(folder / (name + std::string(state) + ".png"), std::ios::binary)
          .write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
    }
    // Removed at once, so that two chests never stand in the world together.
    chest->gameObject->DestroyNow();
  }
}
