/*
 * Answers calls that name a method in the path and bring its parameters as a form. Answer checks
 * the transport, finds the method in a table and checks the field names against its entry. It then
 * builds a SOAP envelope and lets the function of that entry fill the result node. Requests that
 * break the rules end in a Violation, which the caller must turn into a reply.
 */
#include "callrouter/CallRouter.h"

#include <algorithm>
#include <array>
#include <string_view>

#include "callrouter/Answers.h"
#include "common/Xml.h"

namespace localserver {

namespace {

constexpr std::string_view kPath = "/callspackler/";
constexpr const char* kNamespace = "Rurozidiv.Jex.GameServer";

// An entry without a function is answered by ListTournaments, which tells the methods apart by the
// name in the call.
struct Method {
  std::string_view name;
  std::string_view fields;
  void (*answer)(RouterCall& call) = ListTournaments;
};

// The size must equal the number of entries. A larger one would add entries with an empty name,
// which a request for the bare path prefix would match.
constexpr std::array<Method, 22> kMethods = {{
    {"GetCountryClubInfo", "csClubId", GetCountryClubInfo},
    {"FindPlayers", "username tier country state onlinePlayersOnly exactMatchOnly", FindPlayers},
    {"GetActiveBracketTournaments", "csUserId platformId"},
    {"GetActiveCountryClubTournaments", "csUserId includeFuture"},
    {"GetActiveReadyGoTournaments", "csUserId platformId"},
    {"GetBlockedPlayers", "csUserId", GetBlockedPlayers},
    {"GetBracketTournament", "tournamentId csUserId"},
    {"GetBracketTournamentScores", "tournamentId csUserId", GetBracketTournamentScores},
    {"GetPlayerActiveTournaments", "csUserId"},
    {"GetPastBracketTournaments", "csUserId onlyPlayerEntered dateRange platformId"},
    {"GetPastCountryClubTournaments", "csUserId dateRange"},
    {"GetPastReadyGoTournaments", "csUserId onlyPlayerEntered dateRange platformId"},
    {"GetPlayerInfo", "csUserId", GetPlayerInfo},
    {"GetPlayerStats", "csUserId category filter", GetPlayerStats},
    {"GetRandomCountryClubs", "sortType lookingForMembersOnly resultCount", GetRandomCountryClubs},
    {"GetReadyGoTournament", "tournamentId csUserId"},
    {"GetScoreHistory", "csUserId numberOfItems", GetScoreHistory},
    {"GetTournamentRecommendations", "csUserId platformId"},
    {"GetTournamentCalendar", "type csUserId numberOfItems platformId swingDeviceType"},
    {"GetTournamentInfo", "tournamentId csUserId"},
    {"GetTournamentLeaderboard", "tournamentId tier? numberOfItems csUserId?", GetTournamentLeaderboard},
    {"GetTournamentsSortedBy",
     "status csUserId numberOfItems date ascending dateRangeFilter platformId onlyEnteredTournaments swingDeviceType"},
}};

}  // namespace

CallRouter::CallRouter(World& world, Faults& faults) : world(world), faults(faults) {}

bool CallRouter::Serves(const std::string& path) { return path.starts_with(kPath); }

Reply CallRouter::Answer(const Request& request, CallRecord& record) {
  // Relies on Serves having accepted the path: "/callspackler/GetPlayerInfo" leaves
  // "GetPlayerInfo".
  const std::string name = request.path.substr(kPath.size());
  // Filled in before the checks, so that the record of a refused request shows what was asked.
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
  // The element names derive from the method, such as GetPlayerInfoResponse around
  // GetPlayerInfoResult.
  auto response = envelope.append_child("s:Body").append_child((name + "Response").c_str());
  Set(response, "xmlns", kNamespace);
  auto result = response.append_child((name + "Result").c_str());
  // Asked only after the checks, so a refused request never reaches the ordered errors.
  const auto error = faults.Take(FaultKind::ErrorCode, name);
  // The code and the debug text come before anything that the method adds.
  result.append_child("RC").text().set(error ? error->c_str() : "0");
  result.append_child("DBG").text().set(error ? "ordered" : "");
  // The result is a handle into the document, so what the method appends appears in the envelope.
  RouterCall call{.world = world, .method = name, .form = request.form, .result = result};
  // With an ordered error the method doesn't run, and the result holds nothing but the two fields
  // above.
  if (!error) method->answer(call);
  // The reader is the player named by csUserId. If none is found, the text goes out as it is.
  const Player* reader = call.RequestedPlayer();
  return {.body = reader ? world.translation.For(*reader, ToText(document)) : ToText(document)};
}

}  // namespace localserver
