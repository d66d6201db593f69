#include <gmock/gmock.h>

#include "net/OnlineTest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/progression/AwardReferralBonusesRequest.h"
#include "net/api/social/BuddyOpRequest.h"
#include "net/api/social/GetBuddyListRequest.h"

// What one player's calls mean for another one, on the local server.
struct Ties : OnlineTest {
  template <class Call, class... Arguments>
  Ref<Call> Ask(const Arguments&... arguments) {
    const auto request = New<Call>(arguments...);
    request->executionMode = RavorerRequest::ExecutionMode::Immediate;
    Send(request);
    return request;
  }
  bool IsOnline(const std::string& name) {
    const auto list = Ask<GetBuddyListRequest>();
    return std::ranges::any_of(list->response->actors, [&](const ActorData& actor) {
      return actor.username == name && actor.Has(ActorStatusFlags::Online);
    });
  }
};

TEST_F(Ties, OnlyTheOneWhoHasBlockedEndsTheBlock) {
  SignIn();
  for (const BuddyOp operation : {BuddyOp::Blocked, BuddyOp::RemoveBilateral, BuddyOp::RejectRequest}) {
    Ask<BuddyOpRequest>(operation, "Jordan");
  }
  SignIn("Jordan", "returns8");
  for (const BuddyOp operation :
       {BuddyOp::RemoveBilateral, BuddyOp::RejectRequest, BuddyOp::Blocked, BuddyOp::RemoveBlock}) {
    EXPECT_EQ(Ask<BuddyOpRequest>(operation, "Robin")->state, Request::State::Ok);
  }
  EXPECT_EQ(Ask<BuddyOpRequest>(BuddyOp::SendRequest, "Robin")->errorCode, 141);
}

TEST_F(Ties, WhoSignsInIsOnline) {
  SignIn();
  EXPECT_FALSE(IsOnline("Jordan"));
  SignIn("Jordan", "returns8");
  EXPECT_TRUE(IsOnline("Robin"));
}

TEST_F(Ties, ACodeCountsForItsOwnerOnceAndBringsBalls) {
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
  EXPECT_EQ(starlings(), before + 12);
  EXPECT_EQ(Ask<GetProfileRequest>("Robin")->response->completedFriendReferralCount, 4);
}
