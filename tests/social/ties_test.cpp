/*
 * Signs accounts in to a test server and checks what one of them sees after another has acted:
 * blocks, online and busy marks, friend notices and referral bonuses. Ask sends a typed request
 * through the fixture's own session and hands it back with its answer. Where two players must be
 * signed in side by side, a RawClient plays the second one; the other tests switch accounts by
 * calling SignIn again.
 */
#include <gmock/gmock.h>

#include "localserver/RawClient.h"
#include "net/OnlineTest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/progression/AwardReferralBonusesRequest.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/api/social/BuddyOpRequest.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/events/SocialEvents.h"

// How one player's requests affect another player on the local server.
struct PlayerRelations : OnlineTest {
  // Callers read state and response as soon as this returns, so the mode has to be Immediate
  // before the request is sent.
  template <class Call, class... Arguments>
  Ref<Call> Ask(const Arguments&... arguments) {
    const auto request = New<Call>(arguments...);
    request->executionMode = RavorerRequest::ExecutionMode::Immediate;
    Send(request);
    return request;
  }
  // A name that is missing from the buddy list gives false too, just like a buddy who is offline.
  bool IsOnline(const std::string& name) {
    const auto list = Ask<GetBuddyListRequest>();
    return std::ranges::any_of(list->response->actors, [&](const ActorData& actor) {
      return actor.username == name && actor.Has(ActorStatusFlags::Online);
    });
  }
};

TEST_F(PlayerRelations, OnlyTheBlockingPlayerCanRemoveABlock) {
  SignIn();
  for (const BuddyOp operation : {BuddyOp::Blocked, BuddyOp::RemoveBilateral, BuddyOp::RejectRequest}) {
    Ask<BuddyOpRequest>(operation, "Jordan");
  }
  SignIn("Jordan", "returns8");
  for (const BuddyOp operation :
       {BuddyOp::RemoveBilateral, BuddyOp::RejectRequest, BuddyOp::Blocked, BuddyOp::RemoveBlock}) {
    // Each of these is answered with Ok although the block stays, so it takes the refused
    // SendRequest below to show that Jordan could not lift it.
    EXPECT_EQ(Ask<BuddyOpRequest>(operation, "Robin")->state, Request::State::Ok);
  }
  EXPECT_EQ(Ask<BuddyOpRequest>(BuddyOp::SendRequest, "Robin")->errorCode, 141);
}

TEST_F(PlayerRelations, PlayersAreOnlineAfterSigningIn) {
  SignIn();
  EXPECT_FALSE(IsOnline("Jordan"));
  SignIn("Jordan", "returns8");
  EXPECT_TRUE(IsOnline("Robin"));
}

TEST_F(PlayerRelations, PlayersAreBusyOnlyDuringARound) {
  RawClient jordan(server);
  jordan.SignIn("Jordan", "returns8");
  SignIn();
  // Jordan polls for events before each look at the list. The lookup relies on Jordan being among
  // the buddies of the fixture's account.
  const auto seen = [&] {
    jordan.Game(kGenericRouter, "GetEvents", "");
    const auto list = Ask<GetBuddyListRequest>();
    const auto found = std::ranges::find(list->response->actors, "Jordan", &ActorData::username);
    return !found->Has(ActorStatusFlags::Online) ? "offline" : found->Has(UserConditions::Busy) ? "busy" : "free";
  };
  EXPECT_STREQ(seen(), "free");
  const std::string round = R"("Name":"Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=1;Hole=1")";
  jordan.Game(kGameServer, "GameSetup", round);
  EXPECT_STREQ(seen(), "busy");
  // This ends the busy state but keeps the round: ResumeGame below still finds it and returns the
  // GameId that the delete request needs.
  jordan.Game(kGameServer, "GetProfile",
              R"("UserId":"Jordan","FlashVersion":"","IncludeMultiPlayerResults":"0","SwingDeviceType":"0",)"
              R"("CancelOpenGames":"1")");
  EXPECT_STREQ(seen(), "free") << "a player in the menu should not be busy while a round is saved";
  const std::string id = AttributeOf(jordan.Game(kGameServer, "ResumeGame", ""), "GameId");
  EXPECT_STREQ(seen(), "busy");
  jordan.Game(kGameServer, "DeleteSavedGame", "\"GameStateId\":\"" + id + R"(","ReturnResult":"0")");
  EXPECT_STREQ(seen(), "free");
}

TEST_F(PlayerRelations, AcceptedFriendRequestNotifiesTheSender) {
  SignIn();
  // Clears a tie that may already exist, so that the request below starts from a known state.
  Ask<BuddyOpRequest>(BuddyOp::RemoveBilateral, "Jordan");
  Ask<BuddyOpRequest>(BuddyOp::SendRequest, "Jordan");
  RawClient jordan(server);
  jordan.SignIn("Jordan", "returns8");
  jordan.Game(kGenericRouter, "BuddyOp", R"("Type":"6","Username":"Robin")");
  const auto poll = Ask<GetEventsRequest>();
  // As gives null for an event of another kind, so the pointer is tested before its fields are
  // read. The count must be exactly 1, which makes a duplicate notice fail as well.
  const auto isYes = [](const auto& event) {
    const auto* news = event->template As<BuddyEvent>();
    return news && news->username == "Jordan" && news->type == int(BuddyOp::AcceptRequestAndAdd);
  };
  EXPECT_EQ(std::ranges::count_if(poll->response->events, isYes), 1);
}

TEST_F(PlayerRelations, ReferralCodeWorksOnceAndCountsForItsOwner) {
  // Builds the request by hand because Ask sends at once and leaves no chance to set
  // includeInventory first.
  const auto starlings = [&] {
    const auto profile = New<GetProfileRequest>("Noor");
    profile->includeInventory = true;
    profile->executionMode = RavorerRequest::ExecutionMode::Immediate;
    Send(profile);
    return std::ranges::find(profile->response->ballItems, "JEX_BALL_STARLING", &BallItemData::ballId)->count;
  };
  SignIn("Noor", "alone1");
  const auto before = starlings();
  EXPECT_EQ(Ask<AwardReferralBonusesRequest>("1001")->state, Request::State::Ok);
  EXPECT_NE(Ask<AwardReferralBonusesRequest>("1001")->state, Request::State::Ok);
  // A gain of 12 after two attempts shows that the refused one added nothing.
  EXPECT_EQ(starlings(), before + 12);
  EXPECT_EQ(Ask<GetProfileRequest>("Robin")->response->completedFriendReferralCount, 4);
}
