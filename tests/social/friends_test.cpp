/*
 * Drives the friends screen, the loader behind it and other screens that list or add friends,
 * against a local server. A typical test arrives at the home screen, opens the friends screen on a
 * tab, clicks as a player would and compares the rows, the counters and the calls in the server's
 * log. FriendsLogic and ClientSession share the friends and requests that the panels show, so some
 * tests change them directly. Prepared replies and failures have to be queued before the step that
 * sends the request, since the first matching call uses them up.
 */
#include "account/signin/LoginLoaderPanel.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/device/Device.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "localserver/RawClient.h"
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/checkout/CheckoutTest.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/store/checkout/choices/TopShopCheckoutGiftEntry.h"
#include "social/FriendRequestConfirmatonPanel.h"
#include "social/FriendsLoaderCommand.h"
#include "social/FriendsTest.h"
#include "social/friends/AddLobbyFriendCommand.h"
#include "social/friends/FindPlayerCommand.h"
#include "social/friends/FriendPromoPanel.h"
#include "social/friends/FriendRequestPanel.h"
#include "social/referral/FriendsReferralCodePanel.h"
#include "social/sharing/SocialLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingDeviceSession.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"
#include "state/session/SessionLogic.h"
#include "ui/ScreenTest.h"

using FriendsScreen = FriendsTest;

TEST_F(FriendsScreen, ListsFriendsByPresenceAndUpdatesAfterARemoval) {
  Arrive();
  OpenFriends();
  EXPECT_EQ(Listed("onlineList"), (Names{"Marlow", "Pia", "Tamsin"}));
  EXPECT_THAT(Listed("offlineList"), testing::IsSupersetOf({"Alex", "Casey"}));
  EXPECT_EQ(TextOf("onlineFriendAmountLabel"), "3 friends online");
  EXPECT_EQ(TextOf("notifyAmountLabel"), "1");
  EXPECT_TRUE(Reads("Level 22") && Reads("Busy") && Reads("96.25"));
  EXPECT_EQ(Me().numFriends, FriendsLogic::NumFriends());
  Look("mine");
  Look("mine-wide", 1624, 750);
  Look("mine-tall", 1024, 768);

  // The list is on screen already, so clicking its tab once more must not load it again. The wait
  // gives an unwanted call time to show up in the count.
  const int loads = CallsOf("GetBuddyList");
  Click("MyFriendsButton");
  Pass(1);
  EXPECT_EQ(CallsOf("GetBuddyList"), loads);

  ClickRow(marlow);
  Click("Button_Friend_Remove");
  EXPECT_FALSE(Seen("MyFriendsButton"));
  Click("ButtonRemove");
  RunUntil([&] { return Seen("Button_Friend_Add"); });
  // The same request is refused in two ways. The plain failure opens a dialog and confirms
  // nothing. Error 141 is presented as if the request had been sent, so the player doesn't learn
  // of a block.
  Fail("BuddyOp");
  Click("Button_Friend_Add");
  CloseDialog();
  Pass(1);
  EXPECT_FALSE(Find<FriendRequestConfirmatonPanel>()) << "a failed request should not be confirmed as sent";
  Fail("BuddyOp", 141);
  Click("Button_Friend_Add");
  Await<FriendRequestConfirmatonPanel>();
  PressBack();
  EXPECT_FALSE(Seen("Button_Friend_Add")) << "the add button should disappear, or it would reveal the block";
  Click("ButtonBack");
  AwaitListed("onlineList", {"Pia", "Tamsin"});
  Pass(1);
  Click("ButtonBack");
  Await<TopHomeMenuPanel>();
}

TEST_F(FriendsScreen, ShowsNewFriendsAsSoonAsTheyAccept) {
  using DataType = FriendsLoaderCommand::DataType;
  Arrive();
  // Alex is a friend at the start. Removing him and asking him again leaves a request that he
  // hasn't answered yet, so he must be missing from the list at first.
  Load(DataType::RemoveFriend, alex);
  Load(DataType::AddFriend, alex);
  OpenFriends();
  EXPECT_THAT(Listed("offlineList"), testing::Not(testing::Contains("Alex")));
  RawClient friendToBe(server);
  friendToBe.SignIn("Alex", "larkclub5");
  // A second client signs in as Alex and accepts Robin's request. The list then has to change
  // without a click on this screen, and Alex must appear among the online friends because he has
  // just signed in.
  friendToBe.Game(kGenericRouter, "BuddyOp", R"("Type":"6","Username":"Robin")");
  AwaitListed("onlineList", {"Alex", "Marlow", "Pia", "Tamsin"});
}

TEST_F(FriendsScreen, CountsTheRequestsAlsoWhenTheyAreLoadedLate) {
  Arrive();
  // Empties the session's requests but keeps the old ones for the expected count, as if the screen
  // had opened before the requests were loaded.
  const auto loaded = std::exchange(ClientSession::Instance().pendingFriends, {});
  OpenFriends();
  EXPECT_FALSE(Seen("notifyParent"));
  const auto loader = FriendsLoaderCommand::Create(nullptr, FriendsLoaderCommand::DataType::Requests);
  loader->RunAndDestroy();
  RunUntil([&] { return Seen("notifyAmountLabel"); });
  EXPECT_EQ(TextOf("notifyAmountLabel"), ToText(int(loaded.size())));
}

TEST_F(FriendsScreen, AProfileStaysInFrontWhenAnUrgentMessageComesAndGoes) {
  Arrive();
  OpenFriends();
  ClickRow(marlow);
  RunUntil([&] { return Seen("Button_Friend_Remove"); });
  // Registers an urgent message, raises its arrival and closes it again. The argument runs while
  // the message is in front, so a test can change what lies beneath. The reply must be queued
  // before the event is raised, and the friends command must be running again before the screen is
  // judged.
  const auto readNews = [&](const std::function<void()>& meanwhile) {
    PlayerLogic::AddPendingMessageId("news", true);
    server.NextReply("GetMessage", R"(<response ERR="0"><Message MessageId="news" IsUrgent="1" Header="News"
        LinkType="0"/></response>)");
    SessionLogic::onUrgentMessage->Raise();
    Await<LoginLoaderPanel>();
    meanwhile();
    Click("ButtonClose");
    RunUntil([&] { return Find<FriendsCommand>()->IsRunning(); });
    Pass(1);
  };
  readNews([] {});
  Look("profile-after-news");
  EXPECT_TRUE(Seen("Button_Friend_Remove"));
  EXPECT_FALSE(Seen("MyFriendsButton") || Seen("onlineList"))
      << "the friends list should stay hidden behind the profile";

  // This time the profile ends beneath the message. The list may return only when the message
  // closes as well, because until then something still covers it.
  readNews([&] {
    Find<ShowProfileCommand>()->Exit();
    Pass(1);
    EXPECT_FALSE(Seen("MyFriendsButton") || Seen("onlineList"))
        << "the friends list should stay hidden behind the message";
  });
  EXPECT_TRUE(Seen("MyFriendsButton") && Seen("onlineList"));
}

TEST_F(FriendsScreen, RequestStaysListedUntilAcceptingSucceeds) {
  Arrive();
  OpenFriends("FriendRequestsButton");
  AwaitListed("requestList", {"Ilse"});
  EXPECT_EQ(TextOf("requestLabel"), "1 new request");
  Look("requests");

  // The buttons of a row carry the user id in their names, so one request can be answered without
  // knowing its place in the list.
  const std::string accept = std::string("ApproveRequestButton_") + ilse;
  Fail("BuddyOp");
  Click(accept);
  Look("request-failed");
  CloseDialog();
  Pass(1);
  // The row must outlive the failed attempt, as it is the only place from which the second click
  // can be made.
  EXPECT_EQ(Listed("requestList"), Names{"Ilse"});

  Click(accept);
  AwaitListed("requestList", {});
  EXPECT_FALSE(Seen("notifyAmountLabel"));
  EXPECT_TRUE(FriendsLogic::IsFriend(ilse));
  Look("no-requests");
}

TEST_F(FriendsScreen, ARequestIsDeclinedAfterALookAtTheProfile) {
  Arrive();
  OpenFriends("FriendRequestsButton");
  AwaitListed("requestList", {"Ilse"});
  const int loads = CallsOf("GetBuddyList");
  ClickRow(ilse);
  RunUntil([&] { return !Seen("requestList"); });
  Pass(2);
  PressBack();
  // Coming back from the profile loads the list again. The click below waits until the loader has
  // gone, so that it doesn't meet rows that are about to be replaced.
  RunUntil([&] { return CallsOf("GetBuddyList") > loads && !Find<FriendsLoaderCommand>(); });

  Click(std::string("DenyRequestButton_") + ilse);
  AwaitListed("requestList", {});
  EXPECT_FALSE(Seen("notifyAmountLabel"));
  // Asks the server for both lists again. If only the local list had been changed, Ilse would come
  // back here.
  Load(FriendsLoaderCommand::DataType::FriendsAndRequests);
  EXPECT_FALSE(FriendsLogic::FindFriendData(ilse));
}

TEST_F(FriendsScreen, BlockedRequestsLookSentButFailedRequestsDoNot) {
  Arrive();
  OpenFriends("FindFriendsButton");
  AwaitText("A friend of ");
  Look("suggestions");
  Click("JexPlayersSearchButton");
  // An empty search must not reach the server. Without this pause a call sent late would escape
  // the count.
  Pass(1);
  EXPECT_EQ(CallsOf("FindPlayers"), 0);

  // Robin is the player himself, Marlow is a friend already and Ilse has a request waiting, so
  // none of them may be offered for adding.
  for (const char* name : {"Robin", "Marlow", "Ilse"}) {
    Type("searchInput", name);
    PressReturn();
    AwaitListed("playerList", {name});
    EXPECT_FALSE(Seen("AddFriendButton")) << name;
  }

  Type("searchInput", "");
  EXPECT_TRUE(Reads("A friend of ")) << "clearing the search should bring back the suggestions";
  // Two small letters are enough here to find Okoro, so the search ignores case and accepts a part
  // of the name.
  Type("searchInput", "ok");
  Click("JexPlayersSearchButton");
  AwaitListed("playerList", {"Okoro"});
  // The first click fails and must leave the add button in place, or the second click would have
  // nothing to press.
  Fail("BuddyOp");
  Click("AddFriendButton");
  CloseDialog();
  Click("AddFriendButton");
  Await<FriendRequestConfirmatonPanel>();
  Look("request-sent");
  PressBack();
  EXPECT_FALSE(Find<FriendRequestConfirmatonPanel>());
  RunUntil([&] { return FriendsLogic::IsFriend(okoro); });  // He says yes at once.
  EXPECT_TRUE(Seen("pendingMessageParent"));

  Type("searchInput", "renzo");
  PressReturn();
  AwaitListed("playerList", {"Renzo"});
  // Error 141 must leave the row with the same pending message that a real request gives.
  Fail("BuddyOp", 141);
  Click("AddFriendButton");
  RunUntil([&] { return !Find<FriendsLoaderCommand>(); });  // A dialog would keep the command running.
  EXPECT_TRUE(Seen("pendingMessageParent"));
}

TEST_F(FriendsScreen, SeveralFriendsAreRemovedInTheOrderOfSelecting) {
  Arrive();
  OpenFriends("EditFriendsButton");
  const auto all = FriendsLogic::GetFriendsSortedByUsername();
  const std::string first = all[0]->userId, second = all[1]->userId, third = all[2]->userId;
  Pass(0.5);
  EXPECT_FALSE(Seen("DeleteButton")->Find<Button>()->IsEnabled());
  // Clicking the second friend twice selects and then deselects him, which leaves the third and
  // the first, in that order. This is the reverse of their sorted order, so the log can tell the
  // order of selecting from the order of sorting.
  for (const std::string& id : {third, second, first, second}) ClickRow(id);
  Look("edit");
  Click("DeleteButton");
  Look("confirm-remove");
  Click("ButtonCancel");
  // Cancelling the confirmation must keep the selection, because the next click on the delete
  // button relies on it.
  EXPECT_EQ(TextOf("selectedLabel"), "2 selected");

  Click("DeleteButton");
  Click("ButtonConfirm");
  RunUntil([&] { return !Listed("offlineList").empty(); });
  EXPECT_THAT(server.Log(), testing::HasSubstr(third + ";" + first + ";"));
  EXPECT_EQ(FriendsLogic::NumFriends(), int(all.size()) - 2);
  EXPECT_TRUE(FriendsLogic::IsFriend(second));
}

TEST_F(FriendsScreen, LongFriendListsUseFewRowsAndKeepTheSelection) {
  Arrive();
  // The name imitates a colour tag, a format argument and a string key, followed by 80 wide
  // letters. It must appear letter for letter, without being interpreted on the way to the label.
  const std::string odd = "[FF0000]{0}${Generic.Friends}" + std::string(80, 'W');
  std::string actors;
  for (int i = 0; i < 1000; ++i) {
    // Each actor is one attribute value whose fields are separated by !#!. The ids run from id0 to
    // id999. Apart from the odd first name, the names run from P1001 to P1999; with four digits
    // each, their order as text is also their order as numbers.
    actors += "<e attValue=\"id" + ToText(i) + "!#!" + (i == 0 ? odd : "P" + ToText(1000 + i)) +
              "!#!3!#!0!#!7!#!Pro!#!!#!0!#!!#!1\"/>";
  }
  server.NextReply("GetBuddyList", "<response ERR=\"0\"><Actors>" + actors + "</Actors></response>");
  OpenFriends();
  EXPECT_EQ(TextOf("onlineFriendAmountLabel"), "1000 friends online");
  EXPECT_FALSE(Seen("offlineSection"));
  EXPECT_EQ(TextOf("playerNameLabel"), odd);
  Look("thousand");
  EXPECT_EQ(Seen("onlineList")->FindInChildren<ScrollView>()->Panel()->ClipOffset().x, 0)
      << "a list that was empty at first should not be shifted sideways";

  Click("EditFriendsButton");
  ClickRow("id0");
  // A failed click is recorded without ending the test, so it stops here before using pointers
  // that might then be null.
  ASSERT_FALSE(HasFailure());
  ScrollView* view = Seen("friendList")->FindInChildren<ScrollView>();
  // The first move leads far away from the start and the second one back. The row of id0 must be
  // gone after the first and present after the second, while no more than 36 entries exist for a
  // thousand friends.
  for (const float by : {60'000.0f, -60'000.0f}) {
    view->MoveRelative({0, by, 0});
    Pass(0.3);
    EXPECT_LE(world.Root()->FindAllInChildren<FriendEntry>().size(), 36u);
    EXPECT_EQ(Seen("PlayerButton_id0") != nullptr, by < 0);
  }
  ASSERT_FALSE(HasFailure());
  // The row was gone in between, so the selection can't depend on that row staying on screen.
  EXPECT_TRUE(FriendEntry::Of(Seen("PlayerButton_id0"))->isSelected);
}

TEST_F(FriendsScreen, APlayerWithoutFriendsSeesThePromotionFirst) {
  Arrive("Noor", "alone1");
  Click("ButtonFriends");
  Await<FriendPromoPanel>();
  Look("promotion");
  // With an empty answer for the recommendations, the tab for finding friends has to show its own
  // text instead of rows.
  server.NextReply("GetFriendRecommendations", R"(<response ERR="0"/>)");
  Click("StartButton");
  AwaitText("Nobody found");
  EXPECT_TRUE(Seen("FindFriendsButton")->Find<Toggle>()->Value());

  // On the second visit the promotion must not come back, even though the player still has no
  // friends.
  PressBack();
  Click("ButtonFriends");
  Click("MyFriendsButton");
  AwaitText("Nobody is online");
  EXPECT_FALSE(Find<FriendPromoPanel>());
  Look("nobody");
}

TEST_F(FriendsScreen, ReferralCodesCanBeSharedAndRedeemed) {
  Arrive();
  OpenFriends("ReferralBonusButton");
  EXPECT_EQ(TextOf("friendCodeLabel"), "1001");
  EXPECT_EQ(TextOf("progressLabel"), "Prizes reached: 2 of 4");
  Look("referral");
  Look("referral-wide", 1624, 750);
  Click("ShareButton");
  EXPECT_EQ(Device::Clipboard(), "Play Zuzu with me! My code is 1001. See you on the first tee, Robin");
  // The note about the copied text has to appear and then go away by itself.
  RunUntil([&] { return Reads("Copied"); });
  Photograph("friends-copied");
  RunUntil([&] { return !Reads("Copied"); });

  Click("ReferralCodeButton");
  // Submitting an empty field must not send a request.
  Click("SubmitCodeButton");
  Pass(1);
  EXPECT_EQ(CallsOf("AwardReferralBonuses"), 0);
  Type("codeInput", "99");
  // A 503 says nothing about the code itself, so it must end in the error dialog and not in the
  // message for a wrong code. The fault has to be cleared before the next codes are tried, as they
  // need a real answer from the server.
  server.Fault("operation=AwardReferralBonuses&kind=status&value=503&times=0");
  Click("SubmitCodeButton");
  CloseDialog();
  server.Post(server.Http() + "/control/clear", "");
  EXPECT_FALSE(Reads("This code was not accepted")) << "a lost connection should not count as a rejected code";
  // 1001 is the player's own code, as the label showed above. Both codes are refused, and both
  // must stay in the field so that the player can correct them.
  for (const char* code : {"1001", "99"}) {
    Type("codeInput", code);
    Click("SubmitCodeButton");
    RunUntil([&] { return Reads("This code was not accepted"); });
    EXPECT_EQ(Find<FriendsReferralCodePanel>()->codeInput->Value(), code);
  }
  Look("code-wrong");
  Type("codeInput", "1003");
  PressReturn("codeInput");
  RunUntil([&] { return Seen("ballImage"); });
  Look("code-redeemed");
  Click("EquipNowButton");
  Await<TopEquipmentCommand>();
  Look("code-equip");
  Pass(1);
  Click("ButtonBack");
  Click("ReferralCodeButton");
  // After one code has been redeemed, another one is refused too.
  Type("codeInput", "1004");
  Click("SubmitCodeButton");
  RunUntil([&] { return Reads("This code was not accepted"); });
}

TEST_F(FriendsScreen, ClosesWithItsDialogsWhenTheMatchContinues) {
  StartRound();
  // A copy of the player's own record serves as the second player of the match. The screens opened
  // from the menu then have a time limit, which the timer label shows.
  Game().playerGameSessions.push_back(std::make_shared<PlayerGameSession>(std::make_shared<Player>(Me())));
  Click("ButtonMenu");
  Click("friendsButton");
  Click("ReferralBonusButton");
  Click("ReferralCodeButton");
  const double opened = Clock::Time();
  EXPECT_THAT(TextOf("timerLabel"), testing::MatchesRegex("[01]:[0-9][0-9]"));
  Look("timer");
  RunUntil([&] { return !Find<FriendsCommand>(); });
  // Time is taken after the last click, so the whole stack of dialogs has to close within the
  // timeout plus one second. It closes without any input, and the code panel must go along with
  // the friends screen.
  EXPECT_LT(Clock::Time() - opened, MobileConfigRepository::Vars().multiplayer.dialogTimeout + 1);
  Pass(0.3);
  EXPECT_FALSE(Find<FriendsReferralCodePanel>());
}

TEST_F(FriendsScreen, CancellingAGameSetupReturnsToTheList) {
  Arrive();
  OpenFriends();
  const int loads = CallsOf("GetBuddyList");
  // Raises the row's event directly instead of clicking its button, then backs out while the
  // number of holes is being chosen.
  Find<FriendEntry>()->OnPlaySelect.Raise(marlow);
  RunUntil([&] { return Seen("Button9Hole"); });
  Pass(1);
  Photograph("friend-game-holes");
  PressBack();
  // Cancelling loads the list again, so the counter must have risen before the visible rows count
  // as the new ones.
  RunUntil([&] { return CallsOf("GetBuddyList") > loads && Seen("onlineList") && Seen("MyFriendsButton"); });
  EXPECT_EQ(Find<FriendsCommand>()->result, FriendsCommand::Result::Cancel);
}

TEST_F(FriendsScreen, ItsRowsHaveRoomForOtherLanguages) {
  Arrive();
  for (const std::string language : {"de", "fr", "es"}) {
    StringTable::SetLanguageByCode(language);
    OpenFriends();
    for (const char* tab : {"MyFriendsButton", "FindFriendsButton", "FriendRequestsButton", "ReferralBonusButton"}) {
      Click(tab);
      // Waits for whichever content the tab has: rows of players or the player's own referral
      // code.
      RunUntil([&] { return Find<FriendEntry>() || Seen("friendCodeLabel"); });
      Look(language + "-" + tab);
    }
    PressBack();
  }
}

using FriendsLoader = FriendsTest;

TEST_F(FriendsLoader, FiltersByDeviceAndByClubAndReloadsListsThatAreOutOfDate) {
  using DataType = FriendsLoaderCommand::DataType;
  Arrive();
  ClientSession& session = ClientSession::Instance();
  // With a device selected and a session for it, loading keeps only Marlow among the online
  // friends. The selection is undone afterwards, so that it doesn't narrow the lists loaded below.
  SwingDeviceManager::SelectDevice(SwingDeviceType::Phigolf);
  *session.swingDeviceSession = {Guid::New(), SwingDeviceType::Phigolf};
  Load(DataType::Friends);
  EXPECT_EQ(NamesOf(FriendsLogic::GetOnlineFriends()), Names{"Marlow"});
  SwingDeviceManager::SelectDevice(SwingDeviceType::None);

  // The loader is created by hand because its own list of players to invite is read after it has
  // ended. That list is separate from the session's friends, which must still include Marlow.
  const auto forClub = FriendsLoaderCommand::Create(nullptr, DataType::NonCCFriends);
  forClub->Run();
  RunUntil([&] { return !forClub->IsRunning(); });
  EXPECT_THAT(NamesOf(forClub->invitable),
              testing::AllOf(testing::Contains("Pia"), testing::Not(testing::Contains("Marlow"))));
  EXPECT_THAT(NamesOf(session.friends), testing::Contains("Marlow"))
      << "the club filter should not remove friends from the session";

  // The client no longer knows of Ilse's request, yet accepting it must end with her among the
  // friends and with the cache marked as holding the friends.
  session.pendingFriends.clear();
  Load(DataType::AcceptFriend, ilse);
  EXPECT_EQ(session.friendListCache, FriendListCacheType::Friends);
  EXPECT_TRUE(FriendsLogic::IsFriend(ilse));
}

TEST_F(FriendsLoader, MissingFriendDetailsAreLoadedOrTheOldListStays) {
  Arrive();
  // Prepares a list of two friends and starts a loader for it, which is still running on return.
  // Tamsin's entry is filled in, while Marlow's leaves several fields empty, so his details have
  // to come from GetMiniProfile.
  const auto load = [&] {
    server.NextReply("GetBuddyList", std::string("<response ERR=\"0\"><Actors><e attValue=\"") + tamsin +
                                         "!#!Tamsin!#!3!#!0!#!7!#!Pro!#!!#!0!#!!#!1\"/><e attValue=\"" + marlow +
                                         "!#!Marlow!#!3!#!!#!!#!!#!!#!!#!!#!1\"/></Actors></response>");
    const auto loader = FriendsLoaderCommand::Create(nullptr, FriendsLoaderCommand::DataType::Friends);
    loader->Run();
    return loader;
  };
  const int friends = FriendsLogic::NumFriends();
  // Without Marlow's details the load fails as a whole. The earlier list must then stay in full,
  // rather than being replaced by the two names that did arrive.
  Fail("GetMiniProfile");
  const auto failing = load();
  CloseDialog();
  AwaitEnd(failing);
  EXPECT_EQ(failing->result, FriendsLoaderCommand::Result::Failure);
  EXPECT_EQ(FriendsLogic::NumFriends(), friends);

  const int calls = CallsOf("GetMiniProfile");
  AwaitEnd(load());
  // One more call is right, as only Marlow's entry was incomplete. His level of 22 can't come from
  // the prepared list, where that field is empty.
  EXPECT_EQ(CallsOf("GetMiniProfile"), calls + 1);
  ASSERT_EQ(FriendsLogic::NumFriends(), 2);
  EXPECT_EQ(FriendsLogic::FindFriendData(marlow)->experienceLevel, 22);
}

TEST_F(FriendsLoader, EventsUpdateTheOnlineStatusOfFriends) {
  Arrive();
  // The record is kept across the events, so the checks below also prove that this very object is
  // updated and not just replaced by a new one in the list.
  const auto record = FriendsLogic::GetFriendsSortedByUsername().front();
  ASSERT_EQ(record->username, "Alex");
  EXPECT_FALSE(record->isOnline);
  // Fetches the waiting events once and dispatches them by hand, so the test decides when Robin
  // hears of a change.
  const auto hear = [&] {
    const auto poll = New<GetEventsRequest>();
    Send(poll);
    RavorerRequestHandler::Instance().DispatchEvents(poll->response->events);
    Pass(0.3);
  };
  RawClient alex(server);
  alex.SignIn("Alex", "larkclub5");
  alex.Game(kGenericRouter, "GetEvents", "");
  hear();
  EXPECT_TRUE(record->isOnline);

  // Alex is still signed in here, but he has made himself unavailable, which his friends must see
  // as being offline.
  alex.Game(kGameServer, "SetAvailability", R"("SuppressEvent":"1","ReadyForGame":"0","Availability":"0")");
  alex.Game(kGenericRouter, "GetEvents", "");
  hear();
  EXPECT_FALSE(record->isOnline);
}

TEST_F(FriendsLoader, LobbyAddButtonDisappearsAfterARequestOrABlock) {
  Arrive();
  const auto slot =
      Instantiate<GameModePlayerSlotEntry>("GameModesMobile/PlayerSlot", Find<TopHomeMenuPanel>()->gameObject);
  slot->addFriendButton->gameObject->SetActive(true);  // as for a stranger
  // Error 1 is a plain failure: it opens a dialog and keeps the button for another try. Error 141
  // brings the usual words about a sent request and removes the button.
  for (const int error : {1, 141}) {
    const auto command = AddLobbyFriendCommand::Create(nullptr, slot, okoro);
    Fail("BuddyOp", error);
    command->Run();
    if (error == 141) AwaitText("You are friends as soon as");
    if (error == 141) {
      Click("ButtonCancel");
    } else {
      CloseDialog();
    }
    AwaitEnd(command);
    EXPECT_EQ(slot->addFriendButton->gameObject->IsActive(), error != 141);
  }
  GetProfileResponse stranger;
  stranger.userId = renzo;
  slot->SetPlayerProfile(stranger);
  EXPECT_TRUE(slot->addFriendButton->gameObject->IsActive());
  // The button has to follow the list of blocked players at once, without the profile being set
  // again.
  FriendsLogic::AddBlockedPlayer(renzo);
  EXPECT_FALSE(slot->addFriendButton->gameObject->IsActive());
}

TEST_F(FriendsLoader, InvitationsReachTheClipboardWithTheirLinks) {
  Arrive("Alex", "larkclub5");
  FriendsLogic::ShareWithFriends();
  // The pattern leaves the address open and fixes only the words around it.
  EXPECT_THAT(Device::Clipboard(), testing::MatchesRegex("Play Zuzu with me: http.+ See you on the first tee, Alex"));
  FriendsLogic::ShareWithFriendsCountryClub();
  EXPECT_EQ(Device::Clipboard(),
            "Alex invites you to the club " + Me().countryClub +
                ".\nOur club is waiting for you: " + MobileConfigRepository::GetTrackingURLById("invite_countryclub"));
}

using FriendRequests = ScreenTest;

TEST_F(FriendRequests, RowsStayInPlaceWhileTheListChanges) {
  // This is the session's own list, not a copy. The test edits it directly, and Refresh then
  // brings the panel up to date without a server.
  auto& requests = ClientSession::Instance().pendingFriends;
  const auto add = [&](const std::string& name) {
    requests.push_back(std::make_shared<FriendData>());
    requests.back()->userId = requests.back()->username = name;
  };
  for (int number = 10; number < 60; ++number) add("Player" + std::to_string(number));
  const auto panel = CreateFriendRequestPanel();
  Step(1);
  panel->Refresh();
  Step();
  auto* const list = panel->requestList->gameObject->FindInChildren<ScrollView>();
  list->MoveRelative({0, 1040, 0});
  Step();
  const auto placeOf = [&](const std::string& name) {
    const GameObject* row = panel->gameObject->FindByName("ApproveRequestButton_" + name);
    // NaN stands for a missing row. No comparison with it succeeds, so the checks for nearness
    // below can't pass by accident when a row doesn't exist.
    return row ? row->transform.Position().y : std::nanf("");
  };
  const float place = placeOf("Player21");
  // Ann sorts before Player21 and Zoe after it, while Player12 goes. Eleven requests stand ahead
  // of Player21 both before and after the change, so its row must keep its height.
  add("Ann");
  add("Zoe");
  std::erase_if(requests, [](const auto& one) { return one->username == "Player12"; });
  panel->Refresh();
  Step();
  EXPECT_NEAR(placeOf("Player21"), place, 0.001f);
  // The names compare as text, so this keeps Ann, Player10 and Player11 and drops Zoe too. The
  // three remaining rows are far fewer than the view was scrolled past.
  std::erase_if(requests, [](const auto& one) { return one->username > "Player12"; });
  panel->Refresh();
  Step();
  EXPECT_FALSE(std::isnan(placeOf("Ann"))) << "a shortened list should scroll back to its remaining rows";

  for (int number = 20; number < 50; ++number) add("Player" + std::to_string(number));
  panel->Refresh();
  // At the very top the rule is different: Abe sorts before Ann and must take her place in view,
  // instead of being added out of sight above her.
  list->SetDragAmount(0, 0);
  Step();
  const float top = placeOf("Ann");
  add("Abe");
  panel->Refresh();
  Step();
  EXPECT_NEAR(placeOf("Abe"), top, 0.001f) << "a new first row should be visible at the top";
}

using GiftRecipient = CheckoutTest;

TEST_F(GiftRecipient, IsChosenAmongFriendsOrFoundByNameButNeverOfTheFirstTier) {
  // Gives no names while there is no list, so it can be called in a wait before the list has been
  // created.
  const auto listed = [&] {
    return Find<FriendList>() ? FriendsTest::NamesOf(Find<FriendList>()->Players()) : FriendsTest::Names();
  };
  Arrive();
  OpenItem("JEX_12_01_Driver");
  Click("ButtonGift");
  Click("ButtonGetItem");
  Click("ButtonChooseFriend");
  RunUntil([&] { return !listed().empty(); });
  // Pia is among the friends too, yet the list for gifts must leave her out.
  EXPECT_THAT(listed(), testing::AllOf(testing::Contains("Marlow"), testing::Not(testing::Contains("Pia"))));
  Look("choose-friend");
  // Two letters are too few for a search here. Three are enough, and their case doesn't matter:
  // "mAr" finds Marlow.
  Type("searchInput", "ma");
  EXPECT_FALSE(CanPress("SearchButton"));
  Type("searchInput", "mAr");
  Click("SearchButton");
  EXPECT_EQ(listed(), FriendsTest::Names{"Marlow"});
  Type("searchInput", "");
  EXPECT_GT(listed().size(), 1u);
  Click("PlayerButton_" + FriendsLogic::GetFriendsSortedByUsername().front()->userId);
  // Searching among friends filters the list at hand, so no search may have reached the server up
  // to this point.
  EXPECT_EQ(CallsOf("FindPlayers"), 0);
  EXPECT_EQ(Find<TopShopCheckoutGiftEntry>()->playerName, "Alex");

  Click("ButtonClearRecipient");
  Click("ButtonFindPlayer");
  Look("find-player");
  PressBack();
  EXPECT_FALSE(Find<FindPlayerCommand>());
  Click("ButtonFindPlayer");
  Type("searchInput", "oko");
  Click("SearchButton");
  RunUntil([&] { return listed() == FriendsTest::Names{"Okoro"}; });
  // Cancelling a search must empty the list and bring back the hint, rather than leave the last
  // result open to a click.
  Click("SearchCancelButton");
  EXPECT_EQ(listed(), FriendsTest::Names());
  EXPECT_TRUE(Seen("searchHint"));
  Type("searchInput", "oko");
  Click("SearchButton");
  Click(std::string("PlayerButton_") + FriendsTest::okoro);
  Look("recipient");
  EXPECT_EQ(Find<TopShopCheckoutGiftEntry>()->playerName, "Okoro");
}
