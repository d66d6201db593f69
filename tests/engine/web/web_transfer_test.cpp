/*
 * Exercises transfers against local servers that send exact bytes, cut connections or hold replies
 * back. A transfer moves forward while the test calls WebTransfer::Work, mostly through Await, and
 * the servers answer in their own threads. What both sides touch is therefore atomic, a latch, or
 * read only after the transfer has ended. The cases cover the bytes sent, the parsing of replies,
 * failures, aborting, parallel use, downloads to files, certificates and waiting in a routine.
 */
#include <atomic>
#include <gmock/gmock.h>
#include <latch>

#include "engine/files/UserFiles.h"
#include "engine/object/World.h"
#include "engine/web/RawServer.h"
#include "engine/web/TransferFaults.h"
#include "engine/web/WebTransfer.h"
#include "localserver/LocalServer.h"

using testing::HasSubstr;
using testing::IsEmpty;

namespace {
using Connection = RawServer::Connection;

// Keeps transfers going until the condition holds. The deadline turns a hang into a failed test.
void Await(const std::function<bool()>& done) {
  const double deadline = Clock::RealTime() + 300;
  while (!done() && Clock::RealTime() < deadline) WebTransfer::Work(0.01);
  EXPECT_TRUE(done()) << "the expected data should have arrived within 300 seconds";
}
void Await(const Ref<WebTransfer>& transfer) {
  Await([&] { return transfer->IsDone(); });
}
}  // namespace

TEST(WebTransfer, SendsNothingButWhatTheCallerGives) {
  std::vector<std::string> requests;
  const RawServer server([&](Connection& client) {
    requests.push_back(client.Read());
    client.Write("HTTP/1.1 200 OK\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");
  });
  const std::string host = server.Url("").substr(7);
  // Only what can't stand in a request line is escaped, the space and the two bytes of the
  // accented letter. The dots, the invalid %zz and the plus sign go out as given.
  Await(WebTransfer::Get(server.Url("/a/../b c?q=%zz+\xC3\xA9"), {{"Cookie", "Jex=1"}, {"Empty", ""}}));
  Await(WebTransfer::Post(server.Url(), "body", {{"content-type", "text/xml"}}));
  Await(WebTransfer::Post(server.Url(), ""));
  // Compares whole requests, so an extra header such as User-Agent or a default Content-Type would
  // fail. Each transfer was awaited before the next, which makes the order certain.
  EXPECT_THAT(requests,
              testing::ElementsAre(
                  "GET /a/../b%20c?q=%zz+%C3%A9 HTTP/1.1\r\nHost: " + host + "\r\nCookie: Jex=1\r\nEmpty:\r\n\r\n",
                  "POST / HTTP/1.1\r\nHost: " + host + "\r\ncontent-type: text/xml\r\nContent-Length: 4\r\n\r\nbody",
                  "POST / HTTP/1.1\r\nHost: " + host + "\r\nContent-Length: 0\r\n\r\n"));
  // A line break in a name or value would start another header, so the call throws before anything
  // is sent.
  EXPECT_THROW(WebTransfer::Get(server.Url(), {{"A", "1\r\nB: 2"}}), std::invalid_argument);
  EXPECT_THROW(WebTransfer::Get(server.Url(), {{"A: 1\nB", "2"}}), std::invalid_argument);
}

TEST(WebTransfer, ReadsReplies) {
  // A missing reason phrase is filled in: 200 gets OK and 500 gets Server Error. The redirect is
  // neither followed nor an error, and the byte order mark stays in the text.
  const struct {
    std::string reply, error, status, body;
  } cases[] = {
      {"HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\n\xEF\xBB\xBFhi", "", "HTTP/1.1 200 OK", "\xEF\xBB\xBFhi"},
      {"HTTP/1.1 200\r\nContent-Length: 0\r\n\r\n", "", "HTTP/1.1 200 OK", ""},
      {"HTTP/1.1 100 Continue\r\nOld: 1\r\n\r\nHTTP/1.1 404 Not Found at all\r\nContent-Length: 3\r\n\r\nwhy",
       "404 Not Found at all", "HTTP/1.1 404 Not Found at all", "why"},
      {"HTTP/1.1 500 \r\nContent-Length: 0\r\n\r\n", "500 Server Error", "HTTP/1.1 500 Server Error", ""},
      {"HTTP/1.1 302 Found\r\nLocation: /elsewhere\r\nContent-Length: 0\r\n\r\n", "", "HTTP/1.1 302 Found", ""},
      {"HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n2\r\nab\r\n1\r\nc\r\n0\r\n\r\n", "", "HTTP/1.1 200 OK",
       "abc"},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.reply);
    const RawServer server([&](Connection& client) {
      client.Read();
      client.Write(one.reply);
    });
    const auto transfer = WebTransfer::Get(server.Url());
    Await(transfer);
    EXPECT_EQ(transfer->Error(), one.error);
    // The status line is kept among the headers under STATUS, and header names are looked up in
    // capitals.
    EXPECT_EQ(transfer->Headers().at("STATUS"), one.status);
    // The headers of the interim 100 reply must not mix with those of the final one.
    EXPECT_FALSE(transfer->Headers().contains("OLD"));
    EXPECT_EQ(transfer->Text(), one.body);
    // Counts the body alone: the chunked reply "2 ab, 1 c" gives 3, without the chunk sizes.
    EXPECT_EQ(transfer->BytesReceived(), std::int64_t(one.body.size()));
    EXPECT_EQ(transfer->Progress(), 1);
  }
}

TEST(WebTransfer, BypassesTheProxyForLocalAddresses) {
  const RawServer server([](Connection& client) {
    client.Read();
    client.Write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
  });
  // Names ending in .invalid never resolve, so the reply can arrive only if the proxy is ignored.
  // The variable stays set until the transfer has ended.
  setenv("http_proxy", "http://proxy.invalid:1", 1);
  const auto transfer = WebTransfer::Get(server.Url());
  Await(transfer);
  unsetenv("http_proxy");
  EXPECT_EQ(transfer->Text(), "ok");
}

TEST(WebTransfer, JoinsRepeatedHeaders) {
  const RawServer server([](Connection& client) {
    client.Read();
    client.Write(
        "HTTP/1.1 200 OK\r\nset-cookie: A=1; path=/\r\nX:  y \r\nSet-Cookie: B=2\r\nContent-Length: 0\r\n\r\n");
  });
  const auto transfer = WebTransfer::Get(server.Url());
  Await(transfer);
  // Names that differ only in case are one header. Their values are joined with a comma in the
  // order of arrival, and blanks around a value are dropped.
  EXPECT_EQ(transfer->Headers().at("SET-COOKIE"), "A=1; path=/,B=2");
  EXPECT_EQ(transfer->Headers().at("X"), "y");
}

TEST(WebTransfer, EndsWithAnErrorWhenTheNetworkFails) {
  const RawServer cutting([](Connection& client) {
    client.Read();
    // Promises 100 bytes, sends 9 and then closes the connection.
    client.Write("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nonly this");
  });
  const RawServer silent([](Connection& client) { client.Read(); });
  std::string dead;
  {
    // The inner block destroys this server, so nothing listens on its port any more and connecting
    // is refused.
    const RawServer gone([](Connection&) {});
    dead = gone.Url();
  }
  // Besides the broken servers this covers a host that can't be found, a text that is no address,
  // a scheme other than HTTP and an empty string. Each must end with an error and not throw.
  for (const std::string& url : {cutting.Url(), silent.Url(), dead, std::string("http://nowhere.invalid/"),
                                 std::string("no address"), std::string("file:///etc/passwd"), std::string()}) {
    const auto transfer = WebTransfer::Get(url);
    Await(transfer);
    EXPECT_FALSE(transfer->Error().empty()) << url;
    // What arrived before the cut may still be readable.
    EXPECT_THAT(transfer->Text(), testing::AnyOf("", "only this"));
  }
}

TEST(WebTransfer, ShowsProgressWithoutALengthAndCanBeAborted) {
  std::atomic<int> pieces = 0, closed = 0;
  const RawServer server([&](Connection& client) {
    client.Read();
    client.Write("HTTP/1.1 200 OK\r\n\r\n");
    // Server and test take turns. After byte number sent + 1 the server waits until the test has
    // seen it and has set pieces to that number, so the bytes can't arrive together.
    for (int sent = 0; sent < 3; ++sent) {
      client.Write("x");
      while (pieces == sent) std::this_thread::yield();
    }
    closed += client.WaitForClose();
  });
  auto transfer = WebTransfer::Get(server.Url());
  float progress = 0;
  for (int piece = 1; piece <= 3; ++piece) {
    Await([&] { return transfer->BytesReceived() == piece; });
    // Without a length the share can only be estimated: it has to grow with each byte but stay
    // below 1.
    EXPECT_GT(transfer->Progress(), progress);
    EXPECT_LT(transfer->Progress(), 1);
    progress = transfer->Progress();
    pieces = piece;
  }
  // All three bytes are here, but without a length only closing the connection ends the body.
  EXPECT_TRUE(transfer->KeepWaiting());
  // Takes effect at once, without another call of Work, and keeps the text received so far.
  transfer->Dispose();
  EXPECT_TRUE(transfer->IsDone());
  EXPECT_EQ(transfer->Error(), "Aborted");
  EXPECT_EQ(transfer->Text(), "xxx");
  Await([&] { return closed == 1; });

  // Must be reset before the next transfer starts, or the server would send its three bytes
  // without waiting and the count of 1 could be missed.
  pieces = 0;
  transfer = WebTransfer::Get(server.Url());
  Await([&] { return transfer->BytesReceived() == 1; });
  // Differs from 0, 1 and 2, so the server stops taking turns and goes on to WaitForClose.
  // Otherwise it would spin forever and its destructor would never return.
  pieces = 3;
  // Dropping the last reference has to close the connection just as Dispose does.
  transfer = nullptr;
  Await([&] { return closed == 2; });
}

TEST(WebTransfer, ManyTransfersRunInParallel) {
  constexpr int count = 60;
  std::latch all(count);  // no reply is sent before all requests have arrived
  const RawServer server([&](Connection& client) {
    client.Read();
    // Holds each reply until 60 requests are there. If transfers queued behind one another, none
    // would ever be answered.
    all.arrive_and_wait();
    client.Write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\nConnection: close\r\n\r\nok");
  });
  std::vector<Ref<WebTransfer>> transfers;
  for (int i = 0; i < count; ++i) transfers.push_back(WebTransfer::Get(server.Url("/" + std::to_string(i))));
  for (const auto& transfer : transfers) {
    // Awaiting the first transfer moves the others along too; otherwise the latch would never
    // open.
    Await(transfer);
    EXPECT_EQ(transfer->Text(), "ok");
  }
}

TEST(WebTransfer, SavesOnlyCompleteDownloads) {
  const std::string body(300'000, 'z');
  const RawServer server([&](Connection& client) {
    // Takes the five characters after "GET ", so the shorter path /cut comes with the space that
    // follows it.
    const std::string path = client.Read().substr(4, 5);
    if (path == "/good") client.Write("HTTP/1.1 200 OK\r\nContent-Length: 300000\r\n\r\n" + body);
    if (path == "/cut ") client.Write("HTTP/1.1 200 OK\r\nContent-Length: 300000\r\n\r\nz");
    if (path == "/none") client.Write("HTTP/1.1 404 Not Found\r\nContent-Length: 1\r\n\r\nz");
    if (path == "/move") client.Write("HTTP/1.1 302 Found\r\nLocation: /\r\nContent-Length: 1\r\n\r\nz");
  });
  const auto file = UserFiles::Folder() / "download";
  // The order matters: /good leaves a file at the path, and /cut must then remove it and not leave
  // the old one standing. The redirect isn't an error but leaves no file either.
  for (const char* path : {"/good", "/cut", "/none", "/move"}) {
    const auto transfer = WebTransfer::Download(server.Url(path), file, 1024);
    Await(transfer);
    EXPECT_EQ(std::filesystem::exists(file), std::string_view(path) == "/good") << path;
    EXPECT_THAT(transfer->Text(), IsEmpty());
  }
  Await(WebTransfer::Download(server.Url("/good"), file));
  EXPECT_EQ(UserFiles::Read("download"), body);
  const auto nowhere = WebTransfer::Download(server.Url("/good"), UserFiles::Folder() / "no" / "folder");
  // The folder doesn't exist, so the error is there as soon as the call returns, without an Await.
  EXPECT_FALSE(nowhere->Error().empty());
}

TEST(WebTransfer, ChecksCertificates) {
  const LocalServer server;
  const std::string url = server.Https() + "/media/manifest.xml";
  const auto refused = WebTransfer::Get(url);
  Await(refused);
  EXPECT_THAT(refused->Error(), HasSubstr("certificate"));
  // The connection ends before any HTTP reply, so there is no status.
  EXPECT_EQ(refused->Status(), 0);

  World world;  // resets the trusted certificates when it is destroyed
  WebTransfer::Trust(server.Authority());
  const auto trusted = WebTransfer::Get(url);
  Await(trusted);
  EXPECT_EQ(trusted->Error(), "");

  // The device's clock is slow: the certificate isn't valid yet.
  setenv("CERTIFICATE_BEGINS", "40", 1);
  const LocalServer early;
  unsetenv("CERTIFICATE_BEGINS");
  const std::string lateUrl = early.Https() + "/media/manifest.xml";
  // The untrusted round has to come first, since trust lasts until the world is destroyed. Both
  // rounds fail, but the wrong date is named as the cause only when the authority is trusted.
  for (const bool isTrusted : {false, true}) {
    if (isTrusted) WebTransfer::Trust(early.Authority());
    const auto late = WebTransfer::Get(lateUrl);
    Await(late);
    EXPECT_THAT(late->Error(), HasSubstr("certificate"));
    EXPECT_EQ(late->Error() == certificateAtWrongDate, isTrusted);
  }
}

TEST(WebTransfer, DoesNotRepeatAPostAfterADroppedConnection) {
  std::atomic<int> orders = 0;
  const RawServer server([&](Connection& client) {
    // Answers several requests on one connection. An empty request means that the client has gone,
    // which ends the loop and lets the thread be joined.
    for (std::string request; !(request = client.Read()).empty();) {
      // Counts the order and drops the connection without a reply. The cast only allows a return
      // in a function without a result.
      if (request.starts_with("POST /order")) return void(++orders);
      client.Write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
    }
  });
  // These answered posts leave a connection that the client may use again. A client that repeats a
  // request when such a connection breaks would place the order twice.
  for (int i = 0; i < 2; ++i) {
    const auto earlier = WebTransfer::Post(server.Url(), "look");
    Await(earlier);
    EXPECT_EQ(earlier->Text(), "ok");
  }
  const auto order = WebTransfer::Post(server.Url("/order"), "buy");
  Await(order);
  EXPECT_NE(order->Error(), "");
  EXPECT_EQ(orders, 1);
}

TEST(WebTransfer, CanBeAwaited) {
  const RawServer server([](Connection& client) {
    client.Read();
    client.Write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
  });
  struct Loader final : Component {
    std::string url, text;
    Routine Load() {
      const auto transfer = WebTransfer::Get(url);
      // Suspends the routine until the transfer is done, so the text is complete on the next line.
      co_await transfer;
      text = transfer->Text();
    }
  };
  World world;
  const auto loader = GameObject::Create("loader")->Add<Loader>();
  loader->url = server.Url();
  const auto run = loader->StartRoutine(loader->Load());
  // Two things must advance: Await calls Work for the transfer, and the step of the world resumes
  // the routine.
  Await([&] {
    world.Step();
    return run->HasEnded();
  });
  EXPECT_EQ(loader->text, "ok");
}

TEST(WebTransfer, SlowConnectionDelaysErrorReplies) {
  const RawServer server([](Connection& client) {
    client.Read();
    client.Write("HTTP/1.1 503 Service Unavailable\r\nContent-Length: 0\r\n\r\n");
  });
  World world;
  Clock::SetByHand(Clock::UtcTicks());
  // Delays what the transfer reports by 1 second of the clock set by hand, which stands still
  // until the world is stepped.
  WebTransfer::SetLine([](const std::string&) { return WebTransfer::Trip{.delay = 1}; });
  const auto transfer = WebTransfer::Get(server.Url());
  while (WebTransfer::Work(0.01) > 0) continue;
  // The reply has arrived, but its delay hasn't passed, so the error isn't visible yet. The step
  // of 2 seconds goes beyond it.
  EXPECT_EQ(transfer->Error(), "");
  world.Step(2);
  EXPECT_EQ(transfer->Error(), "503 Service Unavailable");
  // The line applies to transfers in general, so it is taken away again for the tests that follow.
  WebTransfer::SetLine({});
}
