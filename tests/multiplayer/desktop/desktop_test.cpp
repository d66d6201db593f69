#include "multiplayer/desktop/TopMultiplayerDesktopCommand.h"
#include "multiplayer/desktop/TopMultiplayerDesktopPanels.h"
#include "shop/catalogue/ShoppingTest.h"

using DesktopGames = ShoppingTest;

TEST_F(DesktopGames, SetupStepsOpenInOrderAndLeadBack) {
  Arrive();
  const auto chain = TopMultiplayerDesktopCommand::Create(nullptr, TopMenuPlayEntryMode::MatchPlay);
  chain->Run();
  Await<TopMultiPlayerDesktopCourseSelectPanel>();
  Pass(1);
  Click("ButtonCourse01");
  Click("ButtonClose");
  Await<TopMultiPlayerDesktopCourseSelectPanel>();
  Pass(1);
  Click("ButtonCourse01");
  Click("ButtonCreate");
  Await<TopMultiPlayerDesktopGameSettingsPanel>();
  Pass(1);
  Click("ButtonBack");
  Await<TopMultiPlayerDesktopCourseSelectPanel>();
  Pass(1);
  Click("ButtonBack");
  AwaitEnd(chain);
  EXPECT_EQ(chain->result, TopMultiplayerDesktopCommand::CommandResult::Back);
}

TEST_F(DesktopGames, WagerScreenShowsTheTotalStakeAndFee) {
  Arrive();
  const auto wager = TopMultiplayerDesktopWagerCommand::Create(nullptr, {});
  wager->Run();
  const std::pair<const char*, std::array<const char*, 4>> sums[] = {
      {"10", {"10", "90", "9", "99"}}, {"100", {"100", "900", "99", "999"}}, {"1", {"1", "9", "0", "9"}}};
  for (const auto& [typed, shown] : sums) {
    Type("wagerAmountInput", typed);
    const char* const lines[] = {"perHoleValue", "totalChallengeAmount", "fee", "totalCredits"};
    for (std::size_t i = 0; i < 4; ++i) {
      EXPECT_EQ(Seen(lines[i])->FindByName("value")->Find<Label>()->Text(), shown[i]) << typed << " " << lines[i];
    }
  }
  Photograph("desktop-wager");
  Click("ButtonSubmit");
  AwaitEnd(wager);
  EXPECT_EQ(wager->gameSettings.wager, 1);
}
