/*
 * Answers one request to the store from start to finish. Answer fills the journal record, checks
 * the request against its route, lets ordered faults step in, and resolves the token to a player.
 * Then it builds the reply in layers: the route's fixed text, a prepared reply, the handler's
 * changes and the translation. There are two ways to fail: a Violation leaves Answer for its
 * caller to deal with, while a StoreError becomes a refusal that the client can read.
 */
#include "store/StoreServer.h"

#include <algorithm>

#include "common/Xml.h"
#include "world/Boosts.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

constexpr int kRefused = 400;
constexpr int kUnauthorized = 401;

// "/1.0.0/user" without its version; empty when there is none.
std::string PathBelowVersion(const std::string& path) {
  // The search starts at 1 to skip the leading slash. In "/1.0.0/user" both searches stop at 6, so
  // "/user" is left. A path such as "/user/x" fails at its first letter, and "/1.0" has no second
  // slash.
  const auto end = path.find('/', 1);
  if (end == path.npos || end < 2 || !std::isdigit(path[1]) || path.find_first_not_of("0123456789.", 1) != end)
    return {};
  return path.substr(end);
}

// A call without a body repeats its token at the end of the query.
std::string TakeBearer(Fields& query) {
  // The token is looked for in the last place alone. Elsewhere it stays in the query and is
  // checked by CheckNames like any other field.
  if (query.empty() || query.back().first != "bearer") return {};
  std::string token = std::move(query.back().second);
  query.pop_back();
  return token;
}

Reply AnswerRefusal(const std::string& warning, const std::string& message, const Fields& headers) {
  // The error's name travels in a header and the body stays empty. Just the one name gives 401;
  // other refusals, including those with a GS: number, give 400.
  Reply reply = StatusReply(warning == "API:Unauthorized" ? kUnauthorized : kRefused, "");
  reply.headers = headers;
  reply.headers.emplace_back("WARNING", warning);
  if (!message.empty()) reply.headers.emplace_back("MESSAGE", message);
  return reply;
}

}  // namespace

void StoreCall::CheckCaptcha() const {
  if (Field("captcha").empty()) throw StoreError{"User_CaptchaMissing", "The captcha answer is missing."};
  if (!captcha.IsAnswer(Field("captcha"))) throw StoreError{"User_CaptchaInvalid", "The captcha answer is wrong."};
}

StoreServer::StoreServer(World& world, Faults& faults) : world(world), faults(faults) {}

bool StoreServer::Serves(const std::string& path) { return !PathBelowVersion(path).empty(); }

// A request without a route counts as one that may change something.
bool StoreServer::IsReadOnly(const Request& request) {
  const Route* route = FindRoute(request.method, PathBelowVersion(request.path));
  return route && route->onlyAsks;
}

// The record gets its path and parameters before the first check, so a request that ends in a
// Violation is still described in it.
Reply StoreServer::Answer(const Request& request, CallRecord& record) {
  const std::string path = PathBelowVersion(request.path);
  Fields query = ParseForm(request.query);
  record.operation = path;
  record.parameters = query;
  record.parameters.insert(record.parameters.end(), request.form.begin(), request.form.end());
  if (!request.secure) throw Violation("sent by http");
  if (request.Header("accept") != "text/xml") throw Violation("Accept: " + request.Header("accept"));
  if (request.Header("user-agent").empty()) throw Violation("User-Agent is missing");
  const Route* route = FindRoute(request.method, path);
  if (!route) throw Violation("no " + request.method + " of this path");
  const std::string bearer = request.method == "GET" ? TakeBearer(query) : "";
  CheckNames(route->query, query);
  CheckNames(route->form, request.form);
  if (faults.Refuses(path)) return {};

  // Declared outside the try block because the handler below needs it to choose a language. It is
  // still null if the token itself is refused, and then the message stays in English.
  Player* player = nullptr;
  try {
    // Ordered errors come before the token check, so they are answered whatever token was sent.
    if (const auto number = faults.Take(FaultKind::ErrorCode, path)) return AnswerRefusal("GS:" + *number, "", {});
    if (const auto name = faults.Take(FaultKind::ApiError, path)) return AnswerRefusal("API:" + *name, "ordered", {});
    player = CheckToken(*route, request, bearer);
    if (player) StartWaitingMembership(world, *player);
    StoreCall call{.world = world,
                   .captcha = captcha,
                   .player = player,
                   .path = path,
                   .query = query,
                   .form = request.form,
                   .upload = request.upload,
                   .cookies = request.Header("cookie")};
    Reply reply{.body = route->reply};
    // A prepared reply replaces the route's fixed text. The handler runs after it and can build on
    // the body or replace it, and translation comes last so that it covers whatever the handler
    // wrote.
    if (const auto prepared = LoadPrepared(world, call.player, "store" + path)) reply.body = ToText(*prepared);
    if (route->answer) route->answer(call, reply);
    if (call.player) reply.body = world.translation.For(*call.player, reply.body);
    return reply;
  } catch (const StoreError& error) {
    record.result = error.name;
    const std::string message = player ? world.translation.Sentence(*player, error.message) : error.message;
    return AnswerRefusal("API:" + std::string(error.name), message, error.headers);
  }
}

// Returns null for a route that needs no token, and also for Token::Any if the token was issued
// but belongs to no player. Handlers of such routes must expect a null player.
Player* StoreServer::CheckToken(const Route& route, const Request& request, const std::string& bearer) const {
  if (route.token == Token::None) return nullptr;
  const std::string header = request.Header("authorization");
  const std::string token = header.starts_with("Bearer ") ? header.substr(7) : "";
  // Answer takes the bearer out of the query for GET alone, so other methods have nothing to
  // compare. A header without the "Bearer " prefix counts as an empty token.
  if (request.method == "GET" && bearer != token) throw Violation("bearer in the query differs from the header");
  if (!world.IsIssued("token", token)) throw StoreError{"Unauthorized", ""};
  Player* player = world.FindHolder("token", token);
  if (!player && route.token == Token::Player) throw StoreError{"Unauthorized", ""};
  return player;
}

}  // namespace localserver
