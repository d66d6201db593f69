/*
 * Answers the requests under `/control/` with which a test looks into the server and steers it.
 * `Controls::Answer` turns away web pages, finds the path in a table, checks the method and hands
 * a `ControlCall` to the function in that row. Those functions check their parameters before they
 * change anything and report a refusal as an HTTP status. Some act at once, for instance on the
 * clock or a contest; others leave orders in the world for later play, which `Clear` removes
 * again.
 */
#include "control/Controls.h"

#include <algorithm>
#include <cstdlib>

#include "automation/Automation.h"
#include "common/Clock.h"
#include "common/Xml.h"
#include "contests/Contests.h"
#include "control/Faults.h"
#include "control/Journal.h"
#include "control/Orders.h"
#include "match/Bots.h"
#include "world/Videos.h"

namespace localserver {

namespace {

constexpr int kBadRequest = 400, kForbidden = 403, kMissing = 404, kWrongMethod = 405, kConflict = 409;

// Lives for a single request. The body is only a reference into that request, while the parsed
// query is held by value. `Answer` fills the fields by position, so their order matters there.
struct ControlCall {
  World& world;
  Faults& faults;
  Journal& journal;
  Automation& automation;
  const Fields query;
  const std::string& body;

  std::string Value(std::string_view name) const { return Find(query, name); }
  // Null if no player has that name; the callers have to check.
  Player* FindPlayer() const { return world.FindByName(Value("player")); }
};

// ---- Questions

Reply GetLog(const ControlCall& call) { return {.body = call.journal.ToXml()}; }

Reply GetContests(const ControlCall& call) {
  // Without this the list could show a phase whose time has already run out.
  AdvanceContests(call.world);
  pugi::xml_document document;
  auto list = document.append_child("contests");
  for (const auto& contest : call.world.contests) {
    auto entry = list.append_child("contest");
    Set(entry, "id", contest->id);
    Set(entry, "name", contest->name);
    Set(entry, "kind", contest->kind);
    // `Now` is asked only when the contest is neither coming nor over, since only then is there a
    // current phase to name.
    Set(entry, "phase", contest->IsComing() ? "coming" : contest->IsOver() ? "over" : contest->Now()->name);
    Set(entry, "entrants", contest->entrants.size());
    Set(entry, "begins", contest->StartOf(0));
    Set(entry, "ends", contest->End());
  }
  return {.body = ToText(document)};
}

Reply GetPurse(const ControlCall& call) {
  const Player* player = call.FindPlayer();
  if (!player) return StatusReply(kMissing, "no such player");
  const auto profile = player->profile.first_child();
  pugi::xml_document document;
  auto purse = document.append_child("purse");
  // A balance that the profile lacks is reported as 0.
  for (const char* balance : {"Credits", "Coins"}) Set(purse, balance, profile.attribute(balance).as_llong());
  return {.body = ToText(document)};
}

// ---- Faults

Reply AddFault(const ControlCall& call) {
  const std::string name = call.Value("kind");
  // Being offline is a lasting switch and not a counted fault: "value=0" turns it off, anything
  // else or no value turns it on. Open connections are ended only when it goes on.
  if (name == "offline") {
    call.faults.offline = Find(call.query, "value", "1") != "0";
    Reply reply = TextReply("offline");
    reply.endsOtherConnections = call.faults.offline;
    return reply;
  }
  const auto kind = FindFaultKind(name);
  if (!kind) return StatusReply(kBadRequest, "no fault " + name);
  // These kinds are checked here, so that a typing error is refused at once and not noticed only
  // when the fault should strike.
  const bool takesNumber = kind == FaultKind::Delay || kind == FaultKind::Status || kind == FaultKind::ErrorCode;
  if (takesNumber && !Orders::IsNumber(call.Value("value")))
    return StatusReply(kBadRequest, name + " needs a number as its value");
  // A `Reply` fault takes its content from the body of the request, the others from the query.
  // Without `times` the fault is added for one time.
  call.faults.Add({.operation = call.Value("operation"),
                   .kind = *kind,
                   .value = *kind == FaultKind::Reply ? call.body : call.Value("value"),
                   .times = std::atoi(Find(call.query, "times", "1").c_str())});
  Reply reply = TextReply("added");
  // A download silently tries again if a reused connection drops, so it has to use a new one. Other faults must not
  // disturb replies that are on their way.
  reply.endsOtherConnections = kind == FaultKind::Drop;
  return reply;
}

Reply Release(const ControlCall& call) {
  call.faults.Release();
  return TextReply("released");
}

// ---- Shots, holes and luck

Reply OrderShot(const ControlCall& call) {
  if (!Orders::IsShot(call.query)) return StatusReply(kBadRequest, "no such end of a shot");
  // The whole query is kept as the order. Orders line up behind each other, so a test can prepare
  // several shots in advance.
  call.world.orderedShots.push_back(call.query);
  return TextReply("ordered");
}

Reply OrderHoles(const ControlCall& call) {
  const std::string mode = call.Value("mode");
  // An empty mode is allowed and withdraws the order. Unlike shots and luck, a new order replaces
  // the one before.
  if (!mode.empty() && !Orders::AreHoles(mode)) return StatusReply(kBadRequest, "no holes " + mode);
  call.world.orderedHoles = mode;
  return TextReply("ordered");
}

Reply OrderLuck(const ControlCall& call) {
  const std::string next = call.Value("next");
  if (next != "wins" && next != "loses") return StatusReply(kBadRequest, "no such luck");
  // Adds one outcome to the queue, true for a win; several calls set up a series.
  call.world.orderedLuck.push_back(next == "wins");
  return TextReply("ordered");
}

// ---- Time and contests

Reply AdvanceClock(const ControlCall& call) {
  const std::string seconds = call.Value("seconds");
  // Checked first because `atoll` would turn other text into 0 and the call would seem to succeed.
  if (!Orders::IsNumber(seconds)) return StatusReply(kBadRequest, "no number of seconds");
  // The clock counts in milliseconds, so 90 seconds become 90,000. Contests that fall due are
  // processed by the next `AdvanceContests`, not here.
  MoveClock(std::atoll(seconds.c_str()) * 1000);
  return TextReply("moved");
}

Reply EndPhase(const ControlCall& call) {
  // Catches up first. Otherwise the call could end a phase that was due to end anyway, and not the
  // one that is on by now.
  AdvanceContests(call.world);
  const Contest* contest = SkipToNextPhase(call.world, call.Value("name"));
  if (!contest) return StatusReply(kMissing, "no such contest");
  // Replies with the phase that has begun, so the caller sees where the contest stands.
  return TextReply(contest->IsOver() ? "over" : contest->Now()->name);
}

Reply AddResult(const ControlCall& call) {
  AdvanceContests(call.world);
  const std::string name = call.Value("name");  // or the id, if several contests share the name
  // Contests that are coming or over are passed by, and the first match wins.
  const auto contest = std::ranges::find_if(
      call.world.contests, [&](const auto& one) { return one->IsOn() && (one->name == name || one->id == name); });
  const Player* player = call.FindPlayer();
  // The order protects the accesses after it: contest and player must be found before `PostResult`
  // uses them. A missing contest, a missing player and a refused result all give the same
  // conflict. A missing score counts as 0.
  const bool isTaken = contest != call.world.contests.end() && player &&
                       PostResult(call.world, (*contest)->id, player->userId, std::atoll(call.Value("score").c_str()),
                                  call.Value("card"));
  return isTaken ? TextReply("taken") : StatusReply(kConflict, "not taken");
}

// ---- Players

Reply PushEvent(const ControlCall& call) {
  call.world.PushEvent(call.body);
  return TextReply("pushed");
}

Reply WatchVideo(const ControlCall& call) {
  Player* player = call.FindPlayer();
  if (!player) return StatusReply(kMissing, "no such player");
  // False means that the video wasn't counted, which is reported as a conflict.
  return NoteWatchedVideo(call.world, *player, call.Value("xpKey")) ? TextReply("watched")
                                                                    : StatusReply(kConflict, "limit");
}

Reply ChangeBots(const ControlCall& call) {
  return ChangeMood(call.world, call.query) ? TextReply("changed") : StatusReply(kBadRequest, "no such bot or mood");
}

// ---- Scripts, and the end of a test

Reply OrderScript(const ControlCall& call) { return call.automation.Control(call.query); }

// Removes what one test could leave behind for the next: moods, orders, faults and the journal. No
// call here turns back the clock.
Reply Clear(const ControlCall& call) {
  ForgetMoods(call.world);
  call.world.orderedShots.clear();
  call.world.orderedHoles.clear();
  call.world.orderedLuck.clear();
  call.faults.Clear();
  call.journal.Clear();
  return TextReply("cleared");
}

struct Control {
  std::string_view path;
  Reply (*answer)(const ControlCall& call);
  // False by default, so a new row demands POST unless it is marked with `kAsks`.
  bool onlyAsks = false;  // changes nothing, so it may be a GET
};

constexpr bool kAsks = true;

// Paths are compared as a whole, so a slash at the end already makes a path unknown.
const Control kControls[] = {
    // Questions
    {"/control/log", GetLog, kAsks},
    {"/control/contests", GetContests, kAsks},
    {"/control/purse", GetPurse, kAsks},

    // Faults
    {"/control/fault", AddFault},
    {"/control/release", Release},

    // Shots, holes and luck
    {"/control/shot", OrderShot},
    {"/control/holes", OrderHoles},
    {"/control/luck", OrderLuck},

    // Time and contests
    {"/control/clock", AdvanceClock},
    {"/control/contest", EndPhase},
    {"/control/result", AddResult},

    // Players
    {"/control/event", PushEvent},
    {"/control/video", WatchVideo},
    {"/control/bots", ChangeBots},

    // Developers' scripts, and the end of a test
    {"/control/scripts", OrderScript},
    {"/control/clear", Clear},
};

// Any web page can make a browser send requests to this machine. Its POSTs carry an `Origin`. If the page has made its
// own name lead to this machine, the requests carry that name as their `Host`.
bool IsFromWebPage(const Request& request) {
  // Cuts off the port, so "localhost:8080" is compared as "localhost". A request without a `Host`
  // has an empty name and is refused.
  const std::string host = request.Header("host"), name = host.substr(0, host.find(':'));
  return !request.Header("origin").empty() || (name != "127.0.0.1" && name != "localhost");
}

}  // namespace

Reply Controls::Answer(const Request& request) {
  // Comes before the search for the path, so a web page gets the same refusal whether or not the
  // control exists.
  if (IsFromWebPage(request)) return StatusReply(kForbidden, "not for web pages");
  const auto* control = std::ranges::find(kControls, request.path, &Control::path);
  if (control == std::end(kControls)) return StatusReply(kMissing, "no control " + request.path);
  // A web page's GET may come without an `Origin`.
  if (!control->onlyAsks && request.method != "POST") return StatusReply(kWrongMethod, "this needs POST");
  return control->answer({world, faults, journal, automation, ParseForm(request.query), request.body});
}

}  // namespace localserver
