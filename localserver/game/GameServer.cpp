#include "game/GameServer.h"

#include <algorithm>
#include <array>

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Operation.h"
#include "world/Boosts.h"
#include "world/Ties.h"

namespace localserver {

namespace {

constexpr std::size_t kKeptResults = 300;  // of each client
constexpr std::array<std::string_view, 3> kPaths = {"/router/5_0f/default.ashx", "/router/5_0f/Jex/default.ashx",
                                                    "/gameserver/2_0f/default.ashx"};

// Removes the parameters that all operations have in common, and returns the client's key.
std::string TakeIdentity(const Operation& operation, Envelope& envelope) {
  const auto take = [&parameters = envelope.parameters](std::string_view key) {
    if (parameters.empty() || parameters.front().first != key) return std::string();
    std::string value = std::move(parameters.front().second);
    parameters.erase(parameters.begin());
    return value;
  };
  const std::string client = take("ClientId");
  if (client.empty()) return client;
  if (operation.endpoint == Endpoint::GameServer && take("ClientVersion").empty()) {
    throw Violation("ClientVersion is missing");
  }
  envelope.actorSession = take("ASID");
  return client;
}

Reply ErrorReply(const std::string& operation, int number, const std::string& text) {
  pugi::xml_document document;
  auto response = document.append_child("response");
  Set(response, "Operation", operation);
  Set(response, "ERR", number);
  Set(response, "DBG", text);
  return {.body = ToText(document)};
}

}  // namespace

Player& GameCall::OtherPlayer(std::string_view parameter) const {
  Player* other = world.FindByName(Parameter(parameter));
  if (!other) throw GameError{kNotRegistered, "no player " + Parameter(parameter)};
  return *other;
}

GameServer::GameServer(World& world, Faults& faults, Courses& courses)
    : world(world), faults(faults), courses(courses) {}

bool GameServer::Serves(const std::string& path) {
  return std::find(kPaths.begin(), kPaths.end(), path) != kPaths.end();
}

Reply GameServer::Answer(const Request& request, CallRecord& record) {
  Envelope envelope = ReadEnvelope(request);
  record.operation = envelope.operation;
  record.parameters = envelope.parameters;
  const Operation* operation = FindOperation(envelope.operation);
  if (!operation) {
    record.violation = "the operation is not known";
    return ErrorReply(envelope.operation, kNotFound, record.violation);
  }
  if (request.path != kPaths[static_cast<std::size_t>(operation->endpoint)]) throw Violation("path " + request.path);
  if (request.secure != operation->isSecure) throw Violation(request.secure ? "sent by https" : "sent by http");
  const std::string client = TakeIdentity(*operation, envelope);
  if (client.empty() ? operation->needs != Needs::Nothing : !world.IsIssued("client", client)) {
    throw Violation("ClientId: " + client);
  }
  CheckNames(operation->parameters, envelope.parameters);
  if (faults.Refuses(envelope.operation)) return {};

  const std::array callers{client, operation->needs == Needs::Session ? envelope.sessionId : std::string()};
  for (const std::string& caller : callers) {
    if (const auto result = FindResult(caller, envelope)) return result->reply;
  }
  if (const auto number = faults.Take(FaultKind::ErrorCode, envelope.operation)) {
    return ErrorReply(envelope.operation, std::atoi(number->c_str()), "ordered");
  }
  if (faults.Take(FaultKind::Kick, envelope.operation)) {
    return ErrorReply(envelope.operation, kNoPlace, "kicked");
  }
  if (faults.Take(FaultKind::ExpireSession, envelope.operation)) world.Revoke("session", envelope.sessionId);
  if (operation->needs == Needs::Session && !world.IsIssued("session", envelope.sessionId)) {
    return ErrorReply(envelope.operation, kSessionExpired, "the session has expired");
  }
  try {
    Reply reply = CarryOut(*operation, envelope, client, request.Header("cookie"));
    const auto result = std::make_shared<const Result>(envelope.invocationId, envelope.operation, reply);
    for (const std::string& caller : callers) {
      auto& kept = results[caller];
      kept.push_back(result);
      if (kept.size() > kKeptResults) kept.pop_front();
    }
    return reply;
  } catch (const GameError& error) {
    return ErrorReply(envelope.operation, error.number, error.text);
  }
}

// A call that is sent again, because its answer got lost, must not be carried out twice.
std::shared_ptr<const GameServer::Result> GameServer::FindResult(const std::string& caller,
                                                                 const Envelope& envelope) const {
  const auto calls = results.find(caller);
  if (caller.empty() || calls == results.end()) return nullptr;
  const auto found = std::ranges::find(calls->second, envelope.invocationId, &Result::invocationId);
  if (found == calls->second.end()) return nullptr;
  if ((*found)->operation != envelope.operation) {
    throw Violation("InvocID " + envelope.invocationId + " belongs to " + (*found)->operation);
  }
  return *found;
}

pugi::xml_document GameServer::PreparedReply(const Player* player, const Operation& operation) const {
  pugi::xml_document document;
  const std::string name(operation.name);
  if (player && player->replies.contains(name)) {
    document.append_copy(player->replies.at(name).first_child());
  } else if (auto prepared = LoadPrepared(world, player, "game/" + name)) {
    document = std::move(*prepared);
  } else {
    document.load_string(operation.reply);
  }
  return document;
}

Reply GameServer::CarryOut(const Operation& operation, const Envelope& envelope, const std::string& client,
                           const std::string& cookies) {
  Player* player = world.FindHolder("session", envelope.sessionId);
  if (player) {
    SendMissedEvents(*player);
    NoteCall(world, *player);
    StartWaitingMembership(world, *player);
  }
  pugi::xml_document document = PreparedReply(player, operation);
  GameCall call{.world = world,
                .courses = courses,
                .player = player,
                .parameters = envelope.parameters,
                .cookies = cookies,
                .actorSession = envelope.actorSession,
                .client = client,
                .session = envelope.sessionId};
  auto response = document.child("response");
  Set(response, "Operation", envelope.operation);
  Set(response, "ERR", 0);
  Set(response, "DBG", "");
  if (operation.answer) operation.answer(call, response);
  const std::string body = ToText(document);
  return {.body = player ? world.translation.For(*player, body) : body, .headers = std::move(call.headers)};
}

}  // namespace localserver
