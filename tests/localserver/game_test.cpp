/*
 * Checks the rules of the game protocol with a client that sends raw requests: sign-in, refusals,
 * repeated calls, simulated faults, languages, friends and messages. Each test starts its own
 * server and signs in before it asks for anything else. The client's cookie, session, client id
 * and invocation number are open to the tests, which change them to act like a client that lost a
 * reply or its session. Faults and events are planted through the server object, and take effect
 * on the calls that follow.
 */
#include <gmock/gmock.h>
#include <regex>
#include <string>

#include "localserver/RawClient.h"

using testing::AllOf;
using testing::HasSubstr;
using testing::Not;

namespace {

class LocalServerGame : public testing::Test {
 protected:
  LocalServer server;
  RawClient client{server};
};

// Ends without a comma, so that a test can append a further pair, as the one for the inventory
// does. The player's name is part of the text and has to be replaced for anyone else.
const std::string kMyProfile =
    R"("UserId":"Robin","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")";

TEST_F(LocalServerGame, SignsInByPasswordAndThenByCookie) {
  EXPECT_EQ(AttributeOf(client.SignIn("Robin", "wrong1"), "ERR"), "101");
  ASSERT_EQ(AttributeOf(client.SignIn("Robin", "green18"), "ERR"), "0");
  EXPECT_THAT(client.cookie, HasSubstr("Jex="));

  // Without a session id only the cookie can tell the server who is calling.
  client.sessionId.clear();
  const std::string autoLogin = R"("CNS":"x","Country":"de-DE","PlatformID":"google")";
  const RawReply again = client.Game(kProductRouter, "AutoLogin", autoLogin);
  EXPECT_EQ(AttributeOf(again, "ERR"), "0");
  EXPECT_THAT(again.body, HasSubstr("Username=\"Robin\""));
  // A cookie the server does not know gives the same error as a wrong password.
  client.cookie = "Jex=unknown";
  EXPECT_EQ(AttributeOf(client.Game(kProductRouter, "AutoLogin", autoLogin), "ERR"), "101");
}

TEST_F(LocalServerGame, GivesTheInventoryOnlyWhenAsked) {
  client.SignIn("Robin", "green18");
  const RawReply profile = client.Game(kGameServer, "GetProfile", kMyProfile);
  EXPECT_EQ(AttributeOf(profile, "Username"), "Robin");
  EXPECT_THAT(profile.body, Not(HasSubstr("<ClubIds")));
  const RawReply whole = client.Game(kGameServer, "GetProfile", kMyProfile + R"(,"IncludeInventory":"1")");
  EXPECT_THAT(whole.body, HasSubstr("<ClubIds"));
}

TEST_F(LocalServerGame, RejectsInvalidRequestsWithAReason) {
  client.SignIn("Robin", "green18");
  // The reason is a piece of text that has to appear both in the reply and in the server's log.
  struct Case {
    const char *path, *operation, *parameters, *reason;
  };
  // One case each for an operation sent to the wrong path, a wrong key in place of the expected
  // one, and a parameter the operation does not take.
  for (const Case& c : {Case{kGenericRouter, "GetPlayerGoals", "", "path"},
                        Case{kGameServer, "GetMiniProfile", R"("User":"Robin")", "UserId expected, User found"},
                        Case{kGameServer, "GetPlayerGoals", R"("A":"1")", "A is not known"}}) {
    const RawReply reply = client.Game(c.path, c.operation, c.parameters);
    EXPECT_EQ(reply.status, 400) << c.operation;
    EXPECT_THAT(reply.body, HasSubstr(c.reason));
    EXPECT_THAT(server.Log(), HasSubstr(c.reason));
  }
  EXPECT_NE(AttributeOf(client.Game(kGameServer, "GetNothing", ""), "ERR"), "0");
  EXPECT_THAT(server.Log(), HasSubstr("the operation is not known"));
  // Posted by hand, because the query itself has to be wrong here.
  const std::string body = "<r Op=\"GetEvents\"><![CDATA[{}]]></r>";
  const std::string url = server.Http() + kGenericRouter + "?opn=GetEvents&lib=1";
  // Each request breaks one rule. The first has the right digest but its keys in the wrong order;
  // the second has the right order but a wrong digest.
  EXPECT_THAT(server.Post(url + "&nocache=1&hash=" + HexMd5(body), body).body, HasSubstr("query keys"));
  EXPECT_THAT(server.Post(url + "&hash=0&nocache=1", body).body, HasSubstr("digest"));
}

TEST_F(LocalServerGame, AnswersARepeatedCallWithItsFirstResult) {
  client.SignIn("Robin", "green18");
  // The second pass also takes a new client id before repeating the call, as after a long absence.
  for (const bool wasAwayForLong : {false, true}) {
    server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="5"/>)");
    // Noted before the call, so that setting it back makes the next call carry the same number as
    // the lost one.
    const int id = client.invocationId;
    server.Fault("operation=GetEvents&kind=drop");
    // The status 0 stands for a connection that ended without a reply. The server has handled the
    // call all the same, and the event would be lost if the repetition were treated as new.
    EXPECT_EQ(client.Game(kGenericRouter, "GetEvents", "").status, 0);
    if (wasAwayForLong) client.clientId = AttributeOf(client.Game(kProductRouter, "EnqueueClient", ""), "ClientID");
    client.invocationId = id;
    EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body, HasSubstr("Code=\"119\""));
    // Goes past the numbers used so far, which makes this a new call. The event has been delivered
    // by then and must not come again.
    client.invocationId = id + 2;
    EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body, Not(HasSubstr("Code=")));
  }
}

TEST_F(LocalServerGame, ARequestCanBeRepeatedAfterASimulatedError) {
  client.SignIn("Robin", "green18");
  server.Fault("operation=GetPlayerGoals&kind=errorCode&value=3022");
  const int id = client.invocationId;
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetPlayerGoals", ""), "ERR"), "3022");
  // The same number gets the real answer now: a simulated error must not be kept as the first
  // result of the call.
  client.invocationId = id;
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetPlayerGoals", ""), "ERR"), "0");

  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="5"/>)");
  server.Fault("operation=GetEvents&kind=status&value=404");
  EXPECT_EQ(client.Game(kGenericRouter, "GetEvents", "").status, 404);
  EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body, HasSubstr("Code=\"119\""))
      << "a refused call should not use up the events";

  server.NextReply("GetPlayerGoals", "<response ERR=\"7\"/>");
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetPlayerGoals", ""), "ERR"), "7");

  server.Fault("kind=expireSession");
  // Asked twice, because an error that went away by itself would hide the need for a new sign-in.
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetPlayerGoals", ""), "ERR"), "107");
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetPlayerGoals", ""), "ERR"), "107")
      << "the session should stay expired until a new sign-in";
}

TEST_F(LocalServerGame, WritesInThePlayersLanguage) {
  client.SignIn("Jordan", "returns8");
  client.token = client.Store("/auth/token", "id=").body;
  // Joins replies from four different places, so that a single check finds any of them that
  // ignores the language.
  const auto written = [&] {
    const std::string calendar = "type=StrokePlay&csUserId=1006&numberOfItems=0&platformId=google&swingDeviceType=None";
    return client.Store("/zazuraz/billboards", "ignore=").body +
           client.Game(kGameServer, "GetPlayerLoginCalendar", R"("Code":"Fte7Day")").body +
           client.Game(kGameServer, "GetProfile", std::regex_replace(kMyProfile, std::regex("Robin"), "Jordan")).body +
           client.Router("GetTournamentCalendar", calendar).body;
  };
  EXPECT_THAT(written(), AllOf(HasSubstr("<LinkText>Have a look</LinkText>"), HasSubstr("\"2 scratch cards\""),
                               HasSubstr("\"You advanced to division 3.\""), HasSubstr(">The harbour thanks you<")));
  // Takes effect within the running session; the second round of requests follows without a new
  // sign-in.
  client.Game(kGameServer, "setlanguageid", R"("languageid":"4")");
  EXPECT_THAT(written(),
              AllOf(HasSubstr("<LinkText>Ansehen</LinkText>"), HasSubstr("\"2 Rubbellose\""),
                    HasSubstr("\"Du bist in Division 3 aufgestiegen.\""), HasSubstr(">Der Hafen dankt dir<")));
}

TEST_F(LocalServerGame, PreparedRepliesContainCurrentDates) {
  client.SignIn("Robin", "green18");
  const std::string goals = client.Game(kGameServer, "GetPlayerGoals", "").body;
  const auto at = goals.find("UtcWeekEnd=\"");
  ASSERT_NE(at, goals.npos) << goals;
  // Skips the 12 characters of UtcWeekEnd=" and lets stod stop at the closing quote. The value is
  // in milliseconds, so it is divided by 1000 before it is compared with the time four days from
  // now, give or take a minute.
  EXPECT_NEAR(std::stod(goals.substr(at + 12)) / 1000, std::time(nullptr) + 4 * 86400, 60);
}

TEST_F(LocalServerGame, FriendsCanBeAddedRemovedAndBlocked) {
  client.SignIn("Robin", "green18");
  RawClient casey(server);
  casey.SignIn("Casey", "first9");
  const auto names = [](RawClient& whose, const char* list) {
    const std::string parameters = R"("Filter":"","Type":")" + std::string(list) + R"(","Count":"255","Values":"x")";
    return whose.Game(kGenericRouter, "GetBuddyList", parameters).body;
  };
  const auto change = [](RawClient& whose, const char* operation, const char* other) {
    // The value is left open here; the quote that closes it is at the start of the next literal.
    const std::string type = R"("Type":")" + std::string(operation);
    return AttributeOf(whose.Game(kGenericRouter, "BuddyOp", type + R"(","Username":")" + other + "\""), "ERR");
  };
  // The list types as GetBuddyList expects them. They are unrelated to the numbers passed to
  // change, where "1" blocks a player and "4" asks for friendship.
  const char *friends = "0", *blocked = "1", *requests = "5";
  EXPECT_THAT(names(client, friends), AllOf(HasSubstr("Casey"), HasSubstr("Marlow"), Not(HasSubstr("Ilse"))));
  EXPECT_THAT(names(client, requests), HasSubstr("Ilse"));
  // Accepts the waiting request, which moves Ilse from the requests to the friends.
  EXPECT_EQ(change(client, "6", "Ilse"), "0");
  EXPECT_THAT(names(client, friends), HasSubstr("Ilse"));

  // Removing a friend works on both sides, so Casey's list is the one to look at.
  EXPECT_EQ(change(client, "8", "Casey"), "0");
  EXPECT_THAT(names(casey, friends), Not(HasSubstr("Robin")));
  EXPECT_EQ(change(casey, "4", "Robin"), "0");
  EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body, HasSubstr(R"(Code="13" Type="4")"));
  EXPECT_THAT(names(client, requests), HasSubstr("Casey"));
  // After the block a further request from Casey is refused with an error of its own.
  EXPECT_EQ(change(client, "1", "Casey"), "0");
  EXPECT_THAT(names(client, blocked), HasSubstr("Casey"));
  EXPECT_EQ(change(casey, "4", "Robin"), "141");
}

TEST_F(LocalServerGame, MessagesWaitUntilTheyAreRead) {
  client.SignIn("Jordan", "returns8");
  const std::string profile =
      R"("UserId":"Jordan","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")";
  // The profile names the message that is due, and goes on to the next once that one is marked as
  // read.
  const auto next = [&] { return AttributeOf(client.Game(kGameServer, "GetProfile", profile), "MessageId"); };
  ASSERT_EQ(next(), "message-1");
  EXPECT_THAT(client.Game(kGameServer, "GetMessage", R"("MessageId":"message-1")").body,
              AllOf(HasSubstr("Harbour Open"), Not(HasSubstr("message-2"))));
  client.Game(kGameServer, "MarkMessageAsRead", R"("MessageType":"1","MessageId":"message-1","DoNotShow":"1")");
  EXPECT_EQ(next(), "message-2");

  const std::string inbox = client.Game(kGameServer, "GetItemInboxContent", "").body;
  const std::string id = "7d1f0a34-5b1e-4f0c-8a53-90c1d2e3f402";
  EXPECT_THAT(inbox, HasSubstr(id));
  EXPECT_THAT(client.Game(kGameServer, "CollectItemInboxReward", "\"GameEntityId\":\"" + id + "\"").body,
              HasSubstr("AddCoins"));
  // The reward itself reaches the client as an event with the new balance.
  EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body,
              AllOf(HasSubstr("Coins=\"126500\""), HasSubstr("Code=\"173\"")));
  EXPECT_THAT(client.Game(kGameServer, "GetItemInboxContent", "").body, Not(HasSubstr(id)));
}

}  // namespace
