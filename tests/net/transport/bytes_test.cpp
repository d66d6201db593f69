// The exact bytes of requests and replies, tested with a peer that the test controls.
#include <deque>
#include <gmock/gmock.h>
#include <mutex>

#include "core/config/EnvironmentConfig.h"
#include "engine/data/Digest.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"
#include "engine/web/RawServer.h"
#include "engine/web/WebTransfer.h"
#include "net/api/account/ClientIPRequest.h"
#include "net/api/players/GetBlockedPlayersRequest.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/WWWFactory.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ApiError.h"
#include "net/transport/store/ZazUrazRequestHandler.h"

using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;
using State = Request::State;

namespace {
class RequestFormats : public testing::Test {
 protected:
  RequestFormats() {
    EnvironmentConfig::Init("Live");
    const std::string host = EnvironmentConfig::Instance().gameServer.hostname;
    WWWFactoryConfig config;
    config.rewrites = {{"HTTP://" + host, peer.Url(""), true}, {"https://" + host, peer.Url(""), false}};
    WWWFactory::Init(config);
    RequestHandler::Init();
  }

  void Answer(const std::string& body, const std::string& headers = {}) {
    const std::lock_guard lock(mutex);
    answers.push_back("HTTP/1.1 200 OK\r\nConnection: close\r\n" + headers +
                      "Content-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body);
  }
  void Send(const Ref<Request>& request) {
    const auto sender = GameObject::Create("Sender")->Add<Component>();
    const auto run = sender->StartRoutine(RequestHandler::Execute(request));
    for (const double latest = Clock::RealTime() + 300; !run->HasEnded() && Clock::RealTime() < latest; world.Step()) {
      WebTransfer::Work(0.002);
    }
    ASSERT_TRUE(run->HasEnded());
  }
  std::string PeerUrl() const { return peer.Url(); }
  std::string Sent(std::size_t index = 0) {
    const std::lock_guard lock(mutex);
    return index < requests.size() ? requests[index] : "nothing";
  }

  World world;

 private:
  std::mutex mutex;
  std::vector<std::string> requests;
  std::deque<std::string> answers;
  RawServer peer{[this](RawServer::Connection& connection) {
    const std::string request = connection.Read();
    const std::lock_guard lock(mutex);
    requests.push_back(request);
    if (answers.empty()) return;
    connection.Write(answers.front());
    answers.pop_front();
  }};
};

Ref<GetEventsRequest> NewGetEvents() {
  const auto request = New<GetEventsRequest>();
  request->executionMode = RavorerRequest::ExecutionMode::Immediate;
  return request;
}
}  // namespace

TEST_F(RequestFormats, GameServerRequestHasTheExpectedFormat) {
  auto& transport = RavorerRequestHandler::Instance();
  transport.clientId = "C1";
  transport.sessionId = "S1";
  transport.invocationId = 5;
  transport.nocache = 11;
  const std::string body = R"(<r Op="GetEvents" SID="S1" InvocID="6"><![CDATA[{"ClientId":"C1","ASID":""}]]></r>)";
  const std::string start =
      "POST /router/5_0f/default.ashx?opn=GetEvents&InvocId=6&pol=SingletonGameClient&lib=1.106.09_release&hash=" +
      ToHex(Md5(body)) + "&nocache=";

  Answer(R"(<response ERR="129"/>)");
  Answer(R"(<response ERR="0"/>)");
  const auto request = NewGetEvents();
  Send(request);
  EXPECT_EQ(request->state, State::Ok);
  EXPECT_THAT(Sent(0), StartsWith(start + "12 HTTP"));
  EXPECT_THAT(Sent(0), EndsWith("\r\n\r\n" + body));
  EXPECT_THAT(Sent(0), Not(HasSubstr("Cookie")));
  EXPECT_THAT(Sent(1), StartsWith(start + "13 HTTP")) << "sent again with the same bytes";
  EXPECT_THAT(Sent(1), EndsWith(body));
}

TEST_F(RequestFormats, StoreRequestFetchesATokenWhenUnauthorized) {
  ZazUrazRequestHandler::Instance().cookies.Add("Jex", "Jex=1");
  Answer("", "Warning: API:Unauthorized\r\n");
  Answer("T/1=");
  Answer("1.2.3.4 5.6.7.8\n");
  int completions = 0;
  const auto request = New<ClientIPRequest>();
  request->onComplete.Add(world.Root(), [&](Request*) { ++completions; });
  Send(request);
  EXPECT_EQ(completions, 1);
  EXPECT_EQ(request->clientIP, "1.2.3.4");
  EXPECT_EQ(request->forwardIP, "5.6.7.8");
  const std::string version = EnvironmentConfig::Instance().GetVersionNumber();
  EXPECT_THAT(Sent(0), StartsWith("GET /" + version + "/ip HTTP"));
  EXPECT_THAT(Sent(0), HasSubstr("Accept: text/xml"));
  EXPECT_THAT(Sent(1), StartsWith("POST /" + version + "/auth/token HTTP"));
  EXPECT_THAT(Sent(1), HasSubstr("Cookie: Jex=1\r\n"));
  EXPECT_THAT(Sent(1), EndsWith("\r\n\r\nid="));
  EXPECT_THAT(Sent(2), StartsWith("GET /" + version + "/ip?bearer=T%2F1%3D HTTP"));
  EXPECT_THAT(Sent(2), HasSubstr("Authorization: Bearer T/1=\r\n"));
}

TEST_F(RequestFormats, StoreErrorsAreReadFromTheWarningHeader) {
  struct Case {
    const char* headers;
    State state;
    ApiError apiError;
    int gsError;
  };
  for (const Case& c : {Case{"WARNING: API:ZazUraz_ItemNotFound\r\nMESSAGE: gone\r\n", State::Failed,
                             ApiError::ZazUraz_ItemNotFound, 0},
                        Case{"WARNING: API:News\r\n", State::Failed, ApiError::Unknown, 0},
                        Case{"WARNING: GS:1056\r\n", State::Failed, ApiError::None, 1056},
                        Case{"WARNING: GS:0\r\n", State::Ok, ApiError::None, 0},
                        Case{"WARNING: 110 stale\r\n", State::Ok, ApiError::None, 0}}) {
    Answer("", c.headers);
    const auto request = New<ClientIPRequest>();
    Send(request);
    EXPECT_EQ(request->state, c.state) << c.headers;
    EXPECT_EQ(request->apiErrorCode, c.apiError) << c.headers;
    EXPECT_EQ(request->gsErrorCode, c.gsError) << c.headers;
    EXPECT_EQ(request->debugMessage, request->apiErrorMessage) << c.headers;
  }
}

TEST_F(RequestFormats, CallRouterRepliesAreReadFromTheirEnvelope) {
  const auto answer = [this](const std::string& inside) {
    Answer(R"(<s:Envelope xmlns:s="http://schemas.xmlsoap.org/soap/envelope/"><s:Body>)" + inside +
           "</s:Body></s:Envelope>");
    const auto request = New<GetBlockedPlayersRequest>(7);
    Send(request);
    return request;
  };
  const std::string begin = "<GetBlockedPlayersResponse xmlns=\"Rurozidiv.Jex.GameServer\"><GetBlockedPlayersResult>";
  const std::string end = "</GetBlockedPlayersResult></GetBlockedPlayersResponse>";

  const auto good = answer(begin + R"(<RC>0</RC><StringArray xmlns:a="x"><a:string>u</a:string></StringArray>)" + end);
  EXPECT_EQ(good->state, State::Ok) << good->debugMessage;
  EXPECT_EQ(good->response->userIds, std::vector<std::string>{"u"});
  EXPECT_THAT(Sent(), StartsWith("POST /callspackler/GetBlockedPlayers HTTP"));
  EXPECT_THAT(Sent(), EndsWith("\r\n\r\ncsUserId=7"));

  const auto refused = answer(begin + "<RC>3</RC><DBG/>" + end);
  EXPECT_EQ(refused->errorCode, 3);
  EXPECT_TRUE(refused->response);

  const std::string german = R"(<faultstring xml:lang="de-DE">Fehler</faultstring>)";
  EXPECT_EQ(answer("<s:Fault>" + german + "</s:Fault>")->debugMessage, "A server error occurred.");
  EXPECT_EQ(
      answer("<s:Fault>" + german + R"(<faultstring xml:lang="en-US">Broken</faultstring></s:Fault>)")->debugMessage,
      "Broken");
  const auto foreign = answer("<GetBlockedPlayersResponse><GetBlockedPlayersResult/></GetBlockedPlayersResponse>");
  EXPECT_EQ(foreign->transportError, Request::TransportError::FailedToParseResponse);
}

TEST_F(RequestFormats, AreCheckedOnArrival) {
  using enum Request::TransportError;
  const std::string reply = R"(<response ERR="0"/>)", digest = Base64Encode(Md5(reply));
  const auto errorWith = [&](const std::string& headers, const std::string& body) {
    Answer(body, headers);
    const auto request = NewGetEvents();
    Send(request);
    return request->transportError;
  };
  EXPECT_EQ(errorWith("jex-content-md5: " + digest + "\r\nContent-MD5: wrong\r\n", reply), None)
      << "the game's own checksum header should take precedence";
  EXPECT_EQ(errorWith("Content-MD5: wrong\r\n", reply), InvalidChecksum);
  EXPECT_EQ(errorWith("Content-MD5: wrong\r\nContent-Encoding: identity\r\n", reply), None)
      << "the checksum of an encoded body should be ignored";
  EXPECT_EQ(errorWith("", "<html/>"), FailedToParseResponse);
  EXPECT_EQ(errorWith("", ""), FailedToParseResponse);
  for (const char* body : {"", "OK", R"(<response ERR="0"><html/></response>)"}) {
    Answer(body);
    const auto withoutRecord = New<SetLanguageRequest>();
    withoutRecord->executionMode = RavorerRequest::ExecutionMode::Immediate;
    Send(withoutRecord);
    EXPECT_EQ(withoutRecord->state, Request::State::Ok) << body;
  }
}

TEST_F(RequestFormats, CookiesAndStatusAreReadFromHeaders) {
  Answer("", "Set-Cookie: A=1; path=/\r\nSet-Cookie: B=2\r\nStatus: 203\r\n");
  const auto transfer = WWWFactory::Create("http://" + EnvironmentConfig::Instance().gameServer.hostname + "/");
  while (transfer->KeepWaiting()) WebTransfer::Work(0.002);
  EXPECT_EQ(transfer->GetResponseCookie("A"), "A=1");
  EXPECT_EQ(transfer->GetResponseCookie("B"), "B=2");
  EXPECT_EQ(transfer->GetResponseCookie("path"), " path=/");
  EXPECT_EQ(transfer->GetResponseCookie("C"), std::nullopt);
  EXPECT_EQ(transfer->GetHttpStatusCode(), 200);
  EXPECT_EQ(transfer->GetStatusHeader(), "203");
}

TEST_F(RequestFormats, ShowAPasswordOnlyToItsHost) {
  WWWFactoryConfig config;
  config.authorizations = {{.realm = "127.0.0.1", .user = "u", .password = "p"},
                           {.realm = "media.example", .user = "u", .password = "secret"}};
  const std::string url = PeerUrl();
  config.rewrites = {{"http://media.example/", url, false}, {"http://media.example/longer/", "http://nowhere/", false}};
  WWWFactory::Init(config);
  for (const std::string& asked : {url, std::string("http://media.example/longer/x")}) {
    Answer("");
    const auto transfer = WWWFactory::Create(asked);
    while (transfer->KeepWaiting()) WebTransfer::Work(0.002);
  }
  EXPECT_THAT(Sent(0), HasSubstr("Authorization: Basic " + Base64Encode("u:p")));
  EXPECT_THAT(Sent(1), StartsWith("GET /longer/x")) << "the first rewrite that fits";
  EXPECT_THAT(Sent(1), Not(HasSubstr("Authorization")));
}
