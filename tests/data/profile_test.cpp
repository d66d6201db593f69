/*
 * Checks that loading the profile refreshes the current player and turns the session's pending
 * level-up messages into an ordered list of notices. The test signs in first and works on the
 * shared ClientSession, which supplies both the user and the messages.
 */
#include "account/LoginCommand.h"
#include "account/signin/AutoLoginCommand.h"
#include "clubs/CountryClubNewLevelMessage.h"
#include "clubs/levels/CountryClubLevelUpCommand.h"
#include "net/OnlineTest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "player/LoadProfileCommand.h"
#include "progression/levels/LevelAndTierUpCommand.h"
#include "state/player/PlayerLogic.h"

namespace {
class ProfileRefresh : public OnlineTest {
 protected:
  void Refresh() {
    const auto command = LoadProfileCommand::Create(nullptr);
    Finish(command);
    EXPECT_EQ(command->result, LoadProfileCommand::Result::Success);
  }
};
}  // namespace

TEST_F(ProfileRefresh, ShowsTierLevelUpBeforeClubLevelUp) {
  RavorerRequestQueueCommand::Init();
  SignIn();
  ClientSession::Instance().userId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01";
  Refresh();
  ASSERT_TRUE(PlayerLogic::CurrentPlayer());
  // The refresh has to overwrite this impossible balance, so a value of 0 or more shows that new
  // data arrived.
  PlayerLogic::CurrentPlayer()->credits = -1;
  Refresh();
  EXPECT_GE(PlayerLogic::CurrentPlayer()->credits, 0);

  ClientSession& session = ClientSession::Instance();
  session.newTierMessages.emplace_back();
  session.newCountryClubLevelMessages.emplace_back();
  // The sequence is read from a command that has not run, so it depends on the session alone.
  const auto notices = LoadProfileCommand::Create(nullptr)->GetLevelUpSequence();
  ASSERT_EQ(notices.size(), 2U);
  EXPECT_TRUE(std::dynamic_pointer_cast<LevelUpDeepLink>(notices[0]));
  EXPECT_TRUE(std::dynamic_pointer_cast<CountryClubLevelUpDeepLink>(notices[1]));
  const auto login = LoginCommand::Create(nullptr, false, false);
  // With an automatic login as its parent, the command reports no notices.
  EXPECT_TRUE(LoadProfileCommand::Create(AutoLoginCommand::Create(login))->GetLevelUpSequence().empty());
}
