/*
 * Checks what leaves the game when a player shares: the link that a prepared post opens, the
 * screenshots that may go out and the question for the permission to publish. One test plays a
 * round until a birdie brings up the panel; the others start from a signed-in player. The
 * permission test swaps in a network client whose two flags decide how each login ends.
 */
#include <gmock/gmock.h>

#include "account/networks/FacebookManager.h"
#include "engine/device/Device.h"
#include "engine/files/UserFiles.h"
#include "net/SignedInTest.h"
#include "play/RoundTest.h"
#include "social/sharing/FacebookPermissionsCommand.h"
#include "social/sharing/SocialLogic.h"
#include "social/sharing/TwitterMessagePanel.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

namespace {
struct SharingABirdie : RoundTest {};

TEST_F(SharingABirdie, SponsorPromptOpensAPreparedPost) {
  StartRound({.gameMode = GameMode::Ranked, .tournamentId = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6101"});
  PlayShot("feet=60");
  PlayShot("feet=40");
  server.OrderShot("end=cup");
  Swing();
  const auto* question = Await<TwitterMessagePanel>();
  ASSERT_TRUE(question);
  EXPECT_THAT(question->messageLabel->Text(), testing::StartsWith("The harbour loves a birdie."));
  Pass(1);
  Photograph("post-birdie");
  Click("Button_Twitter");
  RunUntil([&] { return !Find<TwitterMessagePanel>(); });
  const std::string url = Device::OpenedUrls().at(0);
  // The text is percent-encoded as UTF-8, so the curly apostrophe becomes three bytes, %E2%80%99.
  // A bare ampersand would end the text parameter early, and a bare # would cut off the rest as a
  // fragment.
  EXPECT_THAT(url, testing::EndsWith("/intent/tweet?text=Birdie%20at%20the%20Harbour%20Open%21%20Wind%20%26%20water%20"
                                     "couldn%E2%80%99t%20stop%20me.%20%23zuzu&lang=en"));
  EXPECT_EQ(server.Get(url).status, 200);
}

struct Sharing : SignedInTest {};

TEST_F(Sharing, FilesOutsideTheScreenshotFolderAreNotShared) {
  UserFiles::Write("private/key.png", "secret");
  // One name has no file, one belongs to an existing file in another folder and one climbs out
  // with "..".
  for (const char* name : {"missing.png", "private/key.png", "../key.png"}) SocialLogic::ShareScreenShot(name, "36");
  EXPECT_EQ(Device::Clipboard(), "");
}

// Has a signed-in user, and grants permissions as the test says.
struct PublishingNetwork final : SocialNetworkClient {
  void Login(const std::vector<std::string>& wanted, std::function<void(const LoginAnswer&)> done) override {
    ++questions;
    // With opens true and grants false, the login goes through without adding a permission.
    if (grants) given = wanted;
    done({opens, {}, {}});
  }
  void Logout() override {}
  std::optional<std::string> AccessToken() const override { return "token"; }
  std::vector<std::string> Permissions() const override { return given; }
  void GraphRequest(const std::string&, std::function<void(const std::optional<Texts>&)>) override {}
  std::string GraphAddress() const override { return {}; }
  void LogEvent(const std::string&, const Texts&) override {}

  bool opens = false, grants = false;
  int questions = 0;
  std::vector<std::string> given;
};

TEST_F(Sharing, PublishPermissionIsSavedAndRefusalsAreCounted) {
  const auto network = std::make_shared<PublishingNetwork>();
  FacebookManager::SetClient(network);
  const auto ask = [&] { Finish(FacebookPermissionsCommand::Create(nullptr)); };
  ask();
  EXPECT_EQ(network->questions, 0) << "permission should not be requested without a linked account";

  PlayerLogic::CurrentPlayer()->facebookUserId = "77";
  ask();
  network->opens = true;
  ask();
  EXPECT_EQ(PlayerLogic::FacebookPermissionSkipAmount_Current(), 2);
  EXPECT_THAT(server.Log(), testing::Not(testing::HasSubstr("setpermissions")));

  network->grants = true;
  ask();
  ask();
  // Five calls of ask lead to three questions: none without a linked account, two refused, one
  // granted, and none again once the permission is held. The two refusals each add one to the skip
  // amount.
  EXPECT_EQ(network->questions, 3);
  EXPECT_EQ(PlayerLogic::FacebookPermissionSkipAmount_Current(), 2);
  EXPECT_THAT(server.Log(), testing::HasSubstr("/user/Facebook/setpermissions"));
}
}  // namespace
