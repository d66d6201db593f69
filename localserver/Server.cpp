#include "Server.h"

#include <cstdlib>

Server::Server(const std::filesystem::path& data) : media(data) {}

Reply Server::Answer(const Request& request) {
  const std::lock_guard lock(mutex);
  if (request.path.starts_with("/control/")) return Control(request);
  if (faults.offline) return {.delivery = Delivery::Dropped};
  return Dispatch(request);
}

Reply Server::Dispatch(const Request& request) {
  Reply reply = media.Answer(request.path);
  faults.Apply(request.path, reply);
  journal.Add({.kind = "media", .operation = request.path, .result = std::to_string(reply.status)});
  return reply;
}

Reply Server::Control(const Request& request) {
  const Fields query = ParseForm(request.query);
  if (request.path == "/control/log") return {.body = journal.ToXml()};
  if (request.path == "/control/fault") return AddFault(query);
  if (request.path == "/control/clear") {
    faults.Clear();
    journal.Clear();
    return TextReply("cleared");
  }
  return StatusReply(404, "no control " + request.path);
}

Reply Server::AddFault(const Fields& query) {
  const std::string name = Find(query, "kind");
  if (name == "offline") {
    faults.offline = Find(query, "value", "1") != "0";
    return TextReply("offline");
  }
  const auto kind = FindFaultKind(name);
  if (!kind) return StatusReply(400, "no fault " + name);
  faults.Add({.operation = Find(query, "operation"),
              .kind = *kind,
              .value = Find(query, "value"),
              .times = std::atoi(Find(query, "times", "1").c_str())});
  return TextReply("added");
}
