// Whatever happens to a request that spends or gives, the client's player data matches the server's afterwards.
#include <fstream>
#include <gmock/gmock.h>
#include <set>

#include "Paths.h"
#include "core/events/ApplicationEventManager.h"
#include "engine/data/Format.h"
#include "engine/ui/touch/UiInput.h"
#include "net/SignedInTest.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/api/clubs/CCCourseCreateRequest.h"
#include "net/api/clubs/CCCreateClubRequest.h"
#include "net/api/clubs/CCCreateTournamentRequest.h"
#include "net/api/clubs/CCTransferOwnerRequest.h"
#include "net/api/clubs/GiftCCLeaderboardCreditsRequest.h"
#include "net/api/clubs/SetUsePassRequest.h"
#include "net/api/clubs/TurfWarActivateRequest.h"
#include "net/api/equipment/ActivateSponsorshipRequest.h"
#include "net/api/equipment/PurchaseApparelAppearanceRequest.h"
#include "net/api/equipment/PurchaseShopGearRequest.h"
#include "net/api/equipment/RerollSponsorPack.h"
#include "net/api/equipment/UpgradeGearRequest.h"
#include "net/api/events/CollectCoinGameEogRewardsRequest.h"
#include "net/api/events/JoinShootoutRequest.h"
#include "net/api/events/RedeemTieredSpenderRewardsRequest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/game/PostGameVideoCallbackRequest.h"
#include "net/api/inventory/GiftCCPassToClub.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RedeemCodeRequest.h"
#include "net/api/inventory/RefillItemRequest.h"
#include "net/api/inventory/RentItemRequest.h"
#include "net/api/inventory/SellItemsRequest.h"
#include "net/api/multiplayer/AcceptHioChallengeRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/progression/AwardReferralBonusesRequest.h"
#include "net/api/progression/RedeemAchievementRewardsRequest.h"
#include "net/api/progression/RedeemAllAchievementRewardsRequest.h"
#include "net/api/progression/RedeemLoginCalendarRewardsRequest.h"
#include "net/api/progression/RedeemPlayerGoalMilestoneRequest.h"
#include "net/api/progression/RedeemPlayerGoalRequest.h"
#include "net/api/progression/ScratchOpRequest.h"
#include "net/api/progression/SpinOpRequest.h"
#include "net/api/social/CollectItemInboxRewardRequest.h"
#include "net/api/social/GetItemInboxContentRequest.h"
#include "net/api/tournaments/JoinTournamentRequest.h"
#include "net/records/GameSetupData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "player/LoadProfileCommand.h"
#include "shop/equipment/EquipmentItem.h"
#include "state/player/PlayerLogic.h"

namespace {
struct Mishap {
  const char *name, *ofGame, *ofStore;
};

class Orders : public SignedInTest {
 protected:
  Orders() {
    const auto drivers = New<GetItemsByCategoryRequest>(ItemCategory::Drivers);
    Send(drivers);
    for (const auto& item : drivers->response->items) driverIds.push_back(item->id);
  }

  template <class T>
  static Ref<T> With(std::string T::* member, const char* value) {
    const auto request = New<T>();
    (*request).*member = value;
    return request;
  }

  std::vector<Ref<Request>> Calls() {
    const auto round = New<GameSetupRequest>();
    round->courseId = "LARK";
    round->holes = "front_9";
    Send(round);
    const std::string gameId = round->response->data.gameId;
    const auto wager = New<AcceptHioChallengeRequest>();
    wager->gameId = gameId;
    wager->option = wager->holeNumber = 1;
    const auto inbox = New<GetItemInboxContentRequest>();
    Send(inbox);
    const auto& mail = inbox->response->itemInboxContent;
    return {
        New<PurchaseItemRequest>(ToText(driverIds.at(0))),
        New<RentItemRequest>(driverIds.at(1), ItemRentalDuration::Day7),
        New<GiftItemRequest>(driverIds.at(0), "Tamsin"),
        New<SellItemsRequest>(std::vector{driverIds.at(0)}),
        New<RefillItemRequest>(driverIds.at(0)),
        New<RedeemCodeRequest>("WELCOME"),
        New<GiftCCPassToClub>("1 pass"),
        New<CCCourseCreateRequest>(CountryClubCreateCourseData()),
        New<CCCreateClubRequest>("captcha", "Eagles"),
        New<CCCreateTournamentRequest>(),
        New<CCTransferOwnerRequest>("captcha", 1007),
        New<GiftCCLeaderboardCreditsRequest>(10, true),
        New<SetUsePassRequest>(PassType::Pass, gameId),
        New<TurfWarActivateRequest>(),
        With(&ActivateSponsorshipRequest::sponsorCode, "Velmora"),
        New<PurchaseApparelAppearanceRequest>(),
        With(&PurchaseShopGearRequest::gearCode, "FoxwindCap"),
        With(&UpgradeGearRequest::gearCode, "VelmoraShirt"),
        With(&RerollSponsorPack::gameId, "none"),
        With(&CollectCoinGameEogRewardsRequest::gameId, "none"),
        New<JoinShootoutRequest>("3d9a7c10-44b2-4c8e-9b1f-6e2d5a7c8101", "orchard"),
        New<RedeemTieredSpenderRewardsRequest>(),
        With(&PostGameVideoCallbackRequest::key, "none"),
        wager,
        New<AwardReferralBonusesRequest>("1007"),
        New<RedeemAchievementRewardsRequest>(),
        New<RedeemAllAchievementRewardsRequest>(),
        New<RedeemPlayerGoalRequest>(),
        New<RedeemPlayerGoalMilestoneRequest>(),
        With(&RedeemLoginCalendarRewardsRequest::code, "Fte7Day"),
        New<ScratchOpRequest>(),
        New<SpinOpRequest>(),
        New<CollectItemInboxRewardRequest>(mail.empty() ? Guid() : mail.front().gameEntityId),
        With(&JoinTournamentRequest::tournamentId, "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6103"),
    };
  }

  static std::string Describe(const Player& player) {
    std::string text =
        Format("{0} credits, {1} coins, {2} passes, {3} spins, {4} tickets, sponsor {5}, looks {6}:",
               {player.credits, player.coins, player.passCount, player.coinSpinCount, player.coinScratcherCount,
                player.activeSponsorCode, int(player.apparelAppearanceEnabled)});
    for (const ClubItem& club : player.clubItems) text += ' ' + club.id;
    for (const BallSetItem& ball : player.ballSetItems) text += Format(" {0}x{1}", {ball.ballCount, ball.id});
    return text;
  }
  std::string OnServer() {
    const auto profile = New<GetProfileRequest>(ClientSession::Instance().userId);
    profile->includeInventory = true;
    Send(profile);
    return Describe(*PlayerLogic::CreatePlayerFromProfile(*profile, /*isLocalPlayer=*/false));
  }

  std::vector<Guid> driverIds;
};
class SpendingRequests : public Orders, public testing::WithParamInterface<Mishap> {};

TEST_P(SpendingRequests, PlayerDataMatchesTheServerAfterAFailure) {
  const auto isStoreCall = [](const Request& request) {
    return dynamic_cast<const ZazUrazRequest*>(&request) != nullptr;
  };
  int left = 0, carriedOut = 0;
  ApplicationEventManager::onDeviceBack->Add(world.Root(), [&] {
    ++left;
    return DeviceKeyEvent::Handled;
  });
  for (const auto& request : Calls()) {
    SCOPED_TRACE(ClassName(*request));
    const std::string before = OnServer();
    ++PlayerLogic::CurrentPlayer()->coinSpinCount;  // the client's figures are out of date
    server.Fault(isStoreCall(*request) ? GetParam().ofStore : GetParam().ofGame);
    const auto runner = ExecuteRequestCommand::Create(nullptr, request);
    runner->showFailureMessage = false;
    runner->Run();
    for (int i = 0; i < 3; ++i) {  // while the request is on its way
      EXPECT_FALSE(UiInput::Click(world.Root()->FindByName("ButtonCancel")));
      ApplicationEventManager::PressBackKey();
      world.Step();
    }
    RunUntil([&] { return !runner->Wait().KeepWaiting(); });
    EXPECT_NE(runner->result, ExecuteRequestCommand::Result::Canceled);
    const std::string after = OnServer();
    carriedOut += after != before;
    if (runner->result == ExecuteRequestCommand::Result::Failed) {
      EXPECT_EQ(Describe(*PlayerLogic::CurrentPlayer()), after);
    }
    runner->Destroy();
    world.Step();
  }
  EXPECT_EQ(left, 0) << "the back key should be ignored during a purchase";
  if (std::string(GetParam().name) != "refused") {
    EXPECT_GT(carriedOut, 12);
  }
}

TEST_F(Orders, AllSpendingRequestsAreTested) {
  std::set<std::string> sent, listed;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(sourceFolder / "src/net/api")) {
    if (entry.path().extension() != ".h") continue;
    std::ifstream file(entry.path());
    const std::string text{std::istreambuf_iterator(file), {}};
    const auto holds = [&](const char* words) { return text.find(words) != text.npos; };
    const bool spends = holds("isRepeatable = false") || holds(": public SpendingRequest");
    if (spends) sent.insert(entry.path().stem());
  }
  sent.erase("SpendingRequest");  // the base class of some requests
  for (const auto& request : Calls()) listed.insert(ClassName(*request));
  EXPECT_EQ(listed, sent);
}

// The game server recognises a repeated request, and sends the same reply again.
TEST_F(Orders, ASpinWhoseAnswerIsLostStillTellsWhatWasWon) {
  const auto coins = PlayerLogic::CurrentPlayer()->coins;
  server.Fault("operation=Spin&kind=drop&times=6");
  const auto spin = New<SpinOpRequest>();
  const auto runner = ExecuteRequestCommand::Create(nullptr, spin);
  runner->Run();
  RunUntil([&] { return !runner->Wait().KeepWaiting(); });
  ASSERT_EQ(runner->result, ExecuteRequestCommand::Result::Success);
  const auto profile = New<GetProfileRequest>(ClientSession::Instance().userId);
  Send(profile);
  EXPECT_EQ(profile->response->coins, coins + spin->response->spinResultCoinCount)
      << "the spin should be carried out once";
}

// A restarted server, or one that knows the client by another id, would carry out the request twice.
TEST_F(Orders, UnansweredRequestIsNotRepeatedInANewSession) {
  auto& transport = RavorerRequestHandler::Instance();
  const auto before = transport.clientId;
  Admit();
  const auto next = std::exchange(transport.clientId, before);
  server.Fault("operation=Spin&kind=drop");
  const auto spin = New<SpinOpRequest>();
  spin->onComplete.Add(world.Root(), [&](Request*) { transport.clientId = next; });
  const auto runner = ExecuteRequestCommand::Create(nullptr, spin);
  runner->showFailureMessage = false;
  runner->Run();
  RunUntil([&] { return !runner->Wait().KeepWaiting(); });
  EXPECT_EQ(runner->result, ExecuteRequestCommand::Result::Failed);
  EXPECT_EQ(CallsOf("Spin"), 1);
  EXPECT_EQ(Describe(*PlayerLogic::CurrentPlayer()), OnServer());
}

class LostPurchase : public SignedInTest {};
TEST_F(LostPurchase, IsLookedUpOnceTheServerAnswers) {
  // The previous player has signed out while their data was being reloaded.
  const int calls = CallsOf("GetProfile");
  server.Fault("operation=GetProfile&kind=delay&value=2000");
  ReloadPlayerLater();
  RunUntil([&] { return CallsOf("GetProfile") > calls; });
  RavorerRequestQueueCommand::Instance().Reset();
  ClientSession::Instance().activePlayer = nullptr;
  world.Step();
  const auto profile = LoadProfileCommand::Create(nullptr);
  profile->Run();
  RunUntil([&] { return !profile->IsRunning(); });

  const auto drivers = New<GetItemsByCategoryRequest>(ItemCategory::Drivers);
  Send(drivers);
  for (const bool isCutOff : {false, true}) {  // the command may be destroyed while its request is on its way
    SCOPED_TRACE(isCutOff);
    const int credits = PlayerLogic::CurrentPlayer()->credits;
    const std::string driver = ToText(drivers->response->items.at(std::size_t(isCutOff))->id);
    const std::string path = "/zazuraz/item/" + driver + "/purchase";
    server.Fault("operation=" + path + (isCutOff ? "&kind=delay&value=1000" : "&kind=drop"));
    if (!isCutOff) server.Fault("operation=GetProfile&kind=drop&times=4");
    const auto runner = ExecuteRequestCommand::Create(nullptr, New<PurchaseItemRequest>(driver));
    runner->showFailureMessage = false;
    runner->Run();
    if (isCutOff) {
      RunUntil([&] { return CallsOf(path) > 0; });
    } else {
      RunUntil([&] { return !runner->Wait().KeepWaiting(); });
      EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, credits);
    }
    runner->Destroy();
    RunUntil([&] { return PlayerLogic::CurrentPlayer()->credits < credits; });
  }
}

INSTANTIATE_TEST_SUITE_P(Calls, SpendingRequests,
                         testing::Values(Mishap{"lost", "kind=drop", "kind=drop"},
                                         Mishap{"late", "kind=delay&value=300", "kind=delay&value=300"},
                                         Mishap{"refused", "kind=errorCode&value=1",
                                                "kind=apiError&value=ZazUraz_InsufficientCredits"}),
                         [](const auto& info) { return std::string(info.param.name); });
}  // namespace
