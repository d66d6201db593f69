#include "Server.h"

#include <algorithm>
#include <cstdlib>

#include "common/Xml.h"
#include "common/XmlFile.h"
#include "contests/Contests.h"
#include "control/Orders.h"
#include "match/Bots.h"
#include "store/Pictures.h"
#include "world/ClubRequests.h"
#include "world/Videos.h"

namespace {

// Limits the event queues of clients that never ask for events.
void ForgetOldEvents(const World& world) {
  constexpr std::size_t kMost = 500;
  for (Player* player : world.Everybody()) {
    for (auto* waiting : {&player->events, &player->missed}) {
      if (waiting->size() > kMost) waiting->erase(waiting->begin(), waiting->end() - kMost / 2);
    }
    std::erase_if(player->unheard, [](const auto& client) { return client.second.size() > kMost; });
  }
}

std::string ListContests(const World& world) {
  pugi::xml_document document;
  auto list = document.append_child("contests");
  for (const auto& contest : world.contests) {
    auto entry = list.append_child("contest");
    Set(entry, "id", contest->id);
    Set(entry, "name", contest->name);
    Set(entry, "kind", contest->kind);
    Set(entry, "phase", contest->IsComing() ? "coming" : contest->IsOver() ? "over" : contest->Now()->name);
    Set(entry, "entrants", contest->entrants.size());
    Set(entry, "begins", contest->StartOf(0));
    Set(entry, "ends", contest->End());
  }
  return ToText(document);
}

std::string DescribePurse(const Player& player) {
  const auto profile = player.profile.first_child();
  pugi::xml_document document;
  auto purse = document.append_child("purse");
  for (const char* balance : {"Credits", "Coins"}) Set(purse, balance, profile.attribute(balance).as_llong());
  return ToText(document);
}

constexpr int kBadRequest = 400, kForbidden = 403, kWrongMethod = 405, kServerError = 500, kNoRoom = 507;

// Reads every XML file, so that mistakes show at the start and not when a player needs the file.
void CheckFiles(const std::filesystem::path& data) {
  for (const auto& entry : std::filesystem::recursive_directory_iterator(data)) {
    if (IsXmlFile(entry)) ReadXmlFile(entry.path());
  }
}

// Turns an exception into an error reply, and notes it in the record.
template <typename Work>
Reply Attempt(CallRecord& record, Work work) {
  try {
    return work();
  } catch (const Violation& violation) {
    record.violation = violation.what();
    return StatusReply(kBadRequest, record.violation);
  } catch (const std::exception& error) {
    record.violation = error.what();
    return StatusReply(kServerError, "the server has failed");
  }
}

// Any web page can make a browser send requests to this machine. Its POSTs carry an `Origin`. If the page has made its
// own name lead to this machine, the requests carry that name as their `Host`.
bool IsFromWebPage(const Request& request) {
  const std::string host = request.Header("host"), name = host.substr(0, host.find(':'));
  return !request.Header("origin").empty() || (name != "127.0.0.1" && name != "localhost");
}

// Signing in and reading are answered even if their effects can't be saved.
bool MayBeForgotten(const Request& request) {
  return Find(ParseForm(request.query), "opn").starts_with("Get") || request.path.find("/Jex/") != std::string::npos ||
         request.path.find("/auth/") != std::string::npos || CallRouter::Serves(request.path) ||
         StoreServer::IsReadOnly(request) || (Site::Serves(request.path) && request.method == "GET");
}

}  // namespace

Server::Server(const std::filesystem::path& data, const PaintingOptions& painting)
    : courses(data / "server/courses", painting),
      media(data, courses),
      automation(data),
      world(data),
      game(world, faults, courses),
      store(world, faults),
      callRouter(world, faults),
      site(world, media) {
  CheckFiles(data);
}

Reply Server::Answer(const Request& request) {
  const bool isFile = !request.path.starts_with("/control/") && !GameServer::Serves(request.path) &&
                      !CallRouter::Serves(request.path) && !StoreServer::Serves(request.path) &&
                      !automation.Serves(request.path) && !Site::Serves(request.path);
  CallRecord record{.kind = "media", .operation = request.path};
  Reply file;
  if (isFile) file = Attempt(record, [&] { return media.Answer(request.path); });  // not locked: may take long

  const std::lock_guard lock(mutex);
  courses.ForgetOld();  // no game request uses a hole now
  if (request.path.starts_with("/control/")) {
    Reply reply = Attempt(record, [&] { return Control(request); });
    record.kind = "control";
    record.result = std::to_string(reply.status);
    if (!record.violation.empty()) journal.Add(std::move(record));
    return reply;
  }
  if (faults.offline) return {.delivery = Delivery::Dropped};
  if (auto picture = FindUploadedPicture(world, request.path)) file = std::move(*picture);
  if (IsPortraitPath(request.path)) file = Attempt(record, [&] { return PortraitAt(world, media, request.path); });
  if (isFile || IsPortraitPath(request.path)) {
    Media::AddCacheHeaders(request, file);
    return Finish(std::move(file), std::move(record));
  }
  if (worldFile && !MayBeForgotten(request) && !worldFile->HasRoom())  // don't accept what can't be saved
    return Finish(StatusReply(kNoRoom, "the disk is full"), std::move(record));
  Reply reply = Attempt(record, [&] {
    AdvanceContests(world);
    AnswerForBots(world);
    return Call(request, record);
  });
  ForgetOldEvents(world);
  const bool isKept = !worldFile || worldFile->Save();  // before the reply goes out
  if (!isKept && !MayBeForgotten(request)) reply = StatusReply(kServerError, "the world can't be written");
  return Finish(std::move(reply), std::move(record));
}

void Server::SetWeekday(int days) {
  constexpr std::int64_t kDay = 86'400'000;
  world.monday = (UtcMilliseconds() - days * kDay) % (7 * kDay);
}

void Server::SetWorldFile(const std::filesystem::path& file) { worldFile.emplace(file, world); }

void Server::CatchUp() {
  const std::lock_guard lock(mutex);
  AdvanceContests(world);
}

Reply Server::Call(const Request& request, CallRecord& record) {
  if (GameServer::Serves(request.path)) {
    record.kind = "game";
    return game.Answer(request, record);
  }
  if (CallRouter::Serves(request.path)) {
    record.kind = "router";
    return callRouter.Answer(request, record);
  }
  if (automation.Serves(request.path)) {
    record.kind = "automation";
    return automation.Answer(request, record);
  }
  if (Site::Serves(request.path)) {  // no parameters in the record: they include keys and passwords
    record.kind = "site";
    return site.Answer(request);
  }
  record.kind = "store";
  return store.Answer(request, record);
}

Reply Server::Finish(Reply reply, CallRecord record) {
  faults.Apply(record.operation, reply);
  if (record.result.empty()) record.result = std::to_string(reply.status);
  journal.Add(std::move(record));
  return reply;
}

Reply Server::Control(const Request& request) {
  if (IsFromWebPage(request)) return StatusReply(kForbidden, "not for web pages");
  const Fields query = ParseForm(request.query);
  if (request.path == "/control/log") return {.body = journal.ToXml()};
  if (request.path == "/control/contests") {
    AdvanceContests(world);
    return {.body = ListContests(world)};
  }
  if (request.path == "/control/purse") {
    const Player* player = world.FindByName(Find(query, "player"));
    return player ? Reply{.body = DescribePurse(*player)} : StatusReply(404, "no such player");
  }
  // Everything else changes something. A web page's GET may come without an `Origin`.
  if (request.method != "POST") return StatusReply(kWrongMethod, "this needs POST");
  if (request.path == "/control/fault") return AddFault(query, request.body);
  if (request.path == "/control/event") {
    world.PushEvent(request.body);
    return TextReply("pushed");
  }
  if (request.path == "/control/video") {
    Player* player = world.FindByName(Find(query, "player"));
    if (!player) return StatusReply(404, "no such player");
    if (!NoteWatchedVideo(world, *player, Find(query, "xpKey"))) return StatusReply(409, "limit");
    if (worldFile) worldFile->Save();
    return TextReply("watched");
  }
  if (request.path == "/control/shot") {
    if (!Orders::IsShot(query)) return StatusReply(400, "no such end of a shot");
    world.orderedShots.push_back(query);
    return TextReply("ordered");
  }
  if (request.path == "/control/holes") {
    const std::string mode = Find(query, "mode");
    if (!mode.empty() && !Orders::AreHoles(mode)) return StatusReply(400, "no holes " + mode);
    world.orderedHoles = mode;
    return TextReply("ordered");
  }
  if (request.path == "/control/luck") {
    const std::string next = Find(query, "next");
    if (next != "wins" && next != "loses") return StatusReply(400, "no such luck");
    world.orderedLuck.push_back(next == "wins");
    return TextReply("ordered");
  }
  if (request.path == "/control/clock") {
    const std::string seconds = Find(query, "seconds");
    if (!Orders::IsNumber(seconds)) return StatusReply(400, "no number of seconds");
    MoveClock(std::atoll(seconds.c_str()) * 1000);
    return TextReply("moved");
  }
  if (request.path == "/control/contest") {
    AdvanceContests(world);
    const Contest* contest = SkipToNextPhase(world, Find(query, "name"));
    if (worldFile) worldFile->Save();
    return contest ? TextReply(contest->IsOver() ? "over" : contest->Now()->name) : StatusReply(404, "no such contest");
  }
  if (request.path == "/control/result") {
    AdvanceContests(world);
    const std::string name = Find(query, "name");  // or the id, if several contests share the name
    const auto contest = std::ranges::find_if(
        world.contests, [&](const auto& one) { return one->IsOn() && (one->name == name || one->id == name); });
    const Player* player = world.FindByName(Find(query, "player"));
    const bool isTaken = contest != world.contests.end() && player &&
                         PostResult(world, (*contest)->id, player->userId, std::atoll(Find(query, "score").c_str()),
                                    Find(query, "card"));
    if (worldFile) worldFile->Save();
    return isTaken ? TextReply("taken") : StatusReply(409, "not taken");
  }
  if (request.path == "/control/bots") {
    return ChangeMood(world, query) ? TextReply("changed") : StatusReply(400, "no such bot or mood");
  }
  if (request.path == "/control/scripts") return automation.Control(query);
  if (request.path == "/control/release") {
    faults.Release();
    return TextReply("released");
  }
  if (request.path == "/control/clear") {
    ForgetMoods(world);
    world.orderedShots.clear();
    world.orderedHoles.clear();
    world.orderedLuck.clear();
    faults.Clear();
    journal.Clear();
    return TextReply("cleared");
  }
  return StatusReply(404, "no control " + request.path);
}

Reply Server::AddFault(const Fields& query, const std::string& body) {
  const std::string name = Find(query, "kind");
  if (name == "offline") {
    faults.offline = Find(query, "value", "1") != "0";
    Reply reply = TextReply("offline");
    reply.endsOtherConnections = faults.offline;
    return reply;
  }
  const auto kind = FindFaultKind(name);
  if (!kind) return StatusReply(400, "no fault " + name);
  const bool takesNumber = kind == FaultKind::Delay || kind == FaultKind::Status || kind == FaultKind::ErrorCode;
  if (takesNumber && !Orders::IsNumber(Find(query, "value")))
    return StatusReply(400, name + " needs a number as its value");
  faults.Add({.operation = Find(query, "operation"),
              .kind = *kind,
              .value = *kind == FaultKind::Reply ? body : Find(query, "value"),
              .times = std::atoi(Find(query, "times", "1").c_str())});
  Reply reply = TextReply("added");
  // A download silently tries again if a reused connection drops, so it has to use a new one. Other faults must not
  // disturb replies that are on their way.
  reply.endsOtherConnections = kind == FaultKind::Drop;
  return reply;
}
