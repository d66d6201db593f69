/*
 * Checks which replies the cache keeps, how long it uses them and what it deletes. Fetch runs one
 * transfer against a local server, whose answer a test changes through headers and body. The
 * length of requests then shows whether a reply came from the cache or from the network. The clock
 * is set by hand, so replies age only when a test steps the world.
 */
#include <atomic>
#include <fstream>
#include <gmock/gmock.h>

#include "engine/files/UserFiles.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"
#include "engine/web/RawServer.h"
#include "engine/web/WebCache.h"
#include "engine/web/WebTransfer.h"

using testing::HasSubstr;

namespace {
// A server that replies with the headers and the body that a test sets, and records the requests.
struct WebCaching : testing::Test {
  static constexpr const char* lasting = "Cache-Control: max-age=60\r\n";

  World world;  // resets the cache when it is destroyed
  const std::filesystem::path folder = UserFiles::Folder() / "web";
  std::string headers = lasting, body = "one";
  std::vector<std::string> requests;
  // Declared last and thus destroyed first: its destructor joins the threads that use the strings
  // and the vector above.
  const RawServer server{[this](RawServer::Connection& client) {
    requests.push_back(client.Read());
    // The body serves as its own ETag. A request with If-None-Match: "one" gets a 304 without
    // content as long as the body is still one.
    const bool isSame = requests.back().find("If-None-Match: \"" + body + '"') != std::string::npos;
    client.Write((isSame ? "HTTP/1.1 304 Not Modified\r\n" : "HTTP/1.1 200 OK\r\n") + headers +
                 "Connection: close\r\nContent-Length: " + std::to_string(isSame ? 0 : body.size()) + "\r\n\r\n" +
                 (isSame ? "" : body));
  }};

  WebCaching() {
    Clock::SetByHand(Clock::UtcTicks());
    WebCache::Open(folder);
  }
  ~WebCaching() override { Clock::Reset(); }

  static void Await(const Ref<WebTransfer>& transfer) {
    while (!transfer->IsDone()) WebTransfer::Work(0.01);
  }
  std::string Fetch(const std::string& path = "/", const WebHeaders& sent = {}) {
    const auto transfer = WebTransfer::Get(server.Url(path), sent);
    Await(transfer);
    EXPECT_EQ(transfer->Error(), "");
    // Holds after a 304 as well: the caller sees the stored reply with status 200, not the
    // server's short answer.
    EXPECT_EQ(transfer->Status(), 200);
    return transfer->Text();
  }
};
}  // namespace

TEST_F(WebCaching, CachedRepliesAreUsedWhileFresh) {
  EXPECT_EQ(Fetch(), "one");
  body = "two";
  EXPECT_EQ(Fetch(), "one");
  EXPECT_EQ(Fetch("/other"), "two");
  EXPECT_EQ(Fetch("/", {{"Cookie", "a=1"}}), "two") << "a request with a cookie should not be answered from the cache";
  EXPECT_EQ(Fetch("/mine", {{"Authorization", "Bearer secret"}}), "two");
  // Two files are expected, for / and /other. The requests with a cookie or a login leave none.
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 2)
      << "replies to requests with a cookie or a login should not be cached";
  EXPECT_EQ(std::filesystem::status(folder).permissions(), std::filesystem::perms::owner_all);
  // Of the five fetches only the second was answered from the cache.
  EXPECT_EQ(requests.size(), 4U);

  // One second more than the max-age of 60 makes the stored copy stale.
  world.Step(61);
  EXPECT_EQ(Fetch(), "two");
  body = "three";
  // The header forces a download, and its reply replaces the stored one: the next fetch gets three
  // without a sixth-and-a-half trip, so the count ends at 6.
  EXPECT_EQ(Fetch("/", {{"Cache-Control", "no-cache"}}), "three");
  EXPECT_EQ(Fetch(), "three");
  EXPECT_EQ(requests.size(), 6U);
}

TEST_F(WebCaching, StaleRepliesAreRevalidated) {
  // In a reply no-cache allows storing but demands a question to the server before each use. The
  // second fetch is answered with 304 and the third, after the change, with a new body.
  headers = "Cache-Control: no-cache\r\nETag: \"one\"\r\n";
  Fetch();
  EXPECT_EQ(Fetch(), "one");
  EXPECT_THAT(requests.back(), HasSubstr("If-None-Match: \"one\""));
  body = "two";
  EXPECT_EQ(Fetch(), "two");
  EXPECT_EQ(requests.size(), 3U);
}

TEST_F(WebCaching, RepliesAreCachedOnlyIfTheServerAllowsIt) {
  for (const char* rule : {"", "Cache-Control: no-store, max-age=60\r\n", "Cache-Control: max-age=0\r\n",
                           "Cache-Control: max-age=60\r\nSet-Cookie: a=1\r\n"}) {
    headers = rule;
    Fetch();
    // Checked after each rule, because a file left by one would hide which rule failed.
    EXPECT_TRUE(std::filesystem::is_empty(folder)) << rule;
  }
}

TEST_F(WebCaching, DamagedCacheFilesAreDownloadedAgain) {
  // The dots and slashes in the address must not lead out of the cache folder, where the next line
  // finds the file.
  Fetch("/../../outside?name=/etc/passwd");
  const std::filesystem::path copy = *std::filesystem::directory_iterator(folder);
  const auto size = std::filesystem::file_size(copy);
  // Damages the file by cutting off one byte, then by emptying it. Each fetch has to notice this
  // and write a whole file again, which the next round damages at the same path.
  for (const auto change : {size - 1, std::uintmax_t(0)}) {
    std::filesystem::resize_file(copy, change);
    EXPECT_EQ(Fetch("/../../outside?name=/etc/passwd"), "one");
  }
  // Here the length stays right and only the last byte changes, so comparing sizes wouldn't be
  // enough.
  std::fstream(copy, std::ios::in | std::ios::out | std::ios::binary).seekp(std::streamoff(size) - 1).put('x');
  EXPECT_EQ(Fetch("/../../outside?name=/etc/passwd"), "one");
  EXPECT_EQ(requests.size(), 4U);
}

TEST_F(WebCaching, LeastRecentlyUsedRepliesAreDeletedFirst) {
  body = std::string(1000, 'x');
  for (const char* path : {"/a", "/b", "/c"}) Fetch(path);
  // Moves the three files about an hour back, so that only the use of /a below sets one apart.
  for (const auto& file : std::filesystem::directory_iterator(folder)) {
    std::filesystem::last_write_time(file, std::filesystem::file_time_type::clock::now() - std::chrono::hours(1));
  }
  Fetch("/a");
  // Three bodies of 1000 bytes exceed 2500, and just one fits into 1500. The fetches below show
  // that /a was kept and /b deleted.
  WebCache::SetLimits(2500, 1500);
  EXPECT_EQ(requests.size(), 3U);
  Fetch("/a");
  EXPECT_EQ(requests.size(), 3U);
  Fetch("/b");
  EXPECT_EQ(requests.size(), 4U);
  WebCache::SetLimits(0, 0);
  EXPECT_TRUE(std::filesystem::is_empty(folder));
}

TEST_F(WebCaching, SimultaneousRequestsShareOneDownload) {
  auto first = WebTransfer::Get(server.Url()), second = WebTransfer::Get(server.Url());
  // Giving up one of two equal requests must not stop the download that the other still needs.
  first->Dispose();
  EXPECT_EQ(first->Error(), "Aborted");
  first = nullptr;
  Await(second);
  EXPECT_EQ(second->Text(), "one");
  EXPECT_EQ(requests.size(), 1U);
}
