#include "chance/Others.h"

#include <algorithm>

#include "localserver/RoomsTest.h"

namespace {
template <class T, std::size_t Count>
const T& AnyOf(std::mt19937& chance, const T (&all)[Count]) {
  return all[chance() % Count];
}

constexpr const char* contests[] = {
    "VelMora",          "Turf war",       "Turf war in the rain", "Two Flights",    "The Hundred",
    "Harbour Sixteen",  "Quick Nine",     "Pin Hunters",          "Members' Medal", "Larkwater Duels",
    "Harbour Shootout", "Harbour Open",   "Club battle",          "Clubs' goal",    "Club clash",
    "Meadow league",    "Beat the Clock", "Federation Qualifier"};
constexpr const char* moods[] = {"usual", "ties", "loses", "stalls", "leaves", "asksToDrop", "refusesToDrop", "off"};
constexpr const char* news[] = {
    R"(<e Code="57" UserId="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03" Online="1"/>)",
    R"(<e Code="57" UserId="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03" Online="0"/>)",
    R"(<e Code="13" UserID="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03" Username="Marlow" Type="1"/>)",
    R"(<e Code="109"/>)",
    R"(<e Code="119" Credits="5000"/>)",
    R"(<e Code="119" Credits="0"/>)",
    R"(<e Code="120" MessageId="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f0001"/>)",
    R"(<e Code="124" Type="1" InvitationCode="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f0002" UserId="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03" Username="Marlow" CountryClub="Larkwater"/>)",
    R"(<e Code="124" Type="0" InvitationCode="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f0003" UserId="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03" Username="Marlow"/>)",
    R"(<e Code="127" Age="30" AgeStatus="1"/>)",
    R"(<e Code="140" CountryClubBattleId="1" Won="1" PlayerScore="3" PassWon="1" PassCount="4"/>)",
    R"(<e Code="141" CountryClubBattleId="1" CountryClub1Name="Larkwater" CountryClub2Name="Tidewater"/>)",
    R"(<e Code="142"/>)",
    R"(<e Code="145" Coins="90000"/>)",
    R"(<e Code="151" SN="Marlow" MC="Good luck!"/>)",
    R"(<e Code="169" CoinsWon="20" OpponentCountryClubName="Tidewater" MatchState="Win"/>)",
    R"(<e Code="172" count="3"/>)",
    R"(<e Code="174"/>)",
    R"(<e Code="175"/>)",
    R"(<e Code="178" PreviousSpent="10" TotalSpent="700" RedeemedTier="0" RedeemableTier="1"/>)",
    R"(<e Code="179" WatchTime="1800000000000"/>)",
    R"(<e Code="182" TargetId="1" TotalShots="3"/>)",
    R"(<e Code="185" AchievementId="BIRDIE_COUNT" LevelProgress="1"/>)",
    R"(<e Code="187" GoalId="1" Progress="1" RequiredProgress="1" Points="10"/>)",
    R"(<e Code="188" Gems="10" MinLevel="2"/>)",
    R"(<e Code="189" FlagId="1" FlagName="Nothing" NewValue="True"/>)"};
}  // namespace

void Others::Control(const std::string& query, const std::string& body) const {
  server.Post(server.Http() + "/control/" + query, body);
}

std::string Others::DoSomething(std::mt19937& chance, const std::string& player) {
  switch (chance() % 6) {
    case 0: {
      std::string name = AnyOf(chance, contests);
      const std::string what = "(" + name + " goes on)";
      for (auto blank = name.find(' '); blank != name.npos; blank = name.find(' ', blank))
        name.replace(blank, 1, "%20");
      Control("contest?name=" + name);
      return what;
    }
    case 1: {
      const std::string mood = AnyOf(chance, moods);
      Control("bots?mood=" + mood);
      return "(bots " + mood + ")";
    }
    case 2:
    case 3: {
      const std::string event = AnyOf(chance, news);
      Control("event", event);
      return "(" + event + ")";
    }
    default: return Meet(chance, player);
  }
}

// Another player sends and accepts invitations, starts games and leaves.
std::string Others::Meet(std::mt19937& chance, const std::string& player) {
  static constexpr const char* games[] = {
      "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;MobileClient=1",
      "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=60;STC=2;challenge=0",
      "Type=3;CourseId=GULL;NumOfHoles=random_3;Mode=1;MP=4;ShotTimeout=30;STC=2;challenge=0", "Type=1;Velmora=1;MP=4"};
  const std::string wanted = player == "Alex" ? "Percy" : "Alex";
  if (friendlyName != wanted) {
    friendly.SignIn(wanted, wanted == "Alex" ? "larkclub5" : "member7");
    friendlyName = wanted;
  }
  for (const auto& event : RoomsTest::Poll(friendly)) {
    if (const auto* invitation = event->As<InvitationEvent>()) {
      friendly.actorSession = invitation->actorSessionId;
      RoomsTest::Send(friendly, "Activate", {{"Values", ""}});
      return "(" + wanted + " comes along)";
    }
  }
  const bool isInRoom = !friendly.actorSession.empty();
  if (isInRoom && chance() % 3 == 0) {
    RoomsTest::Send(friendly, "Start", {{"Data_String_GameKey", "k"}});
    return "(" + wanted + " begins)";
  }
  if (isInRoom && chance() % 2 == 0) {
    RoomsTest::Send(friendly, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    friendly.actorSession.clear();
    return "(" + wanted + " leaves)";
  }
  const std::string game = AnyOf(chance, games);
  RoomsTest::Host(friendly, game);
  RoomsTest::Invite(friendly, player);
  return "(" + wanted + " invites to " + game + ")";
}
