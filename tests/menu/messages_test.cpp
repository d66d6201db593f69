/*
 * Runs messages through the client as the server would send them: Queue adds an id to the player's
 * pending list and prepares the matching reply, Read runs the command that shows it, and the
 * checks look at the link it returns, the feature it opens and the list left over. Urgent
 * messages, invitations and level news come in by raised events or a dispatched link instead. The
 * pending list, the invitations and the level messages are shared session state, so the checks
 * read them there.
 */
#include "account/signin/LoginLoaderPanel.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "menu/HomeTest.h"
#include "menu/SystemMessageCommand.h"
#include "menu/links/FeatureEnds.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/world/CourseConfig.h"
#include "progression/levels/LevelAndTierUpCommand.h"
#include "progression/levels/LevelUpPanel.h"
#include "shop/catalogue/Item.h"
#include "social/invitations/InvitationManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"

namespace {
struct Messages : Home {
  Messages() {
    // The invitation further down names the course LARK, the only one that the shared
    // configuration holds after this.
    CourseConfig::Course course;
    course.courseId = "LARK";
    CourseConfig::Instance().course = {course};
  }
  void Queue(const std::string& id, bool isUrgent, const std::string& linkType, const std::string& payload = {}) {
    PlayerLogic::AddPendingMessageId(id, isUrgent);
    server.NextReply("GetMessage", "<response ERR=\"0\"><Message MessageId=\"" + id + "\" IsUrgent=\"" +
                                       (isUrgent ? "1" : "0") +
                                       "\" Name=\"cup\" Header=\"The cup begins\" LinkType=\"" + linkType +
                                       "\" LinkText=\"Play\" JSON=\"" + payload + "\"/></response>");
  }
  // Shows the next message, presses the button, leaves the feature that opens, and returns the link for the caller.
  DeepLinkPtr Read(const char* button, const std::string& feature = {}) {
    const auto messages = SystemMessageCommand::Create(nullptr);
    messages->Run();
    // A message that is not due ends the command without a panel. Waiting for either outcome lets
    // the same method serve shown and withheld messages.
    RunUntil([&] { return Find<LoginLoaderPanel>() || !messages->IsRunning(); });
    if (Find<LoginLoaderPanel>()) Click(button);
    if (!feature.empty()) {
      // Searches only below the message's command, so a feature opened elsewhere does not count.
      RunUntil([&] { return BaseCommand::FindCommand(messages->gameObject, feature); });
      BaseCommand::FindCommand(messages->gameObject, feature)->Exit();
    }
    RunUntil([&] { return !messages->IsRunning(); });
    messages->Destroy();
    return messages->deepLink;
  }
  const std::vector<MessageDef>& Waiting() { return ClientSession::Instance().pendingMessages; }
  bool Runs(const char* feature) { return BaseCommand::FindCommand(BaseCommand::Root(), feature); }
};
}  // namespace

TEST_F(Messages, LeadWhereTheirLinksSay) {
  const auto driver = New<GetItemRequest>("JEX_12_01_Driver");
  Send(driver);
  // The link names the item by its id, which has to be asked from the catalogue first.
  const std::string item = ToText(driver->response->item->id);
  const auto payload = [](const std::string& url) { return "{&quot;Url&quot;:&quot;" + url + "&quot;}"; };
  const struct {
    std::string type, payload;
    const char *feature, *link;  // what the message runs itself, and what it leaves to its caller
  } rows[] = {
      {"3", "", "", "TournamentHomeDeepLink"},
      {"4", "", "", "ZazUrazDeepLink"},
      {"5", "", "EarnCreditsCommand", ""},
      {"6", "", "PurchaseFlowCommand", ""},
      {"7", "{&quot;OpenExternalURL&quot;:&quot;URL:zuzu://Friends&quot;}", "", "FriendsDeepLink"},
      {"7", payload("zazuraz/shop"), "", "ZazUrazDeepLink"},
      {"7", payload("zazuraz/item?i=" + item), "TopShopCommand", ""},
      {"7", payload("tournament"), "", "TournamentHomeDeepLink"},
      {"7", payload("tournament?id=5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6101"), "", "TournamentHomeDeepLink"},
      {"8", "", "PurchaseFlowCommand", ""},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.type + row.payload);
    Queue("one", true, row.type, row.payload);
    const DeepLinkPtr link = Read("ButtonEnter", row.feature);
    const DeepLink* found = link.get();
    // The type is taken from the object itself, not the pointer. No link gives an empty name,
    // which fits the rows whose feature the message runs itself.
    EXPECT_EQ(found ? TypeName(typeid(*found)) : "", row.link);
    EXPECT_TRUE(Waiting().empty());
  }
  Queue("two", true, "4");
  EXPECT_FALSE(Read("ButtonClose"));
}

TEST_F(Messages, NormalMessagesAppearOnlyEveryFewHours) {
  Queue("first", false, "0");
  Read("ButtonClose");
  EXPECT_TRUE(Waiting().empty());
  Queue("second", false, "0");
  Read("ButtonClose");
  // Nothing was shown, so Read clicked nothing and the id is still waiting.
  EXPECT_EQ(Waiting().size(), 1u);
  // Moves the stored time back by four hours instead of waiting, which makes the next normal
  // message due.
  PlayerPrefsHelper::SetLong("LoginPromptShownPlayerPref", (DateTime::Now() - TimeSpan::FromHours(4)).Ticks());
  // The id is waiting already; the empty list below shows that adding it twice leaves no second
  // entry.
  Queue("second", false, "0");
  Read("ButtonClose");
  EXPECT_TRUE(Waiting().empty());
}

TEST_F(Messages, UrgentMessagesAppearOverAnyScreen) {
  Queue("store", true, "4");
  SessionLogic::onUrgentMessage->Raise();
  Await<LoginLoaderPanel>();
  EXPECT_TRUE(Home::menu->Home() != nullptr);
  Click("ButtonEnter");
  RunUntil([&] { return Runs("TopShopCommand"); });

  // The store comes back in front, and home stays behind it.
  const Ref<TopShopCommand> shop(BaseCommand::FindCommand<TopShopCommand>(BaseCommand::Root()));
  Queue("news", true, "0");
  SessionLogic::onUrgentMessage->Raise();
  Await<LoginLoaderPanel>();
  EXPECT_TRUE(shop->IsSuspended());
  Click("ButtonClose");
  RunUntil([&] { return shop->IsRunning(); });
  // A wrong return of home might come some frames late, so the check is not made at once.
  for (int frame = 0; frame < 20; ++frame) world.Step();
  EXPECT_FALSE(Find<TopHomeMenuPanel>());
  shop->Exit();
  RunUntil([&] { return IsHome(); });
}

TEST_F(Messages, UrgentMessagesWaitForHomeToLoad) {
  Home::menu->Destroy();
  Home::menu = TopMainMenuCommand::Create(nullptr, nullptr);
  Home::menu->Run();
  RunUntil([&] { return Runs("SoftCurrencyMessageCommand") || Find<TopHomeMenuPanel>(); });
  Queue("early", true, "0");
  SessionLogic::onUrgentMessage->Raise();
  // Home is still loading, so the message must not suspend the menu yet.
  EXPECT_EQ(Home::menu->GetState(), BaseCommand::State::Running);
  Await<LoginLoaderPanel>();
  Click("ButtonClose");
  RunUntil([&] { return IsHome(); });
}

TEST_F(Messages, AnInvitationSlidesInAndOpensTheList) {
  InvitationManager::Create();
  InvitationEvent event;
  event.actorSessionId = "session";
  event.userId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03";
  event.username = "Marlow";
  event.name = "Type=1;NumOfHoles=front_9;CourseId=LARK;MobileClient=1";

  RavorerRequestHandler::Instance().onEventReceived.Raise(event);
  Await<MPBannerNotificationPanel>();
  EXPECT_EQ(TextOf("inviteNameLabel"), "Marlow");
  InvitationCanceledEvent canceled;
  canceled.actorSessionId = "session";
  // The cancellation carries only the session id, which must be enough to find the invitation and
  // take back its banner.
  RavorerRequestHandler::Instance().onEventReceived.Raise(canceled);
  RunUntil([&] { return !Find<MPBannerNotificationPanel>(); });
  EXPECT_TRUE(ClientSession::Instance().invitations.empty());

  RavorerRequestHandler::Instance().onEventReceived.Raise(event);
  Await<MPBannerNotificationPanel>();
  Click("ButtonOpenInvite");
  RunUntil([&] { return Runs("InvitesCommand"); });
}

TEST_F(Messages, ANewLevelIsAnnouncedOnce) {
  NewLevelMessage level;
  level.messageId = "level";
  // The level equals the player's own, as the profile already holds the new level and its reward;
  // the credits are noted to show that the announcement does not add it again.
  level.level = PlayerLogic::CurrentPlayer()->level;
  const auto credits = PlayerLogic::CurrentPlayer()->credits;
  ClientSession::Instance().newLevelMessages = {level};
  menu->DispatchDeepLink(std::make_shared<LevelUpDeepLink>());
  Await<LevelUpPanel>();
  // Nothing is clicked here, so the panel has to close by itself.
  RunUntil([&] { return IsHome() && !Find<LevelUpPanel>(); });
  EXPECT_TRUE(ClientSession::Instance().newLevelMessages.empty());
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, credits);  // already in the profile
  RunUntil([&] { return CallsOf("MarkMessageAsRead") == 1; });
}
