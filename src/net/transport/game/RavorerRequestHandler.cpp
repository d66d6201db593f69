#include "net/transport/game/RavorerRequestHandler.h"

#include <random>

#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "engine/data/Digest.h"
#include "engine/object/Clock.h"
#include "net/events/EventList.h"
#include "net/transport/Answer.h"
#include "net/transport/ClientSession.h"
#include "net/transport/LanguageHeader.h"
#include "net/transport/ServerError.h"
#include "net/transport/Unanswered.h"
#include "net/transport/WWWFactory.h"
#include "net/transport/game/RequestParameters.h"
#include "state/devices/SwingDeviceSession.h"

static constexpr const char* libraryVersion = "1.106.09_release";
static constexpr const char* pol = "SingletonGameClient";
static constexpr int mostResends = 5;  // after WrongNode errors; the server may be changing its nodes

static const EnvironmentConfig::GameServer& Config() { return EnvironmentConfig::Instance().gameServer; }

static std::int32_t Next(std::int32_t& counter) {
  return counter = std::int32_t(std::uint32_t(counter) + 1);  // wraps
}

void RavorerRequestHandler::Init() { *instance = AddService<RavorerRequestHandler>(); }

void RavorerRequestHandler::ReturnToConfiguredHost() { hostname = Config().hostname; }

void RavorerRequestHandler::Created() {
  ReturnToConfiguredHost();
  std::random_device random;
  invocationId = std::int32_t(random() >> 2);
  nocache = std::int32_t(random() >> 2);
}

void RavorerRequestHandler::DispatchEvents(const EventList& events) {
  onEventsReceived.Raise(events);
  for (const auto& event : events) onEventReceived.Raise(*event);
}

std::int32_t RavorerRequestHandler::NextInvocationId() { return Next(invocationId); }

bool RavorerRequestHandler::IsSafeToRepeat(const RavorerRequest& request) const {
  const auto order = request.invocationId ? unansweredOrders.find(*request.invocationId) : unansweredOrders.end();
  return order == unansweredOrders.end() || order->second == Session();
}
void RavorerRequestHandler::NoteOutcome(const RavorerRequest& request, const std::string& session) {
  if (request.isRepeatable) return;
  const bool isSettled = request.state == Request::State::Ok || IsRefused(request);
  if (IsUnanswered(request)) {
    unansweredOrders[*request.invocationId] = session;
  } else if (isSettled && request.errorCode != ServerError::SessionExpired) {
    unansweredOrders.erase(*request.invocationId);
  }
}

Routine RavorerRequestHandler::Execute(Ref<RavorerRequest> request) {
  if (!IsSafeToRepeat(*request)) {
    request->state = Request::State::Failed;
    request->transportError = Request::TransportError::LocalError;
    request->errorCode = 0;
    request->httpStatus.reset();
    request->debugMessage = "Its session has ended without an answer.";
    if (request->executionMode == RavorerRequest::ExecutionMode::Immediate) request->NotifyComplete();
    co_return;
  }
  if (!request->invocationId) {
    request->invocationId = NextInvocationId();
    request->swingDeviceSessionId = ClientSession::Instance().swingDeviceSession->id;
  }
  const std::string session = Session();  // may have changed when the reply arrives
  const std::string body = GetBody(*request);
  const std::string hash = ToHex(Md5(body));
  for (int resends = 0;; ++resends) {
    request->state = Request::State::Active;
    request->errorCode = 0;
    if (request->canUpdatePolling) lastRequestTime = Clock::RealTime();
    const auto transfer = WWWFactory::Create(GetUrl(*request, hash), body, GetHeaders(*request));
    co_await Answer{request, transfer};
    if (request->state == Request::State::Canceled) break;

    request->ParseResponse(*transfer);
    if (IsAnswered(*request)) lastAnswerTime = Clock::RealTime();
    NoteOutcome(*request, session);
    SwitchToNode(request->node);
    const bool isWrongNode = request->state == Request::State::Failed && request->errorCode == ServerError::WrongNode;
    if (!isWrongNode || resends == mostResends) break;
  }
  if (request->executionMode == RavorerRequest::ExecutionMode::Immediate) request->NotifyComplete();
}

// <r Op="GetEvents" SID="S1" InvocID="6"><![CDATA[{"ClientId":"C1","ASID":""}]]></r>
std::string RavorerRequestHandler::GetBody(const RavorerRequest& request) const {
  RequestParameters parameters;
  std::string attributes = " Op=\"" + request.operationName + '"';
  if (sessionId) attributes += " SID=\"" + *sessionId + '"';
  if (clientId) {
    attributes += " InvocID=\"" + std::to_string(*request.invocationId) + '"';
    parameters.Add("ClientId", *clientId);
    if (request.endpoint == RavorerRequest::Endpoint::GameServer) {
      parameters.Add("ClientVersion", EnvironmentConfig::Instance().GetVersionNumber());
    }
    if (request.includeASID) parameters.Add("ASID", request.ASID.value_or(actorSessionId));
  }
  request.AddRequestParameters(parameters);
  return "<r" + attributes + "><![CDATA[{" + parameters.EncodeGameServer() + "}]]></r>";
}

static const std::string& PathOf(RavorerRequest::Endpoint endpoint) {
  switch (endpoint) {
    case RavorerRequest::Endpoint::GenericRouter: return Config().genericRouterPath;
    case RavorerRequest::Endpoint::ProductRouter: return Config().productRouterPath;
    case RavorerRequest::Endpoint::GameServer: return Config().gameServerPath;
  }
  throw std::invalid_argument("unknown ravorer endpoint: " + std::to_string(int(endpoint)));
}

std::string RavorerRequestHandler::GetUrl(const RavorerRequest& request, const std::string& hash) {
  std::string url = (request.isSecure ? "https://" : "http://") + hostname + PathOf(request.endpoint);
  url += "?opn=" + request.operationName;
  if (!node.empty()) url += "&Node=" + node;
  if (clientId) url += "&InvocId=" + std::to_string(*request.invocationId) + "&pol=" + pol;
  return url + "&lib=" + libraryVersion + "&hash=" + hash + "&nocache=" + std::to_string(Next(nocache));
}

WebHeaders RavorerRequestHandler::GetHeaders(const RavorerRequest& request) const {
  WebHeaders headers = staticHeaders;
  if (request.useCookies) headers["Cookie"] = cookies.Header();
  AddLanguageHeader(headers);
  return headers;
}

// The node name becomes part of the host that receives session ids, cookies and the password, so only valid host labels
// are accepted from a reply.
static bool IsHostLabels(std::string_view name) {
  char last = '.';
  for (const char c : name) {
    const bool isPlain = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-';
    if (!isPlain && (c != '.' || last == '.')) return false;
    last = c;
  }
  return last != '.';
}

void RavorerRequestHandler::SwitchToNode(const std::string& newNode) {
  if (newNode.empty() || newNode == node) return;
  if (IsHostLabels(newNode)) {
    hostname = newNode + "." + Config().domainName;
  } else {
    Log(LogLevel::Warning, "The game server named a node that can't be a host.");
  }
}
