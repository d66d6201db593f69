#include "callrouter/CallRouter.h"

#include <algorithm>
#include <array>
#include <string_view>

#include "Xml.h"
#include "callrouter/Clubs.h"
#include "callrouter/Players.h"
#include "callrouter/Statistics.h"
#include "callrouter/Tournaments.h"

namespace {

constexpr std::string_view kPath = "/callspackler/";
constexpr const char* kNamespace = "Rurozidiv.Jex.GameServer";

struct Method {
  std::string_view name;
  std::string_view fields;
};

constexpr std::array<Method, 22> kMethods = {{
    {"GetCountryClubInfo", "csClubId"},
    {"FindPlayers", "username tier country state onlinePlayersOnly exactMatchOnly"},
    {"GetActiveBracketTournaments", "csUserId platformId"},
    {"GetActiveCountryClubTournaments", "csUserId includeFuture"},
    {"GetActiveReadyGoTournaments", "csUserId platformId"},
    {"GetBlockedPlayers", "csUserId"},
    {"GetBracketTournament", "tournamentId csUserId"},
    {"GetBracketTournamentScores", "tournamentId csUserId"},
    {"GetPlayerActiveTournaments", "csUserId"},
    {"GetPastBracketTournaments", "csUserId onlyPlayerEntered dateRange platformId"},
    {"GetPastCountryClubTournaments", "csUserId dateRange"},
    {"GetPastReadyGoTournaments", "csUserId onlyPlayerEntered dateRange platformId"},
    {"GetPlayerInfo", "csUserId"},
    {"GetPlayerStats", "csUserId category filter"},
    {"GetRandomCountryClubs", "sortType lookingForMembersOnly resultCount"},
    {"GetReadyGoTournament", "tournamentId csUserId"},
    {"GetScoreHistory", "csUserId numberOfItems"},
    {"GetTournamentRecommendations", "csUserId platformId"},
    {"GetTournamentCalendar", "type csUserId numberOfItems platformId swingDeviceType"},
    {"GetTournamentInfo", "tournamentId csUserId"},
    {"GetTournamentLeaderboard", "tournamentId tier? numberOfItems csUserId?"},
    {"GetTournamentsSortedBy",
     "status csUserId numberOfItems date ascending dateRangeFilter platformId onlyEnteredTournaments swingDeviceType"},
}};

}  // namespace

CallRouter::CallRouter(World& world, Faults& faults) : world(world), faults(faults) {}

bool CallRouter::Serves(const std::string& path) { return path.starts_with(kPath); }

Reply CallRouter::Answer(const Request& request, CallRecord& record) {
  const std::string name = request.path.substr(kPath.size());
  record.operation = name;
  record.parameters = request.form;
  if (!request.secure) throw Violation("sent by http");
  if (request.method != "POST") throw Violation("method " + request.method);
  if (!request.Header("cookie").empty()) throw Violation("cookies do not belong here");
  const auto method =
      std::find_if(kMethods.begin(), kMethods.end(), [&](const Method& entry) { return entry.name == name; });
  if (method == kMethods.end()) throw Violation("the method is not known");
  CheckNames(method->fields, request.form);

  pugi::xml_document document;
  auto envelope = document.append_child("s:Envelope");
  Set(envelope, "xmlns:s", "http://schemas.xmlsoap.org/soap/envelope/");
  auto response = envelope.append_child("s:Body").append_child((name + "Response").c_str());
  Set(response, "xmlns", kNamespace);
  auto result = response.append_child((name + "Result").c_str());
  const auto error = faults.Take(FaultKind::ErrorCode, name);
  result.append_child("RC").text().set(error ? error->c_str() : "0");
  result.append_child("DBG").text().set(error ? "ordered" : "");
  if (!error && !FillClubs(world, name, request.form, result) && !FillPlayers(world, name, request.form, result) &&
      !FillStatistics(world, name, request.form, result) && !FillTournaments(world, name, request.form, result)) {
    Fill(result, name, request.form);
  }
  return {.body = ToText(document)};
}

void CallRouter::Fill(pugi::xml_node result, const std::string& method, const Fields& form) const {
  pugi::xml_document prepared;
  prepared.load_file((world.data / "server/callrouter" / (method + ".xml")).c_str());
  for (const auto child : prepared.first_child().children()) result.append_copy(child);
  const std::string number = Find(form, "csUserId");
  if (method == "GetPlayerInfo" && !prepared.first_child()) {
    if (const Player* player = world.FindByNumber(number)) {
      WritePlayerInfo(world, *player, result.append_child("PlayerInfoData"));
    }
  }
}
