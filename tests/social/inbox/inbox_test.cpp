/*
 * Plays through the inbox and the gift notices: messages are opened, claimed, dismissed, withdrawn
 * and followed to their links. The fixture leads a player to the screen and finds rows by the last
 * two digits of the message's id. Events go through the server and are then fetched and dispatched
 * by the test, so each change arrives at a chosen moment. A message's text is awaited before its
 * buttons are clicked, since the content is loaded on opening. Calls of the longer helpers are
 * wrapped in ASSERT_NO_FATAL_FAILURE, because a fatal failure ends only the function in which it
 * happens.
 */
#include "clubs/CountryClubDeepLinks.h"
#include "data/RefreshExternalStringsCommand.h"
#include "engine/device/Device.h"
#include "engine/object/HandlerCount.h"
#include "engine/ui/TextureWidget.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/promotions/PromotionsTest.h"
#include "shop/promotions/bonus/BonusMenuCommand.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/spender/TieredSpenderAwardPanel.h"
#include "social/gifts/GiftMessageCommand.h"
#include "social/gifts/GiftReceivedPanel.h"
#include "social/inbox/InboxCommand.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "social/inbox/messages/ItemInboxGiftReceivedCommand.h"
#include "social/inbox/messages/ItemInboxKELDOQualifiedCommand.h"

namespace {
using testing::IsEmpty;

struct Inbox : PromotionsTest {
  // The spender award comes up first and has to be gone before the inbox can be opened. It is left
  // with the back key as soon as the redeem button shows, so nothing is redeemed here.
  void ComeBackAsJordan() {
    ReachJordansSpenderAward();
    Click("ButtonSkip");
    RunUntil([&] { return Seen("ButtonRedeem"); });
    Pass(0.5);
    PressBack();
    RunUntil([&] { return !Find<TieredSpenderAwardPanel>(); });
  }
  void OpenInbox() {
    Click("ButtonDailyBonus");
    Click("ButtonInbox");
    Await<InboxEntry>();
  }
  // Waits for both the text and the gift button of message 01, which opens by itself. The last
  // check turns any earlier failure into a fatal one, so that the caller's ASSERT_NO_FATAL_FAILURE
  // ends the test.
  void OpenJordansInbox() {
    ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
    OpenInbox();
    AwaitText("For the long seventh hole.");
    RunUntil([&] { return Seen("ButtonGiftBack"); });
    ASSERT_FALSE(HasFailure());
  }

  // Finds a row by the last two digits of its message's id in the sample data.
  InboxMessageEntry* RowOf(const std::string& id) {
    for (InboxMessageEntry* row : world.Root()->FindAllInChildren<InboxMessageEntry>()) {
      // An inactive row counts as missing, so a null result means that no such row is on show.
      if (ToText(row->GetMessage().GetGuidForItem()).ends_with("f4" + id) && row->gameObject->IsActive()) return row;
    }
    return nullptr;
  }
  void ClickRow(const std::string& id) {
    // A missing row ends the helper here, before the pointer is used. A row may also lie outside
    // the view, so the list scrolls to it and settles before the click.
    ASSERT_TRUE(RowOf(id)) << id;
    RowOf(id)->gameObject->FindInParents<ScrollView>()->Reveal(RowOf(id)->gameObject);
    Pass(1);
    Click(RowOf(id)->gameObject->name);
  }
  void Open(const std::string& id, const std::string& text) {
    ClickRow(id);
    AwaitText(text);
  }
  bool IsSelected(const std::string& id) {
    // The inbox's own record and the row's toggle must agree, as either of them alone could be out
    // of date.
    return RowOf(id) && Find<InboxEntry>()->SelectedMessage() == RowOf(id) &&
           RowOf(id)->gameObject->Find<Toggle>()->Value();
  }
  // Sends an event from the server, and handles it at once.
  void Push(const std::string& event) {
    server.Post(server.Http() + "/control/event", event);
    const auto poll = New<GetEventsRequest>();
    Send(poll);
    RavorerRequestHandler::Instance().DispatchEvents(poll->response->events);
  }
  // Builds the event for a new message. The two digits complete its id, so that RowOf can find it,
  // and the far-off creation date makes it the newest. The count is the total that the server
  // reports, not the number of messages in this event.
  static std::string Added(const std::string& userId, const char* id, int count) {
    return Format(R"(<e Code="172" count="{0}"><gameEntity gameEntityId="7d1f0a34-5b1e-4f0c-8a53-90c1d2e3f4{1}"
        gameEntityFamilyId="1" componentsBitField="5"><mainComponent userId="{2}" created="2099-01-01T00:00:00Z"/>
        </gameEntity></e>)",
                  {count, std::string(id), userId});
  }
  void AwaitGone(const std::string& id) {
    // The prompt to choose a message shows that nothing is open any more. A missing row alone
    // wouldn't prove that its content has been closed too.
    RunUntil([&] { return !RowOf(id) && Reads("Choose a message"); });
    Pass(1);
  }
  void Claim(const std::string& id, const char* button = "ButtonClaim") {
    Click(button);
    TapThroughPackOpening();
    AwaitGone(id);
  }
  void Fail(const std::string& operation) {
    LetServerAnswer();  // server.Fault closes the connections, which would interrupt running requests.
    server.Fault("kind=errorCode&value=1&operation=" + operation);
  }
  void Dismiss() {
    CloseDialog();
    Pass(1);
  }
  void LeaveGifting() {
    RunUntil([&] { return Seen("Button_Close"); });
    Click("Button_Close");
    RunUntil([&] { return !Find<MPGiftingCommand>(); });
  }
  void LookAtInbox(const std::string& name) {
    Pass(2);
    Look("inbox-" + name, Find<BonusMenuPanel>()->gameObject);
  }
  static int Balls(const std::string& id) {
    // A ball without an entry in the player's collection counts as zero.
    const auto found = std::ranges::find(Me().ballSetItems, id, &BallSetItem::id);
    return found == Me().ballSetItems.end() ? 0 : found->ballCount;
  }
};
}  // namespace

TEST_F(Inbox, NewestMessageOpensAndThanksCollectsItsGift) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  EXPECT_TRUE(IsSelected("01"));
  EXPECT_TRUE(Reads("3 hours ago") && Reads("17 messages"));
  LookAtInbox("gift");
  ClickRow("01");
  EXPECT_EQ(CallsOf("GetOwnedGameEntity"), 1) << "an open message should not be loaded again";

  Click("ButtonGiftBack");
  const auto* gifting = Await<MPGiftingCommand>();
  ASSERT_TRUE(gifting);
  EXPECT_EQ(gifting->player.username, "Marlow");
  EXPECT_EQ(gifting->gameItemId, "JEX_BALL_OSPREY") << "the suggested gift should be the ball that Marlow plays";
  LeaveGifting();

  // Counted only after the visit to the gift screen, so the twelve balls must come from the thanks
  // alone.
  const int balls = Balls("JEX_BALL_STARLING");
  Claim("01", "ButtonThanks");
  EXPECT_EQ(Balls("JEX_BALL_STARLING"), balls + 12);
  AwaitText("16 messages");
  EXPECT_FALSE(Seen("ButtonThanks") || Seen("ButtonClaim")) << "no claim button should remain after claiming";

  // The list keeps its scroll position.
  Open("03", "Larkwater has changed");
  const auto* list = RowOf("02")->gameObject->FindInParents<ScrollView>();
  const auto heightOf = [&](const std::string& id) { return RowOf(id)->gameObject->transform.Position().y; };
  const float before = heightOf("02");
  // Row 04 being out of view shows that the list is longer than its window. Only then would a jump
  // to another scroll position be noticed in the height of row 02.
  ASSERT_TRUE(list->IsInView(RowOf("02")->gameObject) && !list->IsInView(RowOf("04")->gameObject));
  Click("ButtonDismiss");
  AwaitGone("03");
  EXPECT_NEAR(heightOf("02"), before, 0.01F);
}

TEST_F(Inbox, WithdrawnMessagesLeaveTheListUnlessOpen) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  const auto takeBack = [&](const std::string& id) {
    // Takes the full id from the row, which therefore has to exist when this is called.
    const std::string entry = ToText(RowOf(id)->GetMessage().GetGuidForItem());
    Push(R"(<e Code="173" count="15" gameEntityId=")" + entry + "\"/>");
    Pass(0.5);
  };
  takeBack("02");
  EXPECT_FALSE(RowOf("02"));
  takeBack("01");
  EXPECT_TRUE(IsSelected("01")) << "a withdrawn message should stay while it is open";
  Push(Added(Me().userId, "90", 16));
  Pass(0.5);
  EXPECT_EQ(Find<InboxEntry>()->NewestMessage(), RowOf("90"));
  // Opening another message releases 01, so its row may go now.
  Open("03", "Larkwater has changed");
  Pass(0.5);
  EXPECT_FALSE(RowOf("01"));
  EXPECT_TRUE(IsSelected("03"));
}

TEST_F(Inbox, RowsHandleClicksOnceAndOnlyWhileTheirMessageExists) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  const auto dismiss = [&](const std::string& id, const std::string& text) {
    Open(id, text);
    Click("ButtonDismiss");
    AwaitGone(id);
    return HandlerCount();
  };
  // The handlers are counted after each of two dismissals. With one row fewer the second count may
  // be lower but not higher; a rise would mean that rows connect their handlers again whenever the
  // list is rebuilt.
  const std::size_t handlers = dismiss("03", "Larkwater has changed");
  EXPECT_LE(dismiss("06", "Welcome to Larkwater Links!"), handlers)
      << "the remaining rows should not add click handlers";

  Open("01", "For the long seventh hole.");
  const std::string entry = ToText(RowOf("02")->GetMessage().GetGuidForItem());
  // Push is no help here, because the event has to be fetched before the click and dispatched
  // after it. The click thus falls on a row whose message vanishes in the same frame, and the open
  // message must stay as it was.
  server.Post(server.Http() + "/control/event", R"(<e Code="173" count="13" gameEntityId=")" + entry + "\"/>");
  const auto poll = New<GetEventsRequest>();
  Send(poll);
  UiInput::Click(RowOf("02")->gameObject);
  RavorerRequestHandler::Instance().DispatchEvents(poll->response->events);  // in the same frame
  Pass(0.5);
  EXPECT_TRUE(!RowOf("02") && IsSelected("01") && Reads("For the long seventh hole."));
}

TEST_F(Inbox, AMessageStaysUntilItsClaimOrDeletionSucceeds) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  Open("02", "Thank you for playing");
  LookAtInbox("attachments");
  // The balances are taken before the failed attempt, so the two attempts together may grant the
  // reward only once.
  const auto coins = Me().coins;
  const int spins = Me().coinSpinCount;
  Fail("CollectItemInboxReward");
  Click("ButtonClaim");
  Dismiss();
  // A message may be deleted only after its reward has been collected, or a failed claim would
  // take the reward along with it.
  EXPECT_EQ(CallsOf("DeleteInboxMessage"), 0);
  EXPECT_TRUE(IsSelected("02"));
  Claim("02");
  EXPECT_EQ(CallsOf("DeleteInboxMessage"), 1);
  EXPECT_EQ(Me().coinSpinCount, spins + 1);
  ExpectBalance(coins + 1500, Me().credits);

  Open("06", "Welcome to Larkwater Links!");
  LookAtInbox("club");
  // The same holds for dismissing: while the server hasn't deleted the message, it stays open and
  // can be dismissed again.
  Fail("DeleteInboxMessage");
  Click("ButtonDismiss");
  Dismiss();
  EXPECT_TRUE(IsSelected("06"));
  Click("ButtonDismiss");
  AwaitGone("06");
}

TEST_F(Inbox, AFailedFetchLeavesTheOpenMessageSelected) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  Open("03", "Larkwater has changed");
  // The two messages load their content with different requests, and each request fails once.
  // Message 03 must come back both times.
  for (const auto& [id, operation] : {std::pair("02", "GetOwnedGameEntity"), {"07", "GetInboxMessageContent"}}) {
    Fail(operation);
    ClickRow(id);
    Dismiss();
    EXPECT_TRUE(IsSelected("03") && Reads("Larkwater has changed")) << operation;
  }
  // The list itself was fetched just once, so a failed message doesn't reload it.
  EXPECT_EQ(CallsOf("GetItemInboxContent"), 1);

  // After a reload there is no open message to go back to.
  Click("ButtonDismiss");
  AwaitGone("03");
  Fail("GetOwnedGameEntity");
  ClickRow("02");
  Dismiss();
  EXPECT_TRUE(Reads("Choose a message") && !IsSelected("02"));
  Open("01", "For the long seventh hole.");

  Click("ButtonSpinner");
  // Coming back from the spinner fetches the list again. When that fails, the messages already
  // known must still be shown, and 01 opens as it did at first.
  Fail("GetItemInboxContent");
  Click("ButtonInbox");
  Dismiss();
  AwaitText("For the long seventh hole.");
  EXPECT_TRUE(IsSelected("01") && RowOf("02"));
}

TEST_F(Inbox, LinksOpenWebPagesAndScreens) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  Open("14", "The rules in short");
  Click("ButtonLink");
  EXPECT_THAT(Device::OpenedUrls(), testing::ElementsAre(server.Http() + "/en/rules"));

  // The reply says that the message can be deleted and it has a link, so both buttons are held
  // back by the inbox's own rules and not for lack of data.
  server.NextReply("GetInboxMessageContent", R"(<response ERR="0"><ItemInboxContent Subject="Astray" LinkText="Go"
      LinkPath="Nowhere" Type="DeepLink" IsDeletable="True"/></response>)");
  Open("07", "Astray");
  EXPECT_FALSE(Seen("ButtonDismiss")) << "a global message can't be deleted";
  EXPECT_FALSE(Seen("ButtonLink")) << "a link without a known target should be hidden";

  Open("03", "Larkwater has changed");
  LookAtInbox("link");
  // The reference keeps the command alive after it has closed, as its link target is read once
  // Find no longer returns it.
  const Ref<BonusMenuCommand> menu(Find<BonusMenuCommand>());
  Click("ButtonLink");
  RunUntil([&] { return !Find<BonusMenuCommand>(); });
  EXPECT_TRUE(menu->deepLinkTo);
}

// Robin's bracket has begun.
TEST_F(Inbox, MatchReminderShowsTheDeadlineAndOpensTheBracket) {
  GoHome();
  OpenInbox();
  AwaitText("Your next match is on.");
  LookAtInbox("match");
  EXPECT_TRUE(Reads("10h ")) << "the deadline should be that of the match, not of the bracket";
  Click("ButtonLink");
  // Either button shows that the bracket has opened.
  RunUntil([&] { return Seen("ButtonPlayRound") || Seen("ButtonLeaderboard"); });
  Look("match-linked", nullptr);
  EXPECT_TRUE(Reads("Harbour Sixteen"));
}

TEST_F(Inbox, AClubMessageLeadsToTheClub) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  Open("06", "Welcome to Larkwater Links!");
  const Ref<BonusMenuCommand> menu(Find<BonusMenuCommand>());
  Click("ButtonLink");
  RunUntil([&] { return !Find<BonusMenuCommand>(); });
  EXPECT_TRUE(std::dynamic_pointer_cast<CountryClubsDeepLink>(menu->deepLinkTo));
  // Following the link must leave the message in the inbox.
  EXPECT_EQ(CallsOf("DeleteInboxMessage"), 0);
}

TEST_F(Inbox, PrizesPacksAndPromotionsAreShownAndGranted) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  const auto coins = Me().coins;
  const int credits = Me().credits;
  Open("04", "Rank 3!");
  EXPECT_TRUE(Seen("InboxAwardEntry_coins") && Reads("x4,000") && Reads("x24"))
      << "the prize should show coins and balls";
  LookAtInbox("shootout");
  Claim("04");
  // This compares with 24 itself and not with a difference, so it holds only while Jordan starts
  // without this ball.
  EXPECT_EQ(Balls("JEX_BALL_KESTREL_WHITE"), 24);
  Open("15", "Sorry for the break");
  Claim("15");
  // Both messages have left the list by now, yet no separate deletion was sent: for these kinds
  // the claim alone is enough.
  EXPECT_EQ(CallsOf("DeleteInboxMessage"), 0);
  // The balance is compared with the start of the test, so it covers both claims together: 4000
  // coins and 75 credits.
  ExpectBalance(coins + 4000, credits + 50 + 25);

  Open("09", "Foxwind is proud of you");
  LookAtInbox("pack");
  EXPECT_FALSE(Reads("Inbox.")) << "the pack should have a name";
  Claim("09");
  Open("11", "Winter warm-up: all of these");
  LookAtInbox("promotion");
  Claim("11");
  // Passes are counted only now, so that anything granted by the earlier claims stays out of the
  // difference of 3.
  const int passes = Me().passCount;
  Open("08", "Tamsin has thought of you.");
  EXPECT_TRUE(Reads("x3"));
  Claim("08", "ButtonThanks");
  EXPECT_EQ(Me().passCount, passes + 3);
}

TEST_F(Inbox, MessagesFitLowScreensInEveryLanguage) {
  ASSERT_NO_FATAL_FAILURE(OpenJordansInbox());
  for (const std::string language : {"de", "fr", "es"}) {
    StringTable::SetLanguageByCode(language);
    // Setting the language isn't enough, because the external strings have to be loaded again for
    // it. The detour over the spinner then opens the inbox anew with them.
    Finish(RefreshExternalStringsCommand::Create(nullptr));
    Click("ButtonSpinner");
    Click("ButtonInbox");
    RunUntil([&] { return Seen("ButtonGiftBack"); });
    for (const std::string id : {"01", "06", "11"}) {
      ClickRow(id);
      Pass(2);
      Photograph("inbox-low-" + language + id, 1600, 720);
      // Not every message has personal words. Where there are some, they must be in view without
      // scrolling, even on this low screen.
      if (const GameObject* words = Seen("personalMessageLabel")) {
        EXPECT_TRUE(words->FindInParents<ScrollView>()->IsInView(words)) << language << " hides what the friend wrote";
      }
      EXPECT_THAT(CheckPanel(Find<BonusMenuPanel>()->gameObject), IsEmpty()) << language << id;
      // A key's prefix on screen would mean that a text or an item's name was not found.
      EXPECT_FALSE(Reads("Inbox.") || Reads("Gear_")) << language << id;
    }
  }
}

TEST_F(Inbox, EmptyInboxSaysSoUntilEventsAddMessages) {
  using namespace ItemInboxRepositoryManager;
  GoHome();
  server.NextReply("GetItemInboxContent", R"(<response ERR="0"><ItemInboxContent/></response>)");
  OpenInbox();
  AwaitText("No messages");
  LookAtInbox("empty");

  // Of these three events only the first concerns this player's list. The second is addressed to
  // somebody else and the third names an unknown id, so the count stays at 4 and takes over
  // neither 9 nor 8.
  Push(Added(Me().userId, "90", 4));
  Push(Added("somebody else", "91", 9));
  Push(R"(<e Code="173" count="8" gameEntityId="no id"/>)");
  EXPECT_EQ(GetInboxMailCount(), 4);
  ASSERT_EQ(GetInboxMailContent().size(), 1u);
  EXPECT_EQ(GetInboxMailContent().front().shortMsg, "Gold pack");
  AwaitText("Choose a message");
  EXPECT_TRUE(Reads("Gold pack") && !Reads("No messages")) << "a new message should appear in the open list";
  LookAtInbox("filled");
  // This id is known, so the message goes and the count follows the event to 3. The count and the
  // list are separate: the list is empty although the server still reports three messages.
  Push(R"(<e Code="173" count="3" gameEntityId="7d1f0a34-5b1e-4f0c-8a53-90c1d2e3f490"/>)");
  EXPECT_EQ(GetInboxMailCount(), 3);
  EXPECT_THAT(GetInboxMailContent(), IsEmpty());
  AwaitText("No messages");
  EXPECT_FALSE(Reads("Choose a message"));
}

TEST_F(Inbox, UnusualMessagesAreShownAsFarAsPossible) {
  GoHome();
  const auto item = [](const std::string& id, const std::string& bits) {
    return R"(<e gameEntityId="7d1f0a34-5b1e-4f0c-8a53-90c1d2e3f4)" + id +
           R"(" created="2099-01-01T00:00:00Z" components=")" + bits + R"("/>)";
  };
  // The id ending in 80 comes twice with different components, so the list has to cope with a
  // repeated id.
  server.NextReply("GetItemInboxContent", R"(<response ERR="0"><ItemInboxContent>)" + item("80", "2097152") +
                                              item("80", "5") + item("81", "131072") +
                                              "</ItemInboxContent></response>");
  // The gift and the sender's tier are unknown to the game, and the text imitates a colour tag and
  // a placeholder before ten thousand letters. The words must appear as they were written.
  server.NextReply("GetOwnedGameEntity",
                   R"(<response ERR="0"><GameEntity gameEntityFamilyId="1" componentsBitField="2097152"><components>
                      <ItemInboxGiftReceivedComponent gameObjectId="UNKNOWN" personalMessage="[FF0000]#{From})" +
                       std::string(10'000, 'W') +
                       R"("><from userName="Pat" userId="pat" tierCode="Odd"/></ItemInboxGiftReceivedComponent>
                      </components></GameEntity></response>)");
  OpenInbox();
  AwaitText("[FF0000]#{From}WWW");
  // The creation date lies in the future, so the age has to stop at zero instead of turning
  // negative.
  EXPECT_TRUE(Reads("A gift!") && Reads("0 minutes ago"));
  EXPECT_FALSE(RowOf("81")) << "a message of an unsupported kind should have no row";
  EXPECT_FALSE(Seen("ButtonGiftBack"));
  Look("inbox-odd", nullptr);

  // Ends the command of the open message by hand, so that a notice built here can take its place
  // in the same inbox without a reply from the server.
  Find<ItemInboxGiftReceivedCommand>()->Destroy();
  ItemInboxServerGameEntity notice;
  notice.componentBitField = ItemInboxServerGameEntity::GetComponentsBitField({"ItemInboxStaticNotificationComponent"});
  notice.main.emplace().subject = "KELDOQualified";
  ItemInboxKELDOQualifiedCommand::Create(Find<InboxCommand>(), Find<InboxEntry>(), notice)->Run();
  AwaitText("You have qualified for the championship.");
  RunUntil([&] { return Seen("texture") && Seen("texture")->Find<TextureWidget>()->Texture(); });
  LookAtInbox("qualified");
}

TEST_F(Inbox, GiftNoticesDisappearOnceTheServerDeletesThem) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  const int profiles = CallsOf("GetMiniProfile");
  const auto command = GiftMessageCommand::Create(nullptr);
  command->Run();
  const auto* panel = Await<GiftReceivedPanel>();
  ASSERT_TRUE(panel);
  EXPECT_EQ(panel->GetMessageCount(), 3);
  EXPECT_EQ(CallsOf("GetMiniProfile"), profiles + 2) << "each sender's profile should load only once";
  Pass(2);
  Look("gift-notices", panel->gameObject);

  Click("GiftBackButton");
  const auto* gifting = Await<MPGiftingCommand>();
  ASSERT_TRUE(gifting);
  EXPECT_EQ(gifting->mode, MPGiftingCommand::DisplayMode::Item);
  EXPECT_EQ(gifting->gameItemId, "JEX_BALL_STARLING");
  LeaveGifting();

  // Refers to the session's live list, so its size follows each deletion.
  const auto& waiting = ClientSession::Instance().messages;
  Click("ButtonCloseAll");
  RunUntil([&] { return waiting.size() == 2; });
  // Closing all notices deletes them one after another. With the first gone and two left, the
  // second deletion fails, which must stop the run: two calls were made and two notices remain.
  Fail("DeleteMessageOther");
  RunUntil([&] { return CallsOf("DeleteMessageOther") == 2; });
  Pass(2);
  EXPECT_EQ(panel->GetMessageCount(), 2);
  // After the failure the panel must still work. Closing a single notice leaves one, and closing
  // all then removes the last, which ends the command.
  Click("CloseButton");
  RunUntil([&] { return panel->GetMessageCount() == 1; });
  Click("ButtonCloseAll");
  AwaitEnd(command);
  EXPECT_THAT(waiting, IsEmpty());
}
