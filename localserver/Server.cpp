/*
 * Routes each request to the part that answers it and wraps the call in error handling, saving,
 * faults and the journal. Files are read before the lock is taken; the rest of Answer runs under
 * one mutex, so the parts see one request at a time. Control requests leave early, files and
 * portraits next, and what remains goes through Call. Finish applies the faults and writes the
 * journal for the replies that pass through it.
 */
#include "Server.h"

#include "common/XmlFile.h"
#include "contests/Contests.h"
#include "store/Pictures.h"
#include "world/ClubRequests.h"

namespace localserver {

namespace {

// Limits the event queues of clients that never ask for events.
void ForgetOldEvents(const World& world) {
  constexpr std::size_t kMost = 500;
  for (Player* player : world.Everybody()) {
    for (auto* waiting : {&player->events, &player->missed}) {
      // Cutting to half the limit spares the next requests the work: 501 events become the newest
      // 250, and 251 more must arrive before the next cut.
      if (waiting->size() > kMost) waiting->erase(waiting->begin(), waiting->end() - kMost / 2);
    }
    std::erase_if(player->unheard, [](const auto& client) { return client.second.size() > kMost; });
  }
}

constexpr int kBadRequest = 400, kServerError = 500, kNoRoom = 507;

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
    // The client gets only this general text, while the text of the exception stays in the record.
    // A Violation is shown to the client in full.
    return StatusReply(kServerError, "the server has failed");
  }
}

// Signing in and reading are answered even if their effects can't be saved.
bool MayBeForgotten(const Request& request) {
  return Find(ParseForm(request.query), "opn").starts_with("Get") || request.path.find("/Jex/") != std::string::npos ||
         request.path.find("/auth/") != std::string::npos || CallRouter::Serves(request.path) ||
         StoreServer::IsReadOnly(request) || (Site::Serves(request.path) && request.method == "GET");
}

}  // namespace

// Members are built in the order of their declaration in the header, not of this list. Each part
// must therefore be declared after those that it is given here, such as media after courses.
Server::Server(const std::filesystem::path& data, const PaintingOptions& painting)
    : courses(data / "server/courses", painting),
      media(data, courses),
      automation(data),
      world(data),
      game(world, faults, courses),
      store(world, faults),
      callRouter(world, faults),
      site(world, media),
      controls(world, faults, journal, automation) {
  CheckFiles(data);
}

Reply Server::Answer(const Request& request) {
  // A path that no other part claims counts as a file. A new part has to be added here as well as
  // in Call, or its requests end up in media.
  const bool isFile = !Controls::Serves(request.path) && !GameServer::Serves(request.path) &&
                      !CallRouter::Serves(request.path) && !StoreServer::Serves(request.path) &&
                      !automation.Serves(request.path) && !Site::Serves(request.path);
  CallRecord record{.kind = "media", .operation = request.path};
  Reply file;
  if (isFile) file = Attempt(record, [&] { return media.Answer(request.path); });  // not locked: may take long

  const std::lock_guard lock(mutex);
  courses.ForgetOld();  // no game request uses a hole now
  // Control requests come before the offline check, so they are still answered while the server
  // plays dead. They also bypass Finish, so no fault is applied to them.
  if (Controls::Serves(request.path)) {
    Reply reply = Attempt(record, [&] { return controls.Answer(request); });
    if (worldFile) worldFile->Save();
    record.kind = "control";
    record.result = std::to_string(reply.status);
    // Control requests enter the journal only if they failed.
    if (!record.violation.empty()) journal.Add(std::move(record));
    return reply;
  }
  if (faults.offline) return {.delivery = Delivery::Dropped};
  // An uploaded picture replaces what the folder gave, even a 404.
  if (auto picture = FindUploadedPicture(world, request.path)) file = std::move(*picture);
  // Unlike other files, portraits are made under the lock, because they are given the world.
  if (IsPortraitPath(request.path)) file = Attempt(record, [&] { return PortraitAt(world, media, request.path); });
  if (isFile || IsPortraitPath(request.path)) {
    // This has to follow the replacements above, since the tag is made from the final body.
    Media::AddCacheHeaders(request, file);
    return Finish(std::move(file), std::move(record));
  }
  if (worldFile && !MayBeForgotten(request) && !worldFile->HasRoom())  // don't accept what can't be saved
    return Finish(StatusReply(kNoRoom, "the disk is full"), std::move(record));
  Reply reply = Attempt(record, [&] {
    // Inside Attempt, so that an exception from contests or bots also becomes an error reply.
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
  // Keeps only the position within a week, in milliseconds. With 20,000 whole days since the epoch
  // and days = 2, 19,998 % 7 leaves 6 days, or 518,400,000.
  world.monday = (UtcMilliseconds() - days * kDay) % (7 * kDay);
}

// Takes no lock, unlike Answer and CatchUp.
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
  // Only the store is left, because Answer has already returned for paths that nobody serves.
  record.kind = "store";
  return store.Answer(request, record);
}

Reply Server::Finish(Reply reply, CallRecord record) {
  // Faults come before the journal, so a status noted here is the one that goes out. A result that
  // the answering part has set is kept.
  faults.Apply(record.operation, reply);
  if (record.result.empty()) record.result = std::to_string(reply.status);
  journal.Add(std::move(record));
  return reply;
}

}  // namespace localserver
