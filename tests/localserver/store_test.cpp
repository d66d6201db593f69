#include <ctime>
#include <gmock/gmock.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <pugixml.hpp>
#include <string>
#include <unistd.h>

#include "Paths.h"
#include "localserver/RawClient.h"

using testing::HasSubstr;

namespace {

std::string Base64(const std::string& bytes) {
  std::string text(4 * ((bytes.size() + 2) / 3) + 1, '\0');
  text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                              reinterpret_cast<const unsigned char*>(bytes.data()), static_cast<int>(bytes.size())));
  return text;
}

std::string Escaped(const std::string& text) {
  std::string escaped;
  for (const char c : text) escaped += c == '+' ? "%2B" : c == '/' ? "%2F" : c == '=' ? "%3D" : std::string(1, c);
  return escaped;
}

// Answers a captcha "NUMBER_A_B" in Base64 by inserting the week of the year after the number.
std::string CaptchaAnswer(const std::string& token, int weeksAhead = 0) {
  std::string text(token.size(), '\0');
  EVP_DecodeBlock(reinterpret_cast<unsigned char*>(text.data()), reinterpret_cast<const unsigned char*>(token.data()),
                  static_cast<int>(token.size()));
  text = text.c_str();
  const std::time_t devicesTime = std::time(nullptr) + weeksAhead * 7 * 24 * 60 * 60;
  char week[3];
  std::strftime(week, sizeof week, "%V", std::gmtime(&devicesTime));
  return Escaped(Base64(text.substr(0, text.find('_')) + week + text.substr(text.find('_'))));
}

std::string DevicePassword(const std::string& upperCaseId, const std::string& lowerCaseName) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  HMAC(EVP_md5(), upperCaseId.data(), static_cast<int>(upperCaseId.size()),
       reinterpret_cast<const unsigned char*>(lowerCaseName.data()), lowerCaseName.size(), digest, &size);
  return Escaped(Base64({reinterpret_cast<char*>(digest), size}).substr(0, 10));
}

class LocalServerStore : public testing::Test {
 protected:
  std::string Captcha() { return CaptchaAnswer(client.Store("/auth/captcha/", "identifier=Robin").body); }
  RawReply SignUp(RawClient& from, const std::string& name, const std::string& device) {
    const std::string token = from.Store("/auth/captcha/", "identifier=" + name).body;
    return from.Store("/user", "username=" + name + "&provider=Google&providerApp=GoogleDevice&providerToken=" +
                                   DevicePassword(device, "golfer") + "&deviceId=" + device +
                                   "&captcha=" + CaptchaAnswer(token) + "&requestCount=2");
  }
  static std::string CaptchaFor(RawClient& client) {
    return CaptchaAnswer(client.Store("/auth/captcha/", "identifier=x").body);
  }
  static RawClient SignedIn(const LocalServer& server, const char* name, const char* password) {
    RawClient client(server);
    client.SignIn(name, password);
    client.token = client.Store("/auth/token", "id=").body;
    return client;
  }
  // Founds a club. Returns its number.
  static std::string Found(RawClient& client, const std::string& name) {
    const std::string reply =
        client.Store("/countryclub/create", "captcha=" + CaptchaFor(client) + "&clubName=" + name).body;
    return reply.substr(5, reply.find('<', 5) - 5);
  }
  std::string Warning(const RawReply& reply) {
    return reply.headers.contains("warning") ? reply.headers.at("warning") : "";
  }

  LocalServer server;
  RawClient client{server};
};

TEST_F(LocalServerStore, TokensGrantTheRightsOfTheSignedInPlayer) {
  EXPECT_EQ(Warning(client.StoreGet("/ip")), "API:Unauthorized");
  client.token = client.Store("/auth/token", "id=").body;
  EXPECT_EQ(client.StoreGet("/ip").body, "127.0.0.1 127.0.0.1");
  EXPECT_EQ(Warning(client.Store("/user/providers", "ignore=")), "API:Unauthorized") << "nobody is signed in";

  client.SignIn("Robin", "green18");
  client.token = client.Store("/auth/token", "id=").body;
  EXPECT_THAT(client.Store("/user/providers", "ignore=").body, HasSubstr("<Type>None</Type>"));
}

TEST_F(LocalServerStore, AnAccountWithoutADeviceRejectsDeviceSignIn) {
  const std::string path = "/user/Google?app=GoogleDevice&token=" + Captcha() + "&username=Robin";
  EXPECT_EQ(Warning(client.Store(path, "ignore=")), "API:User_DeviceNotFound");
}

TEST_F(LocalServerStore, ChecksNameAndPasswordBehindACaptcha) {
  const std::string robin = "username=Robin&password=green18&captcha=";
  EXPECT_EQ(client.Store("/auth/login", robin + Captcha() + "&attempts=1").status, 200);
  EXPECT_EQ(Warning(client.Store("/auth/login", robin + "MQ%3D%3D")), "API:User_CaptchaInvalid");
  EXPECT_EQ(Warning(client.Store("/auth/login", "username=Robin&password=wrong1&captcha=" + Captcha())),
            "API:Login_CredentialsInvalid");
  client.SignIn("Robin", "green18");  // sends the password to the game server, too
  EXPECT_THAT(server.Log(), testing::Not(HasSubstr("green18")));
}

TEST_F(LocalServerStore, ACaptchaForgivesADevicesClockThatIsAWeekOff) {
  for (const int weeksAhead : {-3, -1, 0, 1, 3}) {
    const std::string answer = CaptchaAnswer(client.Store("/auth/captcha/", "identifier=Robin").body, weeksAhead);
    const RawReply reply = client.Store("/auth/login", "username=Robin&password=green18&captcha=" + answer);
    EXPECT_EQ(Warning(reply), std::abs(weeksAhead) == 1 || !weeksAhead ? "" : "API:User_CaptchaInvalid") << weeksAhead;
  }
}

TEST_F(LocalServerStore, ADeviceCanCreateOnlyOneAccount) {
  const RawReply made = SignUp(client, "Golfer", "D1");
  EXPECT_THAT(made.body, HasSubstr("<SignupResponse>"));
  EXPECT_THAT(made.headers.at("set-cookie"), HasSubstr("Jex="));
  EXPECT_EQ(Warning(SignUp(client, "Another", "D1")), "API:Signup_ProviderJexUserExistsFormat");
  EXPECT_THAT(SignUp(client, "Golfer", "D1").headers.at("set-cookie"), HasSubstr("Jex="))
      << "a repeated sign-up should succeed, because the first reply may be lost";

  const RawReply taken = SignUp(client, "golfer", "D2");
  EXPECT_EQ(Warning(taken), "API:Signup_UsernameInUse");
  EXPECT_EQ(taken.headers.at("suggestedusername"), "golfer2");
  EXPECT_EQ(Warning(SignUp(client, "a b", "D2")), "API:Signup_UsernameInvalid");

  EXPECT_EQ(
      client.Store("/user/Google?app=GoogleDevice&token=" + Captcha() + "&id=D1&username=Golfer", "ignore=").status,
      200);
  EXPECT_EQ(
      Warning(client.Store("/user/Google?app=GoogleDevice&token=" + Captcha() + "&id=D2&username=Golfer", "ignore=")),
      "API:User_DeviceNotFound");
}

// Only guests are offered this reward.
TEST_F(LocalServerStore, SavingAGuestAccountIsRewardedOnce) {
  const auto creditsOf = [&](const char* name) {
    RawClient player(server);
    player.SignIn(name, "fresh77");
    const std::string who = R"("UserId":")" + std::string(name);
    return std::stoi(
        AttributeOf(player.Game(kGameServer, "GetProfile",
                                who + R"(","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")"),
                    "Credits"));
  };
  client.Store("/user",
               "username=Nova&email=nova%40example.test&password=fresh77&captcha=" + Captcha() + "&requestCount=2");
  SignUp(client, "Golfer", "D1");
  client.token = client.Store("/auth/token", "id=").body;
  const auto save = [&](const std::string& before, const std::string& after) {
    return client.Store("/user/upgradedevice", "deviceId=D1" + before + "&captcha=" + Captcha() + after).status;
  };
  const std::string key = "&oldPassword=" + DevicePassword("D1", "golfer");
  EXPECT_EQ(save("&email=golfer%40example.test" + key + "&newPassword=fresh77", ""), 200);
  EXPECT_EQ(save("&email=golfer%40example.test" + key + "&newPassword=fresh77", ""), 200)
      << "a repeated request should succeed, because the first reply may be lost";
  EXPECT_NE(save("&email=golfer%40example.test" + key + "&newPassword=other77", ""), 200);
  EXPECT_EQ(creditsOf("Golfer"), creditsOf("Nova") + 100);
  const auto progressOfGoal = [&](const char* name) {
    RawClient player(server);
    player.SignIn(name, "fresh77");
    pugi::xml_document answer;
    answer.load_string(player.Game(kGameServer, "GetPlayerGoals", "").body.c_str());
    return answer.select_node("//e[@GoalType='FTE_SAVE_JEX_ACCOUNT']/@Progress").attribute().as_int(-1);
  };
  EXPECT_EQ(progressOfGoal("Golfer"), 1);
  EXPECT_EQ(progressOfGoal("Nova"), -1) << "only guests should have the goal to save their account";
  EXPECT_EQ(save("&oldPassword=fresh77", "&provider=Facebook&providerToken=T1"), 200);
  EXPECT_EQ(creditsOf("Golfer"), creditsOf("Nova") + 100)
      << "an account that is already saved should not be rewarded again";
}

TEST_F(LocalServerStore, NewPlayersBeginWithNothingEarned) {
  const std::string captcha = client.Store("/auth/captcha/", "identifier=Nova").body;
  client.Store("/user", "username=Nova&email=nova%40example.test&password=fresh77&captcha=" + CaptchaAnswer(captcha) +
                            "&requestCount=2");
  client.SignIn("Nova", "fresh77");
  const auto game = [&](const char* operation, const char* parameters) {
    return client.Game(kGameServer, operation, parameters).body;
  };
  EXPECT_THAT(game("GetPlayerGoals", ""),
              testing::AllOf(HasSubstr("FTE_LEVEL_2"), testing::Not(HasSubstr("IsClaimed=\"true")),
                             testing::Not(testing::ContainsRegex(" Progress=\"[1-9]"))));
  EXPECT_THAT(game("GetPlayerGoalMilestones", R"("IncludeFte":"1")"),
              testing::AllOf(HasSubstr("CurrentProgress=\"0\""), HasSubstr("NONE=\"0\""),
                             HasSubstr("IsAchievementsReadyToClaim=\"false\"")));
  EXPECT_THAT(game("GetGearProgress", R"("UserId":"Nova")"),
              testing::AllOf(HasSubstr("DefaultShirt"), testing::Not(HasSubstr("Velmora"))));
  EXPECT_THAT(game("GetPlayerBadges", R"("UserId":"Nova")"), testing::Not(HasSubstr("BadgeId")));
  EXPECT_THAT(game("GetPlayerBadges", R"("UserId":"Robin")"), HasSubstr("BadgeId"));
  const std::string rest = R"(","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")";
  EXPECT_THAT(game("GetProfile", (R"("UserId":"Nova)" + rest).c_str()),
              testing::AllOf(HasSubstr("NumAwards=\"0\""), HasSubstr("CareerEarnings=\"0\"")));
  EXPECT_THAT(game("GetProfile", (R"("UserId":"Jordan)" + rest).c_str()),
              testing::AllOf(HasSubstr("NumAwards=\"11\""), testing::ContainsRegex("CareerEarnings=\"[1-9]")));
}

TEST_F(LocalServerStore, ClubsAreFoundByAnyPartOfTheirName) {
  RawClient robin = SignedIn(server, "Robin", "green18");
  Found(robin, "%C3%96rtel's %26 Co");
  for (const char* part : {"%C3%B6RTEL", "tel%26apos%3Bs+%26amp%3B+c"}) {
    const std::string query = std::string(part) + "&country=&sort=Name&membersOnly=0&count=20";
    EXPECT_THAT(robin.Store("/countryclubs/find?name=" + query, "ignore=").body, HasSubstr("<Name>Örtel's")) << part;
  }
  EXPECT_THAT(robin.Store("/countryclub/validatename", "clubName=%C3%B6rtel's %26 co").body, HasSubstr("false"));
}

TEST_F(LocalServerStore, ASaleEndsAndAnotherOneBegins) {
  const auto isOnSale = [&](const char* item) {
    const auto reply = SignedIn(server, "Robin", "green18").Store(std::string("/zazuraz/item/") + item, "ignore=");
    return reply.body.find("<Discount") != std::string::npos;
  };
  EXPECT_TRUE(isOnSale("JEX_RIDGE_Wood"));
  EXPECT_FALSE(isOnSale("JEX_GALE_Wood"));
  server.LetTimePass(2 * 24 * 3600);
  EXPECT_FALSE(isOnSale("JEX_RIDGE_Wood"));
  EXPECT_TRUE(isOnSale("JEX_GALE_Wood"));
}

TEST_F(LocalServerStore, OnlyTheOwnerRemovesMembersOfAClub) {
  const auto remove = [&](const char* name, const char* password, const char* csUserId) {
    RawClient who(server);
    who.SignIn(name, password);
    who.token = who.Store("/auth/token", "id=").body;
    const std::string captcha = CaptchaAnswer(who.Store("/auth/captcha/", std::string("identifier=") + name).body);
    return who.Store("/countryclub/member/" + std::string(csUserId) + "/remove", "captcha=" + captcha).status;
  };
  EXPECT_EQ(remove("Alex", "larkclub5", "1276"), 400) << "a director should not be able to remove members";
  EXPECT_EQ(remove("Fenna", "tulips6", "1329"), 200);
}

// A new club never gets the number, the name or the pictures of another one, even if that no longer exists.
TEST_F(LocalServerStore, NewClubsNeverReuseIdsNamesOrPictures) {
  const auto file = std::filesystem::temp_directory_path() / ("founding-" + std::to_string(getpid())) / "world.xml";
  std::string first;
  {
    const LocalServer before(sourceFolder / "sample", file);
    RawClient robin = SignedIn(before, "Robin", "green18");
    for (const std::string& name : {std::string(61, 'x'), std::string("two%0Alines"), std::string("%20")})
      EXPECT_THAT(robin.Store("/countryclub/validatename", "clubName=" + name).body, HasSubstr("false")) << name;
    robin.Game(kGameServer, "GetCountryClubInfo", R"("csClubId":"1001")");  // a club from the leaderboards
    first = Found(robin, "Eagles");
    EXPECT_THAT(robin.Game(kGameServer, "GetCountryClubInfo", R"("csClubId":"1002")").body,
                testing::Not(HasSubstr("Eagles")));
    EXPECT_EQ(robin.Store("/countryclub/" + first + "/close", "captcha=" + CaptchaFor(robin)).status, 200);
  }
  const LocalServer after(sourceFolder / "sample", file);
  RawClient robin = SignedIn(after, "Robin", "green18"), jordan = SignedIn(after, "Jordan", "returns8");
  const std::string second = Found(robin, "Owls"), third = Found(jordan, "Herons");
  EXPECT_NE(second, first);

  const auto choose = [](RawClient& who, const std::string& club, const std::string& picture) {
    return who.Store("/images/countryclub/" + club + "/logo", "selectedLogo=" + picture + "&JexGenerated=0").status;
  };
  const auto upload = [&after](const RawClient& who, const std::string& club, const std::string& bytes) {
    const std::string part = "--b\r\nContent-Disposition: form-data; name=\"";
    const RawReply reply = after.Post(after.Https() + "/1.0.0/images/countryclub/" + club + "/logo",
                                      part + "logo\"; filename=\"logo.png\"\r\nContent-Type: image/png\r\n\r\n" +
                                          bytes + "\r\n" + part + "JexGenerated\"\r\n\r\n0\r\n--b--\r\n",
                                      {"Accept: text/xml", "User-Agent: test", "Authorization: Bearer " + who.token,
                                       "Content-Type: multipart/form-data; boundary=b"});
    const auto begin = reply.body.find("<ImagePath>") + 11;
    return reply.body.substr(begin, reply.body.find('<', begin) - begin);
  };
  const auto isThere = [&](const std::string& picture) {
    return after.Get(after.Http() + "/store/upload/" + picture).status == 200;
  };
  const std::string owl = upload(robin, second, "\x89PNG owl");
  ASSERT_TRUE(isThere(owl));
  EXPECT_THAT(robin.Game(kGameServer, "GetCountryClubLeaderboard", "").body, HasSubstr("/store/upload/" + owl));
  EXPECT_EQ(choose(jordan, third, owl), 400) << "another club's picture should not be selectable";
  upload(jordan, third, "\x89PNG heron");
  EXPECT_TRUE(isThere(owl));
  EXPECT_EQ(choose(jordan, third, "star.png"), 200);
  std::filesystem::remove_all(file.parent_path());
}

TEST_F(LocalServerStore, AccountsAndSignInsSurviveARestart) {
  const auto folder = std::filesystem::temp_directory_path() / ("accounts-" + std::to_string(getpid()));
  std::string cookie;
  {
    const LocalServer first(sourceFolder / "sample", folder / "accounts.xml");
    RawClient player(first);
    cookie = SignUp(player, "Golfer", "D1").headers.at("set-cookie");
  }
  const LocalServer second(sourceFolder / "sample", folder / "accounts.xml");
  RawClient player(second);
  player.cookie = cookie.substr(0, cookie.find(';'));
  player.token = player.Store("/auth/token", "id=").body;
  EXPECT_EQ(player.Store("/user/providers", "ignore=").status, 200);
  EXPECT_EQ(Warning(SignUp(player, "Another", "D1")), "API:Signup_ProviderJexUserExistsFormat");
  std::filesystem::remove_all(folder);
}

TEST_F(LocalServerStore, TheCallRouterAnswersInAnEnvelope) {
  const RawReply reply = server.Post(server.Https() + "/callspackler/GetPlayerInfo", "csUserId=1001");
  EXPECT_THAT(reply.body, HasSubstr("<GetPlayerInfoResponse xmlns=\"Rurozidiv.Jex.GameServer\"><GetPlayerInfoResult>"));
  EXPECT_THAT(reply.body, HasSubstr("<Username>Robin</Username>"));
  server.Fault("operation=GetPlayerInfo&kind=errorCode&value=3");
  EXPECT_THAT(server.Post(server.Https() + "/callspackler/GetPlayerInfo", "csUserId=1001").body,
              HasSubstr("<RC>3</RC>"));
}

}  // namespace
