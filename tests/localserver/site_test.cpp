#include <gmock/gmock.h>

#include "localserver/RawClient.h"

namespace {
using testing::AllOf, testing::HasSubstr, testing::Not;

struct WebSite : testing::Test {
  LocalServer server;
  RawClient client{server};
  std::string cookie;

  RawReply Get(const std::string& path) { return server.Get(server.Http() + path, {"Cookie: " + cookie}); }
  RawReply Post(const std::string& path, const std::string& form) {
    return server.Post(server.Http() + path, form, {"Cookie: " + cookie});
  }
  // Opens a page from the game with a one-time token, and returns its address.
  std::string Enter(const std::string& returnUrl, const std::string& token) {
    const RawReply reply = Get("/de/login.aspx?returnUrl=" + returnUrl + "&a_t=" + token + "&hl=de");
    EXPECT_EQ(reply.status, 303);
    const auto given = reply.headers.find("set-cookie");
    cookie = given == reply.headers.end() ? "" : given->second.substr(0, given->second.find(';'));
    return reply.headers.at("location");
  }
  std::string NewToken() { return client.Store("/auth/token", "id=1").body; }
};

TEST_F(WebSite, ChangesThePasswordOnlyWithTheOldPassword) {
  const std::string page = "/de/account/password";
  EXPECT_EQ(Get(page).status, 403);
  client.SignIn("Robin", "green18");
  const std::string token = NewToken();
  EXPECT_EQ(Enter("%2Faccount%2Fpassword", token), page);
  EXPECT_THAT(Get(page).body, AllOf(HasSubstr("Altes Passwort"), HasSubstr("Robin"), Not(HasSubstr("{"))));

  const std::pair<const char*, const char*> refused[] = {
      {"old=wrong&new=birdie7&again=birdie7", "Das alte Passwort ist falsch"},
      {"old=green18&new=short&again=short", "6 bis 10"},
      {"old=green18&new=bir die7&again=bir die7", "6 bis 10"},
      {"old=green18&new=birdie7&again=birdie8", "nicht gleich"},
  };
  for (const auto& [form, answer] : refused) EXPECT_THAT(Post(page, form).body, HasSubstr(answer)) << form;
  EXPECT_THAT(Post(page, "old=green18&new=birdie7&again=birdie7").body, HasSubstr("Fertig."));
  EXPECT_THAT(server.Log(), AllOf(HasSubstr(page), Not(HasSubstr("birdie7")), Not(HasSubstr(token))));
  EXPECT_EQ(AttributeOf(RawClient(server).SignIn("Robin", "green18"), "ERR"), "101");
  EXPECT_EQ(AttributeOf(RawClient(server).SignIn("Robin", "birdie7"), "ERR"), "0");

  for (int attempt = 0; attempt < 5; ++attempt) Post(page, "old=guess&new=birdie8&again=birdie8");
  EXPECT_EQ(Post(page, "old=birdie7&new=birdie8&again=birdie8").status, 403)
      << "too many wrong passwords should block further attempts";
  Enter("%2Faccount%2Fpassword", token);
  EXPECT_EQ(Get(page).status, 403) << "a one-time token should work only once";
}

TEST_F(WebSite, BlocksForeignRedirectsAndEscapesPlayerTexts) {
  for (const char* target : {"https%3A%2F%2Fevil.test%2F", "%2F%2Fevil.test", "%2F%5Cevil.test", "%0D%0AX%3A%201"}) {
    EXPECT_THAT(Enter(target, ""), testing::MatchesRegex("/de/[^/\\].*")) << target;
  }
  client.SignIn("Percy", "member7");
  client.Game(kGameServer, "PostCountryClubChatMessage", R"("Message":"<script>alert(1)</script>")");
  const std::string forum = Enter("%2Fclubs%2Flarkwater_links%2Fforum%2Fdefault.aspx", NewToken());
  EXPECT_THAT(Get(forum).body, AllOf(HasSubstr("Larkwater Links"), HasSubstr("&lt;script&gt;"),
                                     Not(HasSubstr("<script>")), HasSubstr("softly")));
  cookie.clear();
  EXPECT_THAT(Get(forum).body, Not(HasSubstr("softly"))) << "only members should see the messages in the forum";
  EXPECT_EQ(Get("/fr/nowhere").status, 404);
  EXPECT_EQ(Get("/fr/../server/accounts.xml").status, 404);
}
}  // namespace
